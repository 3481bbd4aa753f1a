#include "Balances.h"
#include "Features/QR/QRTest.h"
#include "Features/QR/QRViewController.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using QRLooks = LooksTest<QRTest>;
IN_BOTH_LANGUAGES(QRLooks);

TEST_P(QRLooks, FromTheScannerToTheResult) {
    start(RouteExport::QR_PAYMENT);
    settle();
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
    look("qr-result", {"in #2eb553"});
}

TEST_P(QRLooks, OrdersWithAnAmount) {
    auto code = codeOf("2", 249'000);
    code.additional = {.referenceLabel = "20351231235900", .storeLabel = "Cửa hàng 1", .expire = "3512312359"};
    openRoute(Route::QR_INFO, code);
    look("qr-order-bill");
    back();

    code.type = "1-DYNAMIC";
    code.additional->billNumber = "HD0007";
    openRoute(Route::QR_INFO, code);
    look("qr-order-dynamic");
    back();

    code.type = "4";
    code.qrInfo = textOf(Expired);
    openRoute(Route::QR_INFO, code);
    look("qr-order-gateway");
    tapAndSettle(String::tiep_tuc());
    look("qr-order-expired");
}

TEST_P(QRLooks, ASmallPaymentByCardAndARefusedOne) {
    auto code = codeOf("4", 5'000);
    code.merchantName = "Công ty TNHH Thương mại và Dịch vụ Cà phê Sáng";
    code.additional = {.expire = "3512312359"};
    openRoute(Route::QR_CONFIRM, code);
    choose(Card);
    look("qr-confirm-card");
    tap(outlet("boxButtonNext"));
    settle();
    look("qr-note");
    closeSheet();
    backend().refuse("QRPaymentPayWithBank", "028", "Giao dịch bị từ chối. Vui lòng thử lại sau");
    tap(outlet("boxButtonNext"));
    settle();
    look("qr-result-failure", {"in #ec1c2e"});
}

TEST_P(QRLooks, TheScannersNotices) {
    openRoute(Route::PAYMENT);
    tap(outlet("qrCodeView"));
    settle();
    look("qr-scanner-to-come");
    tapAndSettle(String::dong());
    scan(Own);
    look("qr-scanner-own-code");
    tapAndSettle(String::dong());
    back();
    CameraPermission::status = [] { return CameraPermission::Status::denied; };
    openRoute(Route::PAYMENT);
    settle();
    look("qr-scanner-refused");
}

TEST_P(QRLooks, TheScannersPopupAndTheOwnPaymentCode) {
    start(RouteExport::QR_PAYMENT);
    auto& scanner = dynamic_cast<QRViewController&>(*getTopViewController());
    balances().take(1'234'567);
    QrPaymentView::shared()->addToParentView(*scanner.view(), shared(&scanner));
    wait(4);
    EXPECT_TRUE(shows(": 1.234.567 VND"));
    look("qr-payment-code");
    tap(outlet("buttonZoom"));
    look("qr-payment-code-zoomed");
    tap(outlet("buttonCloseZoomed"));
    tap(outlet("buttonScanQR"));
    scan(Expired);
    look("qr-scanner-popup");
}

}
