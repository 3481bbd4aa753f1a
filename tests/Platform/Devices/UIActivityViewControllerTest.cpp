/*
 * Presents a sharing sheet three times and collects the handler's answers in one string. The first
 * two rounds press the sheet's own buttons; the third goes through the static share function,
 * which stands in for them and answers by its reply.
 */
#include "Platform/Devices/UIActivityViewController.h"

#include "Platform/Devices/UIPasteboard.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

TEST(UIActivityViewController, TellsWhetherTheUserShared) {
    const auto window = std::make_shared<UIWindow>();
    const auto root = std::make_shared<UIViewController>();
    window->setRootViewController(root);
    QString answers;
    std::shared_ptr<UIActivityViewController> sheet;
    const auto present = [&] {
        sheet = std::make_shared<UIActivityViewController>(URL("https://host.example/app"));
        sheet->completionWithItemsHandler = [&](bool completed) { answers += completed ? "yes " : "no "; };
        root->present(sheet);
        advance(1);
    };
    const auto press = [&](const QString& title) {
        // A std::function because the lambda calls itself; it searches depth first and passes over
        // hidden buttons.
        std::function<UIButton*(const UIView&)> find = [&](const UIView& view) -> UIButton* {
            for (const auto& child : view.subviews()) {
                auto* button = dynamic_cast<UIButton*>(child.get());
                if (button && button->title() == title && !button->isHidden()) return button;
                if (auto* found = find(*child)) return found;
            }
            return nullptr;
        };
        auto* button = find(*sheet->view());
        ASSERT_TRUE(button) << title.toStdString();
        button->sendActions(UIControl::TouchUpInside);
        EXPECT_TRUE(root->presentedViewController() == nullptr);
        advance(1);
    };
    // Emptied so that the check after Cancel proves nothing was copied.
    UIPasteboard::setString(std::nullopt);
    present();
    press("Cancel");
    EXPECT_FALSE(UIPasteboard::string());
    present();
    press("Copy");
    EXPECT_EQ(UIPasteboard::string(), "https://host.example/app");

    std::function<void(bool)> answer; // of a host's own way of sharing
    UIActivityViewController::share = [&](const auto&, auto reply) { answer = std::move(reply); };
    present();
    ASSERT_TRUE(answer);
    answer(false);
    // Only the first reply counts: answers ends with "no " and gains no second "yes ".
    answer(true);
    advance(1);
    // share is static and its lambda refers to this test's locals, so it must not outlive them.
    UIActivityViewController::share = nullptr;
    EXPECT_EQ(answers, "no yes no ");
    EXPECT_FALSE(root->presentedViewController());
}
