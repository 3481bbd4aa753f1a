#pragma once

#include "Platform/Foundation/RawValue.h"

// The categories of the inbox, in the order of their chips. The empty text asks the store for all.
enum class NotificationFilter { ALL, TRANSACTION, PROMOTION, SUPPORT, PERSONAL, SYSTEM };
constexpr auto rawValues(NotificationFilter) {
    return std::array{"", "TRANSACTION", "PROMOTION", "SUPPORT", "PERSONAL", "SYSTEM"};
}

QString displayTitle(NotificationFilter filter);
