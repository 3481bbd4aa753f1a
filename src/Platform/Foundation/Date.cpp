/*
 * Splits the main queue's wall-clock nanoseconds into whole seconds and a remainder.
 */
#include "Platform/Foundation/Date.h"

#include "Platform/Foundation/DispatchQueue.h"

Date Date::now() {
    constexpr qint64 second = 1000000000;
    const qint64 now = DispatchQueue::main().wallClock();
    return {now / second, int(now % second)};
}
