/*
 * Gives the tests host windows of plain widgets, then reads what the kit leaves behind: the key
 * window, the top screen and the payments at the back end.
 */
#include "Walks/HostTest.h"

#include "Backend/Services/PaymentService.h"
#include "Platform/UIKit/UIApplication.h"
#include "Supports/Router/WireframeService.h"

HostTest::HostTest() {
    bankPages.emplace(QStringList{WireframeService::screenName(Route::LINK_WEB_BANK)});
    UIWindow::setKey(nullptr);
    openWindow();
}

HostTest::~HostTest() {
    if (const auto last = UIApplication::shared().keyWindow()) window = last;
}

void HostTest::openWindow() {
    // The list owns the widget. The reference stays good when the list grows, as only the pointer
    // moves.
    auto& host = *windows.emplace_back(std::make_unique<QWidget>());
    host.resize(375, 812);
    host.show();
    host.activateWindow();
    EXPECT_TRUE(waitUntil([&] { return host.isActiveWindow(); }));
    window = UIApplication::shared().keyWindow();
}

bool HostTest::isHostFree() {
    // The key window is read anew, since a flow that closes may have changed it.
    window = UIApplication::shared().keyWindow();
    return topScreen().isEmpty() && !window->widget()->isVisible();
}

QStringList HostTest::ledgerOf(qint64 amount) {
    QStringList states;
    for (const auto& payment : backend().with<PaymentService>([](const auto& service) { return service.payments(); }))
        if (payment.amount == amount) states += payment.status;
    return states;
}
