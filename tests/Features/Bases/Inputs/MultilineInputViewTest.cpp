#include "Features/Bases/Inputs/MultilineInputView.h"

#include "Support/ScreenTest.h"

namespace {

struct Owner : MultilineInputDelegate {
    void inputViewDidChanged(MultilineInputView*, const QString& value) override { heard += value; }
    QStringList heard;
};

class MultilineInputViewTest : public KitScreenTest {
protected:
    MultilineInputViewTest() {
        view->initView("Lời nhắn", std::nullopt, std::nullopt, 6);
        view->delegate = owner;
        tap(show(view)->noteInput.get());
    }

    const std::shared_ptr<MultilineInputView> view = MultilineInputView::getView();
    const std::shared_ptr<Owner> owner = std::make_shared<Owner>();
};

TEST_F(MultilineInputViewTest, RefusesSignsAndWhatIsTooLongButTakesAPaste) {
    type("a!ê b");
    press(Qt::Key_Return);
    EXPECT_EQ(view->value(), "a b");
    view->noteInput->paste("1234");
    view->noteInput->paste("👨‍👩‍👧!ê");
    EXPECT_EQ(view->value(), "a b👨‍👩‍👧!ê");
    EXPECT_EQ(texts().mid(1, 2), (QStringList{"6", "/6"}));
}

TEST_F(MultilineInputViewTest, TakesAccentsAwayAndKeepsTheCaret) {
    view->allowVi = false;
    view->allowSpecialCharacterWithSpace = true;
    type("ab");
    press(Qt::Key_Left);
    type("Đệ");
    EXPECT_EQ(view->noteInput->text(), "aDeb");
    EXPECT_EQ(owner->heard.last(), "aDeb");
}

TEST_F(MultilineInputViewTest, ATextAboveTheLimitCanOnlyGetShorter) {
    view->setValue("12345678");
    EXPECT_FALSE(shows("Nhập lời nhắn"));
    type("9");
    press(Qt::Key_Backspace);
    tap(outlet("clearIcon"));
    EXPECT_EQ(owner->heard, (QStringList{"1234567", ""}));
    EXPECT_EQ(texts(), (QStringList{"Lời nhắn", "0", "/6", "Nhập lời nhắn"}));
}

}
