#include "Pictures.h"

#include "Backend/Backend.h"
#include "Gallery.h"
#include "HostWindow.h"
#include "Platform/Foundation/URLSession.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"

#include <QApplication>
#include <QDir>
#include <QElapsedTimer>
#include <cstdio>

namespace {

// Until nothing has changed on the screen for a moment, or for that many seconds.
QImage settled(QWidget& window, double limit = 5) {
    QImage last;
    QElapsedTimer quiet, whole;
    quiet.start();
    whole.start();
    while (quiet.elapsed() < 500 && double(whole.elapsed()) < limit * 1000) {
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

void closeKit(HostWindow& host) {
    if (const auto window = UIApplication::shared().keyWindow()) window->rootViewController()->dismiss(false);
    settled(host);
}

}

int drawPictures(Backend& backend, const QString& folder) {
    QDir().mkpath(folder);
    bool all = true;
    for (const auto& page : galleryPages()) all &= save(page.draw(), folder, page.name);

    HostWindow host(backend);
    host.show();
    host.activateWindow();
    for (const auto& tenant : Panel::tenants()) {
        host.panel->setTenant(tenant);
        backend.answer("PROFILE", {.delay = 60}); // to be seen loading
        HostWindow::entries().first().open(host);
        all &= save(settled(host, 0.5), folder, "start-up " + tenant);
        URLSession::dropAll();
        closeKit(host);
    }
    backend.reset();
    host.panel->setTenant(Panel::tenants().first());
    all &= save(settled(host), folder, "host");
    all &= save(settled(*host.panel), folder, "host panel");
    for (const auto& entry : HostWindow::entries()) {
        entry.open(host);
        all &= save(settled(host, 2), folder, "host " + entry.name);
        closeKit(host);
    }
    return all ? 0 : 1;
}
