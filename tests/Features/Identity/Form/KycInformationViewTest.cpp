/*
 * Fills the shared form with data as it was read from a document, edits it by focus, keys and
 * pickers, and looks at what reaches the delegate on submission. Owner plays the screen that shows
 * the form and catches the data. A refused submission reaches nobody, so submit() then gives an
 * empty optional.
 */
#include "Features/Identity/Form/KycInformationView.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Identity/IdentityTest.h"
#include "Platform/UIKit/UIPickerView.h"
#include "Supports/Extensions/Date+Format.h"

namespace {

struct Owner : BaseViewController, KycInformationViewDelegate {
    void onBackPress() override {}
    void submitData(const KycInformationData& data) override { submitted = data; }

    std::optional<KycInformationData> submitted;
};

class KycInformationViewTest : public IdentityTest {
protected:
    // The form is one shared object, so it is taken out of its old parent first; adding it again
    // fills it from the current data. Changes to data must come before this call.
    void showForm() {
        KycInformationView::shared()->removeFromSuperview();
        KycInformationView::shared()->addToParentView(*owner->view(), data, owner);
        settle();
    }
    // Clears the field before focusing it, so the keys that follow are its whole content.
    void retype(const char* name, const QString& text) {
        field(name).setText("");
        field(name).becomeFirstResponder();
        type(text);
    }
    std::optional<KycInformationData> submit() {
        tapOutlet("submitButton");
        // Taking the value out makes sure that a later refusal isn't hidden by an earlier
        // submission.
        return std::exchange(owner->submitted, {});
    }

    const std::shared_ptr<Owner> owner = open(std::make_shared<Owner>());
    // The dates come with dashes, while the form submits them with slashes: 01-02-1990 becomes
    // 01/02/1990.
    KycInformationData data{"AN", "01-02-1990", "001090000123", "05-06-2021", "12 Lê Lợi", "Nam", "Hà Nội", "CANADA"};
};

TEST_F(KycInformationViewTest, LocksOnlyWhatItKnows) {
    // A card with a nine-digit number locks a known place, a twelve-digit one doesn't, and a blank
    // place counts as unknown. A card is Vietnamese whatever the data says. A passport's
    // nationality is locked when it means Viet Nam regardless of case and outer spaces, but the
    // text stays as it came.
    const struct {
        QString type, number, place, nationality;
        bool editsPlace, editsNationality;
        QString shownNationality;
    } cases[] = {
        {"CMND", "001090000123", "Hà Nội", "CANADA", true, false, "VIỆT NAM"},
        {"CMND", "012345678", "Hà Nội", "", false, false, "VIỆT NAM"},
        {"CMND", "012345678", " ", "", true, false, "VIỆT NAM"},
        {"PP", "C123", "Hà Nội", " viet nam ", true, false, " viet nam "},
        {"PP", "C123", "Ottawa", "CANADA", true, true, "CANADA"},
    };
    for (const auto& row : cases) {
        data = {.cmnd = row.number, .makePlace = row.place, .nationality = row.nationality, .typeOfID = row.type};
        showForm();
        // A locked field refuses the focus, so the return value tells whether it can be edited.
        EXPECT_EQ(field("placeView").becomeFirstResponder(), row.editsPlace);
        EXPECT_EQ(field("nationalView").becomeFirstResponder(), row.editsNationality);
        EXPECT_EQ(field("nationalView").text(), row.shownNationality);
    }
}

TEST_F(KycInformationViewTest, AnUnknownGenderHasToBeChosenOnThePicker) {
    data.gender = "M";
    showForm();
    EXPECT_TRUE(shows("Vui lòng chọn giới tính"));
    EXPECT_FALSE(submit());
    // Keys have no effect on this field; after the clearing it stays empty, and a gender comes
    // from the picker.
    retype("genderView", "Nam");
    EXPECT_EQ(field("genderView").text(), "");

    tapOutlet("genderView");
    tapAndSettle("Nữ");
    EXPECT_EQ(submit().value().gender, "Nữ");
}

TEST_F(KycInformationViewTest, DatesGetTheirSeparatorsAndMustExist) {
    showForm();
    retype("makeDateView", "3104");
    EXPECT_EQ(field("makeDateView").text(), "31/04/");
    // The ninth digit typed in all is dropped, which leaves 31/04/2020. It is complete but April
    // has 30 days, so the form refuses it.
    type("20209");
    EXPECT_EQ(field("makeDateView").text(), "31/04/2020");
    EXPECT_TRUE(shows("Ngày tháng không hợp lệ"));
    EXPECT_FALSE(submit());

    field("makeDateView").becomeFirstResponder();
    // The caret stands after "31". Backspace takes the 1 and the 0 makes it 30, with the rest of
    // the date intact.
    field("makeDateView").setSelectedTextRange({2, 2});
    press(Qt::Key_Backspace);
    type("0");
    EXPECT_EQ(submit().value().makeDate, "30/04/2020");
}

TEST_F(KycInformationViewTest, TheDatePickerWritesItsOwnFieldOnlyWhenConfirmed) {
    showForm();
    tapOutlet("imagePickDateBirthDay");
    // In window coordinates, where y grows downwards, the submit button has to lie above the
    // picker's confirming button.
    EXPECT_LT(outlet("submitButton")->convert(QPointF(), nullptr).y(),
              withText("Xong")->convert(QPointF(), nullptr).y());
    tapAndSettle("Huỷ");
    tapOutlet("imagePickDateCmndCreateDay");
    // Confirmed with the wheels untouched, the picker writes today's date over the old one. The
    // cancelled picker left the birthday alone.
    tapAndSettle("Xong");
    const auto submitted = submit().value();
    EXPECT_EQ(submitted.birthday, "01/02/1990");
    EXPECT_EQ(submitted.makeDate, getFormattedDate(Date::now(), "dd/MM/yyyy"));
}

TEST_F(KycInformationViewTest, TheNameIsLimitedAndTrimmedAndNothingMayBeBlank) {
    showForm();
    retype("nameView", " ");
    EXPECT_FALSE(submit());
    // The limit counts the leading space: a space and 99 letters make 100 characters, and trimming
    // leaves 99, in capitals.
    retype("nameView", ' ' + QString(120, 'a'));
    EXPECT_EQ(submit().value().name, QString(99, 'A'));
}

TEST_F(KycInformationViewTest, ReturnLeadsToThePlaceAndASuggestionFillsIt) {
    data.makePlace = "";
    showForm();
    field("nameView").becomeFirstResponder();
    // Five Returns walk from the name to the place. Had they stopped one field early, the "c"
    // would have ended up in the address.
    for (int key = 0; key < 5; ++key) press(Qt::Key_Return);
    type("c");
    tapAndSettle("Cục Cảnh sát QLHC về TTXH");
    const auto submitted = submit().value();
    EXPECT_EQ(submitted.address, "12 Lê Lợi");
    EXPECT_EQ(submitted.makePlace, "Cục Cảnh sát QLHC về TTXH");
    EXPECT_TRUE(outlet("boxSuggestPlace")->isHidden());
}

}
