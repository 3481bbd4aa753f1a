#include "Features/QR/QRTest.h"
#include "Features/QR/QRViewController.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

namespace {

using QRLooks = LooksTest<QRTest>;
IN_BOTH_LANGUAGES(QRLooks);

TEST_P(QRLooks, FromTheScannerToTheResult) {
    start(RouteExport::QR_PAYMENT);
    look("qr-scanner");
    pickPhoto({});
    look("qr-scanner-no-code");
    scan(Shop);
    tap(outlet("amountField"));
    type("150000");
    look("qr-order-shop");
    tapAndSettle(String::tiep_tuc());
    look("qr-confirm");
    choosePoints();
    look("qr-confirm-points");
    tapAndSettle(String::thanh_toan());
    enterPin();
    look("qr-result", {"weak contrast"});
}

TEST_P(QRLooks, OrdersWithAnAmount) {
    auto code = codeOf("2", 249'000);
    code.additional = {.referenceLabel = "20351231235900", .storeLabel = "Cửa hàng 1", .expire = "3512312359"};
    openRoute(Route::QR_INFO, code);
    look("qr-order-bill");
    back();

    code.type = "4";
    code.qrInfo = textOf(Expired);
    openRoute(Route::QR_INFO, code);
    look("qr-order-gateway");
    tapAndSettle(String::tiep_tuc());
    look("qr-order-expired");
}

TEST_P(QRLooks, TheScannersPopupAndTheOwnPaymentCode) {
    start(RouteExport::QR_PAYMENT);
    auto& scanner = dynamic_cast<QRViewController&>(*getTopViewController());
    ZPay::shared()->BALANCE = ResponseAccountBalance{.balance = 1'234'567};
    QrPaymentView::shared()->addToParentView(*scanner.view(), shared(&scanner));
    wait(4);
    EXPECT_TRUE(shows(": 1.234.567 VND"));
    look("qr-payment-code");
    tap(outlet("buttonScanQR"));
    scan(Expired);
    look("qr-scanner-popup");
}

}
