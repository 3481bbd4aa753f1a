/*
 * Opens the alert screen, taps its buttons and reads its labels to check closing, actions, fonts
 * and emphasis. The fixture prepares one alert that a test can alter before opening it; tests that
 * loop over variants build a fresh alert in every pass instead. Time moves by advance(), so a test
 * can look at the state just after a tap and again a moment later.
 */
#include "Features/Bases/Alerts/AlertV2ViewController.h"

#include "Platform/UIKit/UINavigationController.h"
#include "Support/ScreenTest.h"

class AlertV2ViewControllerTest : public ScreenTest {
protected:
    AlertV2ViewControllerTest() {
        alert->data = {.image = "image_invite", .title = "Title", .textSubmit = "Submit"};
        alert->modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
    }

    // The cast to a reference throws std::bad_cast for an outlet of another class, so a wrong name
    // can't be read as a label.
    const UILabel& label(const char* name) { return dynamic_cast<const UILabel&>(*outlet(name)); }

    const std::shared_ptr<AlertV2ViewController> alert = std::make_shared<AlertV2ViewController>();
};

TEST_F(AlertV2ViewControllerTest, EachButtonClosesItAndRunsItsOwnAction) {
    QString ran;
    // Appends to the shared ran, so a button that set off two actions would leave both names
    // there, such as "LeftClose", and fail the comparison.
    const auto add = [&](const char* name) { return [&ran, name] { ran += name; }; };
    for (const auto* button : {"Left", "Submit", "Below", "Close"}) {
        const auto alert = std::make_shared<AlertV2ViewController>();
        alert->data = {.textSubmit = "Submit",
                       .onSubmit = add("Submit"),
                       .onClose = add("Close"),
                       .showButtonBelowSubmit = true,
                       .titleBelowSubmit = "Below",
                       .onButtonBelowSubmitPress = add("Below"),
                       .showButtonLeftOfSubmit = true,
                       .titleLeftOfSubmit = "Left",
                       .onButtonLeftOfSubmitPress = add("Left")};
        open(alert);
        ran.clear();
        // "Close" is the one entry that is no button title, so the tap goes to the closeView
        // outlet instead.
        tap(withText(button) ? withText(button) : outlet("closeView"));
        EXPECT_FALSE(alert->presentingViewController());
        EXPECT_EQ(ran, button);
    }
}

TEST_F(AlertV2ViewControllerTest, AFontNeedsANameAndASize) {
    // Both name and size must be given, or the title keeps KoHo-Bold 18: a size of 0 drops
    // KoHo-Italic as well. An unknown name with a size takes another way and ends at KoHo-Bold 20.
    const struct {
        const char* font;
        double size;
        std::pair<const char*, double> shown;
    } cases[]{
        {"KoHo-Italic", 18, {"KoHo-Italic", 18}},
        {"KoHo-Italic", 0, {"KoHo-Bold", 18}},
        {"", 30, {"KoHo-Bold", 18}},
        {"Unknown", 18, {"KoHo-Bold", 20}},
    };
    for (const auto& [font, size, shown] : cases) {
        const auto alert = std::make_shared<AlertV2ViewController>();
        alert->data = {.title = "Title", .titleFont = font, .titleSize = size};
        open(alert);
        EXPECT_EQ(label("labelTitleAlert").font().fontName(), shown.first);
        EXPECT_EQ(label("labelTitleAlert").font().pointSize(), shown.second);
        alert->dismiss(false);
        advance(1);
    }
}

TEST_F(AlertV2ViewControllerTest, EmphasisesAPhraseOnce) {
    alert->data.message = "pay 5 or pay 6";
    alert->data.attributedContent = "pay";
    open(alert);
    const auto& message = label("labelMessageAlert").attributedText();
    // In "pay 5 or pay 6" index 0 lies in the first "pay", 3 is the space after it and 9 starts
    // the second "pay", which stays plain.
    EXPECT_EQ(message.attributes(0).font, UIFont::named("KoHo-Bold", 16));
    EXPECT_EQ(message.attributes(3), TextAttributes());
    EXPECT_EQ(message.attributes(9), TextAttributes());
}

TEST_F(AlertV2ViewControllerTest, OnAStackItIsPopped) {
    const auto below = std::make_shared<UIViewController>();
    const auto stack = std::make_shared<UINavigationController>(below);
    open(stack);
    bool isPopped = false;
    // Notes whether the alert had already left the stack when the action ran; running it before
    // the pop would leave false here.
    alert->data.onSubmit = [&] { isPopped = stack->topViewController() == below.get(); };
    stack->pushViewController(alert, false);
    advance(1);
    tap("Submit");
    EXPECT_FALSE(isPopped);
    advance(0.003);
    EXPECT_TRUE(isPopped);
    // The stack itself is still presented, so closing removed the alert and not the whole flow
    // around it.
    EXPECT_TRUE(stack->presentingViewController());
}
