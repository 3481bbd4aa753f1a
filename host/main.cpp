#include "Backend/Backend.h"
#include "Devices/StandInCamera.h"
#include "HostWindow.h"
#include "Pictures.h"

#include <QApplication>
#include <unistd.h>

// Opens the host app; with --pictures FOLDER it draws every screen that its buttons open instead.
int main(int argc, char** argv) {
    const bool draws = argc > 2 && !std::strcmp(argv[1], "--pictures");
    if (draws) qputenv("QT_QPA_PLATFORM", "offscreen");
    if (geteuid() == 0) qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1"); // web pages don't start as root with it
    QApplication app(argc, argv);
    Backend backend;
    backend.serveKit();
    StandInCamera::plugIn();
    if (draws) return drawPictures(backend, argv[2]);
    HostWindow window(Backend::clientKey, backend.url());
    window.show();
    return app.exec();
}
