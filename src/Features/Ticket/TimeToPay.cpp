/*
 * Counts seconds down on a repeating timer and tells each value to a callback. On the return to
 * the foreground, the time since the last tick is taken off at once.
 */
#include "Features/Ticket/TimeToPay.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIApplication.h"

void TimeToPay::start(qint64 seconds, Tick onTick) {
    this->onTick = std::move(onTick);
    secondsLeft = std::max<qint64>(seconds, 0);
    open = true;
    lastTick = Date::now();
    timer = Timer::scheduledTimer(1, true, weakly(this, [this] {
                                      tick();
                                      if (secondsLeft > 0) --secondsLeft;
                                  }));
    NotificationCenter::defaultCenter().addObserver(
        shared_from_this(), [this](const Notification&) { catchUp(); }, UIApplication::willEnterForegroundNotification);
}

void TimeToPay::stop() {
    // The timer is cleared as it is stopped, so a second stop does nothing and catchUp() stays
    // silent.
    if (timer) std::exchange(timer, nullptr)->invalidate();
}

void TimeToPay::tick() {
    lastTick = Date::now();
    open = secondsLeft > 0;
    onTick(secondsLeft);
}

// No timer ticks in the background.
void TimeToPay::catchUp() {
    if (!timer) return;
    const auto away = qint64(Date::now().timeIntervalSince(lastTick));
    // With 40 left, 15 seconds away leave 25 and 60 leave 0. The upper bound keeps a clock set
    // back from adding time.
    secondsLeft = std::clamp<qint64>(secondsLeft - away, 0, secondsLeft);
    tick();
}
