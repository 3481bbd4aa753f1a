#include "Pictures.h"

#include "Backend/Backend.h"
#include "Gallery.h"
#include "HostWindow.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"

#include <QApplication>
#include <QDir>
#include <QElapsedTimer>
#include <cstdio>

namespace {

// Until nothing has changed on the screen for a moment.
QImage settled(QWidget& window) {
    QImage last;
    QElapsedTimer quiet, whole;
    quiet.start();
    whole.start();
    while (quiet.elapsed() < 500 && whole.elapsed() < 5000) {
        QCoreApplication::processEvents(QEventLoop::AllEvents | QEventLoop::WaitForMoreEvents, 50);
        const auto now = window.grab().toImage();
        if (now == last) continue;
        last = now;
        quiet.restart();
    }
    return last;
}

bool save(const QImage& picture, const QString& folder, const QString& name) {
    const auto file = QString(name).toLower().replace(' ', '-') + ".png";
    const bool saved = !picture.isNull() && picture.save(folder + "/" + file);
    std::printf("%s%s\n", qPrintable(file), saved ? "" : " could not be drawn");
    return saved;
}

}

int drawPictures(const QString& folder) {
    QDir().mkpath(folder);
    bool all = true;
    for (const auto& page : galleryPages()) all &= save(page.draw(), folder, page.name);
    for (const QString language : {"vi", "en"}) {
        HostWindow host(Backend::clientKey);
        host.setLanguage(language);
        host.show();
        host.activateWindow();
        all &= save(settled(host), folder, "host " + language);
        for (const auto& entry : HostWindow::entries()) {
            entry.open(host);
            all &= save(settled(host), folder, entry.name + ' ' + language);
            if (const auto window = UIApplication::shared().keyWindow()) window->rootViewController()->dismiss(false);
            settled(host);
        }
    }
    return all ? 0 : 1;
}
