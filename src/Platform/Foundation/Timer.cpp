/*
 * Runs timers as delayed turns of the main queue. A waiting turn holds its timer, so the caller
 * may drop it; after an invalidation that turn finds no tick and the chain ends.
 */
#include "Platform/Foundation/Timer.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <vector>

namespace {
bool isSuspended = false;
std::vector<std::function<void()>> missed;
}

std::shared_ptr<Timer> Timer::scheduledTimer(double interval, bool repeats, std::function<void()> tick) {
    auto timer = std::make_shared<Timer>();
    timer->interval = interval;
    timer->repeats = repeats;
    timer->tick = std::move(tick);
    timer->schedule();
    return timer;
}

void Timer::schedule() {
    DispatchQueue::main().asyncAfter(interval, [self = shared_from_this()] { self->fire(); });
}

void Timer::fire() {
    if (!tick) return;
    // A repeating timer isn't scheduled again here, so it leaves one missed tick however long the
    // suspension lasts.
    if (isSuspended) return missed.push_back([self = shared_from_this()] { self->fire(); });
    // The copy keeps the function alive while it runs, even if it invalidates its own timer.
    const auto current = tick;
    if (repeats)
        schedule();
    else
        invalidate();
    current();
}

void Timer::setSuspended(bool suspended) {
    isSuspended = suspended;
    if (suspended) return;
    for (const auto& fire : std::exchange(missed, {}))
        DispatchQueue::main().async(fire);
}
