/*
 * Counts down on a repeating one-second timer, passing each title to the owner's callback.
 * Stopping keeps the seconds left; resetting restores them.
 */
#include "Features/Bases/Results/ResultCountdown.h"

#include "Platform/Foundation/Timer.h"
#include "Supports/Extensions/TimeString.h"
#include "Supports/Texts/String+Texts.h"

void ResultCountdown::start(Tick onTick) {
    stop();
    timer = Timer::scheduledTimer(1, true, [this, onTick = std::move(onTick)] {
        const auto title = String::hoan_thanh() + " (" + timeString(secondsLeft) + ")";
        // Compares before it decrements: ticks show 5, 4, 3, 2, 1 and 0, and the sixth is last.
        const bool isLast = secondsLeft-- == 0;
        // Comes before the callback, so that a start from within it counts from 5 again.
        if (isLast) reset();
        onTick(title, isLast);
    });
}

void ResultCountdown::stop() {
    if (timer) std::exchange(timer, nullptr)->invalidate();
}

void ResultCountdown::reset() {
    stop();
    secondsLeft = seconds;
}
