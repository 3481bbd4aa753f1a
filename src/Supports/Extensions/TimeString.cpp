/*
 * Splits a number of seconds into zero-padded clock fields; minutes wrap at 60, hours don't.
 */
#include "Supports/Extensions/TimeString.h"

QString timeString(qint64 seconds, bool isShowHour) {
    const auto minutes = QString::asprintf("%02d:%02d", int(seconds / 60 % 60), int(seconds % 60));
    return isShowHour ? QString::asprintf("%02lld:", seconds / 3600) + minutes : minutes;
}
