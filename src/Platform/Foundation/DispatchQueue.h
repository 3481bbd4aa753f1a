#pragma once

#include <QtGlobal>
#include <functional>
#include <map>
#include <mutex>
#include <vector>

// The main queue: first in, first out, with due times. Work handed to it never runs at once, also from the main thread.
// Timers and animations use the same clock, which a test holds and moves by hand.
class DispatchQueue {
public:
    static DispatchQueue& main();

    // Runs slow pure work on a worker thread. It gets copies and comes back through the main queue.
    static void global(std::function<void()> work);

    // Both may be called from any thread.
    void async(std::function<void()> work) { asyncAfter(0, std::move(work)); }
    void asyncAfter(double seconds, std::function<void()> work);

    // Runs once what runs now has ended, before anything else on this queue.
    void atEndOfTurn(std::function<void()> work);

    // Nanoseconds on this queue's clock; `wallClock` counts them from 1970.
    qint64 now() const;
    qint64 wallClock() const;

    // Stops the clock: from now on only `advance` moves it and runs work, in order, also what is posted meanwhile.
    void holdClock();
    void releaseClock(); // it shows the real time again
    void advance(double seconds = 0);

    // Drops all waiting work, unrun. For a test's end.
    void clear();

private:
    friend class QueueRunner;
    using Key = std::pair<qint64, quint64>;

    std::function<void()> next(qint64 until, quint64 postedBefore);
    void runDue();
    void run(const std::function<void()>& work);
    void endTurn();
    void wake();

    mutable std::mutex mutex;
    std::map<Key, std::function<void()>> waiting;
    std::vector<std::function<void()>> turnEnd;
    quint64 posted = 0;
    bool isHeld = false;
    qint64 heldNow = 0;
    qint64 heldWall = 0;
};
