#pragma once

#include <functional>
#include <memory>

// Ticks on the main queue's clock, first after one full interval, until it is invalidated. It owns what `tick`
// captured.
class Timer : public std::enable_shared_from_this<Timer> {
public:
    static std::shared_ptr<Timer> scheduledTimer(double interval, bool repeats, std::function<void()> tick);

    void invalidate() { tick = nullptr; }
    bool isValid() const { return bool(tick); }

    // No timer ticks while the app is in the background.
    static void setSuspended(bool suspended);

private:
    void schedule();
    void fire();

    double interval = 0;
    bool repeats = false;
    std::function<void()> tick;
};
