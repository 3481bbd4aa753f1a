#include "Platform/Foundation/DispatchQueue.h"

#include <QApplication>
#include <gtest/gtest.h>
#include <unistd.h>

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    if (geteuid() == 0) qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1"); // the web engine does not start as root with it
    ::testing::InitGoogleTest(&argc, argv);
    QApplication app(argc, argv);
    DispatchQueue::main().holdClock();
    return RUN_ALL_TESTS();
}
