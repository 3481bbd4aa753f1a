/*
 * Fills in the card form that a bank opens under one tenant, and checks what it accepts, what it
 * sends and what is left after coming back from the bank. openForm() reaches it through the list
 * of banks, fill() types a valid number and date, and submit() presses the button. The holder's
 * name is already there, so tests touch it only to spoil it. submit() returns a running count,
 * which is why successive calls expect 1, 2 and 3.
 */
#include "Features/CardLinking/AddInformationNapasView.h"

#include "Backend/Services/JsonTools.h"
#include "CardLinkingTest.h"
#include "Supports/Texts/String+Texts.h"

#include <QDate>

namespace {

class CardFormTest : public CardLinkingTest {
protected:
    CardFormTest() { tenant = "PELTOPAY"; }

    void openForm(const QString& bank = "Trường Sơn") {
        openRoute(Route::LINK_BANK);
        tapAndSettle(bank);
        wait(1);
    }
    InputInfomationView& row(const char* name) { return dynamic_cast<InputInfomationView&>(*outlet(name)); }
    // Empties the row first, then types into the focused field, so the text passes through the
    // field's own handling of input. The row stays in editing afterwards.
    void enter(const char* name, const QString& value) {
        row(name).setValue("");
        row(name).contentTextField->becomeFirstResponder();
        type(value);
    }
    void fill() {
        enter("cardNumberInputView", "9704050000000005");
        // Typed as four digits, displayed with a slash as 05/20 and sent as 0520 again.
        enter("dateInputView", "0520");
    }
    // How many requests have left since the test began.
    qsizetype submit() {
        tapAndSettle(String::lien_ket_ngay());
        return backend().requests("LinkComesticBank").size();
    }
};

TEST_F(CardFormTest, BackFromTheBankLeadsToTheFilledForm) {
    openForm();
    fill();
    ASSERT_EQ(submit(), 1) << texts().join('|').toStdString();
    const auto sent = JSON::parse(backend().requests("LinkComesticBank")[0].body);
    EXPECT_EQ(::text(*sent, "cardNumber"), "9704050000000005");
    EXPECT_EQ(::text(*sent, "cardName"), "NGUYEN VAN AN");
    EXPECT_EQ(::text(*sent, "cardIssueDate"), "0520");
    awaitBankPage(*this);
    back();
    EXPECT_EQ(lookUps(), 0);
    EXPECT_EQ(submit(), 2);
    awaitBankPage(*this);
    // The touch makes the difference: leaving an untouched page asks for no status, leaving a
    // touched one asks once. Either way the form keeps its values and can be submitted without
    // filling it again.
    touchBankPage();
    back();
    EXPECT_EQ(lookUps(), 1);
    EXPECT_EQ(submit(), 3);
    answerBank("confirm");
    EXPECT_TRUE(shows("Liên kết thành công"));
}

TEST_F(CardFormTest, TheNameNeedsItsFirstAndLastWord) {
    openForm();
    // Order, accents and spaces don't matter, but both outer words of the holder's name must
    // occur: "nguyen" lacks the last one and "van an" the first.
    const std::pair<QString, bool> cases[]{
        {"an nguyễn", true}, {"nguyenan", true}, {"nguyen", false}, {"van an", false}};
    for (const auto& [name, isValid] : cases) {
        enter("nameInputView", name);
        // Ending the editing is what triggers the check, so the error is read only after this.
        top().dismissKeyBoard();
        EXPECT_EQ(row("nameInputView").errorMsg().isEmpty(), isValid) << name.toStdString();
    }
    auto& field = *row("nameInputView").contentTextField;
    field.becomeFirstResponder();
    // The field still holds the last case, VAN AN. Typing in front of it shows that inserted text
    // also loses its accents and becomes upper case.
    field.setSelectedTextRange({0, 0});
    type("đỗ ");
    EXPECT_EQ(field.text(), "DO VAN AN");
}

TEST_F(CardFormTest, TheBankSaysWhichDateItWants) {
    const auto inMonths = [](int months) { return QDate::currentDate().addMonths(months).toString("MMyy"); };
    // The sign tells the kind of date: +1 for a bank that wants an expiry date, -1 for one that
    // wants an issue date. The present month is valid for both, and months 13 and 00 for neither.
    for (const auto& [bank, future] : {std::pair{"Hạ Long", 1}, {"Trường Sơn", -1}}) {
        openForm(bank);
        const std::pair<QString, bool> cases[]{{inMonths(0), true},
                                               {inMonths(future), true},
                                               {inMonths(-future), false},
                                               {"1399", false},
                                               {"0020", false}};
        for (const auto& [date, isValid] : cases) {
            enter("dateInputView", date);
            EXPECT_EQ(row("dateInputView").errorMsg().isEmpty(), isValid) << bank << date.toStdString();
        }
        back();
        back();
    }
}

TEST_F(CardFormTest, WhatWasSpoiltAfterItsCheckIsNotSent) {
    openForm();
    fill();
    press(Qt::Key_Backspace);
    EXPECT_EQ(submit(), 0) << "a shortened date";
    fill();
    // Selects just the slash of 05/20. After it is deleted, the next digit typed makes the field
    // put a slash in again.
    row("dateInputView").contentTextField->setSelectedTextRange({2, 3});
    press(Qt::Key_Backspace);
    type("1");
    EXPECT_EQ(row("dateInputView").inputValue(), "01/20") << "a date that lost its slash";
    fill();
    enter("nameInputView", "TRAN BINH");
    EXPECT_EQ(submit(), 0) << "a name that is still being edited";
    EXPECT_TRUE(shows(StringVi::invalid_name_card));
}

TEST_F(CardFormTest, TwoQuickTapsSendTheCardOnce) {
    openForm();
    fill();
    // Not settled, so the second tap comes while the first is still being handled.
    tap(String::lien_ket_ngay());
    EXPECT_EQ(submit(), 1);
}

TEST_F(CardFormTest, ARefusalIsToldUnlessItNamesATransaction) {
    openForm();
    fill();
    backend().refuse("LinkComesticBank", "028", "Thẻ bị khoá");
    submit();
    EXPECT_TRUE(shows("Thẻ bị khoá"));
    tapAndSettle(StringVi::closeTitle);

    // The trace number in this refusal leads to a status request that ends with it, and to the
    // failure result in place of an alert.
    backend().answer("LinkComesticBank", {.body = R"({"resCode":"900","resMessage":"",
        "resData":{"traceNumber":"900002","auditNumber":"A","transactionId":"T"}})"});
    submit();
    EXPECT_TRUE(backend().requests("TransactionDetails").value(0).path.endsWith("=900002"));
    EXPECT_TRUE(shows(StringVi::linkBankFailTitle));
}

using CardFormLooks = LooksTest<CardFormTest>;
IN_BOTH_LANGUAGES(CardFormLooks);

TEST_P(CardFormLooks, WithARefusedCard) {
    openForm();
    enter("cardNumberInputView", "9704069900000001");
    look("link-card-form");
    tapAndSettle(String::condition_link_bank());
    look("link-card-form-conditions");
}

}
