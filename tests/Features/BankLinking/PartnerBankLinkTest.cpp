/*
 * Tests linking a bank from the choice to the result, both inside the app and as a flow started by
 * a host. A link takes two backend steps: the form sends LINK_HD_BANK, then the OTP is checked by
 * VerifyLinkBank, and refusing one or the other decides where the flow stops. What a host is told
 * collects in hostHeard, while routes opened directly answer through reports. The tests follow the
 * order of the screens: choice, form, results, and finally pictures in both languages.
 */
#include "Backend/Services/JsonTools.h"
#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Support/LooksTest.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class PartnerBankLinkTest : public FlowTest {
protected:
    // Hides the global function of the same name inside the class, which is why the JSON lookup in
    // sent() has to write ::text.
    static QString text(const QString& vietnamese) { return MultiLangueString::text(vietnamese); }

    void chooseBank(const QString& shortName) {
        openRoute(Route::VIEW_DIRECT_BANK);
        tapAndSettle(shortName);
    }
    void openForm(const QString& shortName) {
        chooseBank(shortName);
        tapAndSettle(String::bat_dau());
        wait(1);
    }
    void enter(const QString& typed) {
        type(typed);
        wait(1);
    }
    void pressLink() { tapAndSettle(String::lien_ket_ngay()); }
    // Does not wait for the result, so a caller can pass a wrong code and call again on the same
    // sheet, or time the result's countdown itself.
    void confirmByOtp(const QString& otp = "123456") {
        wait(1);
        enter(otp);
        tapAndSettle(String::tiep_tuc());
    }
    // From the list of banks that a host's flow shows, up to the result.
    void linkFromTheList() {
        tapAndSettle("BIDV");
        wait(1);
        enter("1234567890");
        pressLink();
        confirmByOtp();
    }
    // The cast is to a reference, so an outlet of another type throws std::bad_cast and fails the
    // test instead of giving a null row.
    InputInfomationView& row(const char* name) { return dynamic_cast<InputInfomationView&>(*outlet(name)); }
    qsizetype linkRequests() { return backend().requests("LINK_HD_BANK").size(); }
    // Reads a member of the first link request, and a dotted name reaches into a nested object. If
    // no request was made, the body is empty and does not parse, so the comparison fails with a
    // readable text.
    QString sent(const char* member) {
        const auto request = JSON::parse(backend().requests("LINK_HD_BANK").value(0).body);
        return request ? ::text(*request, member) : "no request";
    }
    // Returns a reference into the top screen, valid only while that screen exists.
    static const std::any& topInput() { return dynamic_cast<ScreenInput&>(*getTopViewController()).inputData; }
};

// --- The choice

TEST_F(PartnerBankLinkTest, ADimmedBankOpensItsIntroOnce) {
    signIn();
    // Banks remembered from signing in are dropped, so the choice has to fetch the changed answer
    // with its inactive bank.
    ZPay::shared()->SUPPORT_BANK.reset();
    backend().change("GET_SUPPORT_BANK_LIST", R"({"resData":{"bankList":[{"id":"1","bankId":"BIDV","bankName":"",
        "bankShortName":"BIDV","connectType":"direct","icon":"","isExpireDate":false,"status":"INACTIVE"}]}})");
    openRoute(Route::VIEW_DIRECT_BANK);
    // Two quick taps may open the intro only once. After starting from it, a single step back must
    // land on the choice.
    tap(withText("BIDV"), 2);
    settle();
    EXPECT_TRUE(shows(StringVi::msg_link_Card_BIDV_Detail_1));
    EXPECT_FALSE(shows(StringVi::hereTitle));
    tapAndSettle(String::bat_dau());
    back();
    EXPECT_EQ(topScreen(), "LinkDirectBankSelectViewController");
}

TEST_F(PartnerBankLinkTest, TheChoiceFetchesTheBanksUntilTheirVersionIsNoted) {
    signIn();
    for (int visit = 0; visit < 2; ++visit) {
        openRoute(Route::VIEW_DIRECT_BANK);
        EXPECT_TRUE(shows("BIDV"));
        back();
    }
    // Signing in and two visits together make two requests, and the banks are listed on both
    // visits.
    EXPECT_EQ(backend().requests("GET_SUPPORT_BANK_LIST").size(), 1 + 1);
}

TEST_F(PartnerBankLinkTest, TheIntrosLinkOpensOnlyAnAllowedPage) {
    const auto tapLink = [&] {
        auto& label = dynamic_cast<UILabel&>(*outlet("labelMoney"));
        for (QPointF at(0, label.bounds().height() - 8); at.x() < label.bounds().width(); at.rx() += 2) {
            if (label.characterAt(at) != label.text().size() - 4) continue;
            window->touchBegan(label.convert(at, nullptr));
            window->touchEnded(label.convert(at, nullptr));
            return settle();
        }
    };
    chooseBank("HDBank");
    // The exchange stores the configured page while putting a foreign one in its place. The
    // foreign page must give an error sheet, and after the stored one is put back the same tap
    // opens the web screen.
    const auto allowed = std::exchange(Settings::shared().partnerBankPage, "https://elsewhere.example/terms");
    tapLink();
    EXPECT_TRUE(shows(String::du_lieu_khong_hop_le_vui_long_thu_lai_sau()));
    EXPECT_EQ(topScreen(), "ModalViewController");

    Settings::shared().partnerBankPage = allowed;
    tapLink();
    EXPECT_EQ(topScreen(), "WebBaseViewController");
}

// --- The form

TEST_F(PartnerBankLinkTest, ANewPinThenAnAccountThenTheTopup) {
    backend().setUser(User::WithoutPin);
    openForm("BIDV");
    // The new PIN is typed and then repeated, and the wait gives the app time to save it and move
    // on to the form.
    enter("135790");
    enter("135790");
    wait(4);
    ASSERT_EQ(topScreen(), "LinkHDBankAccountVC");
    enter("12");
    pressLink();
    EXPECT_EQ(linkRequests(), 0) << "the number is too short";
    tap(outlet("bankCardInputView"));
    enter("34567890");
    // This press has not settled when the next one follows, yet only one request may be sent. Its
    // number is "12" and "34567890" joined, since the short first try stayed in the field.
    tap(String::lien_ket_ngay());
    pressLink();
    EXPECT_EQ(linkRequests(), 1);
    const std::pair<const char*, QString> members[]{{"bankId", "BIDV"},
                                                    {"accountNumber", "1234567890"},
                                                    {"holderName", "NGUYEN VAN AN"},
                                                    {"regNumber", "001090000123"},
                                                    {"phoneNumber", "0901234567"},
                                                    {"details.bankShortName", "BIDV"}};
    for (const auto& [name, expected] : members) EXPECT_EQ(sent(name), expected) << name;
    // An account is linked without a date, but the member is still sent, as an empty string.
    EXPECT_TRUE(backend().requests("LINK_HD_BANK")[0].body.contains(R"("issueDate":"")"));

    confirmByOtp("000000");
    EXPECT_TRUE(outlet("otpInput")) << "a wrong OTP keeps the sheet";
    confirmByOtp();
    tapAndSettle(StringVi::topupToPayTitle);
    wait(2);
    EXPECT_EQ(topScreen(), WireframeService::screenName(Route::CASHIN));
}

TEST_F(PartnerBankLinkTest, AShortenedDateIsNotSent) {
    openForm("BIDV");
    enter("9704181234567897");
    tap(outlet("dateInputView"));
    enter("0124");
    // "0124" becomes "012", which is held back. Typing "3" at the end gives "0123", and that is
    // sent as it stands, without a separator.
    press(Qt::Key_Backspace);
    pressLink();
    EXPECT_EQ(linkRequests(), 0);
    tap(outlet("dateInputView"));
    press(Qt::Key_End);
    enter("3");
    pressLink();
    EXPECT_EQ(sent("issueDate"), "0123");
    EXPECT_EQ(sent("accountNumber"), "9704181234567897");
}

TEST_F(PartnerBankLinkTest, WhatWasVerifiedAsEmptyIsTypedByTheUser) {
    // The form normally takes name and ID number from the profile. With both empty, the link waits
    // until the user has typed them.
    backend().change("PROFILE", R"({"resData":{"kycInfo":{"fullName":"","idNumber":""}}})");
    openForm("BIDV");
    enter("1234567890");
    pressLink();
    EXPECT_EQ(linkRequests(), 0);
    tap(outlet("cmndInputView"));
    enter("079123");
    tap(outlet("cardNameInputView"));
    enter("an");
    // "an" is in the field when the caret goes to its start, and "le  van " is typed before it.
    // Letters turn into capitals and the double space becomes one, giving "LE VAN AN". If the
    // caret jumped to the end after each change, the parts would be in the wrong order.
    press(Qt::Key_Home);
    enter("le  van ");
    EXPECT_EQ(row("cardNameInputView").inputValue(), "LE VAN AN") << "the caret stays where the user types";
    pressLink();
    EXPECT_EQ(sent("regNumber"), "079123");
    EXPECT_EQ(sent("holderName"), "LE VAN AN");
}

// --- The results

TEST_F(PartnerBankLinkTest, ARefusalKeepsTheFormAndADelayIsPending) {
    openForm("BIDV");
    enter("1234567890");
    backend().refuse("LINK_HD_BANK", "555", "Không được");
    pressLink();
    EXPECT_TRUE(shows("Không được") && shows(StringVi::linkNowTitle));
    wait(5);
    backend().refuse("LINK_HD_BANK", "900", "Đang chờ");
    pressLink();
    // Long enough for a result to update or leave by itself, but a pending link stays and never
    // asks for transaction details.
    wait(10);
    EXPECT_TRUE(shows("Đang chờ") && shows(String::trang_chu()));
    EXPECT_TRUE(backend().requests("TransactionDetails").isEmpty());
}

TEST_F(PartnerBankLinkTest, SupportHearsOfTheBankThatWasLinkedAndTheCountdownGoesOn) {
    start(RouteExport::ZP_LINKBANK);
    linkFromTheList();
    tapAndSettle("Liên hệ hỗ trợ");
    const auto* record = std::any_cast<ResponseTransactionDetail>(&topInput());
    ASSERT_TRUE(record);
    EXPECT_EQ(record->apiSource, "BIDV");
    // While the support screen covers the result, ten seconds pass without the host hearing
    // anything. Once back, the countdown runs out within eight seconds and the flow ends as a
    // successful link.
    wait(10);
    EXPECT_EQ(hostHeard, QStringList());
    back();
    wait(8);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false, false"});
}

TEST_F(PartnerBankLinkTest, EachResultEndsAHostsFlowOnce) {
    using enum RouteExport;
    // An empty refusal means that the link succeeds. In the linking flow the second value heard
    // tells the outcome: 1 for linked, -1 for refused, 0 for pending. The top-up flow ends with 2
    // in both of its rows, as linking was only a step towards it.
    const struct {
        RouteExport flow;
        QString refusal, button, heard;
    } cases[]{
        {ZP_LINKBANK, "", "Hoàn thành", "false, 1, false, true, false, false"},
        {ZP_LINKBANK, "555", "Chọn phương thức khác", "false, -1, false, true, false, false"},
        {ZP_LINKBANK, "900", "Chọn phương thức khác", "false, 0, false, true, false, false"},
        {ZP_TOPUP, "", "Hoàn thành", "false, 2, false, false, false, false"},
        {ZP_TOPUP, "555", "Chọn phương thức khác", "false, 2, false, false, false, false"},
    };
    for (const auto& [flow, refusal, button, heard] : cases) {
        SCOPED_TRACE((refusal + button).toStdString());
        // Clears the refusal of the row before. Otherwise the 900 of the third row would also meet
        // the fourth, which expects success.
        backend().reset();
        backend().setUser(User::WithoutBank);
        if (!refusal.isEmpty()) backend().refuse("VerifyLinkBank", refusal, "Không được");
        start(flow, {{"amount", 100000}});
        if (flow == ZP_TOPUP) tapAndSettle("Thêm thẻ/tài khoản");
        linkFromTheList();
        tapAndSettle(button);
        // Gives a countdown that was still running the chance to report a second time, which the
        // single expected entry would reveal.
        wait(10);
        // Takes what was heard and leaves the list empty for the next row.
        EXPECT_EQ(std::exchange(hostHeard, {}), QStringList{heard});
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(PartnerBankLinkTest, ALinkForAPaymentCanBeTriedAgainAndReturnsByItself) {
    backend().refuse("VerifyLinkBank", "555", "Không được");
    openRoute(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}, {"amount", 100000}});
    linkFromTheList();
    tapAndSettle(StringVi::reLinkBank);
    // Trying again goes back to the banks without answering the payment that waits for the link.
    // Only the second, successful attempt reports, and it does so by itself within four seconds.
    EXPECT_TRUE(reports.isEmpty());
    backend().reset();
    linkFromTheList();
    wait(4);
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "linkBankSuccess"), true);
}

TEST_F(PartnerBankLinkTest, ALinkThatIsInterruptedShowsNoResultAndAnswersTheHostOnce) {
    const std::pair<std::function<void()>, QString> cases[]{
        {[&] { push(R"({"id":"1"})"); }, "false, 2, false, false, false, true"},
        {[&] { back(), back(); }, "false, 2, false, false, false, false"}};
    for (const auto& [interrupt, heard] : cases) {
        start(RouteExport::ZP_LINKBANK);
        tapAndSettle("BIDV");
        wait(1);
        enter("1234567890");
        // A plain tap, without settling, leaves the link request under way when the interruption
        // comes.
        tap(String::lien_ket_ngay());
        interrupt();
        // Leaves time for the late answer to arrive. It must neither show a result nor tell the
        // host again, whether a push or two steps back ended the flow. The last value is true only
        // for the push.
        wait(2);
        EXPECT_EQ(std::exchange(hostHeard, {}), QStringList{heard});
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(PartnerBankLinkTest, AnExpiredTokenAtTheOtpEndsTheFlow) {
    start(RouteExport::ZP_LINKBANK);
    tapAndSettle("BIDV");
    wait(1);
    enter("1234567890");
    pressLink();
    // The token expires after the link request was accepted, so confirming the OTP is the first
    // call to meet it. The host hears this as the fifth value.
    backend().expire("token");
    confirmByOtp();
    wait(2);
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, true, false"});
}

using PartnerBankLooks = LooksTest<PartnerBankLinkTest>;
IN_BOTH_LANGUAGES(PartnerBankLooks);

TEST_P(PartnerBankLooks, ACardIsLinkedWithItsDateAndTheBanksOtp) {
    openRoute(Route::VIEW_DIRECT_BANK);
    look("bank-link-choice");
    tapAndSettle("BIDV");
    look("bank-link-intro");
    tapAndSettle(String::bat_dau());
    wait(1);
    enter("9704181234567897");
    tap(outlet("dateInputView"));
    enter("0124");
    tapAndSettle(String::condition_link_bank());
    look("bank-link-form");
    pressLink();
    confirmByOtp();
    look("bank-link-success");
}

TEST_P(PartnerBankLooks, AnAccountIsTooShortThenRefused) {
    chooseBank("HDBank");
    look("bank-link-intro-partner");
    tapAndSettle(String::bat_dau());
    wait(1);
    enter("123");
    look("bank-link-form-short");
    // Completes the "123" already in the field to "1234567890", a length the form accepts.
    enter("4567890");
    pressLink();
    confirmByOtp("000000");
    look("bank-link-otp");
    backend().refuse("VerifyLinkBank", "555", "Số điện thoại không khớp với thông tin tại ngân hàng");
    // The right code is now refused by the bank's check, so the sheet gives way to the failed
    // result instead of staying open as it did for the wrong code.
    confirmByOtp();
    look("bank-link-failed", {"#ec1c2e"});
}

TEST_P(PartnerBankLooks, ANewPinAndAPendingLink) {
    backend().setUser(User::WithoutPin);
    openForm("BIDV");
    enter("135");
    look("bank-link-pin");
    // The PIN is finished in two parts, "135" and "790", with the picture taken halfway. The next
    // line repeats it in full.
    enter("790");
    enter("135790");
    wait(5);
    enter("1234567890");
    // Code 900 on the first step already leads to the pending result, without any OTP.
    backend().answer("LINK_HD_BANK", {.body = R"({"resCode":"900","resMessage":"Processing"})"});
    pressLink();
    look("bank-link-pending", {"#f7941d"});
}

TEST_P(PartnerBankLooks, WithoutBanks) {
    // Must be set before the choice opens, as that is when it asks for the banks. The refusal then
    // shows as an empty list with its own text.
    backend().refuse("GET_SUPPORT_BANK_LIST", "555");
    openRoute(Route::VIEW_DIRECT_BANK);
    EXPECT_TRUE(shows(String::data_not_found()));
    look("bank-link-choice-empty");
}

}
