#pragma once

#include "Walks/WalkTest.h"

#include <QWidget>

// A host with real windows, in which the kit's flows open, meet and go. Amounts tell its orders apart.
class HostTest : public WalkTest {
public:
    // Opens the flow of a ticket, and does no more.
    void order(qint64 amount) {
        call(RouteExport::XQ_PAYMENT,
             {{"amount", amount}, {"orderId", QString("ORDER-1")}, {"bookingId", QString("BOOK42")}});
    }
    void openWindow(); // a new one, which is active then

    using WalkTest::choose, WalkTest::enterPin, WalkTest::settle, WalkTest::setOnline, WalkTest::tapAndSettle,
        WalkTest::topScreen, WalkTest::wait;

    std::vector<std::unique_ptr<QWidget>> windows; // the active one last

protected:
    HostTest();
    ~HostTest() override;

    bool isHostFree(); // nothing of the kit lies over it, not even a cover
    static QStringList ledgerOf(qint64 amount); // how the payments of this amount stand at the back end
};
