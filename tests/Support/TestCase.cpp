#include "Support/TestCase.h"

#include <QCoreApplication>
#include <QElapsedTimer>

bool waitUntil(const std::function<bool()>& condition) {
    QElapsedTimer timer;
    timer.start();
    while (true) {
        advance();
        if (condition()) return true;
        if (timer.elapsed() > 5000) return false;
        QCoreApplication::processEvents(QEventLoop::AllEvents | QEventLoop::WaitForMoreEvents, 5);
    }
}
