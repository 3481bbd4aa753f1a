/*
 * Takes bill and data-pack purchases through the confirmation screen, from opening it to the PIN,
 * the bank's code and the result. Both fixtures describe their screen in screen() and open it in
 * reach(), so they differ only in the purchase and the requests expected. A test prepares the
 * user, bonus and refusals first, then opens the screen, presses pay through asksForPin() and
 * finishes with enterPin() or enterOtp(). What the screen displays, what was sent and what the
 * wallet holds afterwards are compared separately, because a bonus makes the displayed total
 * differ from the amount sent.
 */
#include "Backend/Services/WalletService.h"
#include "Balances.h"
#include "Features/Bases/Sources/SofView.h"
#include "Features/Bills/BillingViewModel.h"
#include "Support/LooksTest.h"
#include "Support/PayingTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"

namespace {

// Leaves selectedPackage unset, so the given amount is what gets paid unless a test adds a package
// of its own.
ResponseMyBill billOf(qint64 amount) {
    return {.service = "BILL_ELECTRIC",
            .orderID = "O7",
            .providerName = "Điện lực Miền Nam",
            .customerCode = "PE010007",
            .customerName = "NGUYỄN VĂN AN",
            .totalAmount = amount,
            .periodMY = "Kỳ tháng",
            .billMY = "02/2024"};
}

// The name and parentName both matter for the request: "30GB - 30 ngày" under "theo tháng" is
// expected to be sent as "30GB - theo tháng".
TopupMobileDataProvider::TopupProvider packOf(qint64 amount) {
    return {.providerID = "M2",
            .providerName = "Viettel",
            .service = "TOPUP_DATA",
            .selectedPack = {{.name = "30GB - 30 ngày", .code = "D30", .amount = amount, .parentName = "theo tháng"}},
            .selectedPhone = "0981234567"};
}

class BillConfirmTest : public PayingTest {
public:
    // The wallet has the same request name in both places, while a bank or card pays through the
    // bonus requests even when no bonus is used. A direct bank has a third entry because its code
    // is verified by a request of its own.
    static PayingScreen screen() {
        return {.button = "Thanh toán",
                .title = "Kỳ tháng 02/2024",
                .requests = {{Wallet, {"BillPayWallet", "BillPayWallet"}},
                             {DirectBank, {"BillBonusPayWallet", "BillBonusPayWalletBiometric", "BillVerifyOTP"}},
                             {Card, {"BillBonusPayWallet", "BillBonusPayWalletBiometric"}}}};
    }

protected:
    void reach(qint64 amount, Source source) override { openWith(billOf(amount), source); }
    // The wallet counts as the screen's own first choice, so choose() runs only for another
    // source. Where a test leaves the wallet short, a bank may already be selected when this
    // returns.
    void openWith(const std::any& purchase, Source source = Wallet) {
        openRoute(Route::BILL_CONFIRM, purchase);
        if (source != Wallet) choose(source);
    }
    // Needs both steps: a user who has a bonus wallet, and then an amount in it. Call it before
    // the screen opens, as the tests here do.
    void giveBonus(qint64 amount) {
        backend().setUser(User::WithBonusWallet);
        backend().with<WalletService>([=](auto& wallet) { wallet.bonusBalance = amount; });
    }
    // Settles so that the labels read next already show the changed total.
    void flipBonus() {
        tap(outlet("switchExtraMoney"));
        settle();
    }
    // As the picker or a screen above it would.
    void tellSourceView(const Dictionary& report) {
        // Relies on the source view being the first subview of its box. The cast to a reference
        // throws if another type stands there, so a changed layout fails the test at once.
        dynamic_cast<SofView&>(*outlet("viewSourceBankBox")->subviews().front()).onCloseController(report);
        settle();
    }
    // Has a side effect: each call presses the pay button again. False only means that no PIN
    // field appeared, which may be due to a limit, a refusal or a note, so tests check the reason
    // separately.
    bool asksForPin() {
        tapAndSettle(String::thanh_toan());
        return outlet("inputPin");
    }
    QString textOf(const char* label) const { return dynamic_cast<UILabel&>(*outlet(label)).text(); }
};
JOIN_OUTCOMES(BillConfirmTest);

// Inherits the helpers for bonus, source and PIN. The override of reach() makes them work on a
// pack, and its static screen() hides the one of the base class.
class PackConfirmTest : public BillConfirmTest {
public:
    static PayingScreen screen() {
        return {.button = "Thanh toán",
                .title = "Nạp 3G/4G",
                .requests = {{Wallet, {"TopupMobilPay", "TopupMobilPay"}},
                             {DirectBank, {"TopupMobilPay", "TopupMobilPay", "TopupMobilVerifyOTP"}},
                             {Card, {"TopupMobilPay", "TopupMobilPay"}}}};
    }

protected:
    void reach(qint64 amount, Source source) override { openWith(packOf(amount), source); }
};
JOIN_OUTCOMES(PackConfirmTest);

TEST_F(BillConfirmTest, TheChosenPackageIsShownAndPaid) {
    auto bill = billOf(120'000);
    // The package costs 300,000 while the bill says 120,000, so the two can't be confused in the
    // labels or in the balance.
    bill.selectedPackage = ResponseMyBill::PackageList{.packageID = "NET6", .numberOfMonth = 6, .amount = 300'000};
    openWith(bill);
    EXPECT_EQ(textOf("labelBillTotal") + textOf("labelTotalValue"), "300.000đ300.000đ");
    ASSERT_TRUE(asksForPin());
    enterPin();

    // The wallet starts with 5,000,000, and 5,000,000 - 300,000 = 4,700,000. Charging the bill's
    // own total would have left 4,880,000.
    EXPECT_EQ(balance(), 4'700'000);
    EXPECT_EQ(sent("BillPayWallet", "/details/packageId"), "NET6");
    EXPECT_EQ(sent("BillPayWallet", "/content"), "");
    // A path that the request lacks reads as "(absent)", which tells a missing method from a
    // content that is present but empty.
    EXPECT_EQ(sent("BillPayWallet", "/method"), "(absent)");
    EXPECT_TRUE(shows("PE010007"));
    tapAndSettle("Trang chủ");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "popTopHome"), true);
}

TEST_F(BillConfirmTest, ABillThatWasFoundAndPaidIsSavedAndNoLongerDue) {
    openRoute(Route::BILL_ELECTRIC, ResponseAppConfig::SubService{.service = "BILL_ELECTRIC"});
    tap(outlet("tfInputMaKH"));
    type("PE77");
    wait(1.1);
    tapAndSettle(String::tiep_tuc());
    tapAndSettle(String::tiep_tuc()); // on its detail
    ASSERT_TRUE(asksForPin());
    enterPin();
    tapAndSettle("Trang chủ");
    wait(1);
    EXPECT_EQ(topScreen(), "");
    // The bill found for this code costs 356,000: 5,000,000 - 356,000 = 4,644,000.
    EXPECT_EQ(balance(), 4'644'000);

    // A new view model has to ask the backend, so the check doesn't depend on anything the closed
    // screens still hold.
    const auto saved = std::make_shared<BillingViewModel>();
    saved->getMyBill([] {});
    settle();
    const auto bill =
        std::ranges::find_if(saved->responseMyBill, [](auto& each) { return each.customerCode == "PE77"; });
    // Must stop the test here if the bill is missing, because the next line would dereference the
    // end iterator.
    ASSERT_NE(bill, saved->responseMyBill.end());
    EXPECT_EQ(bill->total(), 0);
}

TEST_F(BillConfirmTest, TheBonusWalletLowersTheTotalButNotTheAmountThatIsSent) {
    giveBonus(30'000);
    reach(100'000, Wallet);
    flipBonus();
    // A report from the source view arrives after the switch was turned on. The totals below show
    // that the bonus stays chosen through it.
    tellSourceView({{"linkBankSuccess", true}});
    EXPECT_EQ(textOf("labelBillTotal"), "100.000đ");
    EXPECT_EQ(textOf("labelExtraValue"), "30.000đ");
    EXPECT_EQ(textOf("labelTotalValue"), "70.000đ");

    ASSERT_TRUE(asksForPin());
    enterPin();
    // The request carries the full 100,000 and only flags the bonus. The backend then takes 30,000
    // from the bonus and 70,000 from the wallet, which leaves 5,000,000 - 70,000 = 4,930,000.
    EXPECT_EQ(sent("BillBonusPayWallet", "/amount"), "100000");
    EXPECT_EQ(sent("BillBonusPayWallet", "/method"), R"({"subAccount":true})");
    EXPECT_EQ(balance(), 4'930'000);
    EXPECT_EQ(backend().with<WalletService>([](auto& wallet) { return wallet.bonusBalance; }), 0);
}

TEST_F(BillConfirmTest, ABonusThatIsSpentIsNotOfferedAgain) {
    giveBonus(30'000);
    reach(100'000, Wallet);
    flipBonus();
    ASSERT_TRUE(asksForPin());
    enterPin();
    tapAndSettle("Trang chủ");
    wait(1);
    reach(100'000, Wallet);
    // The bill of 100,000 used up the whole 30,000, so a second visit finds an empty bonus and
    // hides its row.
    EXPECT_TRUE(outlet("stackExtra")->isHidden());
}

TEST_F(BillConfirmTest, TheBanksCodeConfirmsTheBonusToo) {
    giveBonus(30'000);
    reach(100'000, DirectBank);
    flipBonus();
    ASSERT_TRUE(asksForPin());
    enterPin();
    enterOtp();
    // The code travels in a second request, which has to repeat the bonus flag that the first one
    // carried.
    EXPECT_EQ(sent("BillVerifyOTP", "/method/subAccount"), "true");
}

TEST_F(BillConfirmTest, NothingLeftToPayIsBelowTheMinimum) {
    giveBonus(150'000);
    reach(100'000, Wallet);
    flipBonus();
    // The bonus is capped at the bill: of 150,000 only 100,000 counts, so the total is 0 and not
    // -50,000. A total of 0 then keeps the PIN from being asked for.
    EXPECT_EQ(textOf("labelTotalValue"), "0đ");
    EXPECT_FALSE(asksForPin());
}

TEST_F(BillConfirmTest, ABankStandsInForAShortWalletUntilThatIsToppedUp) {
    backend().with<WalletService>([](auto& wallet) { wallet.balance = 50'000; });
    reach(100'000, Wallet);
    EXPECT_TRUE(shows("**** 1234"));

    backend().with<WalletService>([](auto& wallet) { wallet.balance = 200'000; });
    // The balance held by the app is separate from the one in the backend, so a top-up made
    // elsewhere has to be set in both before the screen is told.
    balances().take(200'000);
    tellSourceView(
        {{"topupState", TransactionStatus::SUCCESS}, {"from", QString("PaymentCardSelectorViewController")}});
    EXPECT_FALSE(shows("**** 1234"));
    ASSERT_TRUE(asksForPin());
    enterPin();
    // 200,000 - 100,000 = 100,000 shows that the wallet paid, since a payment by the bank would
    // have left it at 200,000.
    EXPECT_EQ(balance(), 100'000) << "what is shown pays";
}

TEST_F(BillConfirmTest, WhereNoBankMayPayThatMuchATopUpFromThePickerTurnsTheButtonOn) {
    backend().with<WalletService>([](auto& wallet) { wallet.balance = 50'000; });
    signIn();
    // With 60,000 as the most a bank may give, none can stand in for a bill of 100,000. The list
    // belongs to the session, hence the sign-in before it is edited.
    for (auto& bank : ZPay::shared()->SUPPORT_BANK->bankList) bank.cashinMax = 60'000;
    reach(100'000, Wallet);
    EXPECT_FALSE(asksForPin());

    // Goes from the source picker through a whole top-up. The PIN and code that follow belong to
    // that top-up, and the next asksForPin() is the one for the bill.
    for (const char* step : {"Thay đổi", "Nạp ngay", "Nạp tiền", "Nạp tiền"}) tapAndSettle(step);
    enterPin();
    enterOtp();
    ASSERT_TRUE(asksForPin()) << texts().join(" | ").toStdString();
    enterPin();
    EXPECT_EQ(sent("BillPayWallet", "/method"), "(absent)");
    // 50,000 in the wallet plus a top-up of the missing 50,000, less the bill of 100,000, leaves
    // nothing.
    EXPECT_EQ(balance(), 0);
}

TEST_F(BillConfirmTest, ChoosingTheWalletChecksAgain) {
    reach(100'000, Wallet);
    auto& screen = dynamic_cast<SofCellDelegate&>(*getTopViewController());
    balances().take(0);
    // An empty choice stands for the wallet. Choosing it again has to compare the balance afresh:
    // 0 is too little, while exactly 100,000 is enough for a bill of 100,000.
    screen.updateSelectedBank({});
    EXPECT_FALSE(asksForPin());
    balances().take(100'000);
    screen.updateSelectedBank({});
    EXPECT_TRUE(asksForPin());
}

TEST_F(BillConfirmTest, AnUnknownBalanceStopsThePress) {
    backend().refuse("BALANCE", "999");
    reach(100'000, Wallet);
    const auto before = texts();
    EXPECT_FALSE(asksForPin());
    // Any change of the texts will do, so the test doesn't depend on the wording of the message.
    EXPECT_NE(texts(), before);
    EXPECT_TRUE(backend().requests("BillPayWallet").isEmpty());
}

TEST_F(BillConfirmTest, TheVersionOfBanksThatDidNotComeIsNotStored) {
    signIn();
    auto& keychain = GlobalServices::keychainServices();
    // The order matters: the present version is stored first, and only then does the profile name
    // a newer one. As the refused list brings nothing new, the stored version must stay behind, or
    // the old list would pass as current.
    keychain.setMasterDataInfo(Const::Keychain::BANK_LINK_INFO);
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->masterData->bankLink->version = "newer"; });
    backend().refuse("GET_SUPPORT_BANK_LIST", "999");
    reach(100'000, Wallet);
    EXPECT_FALSE(keychain.isMasterDataCurrent(Const::Keychain::BANK_LINK_INFO));
    EXPECT_TRUE(asksForPin());
}

TEST_F(BillConfirmTest, UnusableDataGivesOneAlertAndNoRequest) {
    signIn();
    // Counted after the sign-in, so that its requests don't hide one sent by the screen.
    const auto earlier = backend().requests().size();
    auto pack = packOf(50'000);
    pack.service = "BILL_TV";
    openWith(pack);
    EXPECT_TRUE(shows(String::du_lieu_khong_hop_le_vui_long_thu_lai_sau()));
    tap("Đóng");
    wait(1);
    EXPECT_EQ(reports.size(), 1);
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(backend().requests().size(), earlier);
}

TEST_F(BillConfirmTest, ARefusedPinIsAToastWithTheTriesLeft) {
    backend().refuse("BillPayWallet", "047", "Còn $canRetry lần");
    reach(100'000, Wallet);
    EXPECT_FALSE(asksForPin());
    // The placeholder $canRetry in the refusal's message is replaced by the number of tries left,
    // here 4.
    EXPECT_TRUE(shows("Còn 4 lần"));
    EXPECT_EQ(shown(), Shown::Nothing);
}

TEST_F(PackConfirmTest, ARecordThatIsMadeHereNamesTheWalletAndOnlyAsARefusalTheService) {
    // The last digits steer the backend's answer: an amount ending in 001 is refused at the press,
    // one ending in 007 reaches the PIN and stays pending. That is why the PIN is entered only if
    // it is asked for.
    for (const auto& [amount, service] : {std::pair{90'001, "TOPUP_DATA"}, {90'007, ""}}) {
        reach(amount, Wallet);
        if (asksForPin()) enterPin();
        EXPECT_EQ(textOf("lblTransactionSource"), String::vi_zuvela_pay()) << amount;
        EXPECT_EQ(ZPay::shared()->flow->supportRouter, service) << amount;
        tapAndSettle("Trang chủ");
    }
}

TEST_F(PackConfirmTest, TheScreensChoicePaysAndNotACardThatCameWithThePack) {
    auto pack = packOf(90'000);
    pack.selectedCard = PaymentCard{.bankID = "HDB"};
    giveBonus(30'000);
    openWith(pack);
    flipBonus();
    ASSERT_TRUE(asksForPin());
    // The request has left before a PIN is entered. Its method holds the bonus flag alone, without
    // the bank of the card that came with the pack.
    EXPECT_EQ(sent("TopupMobilPay", "/method"), R"({"subAccount":true})");
    EXPECT_EQ(sent("TopupMobilPay", "/details/topupPackage"), "30GB - theo tháng");
}

TEST_F(BillConfirmTest, TheViewModelConfirmsACodeByItself) {
    signIn();
    BillingViewModel model;
    const auto proof = model.proofOf("123456").value();
    const auto ignore = [](const PaymentAnswer&) {};
    // The callbacks hold model and proof by reference, so settle() has to run them before the test
    // returns. std::get throws if the answer is something other than an AuthCode.
    model.payBill(false, billOf(10'000), {}, false,
                  [&](const auto& answer) { model.payBillVerify(std::get<AuthCode>(answer).code, proof, ignore); });
    model.payBillTopup(false, packOf(20'000), false, [&](const auto& answer) {
        model.payBillTopupVerify(std::get<AuthCode>(answer).code, proof, ignore);
    });
    settle();
    // Both purchases were confirmed: 5,000,000 - 10,000 - 20,000 = 4,970,000.
    EXPECT_EQ(balance(), 4'970'000);
}

using BillConfirmLooks = LooksTest<BillConfirmTest>;
IN_BOTH_LANGUAGES(BillConfirmLooks);

TEST_P(BillConfirmLooks, BillAndResult) {
    giveBonus(120'000);
    reach(356'000, Wallet);
    flipBonus();
    look("bills-confirm");
    ASSERT_TRUE(asksForPin());
    enterPin();
    look("bills-result", {"in #2eb553"}); // the colour of a success is given
}

TEST_P(BillConfirmLooks, PackAndResult) {
    openWith(packOf(90'000));
    look("mobile-topup-confirm");
    ASSERT_TRUE(asksForPin());
    enterPin();
    look("mobile-topup-result", {"in #2eb553"});
}

TEST_P(BillConfirmLooks, AboveTheLimitFailedAndPending) {
    reach(60'000'000, Wallet);
    look("bills-confirm-limit");
    EXPECT_FALSE(asksForPin());
    back();
    // 356,001 is refused without a PIN and 356,007 becomes pending after it, whereas the 356,000
    // used above succeeds.
    reach(356'001, Wallet);
    EXPECT_FALSE(asksForPin());
    look("bills-result-failed", {"in #ec1c2e"}); // as are those of a failure and of a pending payment
    tapAndSettle(String::trang_chu());
    reach(356'007, Wallet);
    ASSERT_TRUE(asksForPin());
    enterPin();
    look("bills-result-pending", {"in #f7941d"});
}

TEST_P(BillConfirmLooks, ASmallBillByCardHasANoteBeforeThePin) {
    reach(5'000, Card);
    EXPECT_FALSE(asksForPin());
    EXPECT_TRUE(shows(String::luu_y()));
    look("bills-note");
    // The note stops only the first press; the second one goes on to the PIN.
    EXPECT_TRUE(asksForPin());
}

}
