/*
 * Tests the form between the bank list and the confirmation: when a holder's name is valid, which
 * amounts lead on, when a free withdrawal is offered and how a scanned code fills the form. A
 * press starts a chain of questions to the back end, and the tests disturb it with a lost network,
 * further typing, a second press or a pushed message. The later tests put the form into the host's
 * flow or above a home, where the path back depends on the screen that opened it.
 */
#include "Backend/Services/WalletService.h"
#include "BankTransferTest.h"
#include "Cores/Networking/API/Responses/TransferIBFTData.h"
#include "Features/Bases/Topup/ConfirmTransactionData.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

namespace {

// The last text is the button that declines the withdrawal, which also serves as the sign that the
// offer is open.
const QString inquiry = "transfer_IBFT_inquiry", ownCard = "9704370000031234", offer = "Không, cảm ơn";

class TransferBankInputTest : public BankTransferTest {};

TEST_F(TransferBankInputTest, ANameCountsOnlyBesideItsOwnNumber) {
    fill("Trường Sơn", "19001234", 50'000);
    EXPECT_TRUE(shows("PHAM MINH DUC"));

    // The field is still in editing, so the new number has no name yet. The name found for
    // 19001234 must not let the press through.
    typeNumber("19001235");
    pressTransfer();
    EXPECT_NE(topScreen(), confirmation);
    window->endEditing();
    settle();
    EXPECT_TRUE(shows("Không tìm thấy thông tin tài khoản"));
    tapAndSettle("Đóng");
    EXPECT_EQ(numberField().text(), "");

    enterNumber("19001234");
    // Three entries, two inquiries: the name found first is still kept with 19001234, so returning
    // to that number needs no new question.
    EXPECT_EQ(requests(inquiry), 2);
    pressTransfer();
    EXPECT_EQ(topScreen(), confirmation);
}

TEST_F(TransferBankInputTest, ACardNamesItsOwnBankCodeAndGoesOutWithoutSpaces) {
    openForm("Trường Sơn");
    // Too short, and the next number has a wrong check digit. Both are refused in the form, which
    // is why no inquiry is counted.
    enterNumber("970");
    enterNumber("9704060000000005");
    EXPECT_TRUE(shows("Số thẻ không hợp lệ"));
    EXPECT_EQ(requests(inquiry), 0);

    enterNumber("9704060000000004");
    EXPECT_EQ(sent(inquiry, "/paymentNo"), "9704060000000004");
    // The code sent equals the first six digits of the card.
    EXPECT_EQ(sent(inquiry, "/bankCode"), "970406");
    EXPECT_TRUE(shows("HOANG VAN EM"));
}

TEST_F(TransferBankInputTest, TheClearButtonForgetsTheHolder) {
    fill("An Phú", "0123456789", 50'000);
    tap(&numberField());
    // The cross is no outlet, so it is touched by position: 12 to the left of the field's right
    // edge and 24 below its top, in the window's coordinates.
    const auto cross = numberField().convert(numberField().bounds(), nullptr).topRight() + QPointF(-12, 24);
    window->touchBegan(cross);
    window->touchEnded(cross);
    EXPECT_EQ(numberField().text(), "");
    pressTransfer();
    EXPECT_EQ(topScreen(), form);

    enterNumber("0123456789");
    // Clearing drops the kept name as well, so even the same number is asked for again.
    EXPECT_EQ(requests(inquiry), 2);
}

TEST_F(TransferBankInputTest, WhatIsTypedAfterThePressChangesNothing) {
    fill("An Phú", "0123456789", 50'000);
    // A bare tap, without waiting, leaves the chain running while the next key arrives. If the
    // form took it, 50.000 would become 500.000.
    tap(String::chuyen_tien());
    type("0");
    settle();
    back();
    EXPECT_EQ(row("amountInputView").inputValue(), "50.000");
}

TEST_F(TransferBankInputTest, AnAmountOutsideTheLimitsOrARefusedFeeLeadsNowhere) {
    fill("An Phú", "0123456789", 500);
    pressTransfer();
    EXPECT_EQ(requests("TransactionFee"), 0);

    // The digits are added to the 500 still in the field: 5,000 and then 50,000. That is within
    // the limits, so the fee is asked for and its refusal can show.
    enterAmount(0);
    type("0");
    backend().refuse("TransactionFee", "028", "Vượt hạn mức");
    pressTransfer();
    EXPECT_TRUE(shows("Vượt hạn mức"));
}

TEST_F(TransferBankInputTest, TheUsersOwnAccountGetsTheOfferOfAFreeWithdrawal) {
    fill("HDBank", ownCard, 50'000);
    pressTransfer();
    tapAndSettle("Rút tiền");
    ASSERT_EQ(topScreen(), "WithdrawViewController");
    const auto data =
        std::any_cast<ConfirmTransactionData>(dynamic_cast<BaseViewController&>(*getTopViewController()).inputData);
    // The withdrawal takes over the amount and has no fee.
    EXPECT_EQ(std::tie(data.amount, data.fee, data.bankId), std::tuple(50'000, 0, "HDB"));

    back();
    pressTransfer();
    tapAndSettle(offer);
    EXPECT_EQ(topScreen(), confirmation);
}

TEST_F(TransferBankInputTest, AnotherPersonsAccountDoesNotInheritTheOffer) {
    fill("HDBank", ownCard, 50'000);
    pressTransfer();
    // Closes the offer without an answer. The number entered next belongs to someone else, so what
    // was learnt about the first one must not bring the offer back.
    tap(outlet("closeView"));
    settle();
    enterNumber("0687040001");
    pressTransfer();
    EXPECT_EQ(topScreen(), confirmation);
    EXPECT_TRUE(shows("VO THI HOA"));
}

TEST_F(TransferBankInputTest, TheOfferNeedsTheLimitsTheBalanceAndAnAnswer) {
    backend().with<WalletService>([](auto& wallet) { wallet.balance = 50'000; });
    signIn();
    // Signing in comes first, because the bank list written to here has to exist.
    ZPay::shared()->SUPPORT_BANK->bankList.first().cashoutMin = 20'000;
    // One below the minimum for a withdrawal and one above the balance. Both go to the
    // confirmation without an offer.
    for (const qint64 amount : {19'999, 50'001}) {
        fill("HDBank", ownCard, amount);
        pressTransfer();
        EXPECT_EQ(topScreen(), confirmation) << amount;
    }
    fill("HDBank", ownCard, 50'000);
    // A question that got no answer must not count as a no: the form stays, and the same press
    // brings the offer once the network is back.
    setOnline(false);
    pressTransfer();
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), form);
    setOnline(true);
    pressTransfer();
    EXPECT_TRUE(shows(offer));
}

TEST_F(TransferBankInputTest, WithoutANetworkTheFormStaysAndSaysSoOnce) {
    fill("An Phú", "0123456789", 50'000);
    setOnline(false);
    pressTransfer();
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), form);

    // The failed inquiry for a typed number leaves the form open as well, unlike that for a
    // scanned code.
    enterNumber("0123456780");
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), form);
    setOnline(true);
    enterNumber("0123456789");
    pressTransfer();
    EXPECT_EQ(topScreen(), confirmation);
}

TEST_F(TransferBankInputTest, TwoPressesRunOneChainAndAPushedMessageEndsIt) {
    fill("An Phú", "0123456789", 50'000);
    // The delay keeps the fee's answer from arriving within the first tap.
    backend().answer("TransactionFee", {.body = R"({"resCode":"000","resData":{"fee":0,"vat":0}})", .delay = 0.05});
    tap(String::chuyen_tien());
    advance(0.4);
    tap(String::chuyen_tien());
    // Stands for a message pushed during the chain. The form must stay on top, and the overlay
    // that blocks it during the chain must be gone.
    dynamic_cast<BaseViewController&>(*getTopViewController()).signalNoti = 1;
    settle();
    EXPECT_EQ(requests("TransactionFee"), 1);
    EXPECT_EQ(topScreen(), form);
    EXPECT_FALSE(isCovered());
}

TEST_F(TransferBankInputTest, FromTheHubTheBankRowLeadsToTheListWhichReportsToTheHub) {
    openRoute(Route::TRANSFER_BANK_INPUT, Dictionary{{"transferInfo", TransferIBFTData()}, {"goToTransferBank", true}});
    tap(outlet("bankView"));
    settle();
    EXPECT_EQ(topScreen(), bankList);
    // One step back leaves both the list and the form behind it, with a single report to the
    // opener.
    back();
    EXPECT_EQ(reports.size(), 1);
    EXPECT_EQ(topScreen(), "");
}

// --- A scanned code

TEST_F(TransferBankInputTest, OnlyAWholeAmountThatFitsIsTakenFromACode) {
    // An empty second value means that the amount is not taken and the field stays open to typing.
    // "1" is taken and locked but lies below the limits, so it shows an error and leads nowhere.
    // Nine digits still fit, ten do not.
    const std::tuple<QString, QString, bool> cases[] = {
        {"100000", "100.000", true}, {"100000.00", "", false},  {"", "", false},   {"0", "", false},
        {"-5", "", false},           {"1000000000", "", false}, {"1", "1", false}, {"999999999", "999.999.999", false}};
    for (const auto& [amount, shown, isPossible] : cases) {
        openRoute(Route::TRANSFER_BANK_INPUT, scanned("970406", "19001234", amount));
        EXPECT_TRUE(shows("Ngân hàng Trường Sơn") && shows("PHAM MINH DUC"));
        EXPECT_EQ(row("amountInputView").inputValue(), shown);
        EXPECT_EQ(row("amountInputView").disable(), !shown.isEmpty());
        EXPECT_EQ(row("amountInputView").errorMsg().isEmpty(), isPossible || shown.isEmpty()) << "outside the limits";
        tapAndSettle(String::chuyen_tien());
        EXPECT_EQ(topScreen() != "TransferBankInputViewController", isPossible) << qPrintable(amount);
        // A possible amount has led one screen further, so it takes one more step back before the
        // next case.
        if (isPossible) back();
        back();
    }
}

TEST_F(TransferBankInputTest, ACodeThatCannotBePaidSaysWhyAndCloses) {
    const std::tuple<QString, QString, QString> cases[] = {{"970401", "0123456789", "(BankInfo)"},
                                                           {"97040", "0123456789", "Ngân hàng không hỗ trợ"},
                                                           {"970401", "111111", "Không tìm thấy thông tin tài khoản"}};
    signIn();
    // Meant for the first case alone, as the reset at the end of each round lifts it. The second
    // case then fails on its bank and the third on its account.
    backend().refuse("transfer_ibft_bank_info", "500");
    for (const auto& [bin, number, message] : cases) {
        openRoute(Route::TRANSFER_BANK_INPUT, scanned(bin, number));
        EXPECT_TRUE(shows(message)) << qPrintable(message);
        tapAndSettle("Đóng");
        EXPECT_EQ(topScreen(), "");
        backend().reset();
    }
}

// The screens know the scanner by this name.
struct QRViewController : BaseViewController {
    QString nibName() const override { return {}; }
    QString name;
};

// The role is what sets this screen apart from the scanner: the bank row may close the one but has
// to leave the other.
struct Home : BaseViewController {
    Role role() const override { return Role::Home; }
    QString name;
};

class ScannedTransferTest : public BankTransferTest {
protected:
    static std::shared_ptr<BaseViewController> top() {
        return shared(dynamic_cast<BaseViewController*>(getTopViewController()));
    }
    // The origin travels inside the code as a weak pointer, so the code does not keep that screen
    // alive.
    void scan(const std::weak_ptr<BaseViewController>& origin, bool isFromApp) {
        auto code = scanned("970401", "0123456789", "100000", "1-DYNAMIC");
        code.insert({{"screen", origin}, {"showFromApp", isFromApp}});
        WireframeService::open(Route::TRANSFER_BANK_INPUT, code, top());
        settle();
    }
    void tapBankRow() {
        tap(outlet("bankView"));
        settle();
    }

    const StandIns<QRViewController> scanner{{"QRViewController"}};
};

TEST_F(ScannedTransferTest, InTheHostsFlowItIsPaidAndTheHostHearsOfIt) {
    start(RouteExport::QR_PAYMENT);
    scan(top(), true);
    EXPECT_FALSE(shows("Lưu thông tin người nhận"));
    pressTransfer();
    pressTransfer();
    enterPin();
    // The row for saving the recipient is not shown here, so the field is left out of the request
    // and not sent as empty.
    EXPECT_EQ(sent("transfer_ibft", "/saveName"), "(absent)");
    // Nobody leaves the result by hand; it has to close by itself and report to the host.
    wait(8);
    ASSERT_EQ(hostHeard.size(), 1);
    EXPECT_TRUE(hostHeard[0].startsWith("false, 1,")) << qPrintable(hostHeard[0]);
    EXPECT_EQ(topScreen(), "");
}

TEST_F(ScannedTransferTest, InTheHostsFlowBackFromTheBankListEndsTheKit) {
    start(RouteExport::QR_PAYMENT);
    scan(top(), true);
    tapBankRow();
    EXPECT_EQ(topScreen(), bankList);
    back();
    EXPECT_EQ(hostHeard.size(), 1);
    EXPECT_EQ(topScreen(), "");
}

TEST_F(ScannedTransferTest, TheBankRowClosesTheScannerButNeverTheHome) {
    signIn();
    const auto home = open(std::make_shared<Home>());
    WireframeService::open(Route::PAYMENT, {}, home);
    settle();
    scan(home, false);
    tapBankRow();
    ASSERT_EQ(topScreen(), bankList);
    // The form is gone from between them: the list reports straight to the home.
    EXPECT_EQ(top()->delegate.lock(), home);

    tap(outlet("scanQrView"));
    settle();
    // Now the scanner is the origin. It must close with the form, so that one step back from the
    // list reaches the very same home.
    scan(top(), false);
    tapBankRow();
    EXPECT_EQ(topScreen(), bankList);
    back();
    EXPECT_EQ(top(), home);
}

}
