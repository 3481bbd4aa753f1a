#pragma once

// What nearly every file uses, and no more: reading this costs each file time, too.
#include <QHash>
#include <QList>
#include <QMap>
#include <QPainter>
#include <QRegularExpression>
#include <QString>
#include <algorithm>
#include <any>
#include <functional>
#include <memory>
#include <optional>
#include <vector>
