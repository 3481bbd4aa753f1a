#pragma once

#include <QString>

// A countdown as 02:05, or as 01:02:05. Without hours, whole hours are left out.
QString timeString(qint64 seconds, bool isShowHour = false);
