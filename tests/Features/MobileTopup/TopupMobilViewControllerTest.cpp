/*
 * Exercises the top-up screen for airtime and for data, from the phone number to the payment
 * request. A number decides the carrier, the carrier decides the packs on offer, and a chosen pack
 * lets the user go on to the confirmation screen. Changing the number drops the choice, and the
 * carrier follows a typed number only after a short delay, which is why tests wait half a second
 * after typing. Carriers are kept in the shared ZPay object, so the fixture clears them before
 * each test.
 */
#include "Features/MobileTopup/TopupMobilViewController.h"
#include "Devices/StandInAddressBook.h"

#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Support/LooksTest.h"
#include "Support/PayingTest.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"

#include <QScopedValueRollback>

namespace {

class TopupMobilTest : public PayingTest {
protected:
    // The map outlives a single test. Left filled, it would spare the request for carriers and
    // make the counts below depend on the order of the tests.
    TopupMobilTest() { ZPay::shared()->mapProvider.clear(); }
    void reach(qint64, Source) override { openRoute(Route::TOPUP_MOBILE); }

    UITextField& field() const { return dynamic_cast<UITextField&>(*outlet("tfInputPhone")); }
    QString carrier() const { return dynamic_cast<UILabel&>(*outlet("labelNCC")).text(); }
    void retype(const QString& phone) {
        // Typing goes to the focused field, so focus has to come before type().
        field().becomeFirstResponder();
        field().setText("");
        type(phone);
    }
    bool isChosen(const QString& pack) const {
        // The choice is visible only in the colour of the label. The pack must be on the screen,
        // since the result of withText is dereferenced.
        return dynamic_cast<UILabel&>(*withText(pack)).textColor() == ZPColor::xqPrimaryBackground.color();
    }
    // Taps the button and tells whether the confirmation screen opened. When it gives true, the
    // test has left the top-up screen.
    bool goesOn() {
        tapAndSettle(String::nap_ngay());
        return topScreen() == "BillPaymentConfirmViewController";
    }
    // Needs a chosen pack on the top-up screen. It pays to the end and joins five fields of the
    // request, so a test can compare service, number, carrier and pack in one string.
    QString payAndTell() {
        EXPECT_TRUE(goesOn());
        tapAndSettle(String::thanh_toan());
        enterPin();
        EXPECT_EQ(shown(), Shown::Success);
        QStringList told;
        for (const char* path : {"/service", "/topupPhone", "/providerId", "/topupCode", "/details/topupPackage"})
            told += sent("TopupMobilPay", path);
        return told.join(", ");
    }
};

TEST_F(TopupMobilTest, AirtimeForTheOwnNumberByItsRoute) {
    openRoute(Route::TOPUP_MOBILE);
    const auto phone = field().text();
    EXPECT_EQ(phone, ZPay::shared()->userProfile->phone);
    // The own number is filled in, but without a pack there is no going on.
    EXPECT_FALSE(goesOn());
    tapAndSettle("30.000đ"); // under maintenance
    EXPECT_FALSE(goesOn());
    tapAndSettle("20.000đ");
    EXPECT_EQ(payAndTell(), "TOPUP_MOBILE, " + phone + ", M1, MO20, 20.000đ");
}

TEST_F(TopupMobilTest, DataForAContactWhoHasMovedToAnotherCarrier) {
    openRoute(Route::TOPUP_DATA);
    tapAndSettle("3GB\n1 ngày");
    // Closes the contact picker's part by hand: the screen gets the same kind of dictionary, with
    // the contact in it, without the picker being opened.
    dynamic_cast<BaseViewController&>(*getTopViewController())
        .onCloseController({{"BACK_FROM", QString("ContactsViewController")},
                            {"contact", ResponseGetContact{.phoneNumber = "0981234567"}}});
    settle();
    EXPECT_EQ(carrier(), "Viettel");
    // The pack chosen above belonged to the own number's carrier and was dropped with it.
    EXPECT_FALSE(goesOn());

    tapAndSettle("Thay đổi");
    tapAndSettle("Vinaphone");
    retype("0971234567");
    wait(0.5);
    // The pack is chosen last, because the new number would have dropped an earlier choice.
    tapAndSettle("5GB\n3 ngày");
    EXPECT_EQ(payAndTell(), "TOPUP_DATA, 0971234567, M3, D5, 5GB - theo ngày");
    // One request served the contact, the change of carrier and the typed number.
    EXPECT_EQ(backend().requests("TopupMobileProvider").size(), 1);
}

TEST_F(TopupMobilTest, ATileOfTheFormerCarrierChoosesNothing) {
    openRoute(Route::TOPUP_MOBILE);
    tapAndSettle("10.000đ");
    retype("0981234567");
    // Tapped at once, while the tiles of the former carrier are still there. Waiting first would
    // test the new carrier's tile instead.
    tap("20.000đ");
    wait(0.5);
    EXPECT_EQ(carrier(), "Viettel");
    EXPECT_FALSE(isChosen("20.000đ"));
    EXPECT_FALSE(goesOn());
}

TEST_F(TopupMobilTest, TheChoiceShowsUntilTheNumberChanges) {
    openRoute(Route::TOPUP_MOBILE);
    tapAndSettle("10.000đ");
    field().becomeFirstResponder();
    tapAndSettle("20.000đ");
    // Leaving the field without changing its text must not count as a new number.
    field().resignFirstResponder();
    settle();
    EXPECT_TRUE(isChosen("20.000đ"));
    EXPECT_FALSE(isChosen("10.000đ"));

    field().becomeFirstResponder();
    field().touchesEnded({field().bounds().width() - 12, 24}); // the clear button
    settle();
    // The joined text is empty only if both the number and the carrier are gone.
    EXPECT_EQ(field().text() + carrier(), "");
    EXPECT_FALSE(shows("20.000đ"));
    EXPECT_FALSE(goesOn());

    tapAndSettle("Tôi");
    EXPECT_EQ(carrier(), "Mobifone");
}

TEST_F(TopupMobilTest, ANumberHasTenDigitsAndNoCountryCode) {
    openRoute(Route::TOPUP_MOBILE);
    // Each row holds what is typed, what remains in the field and the carrier. An eleventh digit
    // is cut off. A leading 84 becomes 0, so 8452123 turns into 052123, but 84055123 already has
    // its 0 and gets no second one. A bare 84 stays, as nothing follows it yet.
    const QList<QStringList> cases{{"09112345678", "0911234567", "Vinaphone"},
                                   {"8452123", "052123", "Vietnamobile"},
                                   {"84055123", "055123", "Reddi"},
                                   {"+84070", "070", "Mobifone"},
                                   {"0991234567", "0991234567", ""},
                                   {"84", "84", ""}};
    for (const auto& row : cases) {
        retype(row[0]);
        press(Qt::Key_Return);
        wait(0.5);
        // The typed text is part of the comparison so that a failure names its row.
        EXPECT_EQ((QStringList{row[0], field().text(), carrier()}), row);
        EXPECT_EQ(shows("Rất tiếc"), row[2].isEmpty());
    }
}

TEST_F(TopupMobilTest, WithoutCarriersNoneIsCalledUnsupportedAndTheNextOpeningAsksAgain) {
    backend().refuse("TopupMobileProvider", "999");
    openRoute(Route::TOPUP_MOBILE);
    // An empty list of carriers says nothing about the number, so the unsupported notice must stay
    // away.
    EXPECT_FALSE(shows("Rất tiếc") || shows("Mệnh giá nạp") || isCovered());
    back();
    openRoute(Route::TOPUP_MOBILE);
    // The failed answer was not kept, so opening the screen again asks a second time.
    EXPECT_EQ(backend().requests("TopupMobileProvider").size(), 2);
}

TEST_F(TopupMobilTest, ThePhoneBookPicksANumberForThisService) {
    // The source is static, so the former one is put back at the end of the test, even after a
    // failure.
    const QScopedValueRollback<decltype(CNContactStore::source)> book(CNContactStore::source,
                                                                      std::make_shared<StandInAddressBook>());
    CNContactStore::source->request([](auto...) {});
    openRoute(Route::TOPUP_DATA);
    tap(outlet("contactIcon"));
    settle();
    // This refers to a member of the contacts screen, so it is read before a contact is picked and
    // that screen closes.
    const auto& input = dynamic_cast<BaseViewController&>(*getTopViewController()).inputData;
    EXPECT_EQ(value<bool>(std::any_cast<Dictionary>(input), "TOPUP_DATA"), true);
    wait(1);
    settle();
    tapAndSettle("Trần Thị Bình");
    EXPECT_EQ(topScreen(), "TopupMobilViewController");
    EXPECT_TRUE(shows("0912345678") && shows("Vinaphone"));
}

TEST_F(TopupMobilTest, TheSavedNumbersAreOpenedAsSuchAndLeaveTheChoice) {
    openRoute(Route::TOPUP_MOBILE);
    tapAndSettle("20.000đ");
    tapAndSettle("Danh sách của tôi");
    EXPECT_TRUE(shows("Số điện thoại đã lưu"));
    back();
    EXPECT_TRUE(goesOn());
}

TEST_F(TopupMobilTest, TheIdentityStatusIsTakenFromARefusalTooAndOutlivesAFailure) {
    signIn();
    // Starting from false, a true status can only come from the backend's answer.
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->kyc = false; });
    const auto model = std::make_shared<MobileTopupViewModel>();
    EXPECT_FALSE(model->kycSuccess());
    // The order matters. The first answer is a refusal that still carries KYC_OK and sets the
    // status. The second has no status at all, and the same model must keep what the first one
    // gave.
    for (const char* answer : {R"({"resCode":"999","resData":{"status":"KYC_OK"}})", R"({"resCode":"500"})"}) {
        backend().answer("KYC_STATUS", {answer});
        model->kycStatus();
        settle();
        EXPECT_TRUE(model->kycSuccess()) << answer;
    }
}

using TopupMobilLooks = LooksTest<TopupMobilTest>;
IN_BOTH_LANGUAGES(TopupMobilLooks);

TEST_P(TopupMobilLooks, AirtimeAndCarriers) {
    openRoute(Route::TOPUP_MOBILE);
    tapAndSettle("20.000đ");
    look("mobile-topup");
    tap(outlet("changeProviderButton"));
    settle();
    look("mobile-topup-carriers");
}

TEST_P(TopupMobilLooks, DataAndAnUnknownCarrier) {
    openRoute(Route::TOPUP_DATA);
    look("mobile-topup-data");
    // No carrier has the prefix 099 here, which brings up the unsupported notice for the picture.
    retype("0991234567");
    wait(0.5);
    look("mobile-topup-unsupported");
}

}
