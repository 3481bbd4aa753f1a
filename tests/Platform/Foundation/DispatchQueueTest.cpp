/*
 * Checks the order of work on the main queue, the ticks of timers and the delivery of
 * notifications. Delays pass by advance(), except in the event loop test, which releases the clock
 * and waits for real time. The main queue is shared by the whole process, so work left in it would
 * reach later tests.
 */
#include "Platform/Foundation/DispatchQueue.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Timer.h"
#include "Support/TestCase.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <thread>

TEST(DispatchQueue, RunsInOrderOfDueTimeThenOfPosting) {
    auto& queue = DispatchQueue::main();
    QString order;
    const auto add = [&](const char* letter) { return [&order, letter] { order += letter; }; };
    queue.asyncAfter(0.002, add("e"));
    queue.asyncAfter(0.001, add("d"));
    queue.async(add("a"));
    queue.asyncAfter(0, add("b"));
    queue.async([&] {
        order += "c";
        // Due at the same 0.001 as "d" but posted later, so it follows "d" and still precedes "e"
        // at 0.002.
        queue.asyncAfter(0.001, add("f"));
        queue.asyncAfter(5, add("never"));
    });
    EXPECT_EQ(order, "");
    advance(0.002);
    EXPECT_EQ(order, "abcdfe");
    // Drops "never", which refers to the local order.
    queue.clear();
}

TEST(DispatchQueue, WorkerThreadsMayPost) {
    int answers = 0;
    for (int i = 0; i < 4; ++i)
        DispatchQueue::global([&] { DispatchQueue::main().async([&] { ++answers; }); });
    EXPECT_TRUE(waitUntil([&] { return answers == 4; }));
}

TEST(DispatchQueue, AnEventLoopWithinWorkLeavesNoTimerBehind) {
    struct Counter : QObject {
        bool eventFilter(QObject* receiver, QEvent* event) override {
            if (event->type() == QEvent::User && !runner) runner = receiver; // the queue's first call
            if (event->type() == QEvent::Timer && receiver == runner) ++timers;
            return false;
        }
        QObject* runner = nullptr;
        int timers = 0;
    } counter;
    auto& queue = DispatchQueue::main();
    queue.clear();
    queue.releaseClock();
    qApp->installEventFilter(&counter);
    bool isDone = false;
    queue.async([&] {
        // Posts new work and then runs an event loop from inside the running work, so the queue is
        // entered while it is busy.
        queue.asyncAfter(0.002, [&] { isDone = true; });
        QCoreApplication::processEvents();
    });
    for (const QDeadlineTimer end(250); !end.hasExpired();) QCoreApplication::processEvents();
    queue.holdClock();
    EXPECT_TRUE(isDone);
    // The loop above runs for 250 ms; a timer left repeating without a pause would fire far more
    // often than this.
    EXPECT_LT(counter.timers, 10);
}

TEST(Timer, TicksAfterFullIntervalsUntilInvalidated) {
    int ticks = 0;
    std::shared_ptr<Timer> timer;
    timer = Timer::scheduledTimer(1, true, [&] {
        if (++ticks == 3) timer->invalidate();
    });
    advance(0.9);
    EXPECT_EQ(ticks, 0);
    advance(0.1);
    EXPECT_EQ(ticks, 1);
    // The 10 suspended seconds pass without a tick; afterwards two more come, as the third
    // invalidates the timer.
    Timer::setSuspended(true);
    advance(10);
    EXPECT_EQ(ticks, 1);
    Timer::setSuspended(false);
    advance(10);
    EXPECT_EQ(ticks, 3);
}

TEST(NotificationCenter, CallsLivingObserversOncePerRegistration) {
    auto& center = NotificationCenter::defaultCenter();
    auto observer = std::make_shared<int>(0);
    const auto sender = std::make_shared<int>(1), other = std::make_shared<int>(2);
    // Holds the observer weakly, as the center keeps this function and would otherwise keep the
    // observer alive.
    const auto count = [&, weak = std::weak_ptr(observer)](const Notification&) { ++*weak.lock(); };
    center.addObserver(observer, count, "event");
    center.addObserver(observer, count, "event", sender);
    center.post("event", other);
    center.post("event", sender);
    center.post("else", sender);
    // The post from other reaches the first registration, the one from sender both, "else" none: 1
    // + 2 + 0 = 3.
    EXPECT_EQ(*observer, 3);
    center.removeObserver(observer, "event");
    center.post("event", sender);
    EXPECT_EQ(*observer, 3);
    // Removes the observer during the post, so the count registered after it must not run any
    // more.
    center.addObserver(
        observer, [&](const Notification&) { center.removeObserver(observer); }, "event");
    center.addObserver(observer, count, "event");
    center.post("event");
    EXPECT_EQ(*observer, 3);
    center.addObserver(
        observer, [](const Notification&) { FAIL(); }, "event");
    observer.reset();
    center.post("event");
}
