/*
 * Drives a text view the way a user would: the fixture puts one view with a recording delegate
 * into a window, and the tests send touches and keys to that window. What the delegate is asked or
 * told collects in one string, which takeLog hands over and empties, so an expectation covers just
 * the calls since the previous one. Tests that measure or tap run layoutIfNeeded first, because
 * they depend on frames and on where the text lies.
 */
#include "Platform/UIKit/UITextView.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

#include <QKeyEvent>

namespace {

struct Owner : NSObject, UITextViewDelegate {
    bool textViewShouldBeginEditing(UITextView*) override { return begins; }
    bool textViewShouldChangeText(UITextView*, const UITextRange& range, const QString& text) override {
        log += QStringLiteral("change(%1,%2,%3) ").arg(range.start).arg(range.length()).arg(text);
        // Refusing the line break lets a test see a change that is asked about but never made.
        return text != "\n";
    }
    void textViewDidChange(UITextView* view) override {
        log += "changed ";
        // Sets the text from inside the callback that reports a change, which must not report a
        // change again.
        if (folds) view->setText(QString(view->text()).replace("ê", "e"));
    }
    bool textViewShouldInteractWith(UITextView*, const QString& url) override {
        log += url;
        return opens;
    }

    bool begins = true;
    bool folds = false;
    bool opens = false;
    QString log;
};

class UITextViewTest : public testing::Test {
protected:
    UITextViewTest() {
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        view->setFont(UIFont::parse("regular 15"));
        view->delegate = owner;
        window->addSubview(view);
    }
    void tap(const QPointF& point) {
        window->touchBegan(point);
        window->touchEnded(point);
    }
    void key(int key, const QString& text = {}) { window->key(QKeyEvent(QEvent::KeyPress, key, Qt::NoModifier, text)); }
    QString takeLog() { return std::exchange(owner->log, {}).trimmed(); }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QSizeF(200, 600));
    std::shared_ptr<Owner> owner = std::make_shared<Owner>();
    std::shared_ptr<UITextView> view = std::make_shared<UITextView>();
};

}

TEST_F(UITextViewTest, TellsOfEveryChangeByTheUserOnce) {
    int notifications = 0;
    const auto observer = std::make_shared<int>();
    NotificationCenter::defaultCenter().addObserver(
        observer, [&](const Notification&) { ++notifications; }, UITextView::textDidChangeNotification, view);
    owner->folds = true;
    view->setText("ti");
    view->becomeFirstResponder();
    key(0, "ê");
    key(Qt::Key_Return, "\r");
    // The caret stands after "ti", so the letter goes in at 2 and is folded to "e" by the
    // delegate. Return arrives as "\r" but is offered as "\n" at 3; as it is refused, no second
    // "changed" and no second notification follow.
    EXPECT_EQ(takeLog(), "change(2,0,ê) changed change(3,0,\n)");
    EXPECT_EQ(view->text(), "tie");
    EXPECT_EQ(notifications, 1);
}

TEST_F(UITextViewTest, GrowsWithItsTextOrScrollsToTheCaret) {
    window->layoutIfNeeded();
    const double line = view->frame().height();
    EXPECT_GT(line, 0);
    view->setText("một\nhai\nba\nbốn\nnăm");
    window->layoutIfNeeded();
    EXPECT_GT(view->frame().height(), 4.8 * line);
    // Two lines of height for five of text leave about three to scroll, and the caret is at the
    // end, hence an offset above 2.5 lines.
    view->setHeight(2 * line);
    view->becomeFirstResponder();
    window->layoutIfNeeded();
    EXPECT_GT(view->contentOffset().y(), 2.5 * line);
    view->setSelectedTextRange({0, 0});
    window->layoutIfNeeded();
    EXPECT_EQ(view->contentOffset().y(), 0);
    // Three steps down from the start reach the fourth line. Showing it at the bottom of a view
    // two lines high takes an offset of about two lines.
    key(Qt::Key_Down);
    key(Qt::Key_Down);
    key(Qt::Key_Down);
    EXPECT_EQ(view->selectedTextRange().start, view->text().indexOf("bốn"));
    window->layoutIfNeeded();
    EXPECT_GT(view->contentOffset().y(), line);
    EXPECT_LT(view->contentOffset().y(), 3 * line);
}

TEST_F(UITextViewTest, LinksAskTheirDelegate) {
    NSAttributedString text("Xem điều khoản sử dụng");
    // Characters 4 to 13, "điều khoản", carry the link.
    text.addAttributes({.link = "https://host.example/terms"}, 4, 10);
    view->setAttributedText(text);
    view->isEditable = false;
    window->layoutIfNeeded();
    tap({40, 10});
    EXPECT_EQ(takeLog(), "https://host.example/terms");
    QString opened;
    // The opener is shared by the whole application and this one refers to a local string, so the
    // old one must be put back before the test ends.
    const auto old =
        std::exchange(UIApplication::shared().opener, [&](const URL& url) { opened = url.absoluteString(); });
    tap({40, 10});
    EXPECT_EQ(opened, "");
    owner->opens = true;
    tap({40, 10});
    EXPECT_EQ(opened, "https://host.example/terms");
    UIApplication::shared().opener = old;
    takeLog();

    tap({5, 10});
    tap({195, 10}); // right of the text
    // From here even a tap on the link must go unreported.
    view->isSelectable = false;
    tap({40, 10});
    EXPECT_EQ(takeLog(), "");
    EXPECT_FALSE(view->isFirstResponder());
}

TEST_F(UITextViewTest, MayRefuseToBeginEditing) {
    view->setText("Hà Nội");
    window->layoutIfNeeded();
    owner->begins = false;
    tap({5, 5});
    EXPECT_FALSE(view->isFirstResponder());
    owner->begins = true;
    tap({5, 5});
    EXPECT_TRUE(view->isFirstResponder());
}
