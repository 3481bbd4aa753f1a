#include "Backend/Backend.h"
#include "Devices/StandInAddressBook.h"
#include "Devices/StandInCamera.h"
#include "HostWindow.h"
#include "Pictures.h"
#include "Platform/Foundation/UserDefaults.h"
#include "Serving.h"

#include <QApplication>
#include <QTemporaryDir>
#include <unistd.h>

// Opens the host app; with --pictures FOLDER it draws it, and what its buttons open, instead. With --serve FOLDER it
// only runs the back end, and describes it there.
int main(int argc, char** argv) {
    const bool draws = argc > 2 && !std::strcmp(argv[1], "--pictures");
    const bool serves = argc > 2 && !std::strcmp(argv[1], "--serve");
    if (draws || serves) qputenv("QT_QPA_PLATFORM", "offscreen");
    if (geteuid() == 0) qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1"); // web pages don't start as root with it
    const QTemporaryDir stores; // the kit forgets what the stand-in forgets, such as the device's key
    qputenv("XDG_DATA_HOME", stores.path().toLocal8Bit());
    QApplication app(argc, argv);
    UserDefaults::standard() = UserDefaults(stores.filePath("defaults"));
    Backend backend;
    backend.serveKit();
    StandInAddressBook::plugIn();
    StandInCamera::plugIn();
    if (serves) return describeBackend(backend, argv[2]) ? app.exec() : 1;
    if (draws) return drawPictures(backend, argv[2]);
    HostWindow window(backend);
    window.fitToScreen();
    window.show();
    return app.exec();
}
