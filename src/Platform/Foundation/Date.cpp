#include "Platform/Foundation/Date.h"

#include <chrono>

Date Date::now() {
    constexpr qint64 second = 1000000000;
    const qint64 now = std::chrono::nanoseconds(std::chrono::system_clock::now().time_since_epoch()).count();
    return {now / second, int(now % second)};
}
