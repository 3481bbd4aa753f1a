#include "Platform/Foundation/DispatchQueue.h"

#include <QBasicTimer>
#include <QCoreApplication>
#include <QThreadPool>
#include <chrono>
#include <cmath>
#include <limits>

// Lives on the main thread and drains the queue from a single event, so that work due now and work due later keep one
// order.
class QueueRunner : public QObject {
public:
    QueueRunner() { moveToThread(QCoreApplication::instance()->thread()); }

    bool event(QEvent* event) override {
        if (event->type() != QEvent::User && event->type() != QEvent::Timer) return QObject::event(event);
        timer.stop();
        auto& queue = DispatchQueue::main();
        queue.runDue();
        std::lock_guard lock(queue.mutex);
        if (queue.isHeld || queue.waiting.empty()) return true;
        const qint64 wait = queue.waiting.begin()->first.first - queue.now();
        // It runs already if there was an event loop within that work, and is started afresh.
        timer.start(int(std::clamp<qint64>((wait + 999'999) / 1'000'000, 0, 60'000)), Qt::PreciseTimer, this);
        return true;
    }

private:
    QBasicTimer timer;
};

DispatchQueue& DispatchQueue::main() {
    static auto* queue = new DispatchQueue;
    return *queue;
}

void DispatchQueue::global(std::function<void()> work) { QThreadPool::globalInstance()->start(std::move(work)); }

void DispatchQueue::asyncAfter(double seconds, std::function<void()> work) {
    {
        std::lock_guard lock(mutex);
        waiting.emplace(Key{now() + std::llround(std::max(seconds, 0.0) * 1e9), ++posted}, std::move(work));
    }
    wake();
}

void DispatchQueue::wake() {
    if (isHeld || !QCoreApplication::instance()) return;
    static auto* runner = new QueueRunner;
    QCoreApplication::postEvent(runner, new QEvent(QEvent::User));
}

qint64 DispatchQueue::now() const {
    return isHeld ? heldNow : std::chrono::nanoseconds(std::chrono::steady_clock::now().time_since_epoch()).count();
}

qint64 DispatchQueue::wallClock() const {
    return isHeld ? heldWall : std::chrono::nanoseconds(std::chrono::system_clock::now().time_since_epoch()).count();
}

std::function<void()> DispatchQueue::next(qint64 until, quint64 postedBefore) {
    std::lock_guard lock(mutex);
    const auto first = waiting.begin();
    if (first == waiting.end() || first->first.first > until || first->first.second > postedBefore) return nullptr;
    if (isHeld && first->first.first > heldNow) {
        heldWall += first->first.first - heldNow;
        heldNow = first->first.first;
    }
    return waiting.extract(first).mapped();
}

// Work that is posted meanwhile waits for the next turn of the event loop, so that input and painting get their share.
void DispatchQueue::runDue() {
    if (isHeld) return;
    std::unique_lock lock(mutex);
    const quint64 last = posted;
    lock.unlock();
    endTurn();
    while (const auto work = next(now(), last)) run(work);
}

void DispatchQueue::run(const std::function<void()>& work) {
    work();
    endTurn();
}

void DispatchQueue::atEndOfTurn(std::function<void()> work) {
    turnEnd.push_back(std::move(work));
    wake(); // the turn may be one that this queue knows nothing of, such as a mouse event
}

void DispatchQueue::endTurn() {
    while (!turnEnd.empty())
        for (const auto& work : std::exchange(turnEnd, {})) work();
}

void DispatchQueue::holdClock() {
    heldWall = wallClock();
    heldNow = now();
    isHeld = true;
}

void DispatchQueue::releaseClock() { isHeld = false; }

void DispatchQueue::advance(double seconds) {
    const qint64 end = heldNow + std::llround(seconds * 1e9);
    endTurn();
    while (const auto work = next(end, std::numeric_limits<quint64>::max())) run(work);
    heldWall += end - heldNow;
    heldNow = end;
}

void DispatchQueue::clear() {
    std::map<Key, std::function<void()>> dropped;
    turnEnd.clear();
    std::lock_guard lock(mutex);
    waiting.swap(dropped);
}
