#include "Features/QR/QRTest.h"
#include "Platform/UIKit/UITextField.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class QROrderInformationViewControllerTest : public QRTest {
protected:
    UITextField& field(const char* name) { return dynamic_cast<UITextField&>(*outlet(name)); }

    static Code expired(const QString& type) {
        auto code = codeOf(type, 99'000);
        code.qrInfo = textOf(Expired);
        return code;
    }
};

TEST_F(QROrderInformationViewControllerTest, TheAmountIsGroupedAndBounded) {
    openRoute(Route::QR_INFO, codeOf("1-STATIC", {}));
    EXPECT_FALSE(canGoOn());
    tap(outlet("amountField"));
    auto& amount = field("amountField");
    const std::tuple<QString, QString, bool> cases[]{
        {"0", "", false}, {"007", "7", true}, {"150000", "150.000", true}, {"9999999999", "999.999.999", true}};
    for (const auto& [typed, shown, isPayable] : cases) {
        amount.setSelectedTextRange({0, amount.text().size()});
        type(typed);
        EXPECT_EQ(amount.text(), shown);
        EXPECT_EQ(canGoOn(), isPayable) << typed.toStdString();
    }
    amount.setSelectedTextRange({0, amount.text().size()});
    amount.paste("5a");
    EXPECT_EQ(amount.text(), "");
    EXPECT_FALSE(canGoOn());
    amount.paste("12345678901"); // its dots make it too long
    press(Qt::Key_Backspace);
    EXPECT_EQ(amount.text(), "1.234.567.890");
}

TEST_F(QROrderInformationViewControllerTest, ABillIsCheckedOnceAndTakesItsVoucherAlong) {
    openRoute(Route::QR_INFO, codeOf("2", 320'000));
    EXPECT_TRUE(shows("320.000đ"));
    tap(outlet("voucherField"));
    type("TET");
    tapAndSettle("Tiếp tục");
    const auto& confirmation = dynamic_cast<BaseViewController&>(*getTopViewController());
    EXPECT_EQ(confirmation.className(), "QRConfirmOrderViewController");
    EXPECT_EQ(std::any_cast<Code>(confirmation.inputData).voucher, "TET");
    EXPECT_EQ(backend().requests("QRCodeCheck92").size(), 1);
}

TEST_F(QROrderInformationViewControllerTest, TwoQuickTapsOpenOneConfirmation) {
    for (const char* type : {"2", "4"}) {
        openRoute(Route::QR_INFO, codeOf(type, 320'000));
        tap(outlet("boxButtonNext"), 2);
        settle();
        back();
        EXPECT_EQ(topScreen(), "QROrderInformationViewController") << type;
        back();
    }
}

TEST_F(QROrderInformationViewControllerTest, WhatCannotBeShownEndsWithAnAlert) {
    const auto general = String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
    const std::pair<std::any, QString> cases[]{
        {{}, general}, {codeOf("3", 5'000), general}, {codeOf("2", 0), general}, {expired("2"), "Mã qr hết hạn"}};
    for (const auto& [data, message] : cases) {
        reports.clear();
        openRoute(Route::QR_INFO, data);
        EXPECT_TRUE(shows(message));
        tapAndSettle("Đóng");
        EXPECT_EQ(topScreen(), "");
        EXPECT_EQ(value<bool>(reports.value(0), "openQR"), true);
    }
}

TEST_F(QROrderInformationViewControllerTest, AnExpiredOrderLeadsHomeOnlyFromAGateway) {
    openRoute(Route::QR_INFO, expired("1-DYNAMIC"));
    tapAndSettle("Tiếp tục");
    EXPECT_TRUE(shows("Mã QR đã hết hạn"));
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "QROrderInformationViewController");
    back();

    openRoute(Route::QR_INFO, expired("4"));
    tapAndSettle("Tiếp tục");
    EXPECT_TRUE(shows("Hết thời hạn thanh toán"));
    tapAndSettle("Trang chủ");
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(value<bool>(reports.last(), "popTopHome"), true);
}

TEST_F(QROrderInformationViewControllerTest, ACheckThatWasNotSentOpensNothing) {
    openRoute(Route::QR_INFO, codeOf("1-STATIC", {}));
    setOnline(false);
    enterAmount(150'000);
    while (topScreen() == "UIAlertController") tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "QROrderInformationViewController");
    EXPECT_FALSE(isCovered());
}

TEST_F(QROrderInformationViewControllerTest, TheOpenerHearsOfAnAmountOverTheHostsLimit) {
    signIn(RouteExport::QR_PAYMENT);
    openRoute(Route::QR_INFO, codeOf("1-DYNAMIC", 1'999'999'999));
    EXPECT_TRUE(reports.isEmpty());
    openRoute(Route::QR_INFO, codeOf("1-DYNAMIC", 2'000'000'000));
    EXPECT_EQ(value<QString>(reports.value(0), "paymentAmount"), "Exceed");
}

}
