/*
 * Drives a ModalViewController through its outlets and checks its height, its ways of closing and
 * what its opener hears. The sheets come from openSheet in the base fixture, and outcomes gather
 * in told as "submitted", "closed" or "confirmed". Since told is compared as a whole list, a
 * second report fails a test just as a missing one does, which is why it is cleared before a new
 * sheet is judged.
 */
#include "Features/Bases/Sheets/ModalViewController.h"

#include "../Credentials/CredentialsTest.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIToolbar.h"
#include "Support/StandIns.h"
#include "Supports/Services/NotificationNames.h"

namespace {

struct Notice : UIView, ModalInformation {};

// Stands for a child that has to ask a server: submitModal puts the sheet into its waiting state
// and keeps the function that ends it.
struct Payment : UIView, ModalChild {
    bool submitModal() override {
        ++sent;
        // The sheet waits from here until answer is called, so the test decides when the reply
        // comes. The sheet must still be alive, as the locked pointer is used unchecked.
        answer = parentVC.lock()->whileLoading([] {});
        return true;
    }
    int sent = 0;
    std::function<void()> answer;
};

struct Opened : UIViewController {
    QString name;
};

class ModalViewControllerTest : public CredentialsTest {
protected:
    double panelHeight() const { return outlet("modalView")->frame().height(); }
    void openNotice(InfoModalViewType type, bool hasCounter = false) {
        told.clear();
        const auto notice = std::make_shared<Notice>();
        notice->viewType = type;
        notice->isCounter = hasCounter;
        notice->onSubmit = [this] { hear("confirmed"); };
        openSheet({.textSubmitButton = "Đóng", .contentHeight = 200, .childView = notice});
    }
};

}

TEST_F(ModalViewControllerTest, IsAsHighAsItsChildNeeds) {
    // The panel adds 172 to the content with a submit button and 56 without: 240 gives 412 or 296.
    // A sum that reaches the window's 812 is replaced by 712, so 639 gives 811 and stays, while
    // 640 gives 812 and becomes 712.
    const std::tuple<bool, double, double> cases[]{
        {true, 240, 412}, {false, 240, 296}, {true, 639, 811}, {true, 640, 712}, {false, 900, 712}};
    for (const auto& [hasSubmit, contentHeight, height] : cases) {
        const auto child = std::make_shared<UIView>();
        openSheet({.showSubmit = hasSubmit, .contentHeight = contentHeight, .childView = child});
        EXPECT_EQ(panelHeight(), height);
        // At the capped height the child gets less room than it asked for, so its own height is
        // checked just for the panels below the cap.
        EXPECT_TRUE(height == 712 || child->frame().height() == contentHeight);
        window->rootViewController()->dismiss(false);
        advance(1);
    }
}

TEST_F(ModalViewControllerTest, TellsItsOpenerWhenItIsGone) {
    const auto child = std::make_shared<UIView>();
    for (const auto& [button, outcome] :
         {std::pair{"submitBox", "submitted"}, {"btnClose", "closed"}, {"btnBack", "closed"}}) {
        told.clear();
        openSheet({.contentHeight = 100, .childView = child, .showBack = true});
        // A tap inside the sheet must not count as a way out.
        tap(outlet("bodyView"));
        EXPECT_TRUE(isOpen());
        tap(outlet(button));
        advance(1);
        EXPECT_EQ(told, QStringList(outcome));
    }
}

TEST_F(ModalViewControllerTest, TakesNothingWhileItWaitsForAnAnswer) {
    const auto payment = std::make_shared<Payment>();
    openSheet({.contentHeight = 100, .childView = payment});
    const auto confirm = [&] {
        tap(outlet("submitBox"));
        advance(1);
        return payment->sent;
    };
    EXPECT_EQ(confirm(), 1);
    // The second tap comes while the first is unanswered, so the count stays at 1. The close
    // button is ignored for the same reason, and after answer the next tap makes it 2.
    EXPECT_EQ(confirm(), 1);
    tap(outlet("btnClose"));
    advance(1);
    EXPECT_TRUE(isOpen());
    payment->answer();
    EXPECT_EQ(confirm(), 2);
}

TEST_F(ModalViewControllerTest, ANoticeIsConfirmedOrClosed) {
    openNotice(InfoModalViewType::submit);
    tap("Đóng");
    advance(1);
    EXPECT_EQ(told, QStringList("confirmed"));

    openNotice(InfoModalViewType::invalid, true);
    EXPECT_TRUE(shows("Đóng (00:05)"));
    tap("Đóng");
    // Longer than the whole count, so a counter that went on after the tap would add a second
    // "closed".
    advance(10);
    EXPECT_EQ(told, QStringList("closed"));
}

TEST_F(ModalViewControllerTest, ANoticeWithACounterClosesByItself) {
    openNotice(InfoModalViewType::invalid, true);
    // Of the five seconds one is left after four; two more carry the count past its end.
    advance(4);
    EXPECT_TRUE(shows("Đóng (00:01)"));
    advance(2);
    EXPECT_EQ(told, QStringList("closed"));

    openNotice(InfoModalViewType::invalid, true);
    // Removed from outside and not through its own buttons, the sheet has nothing to report, and
    // its counter must not do so later.
    window->rootViewController()->dismiss(false);
    advance(10);
    EXPECT_EQ(told, QStringList());
}

TEST_F(ModalViewControllerTest, APushedMessageClosesItInTheOperatorsOwnApp) {
    for (const auto* tenant : {"ZUVELAJOY", "ZUVELAPAY"}) {
        kit->TENANT_ID = tenant;
        openNotice(InfoModalViewType::submit);
        NotificationCenter::defaultCenter().post(NSNotificationName::zpNotify);
        advance(1);
        // Two outcomes agree here: still open with nothing told, or gone with a report. Since
        // openNotice clears told, the check after the loop speaks of the second tenant.
        EXPECT_EQ(isOpen(), told.isEmpty());
        window->rootViewController()->dismiss(false);
        advance(1);
    }
    EXPECT_EQ(told, QStringList("closed"));
}

TEST_F(ModalViewControllerTest, StaysAboveTheKeyboard) {
    const auto field = std::make_shared<UITextField>();
    // An input view of 260 takes the place of the keyboard, so the panel's lower edge has to rise
    // from 812 to 552.
    field->inputView = std::make_shared<UIView>(QRectF(0, 0, 375, 260));
    openSheet({.contentHeight = 100, .childView = field});
    field->becomeFirstResponder();
    advance(1);
    EXPECT_EQ(outlet("modalView")->frame().bottom(), 812 - 260);
    tap(outlet("lblTitle"));
    advance(1);
    EXPECT_EQ(outlet("modalView")->frame().bottom(), 812);

    window->rootViewController()->dismiss(false);
    advance(1);
    // With its button this panel is 672 high, but 552 are left above the keyboard. Moved up in
    // full, its top would be at -120, so it has to stop at 0.
    openSheet({.contentHeight = 500, .childView = field});
    field->becomeFirstResponder();
    advance(1);
    EXPECT_EQ(outlet("modalView")->frame().top(), 0) << "the way to close it stays in sight";
}

TEST_F(ModalViewControllerTest, ALinkInItsTextsOpensTheTerms) {
    const StandIns<Opened> terms{{"TermAndConditionViewController"}};
    const auto text = std::make_shared<UITextView>();
    openSheet({.contentHeight = 100, .childView = text});
    const auto sheet =
        std::dynamic_pointer_cast<ModalViewController>(shared(window->rootViewController()->presentedViewController()));
    text->delegate = sheet;
    // A text view follows links just when it can't be edited; the tap then reaches the sheet as
    // its delegate.
    text->isEditable = false;
    text->setAttributedText({"Điều khoản", {.link = "https://bank.example/terms"}});
    const auto start = text->convert(QPointF(5, 5), nullptr);
    window->touchBegan(start);
    window->touchEnded(start);
    advance(1);
    EXPECT_TRUE(dynamic_cast<Opened*>(sheet->presentedViewController()));
}
