#pragma once

#include <QtCore>
#include <QtGui>
#include <algorithm>
#include <any>
#include <functional>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <variant>
#include <vector>
