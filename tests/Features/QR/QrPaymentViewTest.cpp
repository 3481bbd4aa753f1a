/*
 * Checks when the payment QR view asks its delegate for a new code, on a clock that the tests move
 * by hand. CodeSupplier keeps the callbacks instead of answering them, so a test decides when a
 * code arrives. showView() puts the shared view into a new parent and lays it out.
 */
#include "Features/QR/QrPaymentView.h"

#include "Support/FlowTest.h"

namespace {

struct CodeSupplier : QrPaymentViewDelegate {
    void onBackPressQrPaymentView() override {}
    void onPressScanQR() override {}
    void refreshMyQr(std::function<void()> callback) override { asked.append(callback); }
    QList<std::function<void()>> asked;
};

class QrPaymentViewTest : public FlowTest {
protected:
    void showView() {
        QrPaymentView::shared()->addToParentView(*show(std::make_shared<UIView>(), {375, 812}), supplier);
        window->layoutIfNeeded();
    }

    const std::shared_ptr<CodeSupplier> supplier = std::make_shared<CodeSupplier>();
};

TEST_F(QrPaymentViewTest, RenewsItsCodeEveryMinuteAndThenClosesTheZoom) {
    showView();
    EXPECT_TRUE(shows("Số dư ví: Đang cập nhật"));
    advance(5);
    EXPECT_TRUE(shows("00s"));
    supplier->asked.last()();
    advance(1);
    EXPECT_TRUE(shows("60s"));
    tap(outlet("buttonZoom"));
    EXPECT_FALSE(outlet("viewBoxQRZoomed")->isHidden());
    // The minute runs from the answer: after 1 + 58 seconds there is still one request, and the
    // 60th second brings the second.
    advance(58);
    EXPECT_EQ(supplier->asked.size(), 1);
    advance(1);
    EXPECT_EQ(supplier->asked.size(), 2);
    EXPECT_TRUE(outlet("viewBoxQRZoomed")->isHidden());
}

TEST_F(QrPaymentViewTest, AsksForNothingOnceItHasLeft) {
    for (const bool isAnswerLate : {false, true}) {
        supplier->asked.clear();
        showView();
        const auto view = QrPaymentView::shared();
        if (!isAnswerLate) supplier->asked.last()();
        advance(3);
        view->removeFromSuperview();
        if (isAnswerLate) supplier->asked.last()();
        // Long enough for two renewals, so a countdown that outlived the view would show up as
        // another request.
        advance(120);
        EXPECT_EQ(supplier->asked.size(), 1);
    }
}

}
