#include "Backend/Services/WalletService.h"
#include "Balances.h"
#include "Features/WalletTransfer/WalletTransferTest.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"

#include <nlohmann/json.hpp>

namespace {

class TransferDetailsViewControllerTest : public WalletTransferTest {
protected:
    // Whether a press asks for the PIN, which is then given up.
    bool canPay() {
        const auto before = backend().requests("ZPayTransfer").size();
        pressTransfer();
        if (backend().requests("ZPayTransfer").size() == before) return false;
        closeSheet();
        return true;
    }
    static Json body(const QString& operation) {
        const auto requests = backend().requests(operation);
        auto json = requests.isEmpty() ? Json::object() : Json::parse(requests.last().body.toStdString());
        json.erase("auditNumber");
        return json;
    }
    void topUpTwoMillion() {
        for (const char* button : {"Nạp ngay", "2.000.000", "Nạp tiền", "Nạp tiền"}) tapAndSettle(button);
        enterPin();
        enterOtp();
    }
};

}

JOIN_OUTCOMES(WalletTransferTest);

TEST_F(TransferDetailsViewControllerTest, FromTheHubByPinAndHomeAgain) {
    openRoute(Route::TRANSFER_MONEY);
    tapAndSettle("Chuyển tiền qua Ví");
    allowContacts();
    tapAndSettle("Trần Thị Bình");
    tapAndSettle("100.000");
    tap(outlet("noteInput"));
    type("Cơm trưa!");
    pressTransfer();
    pressTransfer();
    enterPin();
    EXPECT_EQ(body("ZPayTransfer"), Json::parse(R"({"transactionCode": "TRANSFER ZPAY", "toUserId": "0912345678",
        "amount": 101100, "content": "Cơm trưa!", "tenantId": "ZUVELAPAY"})"));
    EXPECT_EQ(shown(), Shown::Success);
    for (const char* text : {"TRẦN THỊ BÌNH", "Cơm trưa!"}) EXPECT_TRUE(shows(text)) << text;

    tapAndSettle("Trang chủ");
    settle();
    EXPECT_EQ(topScreen(), "");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "popTopHome"), true);
    openRoute(Route::TRANSFER_MONEY);
    EXPECT_TRUE(shows("TRẦN THỊ BÌNH"));
}

TEST_F(TransferDetailsViewControllerTest, TheMessageStaysAsTypedInEnglish) {
    language = Language::en;
    openRoute(Route::TRANSFER_DETAIL, TransferDetailsData{100'000, 1'100, "Nạp điện thoại", binh});
    pressTransfer();
    enterPin();
    EXPECT_EQ(shown(), Shown::Success);
    EXPECT_TRUE(shows("Nạp điện thoại")) << texts().join(" | ").toStdString();
}

TEST_F(TransferDetailsViewControllerTest, ABankStandsInForAShortWalletAndAsksForItsOtp) {
    confirm(6'000'000);
    EXPECT_TRUE(shows("HDBank: **** 1234"));
    pressTransfer();
    enterPin();
    const auto request = body("ZPayTransfer");
    EXPECT_EQ(request["method"]["bank"]["bankId"], "HDB");
    EXPECT_EQ(request["details"]["bankShortName"], "HDBank");
    EXPECT_FALSE(request.contains("tenantId"));
    enterOtp();
    EXPECT_EQ(body("ZPayTransferConfirmOtp")["amount"], 6'001'100);
    EXPECT_EQ(shown(), Shown::Success);
}

TEST_F(TransferDetailsViewControllerTest, ASmallAmountFromACardHasTheNoteAndTheBanksPage) {
    confirm(5'000);
    choose(Card);
    pressTransfer();
    EXPECT_TRUE(shows("Lưu ý"));
    tapAndSettle("Tiếp tục");
    settle();
    enterPin();
    ASSERT_TRUE(bankPage());
    EXPECT_EQ(std::any_cast<AddLinkBankWebData>(bankPage()->inputData).webviewTransactionType,
              WebviewTransactionType::topup);
}

TEST_F(TransferDetailsViewControllerTest, FaceIdSendsTheAmountWithoutTheFee) {
    signIn();
    switchFaceIdOn();
    confirm(100'000);
    pressTransfer();
    settle();
    EXPECT_EQ(body("BiometricTransfer")["amount"], 100'000);
    EXPECT_EQ(shown(), Shown::Success);

    reach(100'000, DirectBank);
    pressTransfer();
    enterOtp();
    EXPECT_EQ(body("ZPayTransferConfirmOtp")["amount"], 100'000);
}

TEST_F(TransferDetailsViewControllerTest, TheButtonFollowsTheSource) {
    confirm(5'000'000);
    EXPECT_EQ(Preferences::instance().getLatestTransfers().size(), 0);
    EXPECT_TRUE(shows("HDBank: **** 1234")) << "the wallet lacks the fee";
    back();

    confirm(20'000);
    auto& banks = ZPay::shared()->SUPPORT_BANK->bankList;
    tapAndSettle("Thay đổi");
    for (auto& bank : banks) bank.cashinMax = 15'000;
    tapAndSettle("****1234");
    EXPECT_FALSE(canPay());
    choose(Wallet);
    EXPECT_TRUE(canPay());
    EXPECT_FALSE(body("ZPayTransfer").contains("method"));
    EXPECT_EQ(Preferences::instance().getLatestTransfers().size(), 1) << "saved at the press";
}

TEST_F(TransferDetailsViewControllerTest, AfterATopupFromThePickerTheWalletPays) {
    confirm(6'000'000);
    tapAndSettle("Thay đổi");
    topUpTwoMillion();
    EXPECT_TRUE(shows("Nạp tiền vào ví thành công"));
    EXPECT_TRUE(shows("Ví Zuvela Pay: 7.000.000đ"));
    wait(2);
    EXPECT_TRUE(canPay());
    EXPECT_FALSE(body("ZPayTransfer").contains("method"));
}

TEST_F(TransferDetailsViewControllerTest, WhereOnlyTheWalletPaysItIsToppedUpInPlace) {
    Settings::shared().onlyTransferWallet = true;
    confirm(6'000'000);
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").isEmpty());
    EXPECT_FALSE(canPay());
    topUpTwoMillion();
    EXPECT_TRUE(shows("Số dư: 7.000.000đ"));
    EXPECT_TRUE(canPay());
}

TEST_F(TransferDetailsViewControllerTest, BackFromSupportTheCountdownGoesOn) {
    reach(100'000, Wallet);
    pressTransfer();
    enterPin();
    tapAndSettle("Liên hệ hỗ trợ");
    wait(8);
    back();
    EXPECT_EQ(shown(), Shown::Success);
    wait(7);
    EXPECT_EQ(topScreen(), "");
}

TEST_F(TransferDetailsViewControllerTest, TheNoticeOfMaintenanceLeadsHomeByEitherButton) {
    for (const auto route : {Route::TRANSFER_CONTACT_INFO, Route::TRANSFER_DETAIL, Route::CASHOUT}) {
        for (const bool submits : {true, false}) {
            reports.clear();
            openRoute(route);
            dynamic_cast<BaseViewController&>(*getTopViewController()).showMaintenanceServiceModal();
            settle();
            submits ? tapAndSettle("Trang chủ") : closeSheet();
            EXPECT_EQ(value<bool>(reports.value(0), "popTopHome"), true) << submits;
        }
    }
}

TEST_F(TransferDetailsViewControllerTest, SendsNothingWithoutItsDataOrABalance) {
    openRoute(Route::TRANSFER_DETAIL);
    EXPECT_FALSE(canPay());
    back();
    confirm(100'000);
    balances().take({});
    EXPECT_FALSE(canPay());
    EXPECT_EQ(Preferences::instance().getLatestTransfers().size(), 0);
    tapAndSettle("Đóng");
    EXPECT_TRUE(canPay()) << "closing the notice has loaded it";
}

TEST_F(TransferDetailsViewControllerTest, OpenedWithoutANetworkItLoadsAtTheNextPress) {
    signIn();
    setOnline(false);
    confirm(100'000);
    if (shows("Đóng")) tapAndSettle("Đóng");
    setOnline(true);
    EXPECT_FALSE(canPay());
    tapAndSettle("Đóng");
    EXPECT_TRUE(canPay());
}

TEST_F(TransferDetailsViewControllerTest, APushedMessageEndsTheLoading) {
    signIn();
    backend().answer("ZPAY_LIST_SOF_PAYMENT", {.body = R"({"resCode": "000", "resData": []})", .delay = 0.2});
    WireframeService::open(Route::TRANSFER_DETAIL, TransferDetailsData{100'000, 0, "", binh}, {});
    advance(1);
    ASSERT_EQ(topScreen(), "TransferDetailsViewController");
    push("{}");
    EXPECT_EQ(topScreen(), "");
    EXPECT_TRUE(backend().requests("BALANCE").isEmpty());
}
