#pragma once

#include <QByteArray>
#include <QString>

// A PNG for "/images/80x80/C8102E/An_Phu": size, colour and text are all in its path.
QByteArray picture(const QString& path);
