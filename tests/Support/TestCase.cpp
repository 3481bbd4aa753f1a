#include "Support/TestCase.h"

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QThreadPool>
#include <QTimer>

bool waitUntil(const std::function<bool()>& condition) {
    QThreadPool::globalInstance()->waitForDone(); // a device key alone can take that long on a busy machine
    QElapsedTimer timer;
    timer.start();
    QTimer wake; // work from other threads raises no event while the clock is held
    wake.start(1);
    while (true) {
        advance();
        if (condition()) return true;
        if (timer.elapsed() > 20'000) return false;
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
}
