#pragma once

#include "Platform/Foundation/Date.h"
#include "Platform/Foundation/NSObject.h"
#include "Platform/Foundation/Timer.h"

// The time that the user has to pay. It runs on while the app is in the background, and ends with its owner.
class TimeToPay : public NSObject {
public:
    using Tick = std::function<void(qint64 secondsLeft)>;

    ~TimeToPay() override { stop(); }

    // Of three seconds it tells 3 after the first, 2, 1 and 0. That comes again each second until it is stopped.
    void start(qint64 seconds, Tick onTick);
    void stop();
    bool isOpen() const { return open; } // from the start until it has told 0

private:
    void tick();
    void catchUp();

    std::shared_ptr<Timer> timer;
    Tick onTick;
    qint64 secondsLeft = 0;
    Date lastTick;
    bool open = false;
};
