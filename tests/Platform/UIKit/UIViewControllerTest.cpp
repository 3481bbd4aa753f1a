/*
 * Checks in which order screens appear, disappear and report completion when they are presented,
 * dismissed, pushed and popped. Screens write their name with + or - into a string of the fixture,
 * completions add words through note, and seen returns the string and empties it. Tests often make
 * several calls in a row, let time pass with advance and compare the whole string, so a missing,
 * repeated or misplaced event fails. The later tests also look at key input and at the picture
 * during a transition.
 */
#include "Platform/UIKit/UIViewController.h"

#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

#include <QCoreApplication>
#include <QKeyEvent>
#include <QWidget>

namespace {

class Presentation : public ::testing::Test {
protected:
    struct Screen : UIViewController {
        Screen(Presentation& test, QString name) : test(test), name(std::move(name)) {}
        void viewDidLoad() override {
            if (onLoad) onLoad();
        }
        void viewWillAppear() override { test.events += name + "+ "; }
        void viewWillDisappear() override { test.events += name + "- "; }
        QString nibName() const override { return {}; }

        Presentation& test;
        QString name;
        // Runs while the view is being loaded, so that a test can present or dismiss at that
        // awkward moment.
        std::function<void()> onLoad;
    };

    Presentation() {
        window->setRootViewController(root);
        // Lets the root screen finish appearing, then drops its events, so that no test has to
        // expect them.
        advance(1);
        events.clear();
    }

    std::shared_ptr<Screen> screen(const QString& name, bool sheet = false) {
        auto made = std::make_shared<Screen>(*this, name);
        // This style leaves the screen below in place, which therefore gets no "-" event.
        if (sheet) made->modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
        return made;
    }
    std::string seen() { return std::exchange(events, {}).trimmed().toStdString(); }
    std::function<void()> note(const QString& text) {
        return [this, text] { events += text + " "; };
    }

    // Declared before the window and the root screen, so it is destroyed after them and can still
    // take events while they go.
    QString events;
    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    std::shared_ptr<Screen> root = screen("root");
};

}

TEST_F(Presentation, CoveredScreensDisappearButNotUnderASheet) {
    const auto full = screen("full"), sheet = screen("sheet", true);
    root->present(full, true, note("done"));
    // The relation holds as soon as present returns, before any event has been noted.
    EXPECT_EQ(root->presentedViewController(), full.get());
    // A short turn brings the appearance events; the completion has to wait until the animation is
    // over.
    advance();
    EXPECT_EQ(seen(), "root- full+");
    advance(1);
    EXPECT_EQ(seen(), "done");
    EXPECT_FALSE(root->view()->window());
    full->present(sheet);
    advance(1);
    EXPECT_EQ(seen(), "sheet+");
    full->dismiss(); // closes what it presents, and stays
    advance(1);
    EXPECT_EQ(seen(), "sheet-");
    // With the sheet gone, full presents nothing, so this call closes full itself. The next one
    // finds it already leaving and has nothing to animate, which is why "again" comes before
    // "gone".
    full->dismiss(true, note("gone"));
    full->dismiss(true, note("again"));
    advance(1);
    EXPECT_EQ(seen(), "full- root+ again gone");
    // Nothing is presented, yet the completion still runs. It does so in a later turn and not
    // inside the call, as the empty string shows.
    root->dismiss(false, note("nothing"));
    EXPECT_EQ(seen(), "");
    advance();
    EXPECT_EQ(seen(), "nothing");
}

TEST_F(Presentation, WorksFromInsideViewDidLoad) {
    const auto start = screen("start"), sheet = screen("sheet", true);
    start->onLoad = [&] {
        EXPECT_EQ(start->presentingViewController(), root.get());
        // Asked for while start is still loading, the sheet waits until start has been shown. Its
        // own completion comes later still, after the block that is queued on the next line.
        start->present(sheet, false, note("sheet shown"));
        DispatchQueue::main().async(note("turn"));
    };
    root->present(start, false, note("start shown"));
    advance(1);
    EXPECT_EQ(seen(), "root- start+ start shown sheet+ turn sheet shown");

    const auto leaving = screen("leaving");
    root->dismiss(false);
    advance(1);
    seen();
    // The screen dismisses itself before it has appeared. It still goes through a full appearance
    // and disappearance, so that the + and - events stay paired.
    leaving->onLoad = [&] { leaving->dismiss(false, note("left")); };
    root->present(leaving, true);
    advance(1);
    EXPECT_EQ(seen(), "root- leaving+ leaving- root+ left");
    EXPECT_FALSE(root->presentedViewController());
}

TEST_F(Presentation, CallsFollowFromTheFinalState) {
    const auto first = screen("first"), second = screen("second");
    root->present(first, false);
    advance(1);
    first->present(second, false);
    advance(1);
    seen();
    // Both go in one turn, so first is never uncovered: the expected string has no "first+"
    // between "second-" and "root+".
    second->dismiss(false);
    first->dismiss(false);
    advance(1);
    EXPECT_EQ(seen(), "second- root+");
    root->present(first, false);
    root->present(second, false); // waits, and finds root occupied
    advance(1);
    EXPECT_EQ(seen(), "root- first+");
}

TEST_F(Presentation, SeveralThatWaitComeOverOneAnother) {
    const auto page = screen("page"), sheet = screen("sheet", true), alert = screen("alert", true);
    root->present(page);
    // Both calls come while page is itself on its way in. Unlike a second call on an occupied
    // root, the alert is not lost but ends up over the sheet.
    page->present(sheet, false);
    page->present(alert, false);
    advance(1);
    EXPECT_EQ(sheet->presentedViewController(), alert.get());
}

TEST_F(Presentation, NavigationStackChangesAtOnce) {
    const auto one = screen("one"), two = screen("two"), three = screen("three");
    const auto navigation = std::make_shared<UINavigationController>(one);
    root->present(navigation, false);
    advance(1);
    seen();
    // The stack changes with each push, but the events compare only where it started and where it
    // ended: two is passed over without appearing.
    navigation->pushViewController(two);
    navigation->pushViewController(three);
    EXPECT_EQ(three->navigationController(), navigation.get());
    advance(1);
    EXPECT_EQ(seen(), "one- three+");
    EXPECT_EQ(three->view()->frame(), window->bounds());
    navigation->popViewController();
    EXPECT_FALSE(three->navigationController());
    navigation->popViewController();
    // The first screen of the stack cannot be popped, so a third call returns null.
    EXPECT_FALSE(navigation->popViewController());
    advance(1);
    EXPECT_EQ(seen(), "three- one+");
    const auto sheet = screen("sheet", true);
    one->present(sheet);
    EXPECT_EQ(one->presentedViewController(), sheet.get());
    EXPECT_EQ(navigation->visibleViewController(), sheet.get());
    advance(1);
    one->dismiss();
    // The first dismiss closes the sheet. By the second, one presents nothing, so the call passes
    // to the navigation controller around it, and root is left with nothing presented.
    one->dismiss();
    advance(1);
    EXPECT_FALSE(root->presentedViewController());
}

TEST_F(Presentation, KeysDoNotReachAFieldUnderASheet) {
    struct Field : UIView {
        bool canBecomeFirstResponder() const override { return true; }
        // The count is never zero after the increment, so this returns true and the key counts as
        // handled.
        bool keyPressed(const QKeyEvent&) override { return ++keys; }
        void inputMethod(const QInputMethodEvent&) override { ++keys; }
        int keys = 0;
    };
    const auto field = std::make_shared<Field>();
    root->view()->addSubview(field);
    field->becomeFirstResponder();
    const QKeyEvent key(QEvent::KeyPress, Qt::Key_1, Qt::NoModifier, "1");
    EXPECT_TRUE(window->key(key));
    root->present(screen("sheet", true), false);
    advance(1);
    EXPECT_FALSE(window->key(key));
    const std::unique_ptr<QWidget> widget(window->widget());
    // Text from an input method takes another way in than keys do, and must be stopped by the
    // sheet as well.
    QInputMethodEvent composed;
    composed.setCommitString("1");
    QCoreApplication::sendEvent(widget.get(), &composed);
    root->dismiss(false);
    advance(1);
    EXPECT_TRUE(window->key(key));
    // One key before the sheet and one after it. The field has the focus back without asking for
    // it again.
    EXPECT_EQ(field->keys, 2);
}

TEST_F(Presentation, OneScreenOfAStackMovesOverTheOther) {
    const std::unique_ptr<QWidget> widget(window->widget());
    const auto one = screen("one"), two = screen("two");
    one->view()->setBackgroundColor(UIColor(1, 0, 0));
    two->view()->setBackgroundColor(UIColor(0, 0, 1));
    const auto navigation = std::make_shared<UINavigationController>(one);
    root->present(navigation, false);
    advance(1);
    const auto colors = [this] {
        const auto picture = window->image();
        // Samples a point near the left edge and one near the right, enough to tell which screen
        // covers which side.
        const auto color = [&](int x) { return picture.pixelColor(x, 5).name().toStdString(); };
        return color(5) + ' ' + color(picture.width() - 5);
    };
    EXPECT_EQ(colors(), "#ff0000 #ff0000");
    for (const bool pushes : {true, false}) {
        if (pushes)
            navigation->pushViewController(two);
        else
            navigation->popViewController();
        // Partway through, both directions look alike: a push brings the blue screen in from the
        // right, a pop takes it out there, and red shows at the left.
        advance(0.15);
        EXPECT_EQ(colors(), "#ff0000 #0000ff");
        advance(1);
        EXPECT_EQ(colors(), pushes ? "#0000ff #0000ff" : "#ff0000 #ff0000");
        // The view of the screen that left must be taken out once the move is over.
        EXPECT_EQ(navigation->view()->subviews().size(), 1);
    }
}
