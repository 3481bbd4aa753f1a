/*
 * Shows one phone-sized button that opens the wallet with a fixed session and then carries the
 * flow's outcome as its text.
 */
#include <QApplication>
#include <QPushButton>
#include <ZuvelaPaySDK/ZPay.h>

int main(int argc, char** argv) {
    QApplication app(argc, argv);
    QPushButton pay("Open the wallet");
    pay.resize(375, 812);
    QObject::connect(&pay, &QPushButton::clicked, [&] {
        // The answer comes later, through a reference to `pay`, which is valid because `pay` lives
        // until the event loop ends.
        ZPay::shared().showZPWallet({{"phone", "0901234567"},
                                     {"accessToken", "the user's token"},
                                     {"clientKey", "the app's key"},
                                     {"tenantId", "PARTNER"}},
                                    [&](bool, int status, bool, bool isComplete, bool, bool) {
                                        pay.setText(isComplete ? "Done" : QString("Status %1").arg(status));
                                    });
    });
    pay.show();
    return app.exec();
}
