#include "Features/Bases/Inputs/InputInfomationView.h"

#include "Support/ScreenTest.h"

namespace {

using enum InputInfomationView::InputType;

struct Owner : InputInfomationDelegate {
    void inputFieldDidChanged(InputInfomationView*, const QString& value) override { heard += value; }
    QStringList heard;
};

class InputInfomationViewTest : public KitScreenTest {
protected:
    InputInfomationViewTest() {
        open(screen)->view()->addSubview(view);
        view->delegate = owner;
        view->contentTextField->becomeFirstResponder();
    }

    void forBank(const QString& bins, const QString& refused, const QString& lengths) {
        view->initBankCardView("Số thẻ", "", "", false, bins.split('&'), refused.split('&'), lengths.split('&'),
                               card_number);
    }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<InputInfomationView> view = loadView<InputInfomationView>();
    const std::shared_ptr<Owner> owner = std::make_shared<Owner>();
};

TEST_F(InputInfomationViewTest, NamesTheFirstThingWrongWithACard) {
    const QString length = "Số thẻ gồm 16 hoặc 19 ký tự số", invalid = "Số thẻ không hợp lệ, vui lòng kiểm tra lại";
    const QString bin = "Vui lòng nhập đúng số thẻ ghi nợ nội địa bắt đầu bằng 9704 37";
    const struct {
        QString bins, refused, lengths, number, message;
    } cases[] = {
        {"970437", "", "16&19", "97043", length},
        {"970437", "", "16", "9704370", "Số thẻ gồm 16 ký tự số"},
        {"970437", "970499", "16", "970499", bin},
        {"970437&970420", "", "16", "970499", bin + " hoặc 9704 20"},
        {"970437", "9704379", "16", "97043791", "Không hỗ trợ thẻ tín dụng nội địa hoặc trả trước"},
        {"970437", "", "16&19", "97043700000000000", length},
        {"970437", "", "16&19", "9704370000000001", invalid},
        {"970437", "9704379", "16&19", "9704370000000007", ""},
        {"970437", "", "", "9704370000000007", ""}, // a bank without rules
    };
    for (const auto& test : cases) {
        forBank(test.bins, test.refused, test.lengths);
        type(test.number);
        EXPECT_EQ(view->errorMsg(), test.message) << qPrintable(test.number);
    }
    EXPECT_EQ(owner->heard.last(), "9704 3700 0000 0007");

    view->initBankCardView("", "", "", false, {}, {}, {}, card_number);
    owner->heard.clear();
    type("9704370000000007");
    EXPECT_EQ(view->errorMsg(), invalid);
    EXPECT_EQ(owner->heard.size(), 16);
}

TEST_F(InputInfomationViewTest, TakesTheLongestOfTheBanksLengths) {
    const std::pair<QString, std::optional<qint64>> cases[] = {{"16&19", 19}, {"19", 19},      {"9&16", 9},
                                                               {"", 19},      {"9&19&16", 19}, {"x", std::nullopt}};
    for (const auto& [lengths, longest] : cases) {
        forBank("970437", "", lengths);
        EXPECT_EQ(view->maxLenght, longest) << qPrintable(lengths);
    }
}

TEST_F(InputInfomationViewTest, ACardThatBecomesAnAccountLosesItsMessage) {
    view->initBankCardView("", "", "", false, {"970437"}, {}, {"16"}, card_account);
    type("9704");
    EXPECT_FALSE(view->errorMsg().isEmpty());
    press(Qt::Key_Backspace);
    type("a");
    EXPECT_EQ(view->inputValue(), "970A");
    EXPECT_EQ(view->errorMsg(), "");
}

TEST_F(InputInfomationViewTest, PutsTheSlashIntoADate) {
    view->setInputType(issue_date);
    type("1x22567");
    EXPECT_EQ(owner->heard, (QStringList{"1", "12/", "12/2", "12/25"}));
    for (int i = 0; i < 3; ++i) press(Qt::Key_Backspace);
    EXPECT_EQ(view->inputValue(), "1");
    EXPECT_FALSE(view->value());
}

TEST_F(InputInfomationViewTest, ChecksAnAmountAtEveryKey) {
    view->setInputType(amount_ibft);
    type("200");
    EXPECT_EQ(view->errorMsg(), "Giao dịch tối thiểu 1.000đ");
    type("0");
    EXPECT_EQ(view->errorMsg(), "");
    type("000000");
    EXPECT_EQ(view->value(), "200.000.000");
    EXPECT_EQ(view->errorMsg(), "Giao dịch tối đa 100.000.000");
    EXPECT_EQ(owner->heard.size(), 9);
}

TEST_F(InputInfomationViewTest, FiltersKeysOfAFreeTextThatHasALimit) {
    const std::tuple<InputInfomationView::InputType, std::optional<qint64>, QString> cases[] = {
        {name, 5, "An ê1"}, {passport, 5, "An123"}, {other, 5, "An, ê"}, {name, std::nullopt, "An, ê1234"}};
    for (const auto& [kind, limit, taken] : cases) {
        view->setValue("");
        view->setInputType(kind);
        view->maxLenght = limit;
        type("An, ê1234");
        EXPECT_EQ(view->inputValue(), taken);
    }
}

TEST_F(InputInfomationViewTest, WhatIsTooLongCanBeShortened) {
    for (const auto kind : {name, passport, amount_payment}) {
        view->setInputType(kind);
        view->maxLenght = 5;
        view->setValue("1234567890123456789");
        press(Qt::Key_Backspace);
        EXPECT_EQ(QString(view->inputValue()).remove('.'), "123456789012345678") << int(kind);
    }
}

TEST_F(InputInfomationViewTest, TheLateFocusLeavesTheKeysToASheet) {
    view->endEditing();
    view->setIsFocus(true);
    advance(0.6);
    EXPECT_TRUE(view->contentTextField->isFirstResponder());

    view->endEditing();
    view->setIsFocus(true);
    const auto sheet = std::make_shared<UIViewController>();
    sheet->modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
    screen->present(sheet, false);
    advance(0.6);
    EXPECT_FALSE(view->contentTextField->isFirstResponder());
}

}
