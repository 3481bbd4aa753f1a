#include "Backend/Services/PointsService.h"
#include "Cores/Networking/API/Requests/Orvane.h"
#include "Features/Bases/Sources/SofCellDelegate.h"
#include "Features/QR/QRTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class QRConfirmOrderViewControllerTest : public QRTest {
public:
    static PayingScreen screen() {
        return {.button = "Thanh toán",
                .title = "Thanh toán quét QR",
                .requests = {{Wallet, {"QRPaymentPay93", "BiometricQR"}},
                             {DirectBank, {"QRPaymentPayWithBank", "BiometricQRBank", "QR_PAYMENT_HDBANK_CONFIRM_OTP"}},
                             {Card, {"QRPaymentPayWithBank", "BiometricQRBank"}}},
                .tellsHost = true};
    }

protected:
    static void report(const std::any& source) {
        dynamic_cast<SofCellDelegate&>(*getTopViewController()).updateSelectedBank(source);
    }
};
JOIN_OUTCOMES(QRConfirmOrderViewControllerTest);

TEST_F(QRConfirmOrderViewControllerTest, AShopIsPaidFromTheWalletAndTheHostHearsOfIt) {
    const auto before = balance();
    reach(150'000, Wallet);
    tapAndSettle("Thanh toán");
    EXPECT_EQ(sent("QRPaymentPay93", "/qrInfo"), textOf(Shop));
    EXPECT_EQ(sent("QRPaymentPay93", "/method"), "(absent)");
    enterPin();
    EXPECT_TRUE(shows("Cà phê Sáng"));
    EXPECT_EQ(balance(), before - 150'000);
    wait(12);
    EXPECT_EQ(hostHeard, QStringList("false, 1, false, true, false, false"));
}

TEST_F(QRConfirmOrderViewControllerTest, PointsPayInPlaceOfMoney) {
    const auto before = balance();
    reach(100'000, Wallet);
    choosePoints();
    EXPECT_TRUE(shows("Tổng điểm") && shows("500 điểm"));
    EXPECT_FALSE(shows("Phí giao dịch"));
    switchFaceIdOn();
    tapAndSettle("Thanh toán");
    EXPECT_EQ(shown(), Shown::Success);
    for (const char* request : {"QRPaymentPay93", "BiometricQR"}) {
        EXPECT_EQ(sent(request, "/method/point/issuer"), "ZUVELAJOY");
        EXPECT_EQ(sent(request, "/method/point/value"), "500");
    }
    EXPECT_EQ(balance(), before);
    EXPECT_EQ(backend().with<PointsService>([](const auto& service) { return service.points; }), 1'500);
}

// Each attempt but the last is left open, so that the next source meets what the former one has left behind.
TEST_F(QRConfirmOrderViewControllerTest, EachRequestNamesTheOrderAndOnlyItsOwnSource) {
    reach(100'000, DirectBank);
    switchFaceIdOn();
    backend().refuse("BiometricQR", "047");
    const auto expectOrder = [](const QStringList& requests, const char* path, const QString& source) {
        QSet<QString> auditNumbers;
        for (const auto& request : requests) {
            SCOPED_TRACE(request.toStdString());
            EXPECT_EQ(sent(request, "/amount"), "100000");
            EXPECT_EQ(sent(request, "/content"), "");
            EXPECT_EQ(sent(request, "/qrInfo"), textOf(Shop));
            EXPECT_EQ(sent(request, "/authMode"), request.startsWith("Biometric") ? "BIOMETRIC" : "(absent)");
            EXPECT_EQ(sent(request, path), source);
            auditNumbers += sent(request, "/auditNumber");
        }
        EXPECT_EQ(auditNumbers.size(), requests.size());
    };

    tapAndSettle("Thanh toán");
    expectOrder({"QRPaymentPayWithBank", "BiometricQRBank"}, "/method",
                R"({"subAccount":false,"bank":{"bankId":"HDB","token":"token-C1",)"
                R"("cardNumber":"970437xxxxxx1234","channelId":"HDB"}})");
    closeSheet();

    report({});
    tapAndSettle("Thanh toán");
    expectOrder({"QRPaymentPay93", "BiometricQR"}, "/method", "(absent)");

    wait(5); // for the toast to go
    report(Orvane::ResponseOrvaneExchange{.maxPoint = 500, .signedToken = "signed"});
    tapAndSettle("Thanh toán");
    expectOrder({"QRPaymentPay93", "BiometricQR"}, "/method",
                R"({"point":{"signedToken":"signed","issuer":"ZUVELAJOY","value":500}})");
}

TEST_F(QRConfirmOrderViewControllerTest, ATransactionThatIsNotOnRecordYetIsBeingProcessed) {
    backend().answer("TransactionDetails",
                     {.body = R"({"resCode": "906", "resMessage": "", "errMessage": "data not found",
        "resData": {"traceNumber": "77", "auditNumber": "1", "transactionId": "2"}})"});
    reach(100'000, Wallet);
    tapAndSettle("Thanh toán");
    enterPin();
    EXPECT_EQ(shown(), Shown::Pending);
    EXPECT_TRUE(shows(String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut()));
}

TEST_F(QRConfirmOrderViewControllerTest, APushOrAnExpiredTokenEndsTheHostsFlowOnce) {
    reach(100'000, Wallet);
    tapAndSettle("Thanh toán");
    push("{}");
    wait(2);
    EXPECT_EQ(std::exchange(hostHeard, {}), QStringList("false, 2, false, false, false, true"));

    backend().answer("QRPaymentPay93", {.status = 401});
    reach(100'000, Wallet);
    tapAndSettle("Thanh toán");
    wait(8);
    EXPECT_EQ(hostHeard, QStringList("false, 2, false, false, true, false"));
    EXPECT_EQ(topScreen(), "");
}

TEST_F(QRConfirmOrderViewControllerTest, ASmallPaymentByCardIsExplainedFirst) {
    reach(5'000, Card);
    tapAndSettle("Thanh toán");
    EXPECT_EQ(sent("QRPaymentPayWithBank", "/method/bank/token"), "token-C2");
    EXPECT_TRUE(shows("Lưu ý"));
    tapAndSettle("Tiếp tục");
    enterPin();
    EXPECT_EQ(shown(), Shown::BankPage);
}

TEST_F(QRConfirmOrderViewControllerTest, TheButtonFollowsEachChangeOfSource) {
    openRoute(Route::QR_CONFIRM, codeOf("1-DYNAMIC", balance() + 1'000));
    EXPECT_TRUE(shows("HDBank")) << "a bank stands in for the wallet: " << texts().join(" | ").toStdString();
    EXPECT_TRUE(canGoOn());
    report({});
    EXPECT_FALSE(canGoOn());
    back();
    openRoute(Route::QR_CONFIRM, codeOf("1-DYNAMIC", balance()));
    EXPECT_TRUE(canGoOn());
    back();

    const ListSof::BankData bank{.bankId = "HDB", .channelId = "HDB"};
    openRoute(Route::QR_CONFIRM, codeOf("1-DYNAMIC", 5'000));
    report(bank);
    EXPECT_FALSE(canGoOn()) << "below the bank's minimum";
    report({});
    EXPECT_TRUE(canGoOn());
    back();

    openRoute(Route::QR_CONFIRM, codeOf("1-DYNAMIC", 60'000'000));
    report(bank);
    EXPECT_FALSE(canGoOn()) << "above the bank's maximum";
    report(Orvane::ResponseOrvaneExchange{.maxPoint = 300'000});
    tapAndSettle("Thanh toán");
    EXPECT_EQ(backend().requests("QRPaymentPay93").size(), 1);
}

TEST_F(QRConfirmOrderViewControllerTest, TheSourcesAreThoseOfTheMerchantOrOfAnotherIssuer) {
    auto code = codeOf("4", 50'000);
    for (const auto& [issuer, merchant] : {std::pair{"ZUVELAPAY", "M002"}, {"VNPAY", "VNPAY"}}) {
        code.issuer = issuer;
        openRoute(Route::QR_CONFIRM, code);
        const auto path = backend().requests("ZPAY_LIST_SOF_PAYMENT").last().path;
        EXPECT_TRUE(path.contains(QString("merchantId=%1&amount=50000").arg(merchant))) << path.toStdString();
        back();
    }
}

TEST_F(QRConfirmOrderViewControllerTest, WithoutABalanceNothingIsLoadedOrPaid) {
    backend().refuse("BALANCE", "999");
    openRoute(Route::QR_CONFIRM, codeOf("1-DYNAMIC", 50'000));
    EXPECT_FALSE(isCovered());
    tapAndSettle("Thanh toán");
    EXPECT_TRUE(shows("đang được cập nhật"));
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").isEmpty());
    EXPECT_TRUE(backend().requests("QRPaymentPay93").isEmpty());
}

TEST_F(QRConfirmOrderViewControllerTest, TheExpiryIsThatOfTheCodesType) {
    const struct {
        QString type;
        Code::Additional additional;
        std::optional<QString> shown;
    } cases[]{
        {"1-DYNAMIC", {.referenceLabel = "20300102030405", .expire = "3106070809"}, "02/01/2030 - 03:04"},
        {"1-DYNAMIC", {.referenceLabel = "soon"}, ""},
        {"2", {.expire = "3106070809"}, std::nullopt},
        {"4", {.referenceLabel = "20300102030405", .expire = "3106070809"}, "07/06/2031 - 08:09"},
        {"4", {.referenceLabel = "20300102030405", .expire = "soon"}, "02/01/2030 - 03:04"},
        {"4", {.referenceLabel = "soon"}, std::nullopt},
    };
    for (const auto& [type, additional, expiry] : cases) {
        auto code = codeOf(type, 50'000);
        code.additional = additional;
        openRoute(Route::QR_CONFIRM, code);
        EXPECT_EQ(shows("Thời hạn thanh toán"), expiry.has_value());
        EXPECT_EQ(dynamic_cast<UILabel&>(*outlet("gateDateLabel")).text(), expiry.value_or(""));
        back();
    }
}

TEST_F(QRConfirmOrderViewControllerTest, WhatCannotBePaidEndsWithAnAlert) {
    for (const auto& data : std::initializer_list<std::any>{{}, codeOf("3", 5'000), codeOf("2", 0)}) {
        openRoute(Route::QR_CONFIRM, data);
        EXPECT_TRUE(shows(String::da_co_loi_xay_ra_vui_long_thu_lai_sau()));
        tapAndSettle("Đóng");
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(QRConfirmOrderViewControllerTest, ARefusedPinIsToldInAToast) {
    backend().refuse("QRPaymentPay93", "047", "Còn $canRetry lần");
    openRoute(Route::QR_CONFIRM, codeOf("1-DYNAMIC", 50'000));
    tapAndSettle("Thanh toán");
    EXPECT_TRUE(shows("Còn 4 lần"));
    EXPECT_EQ(shown(), Shown::Nothing);
}

}
