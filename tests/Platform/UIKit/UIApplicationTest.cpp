/*
 * Exercises the kit as a layer over a host's ordinary Qt widgets. keyWindow() yields a window
 * whose widget lies over the active host widget; presenting a controller on its root shows that
 * widget and dismissing hides it. The tests follow where focus, keys and input method events go
 * while it is open and where they return when it closes, then turn to addresses, the background
 * and timers. The key window is shared state, so tests that open one in this process clear it with
 * UIWindow::setKey(nullptr).
 */
#include "Platform/UIKit/UIApplication.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UITextField.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

#include <QApplication>
#include <QContextMenuEvent>
#include <QDialog>
#include <QDir>
#include <QKeyEvent>
#include <QLineEdit>
#include <QWindow>

TEST(UIApplication, LiesOverTheHostOnlyWhileItShowsSomething) {
    EXPECT_FALSE(UIApplication::shared().keyWindow());
    auto host = std::make_unique<QWidget>();
    QWidget field(host.get());
    host->resize(400, 700);
    host->show();
    field.setFocus();
    const auto window = UIApplication::shared().keyWindow();
    ASSERT_TRUE(window);
    EXPECT_EQ(UIApplication::shared().keyWindow(), window);
    auto* widget = window->widget();
    EXPECT_FALSE(widget->isVisible());

    const auto screen = std::make_shared<UIViewController>();
    for (const auto style : {UIModalPresentationStyle::FullScreen, UIModalPresentationStyle::OverCurrentContext}) {
        screen->modalPresentationStyle = style;
        window->rootViewController()->present(screen);
        advance(1);
        EXPECT_TRUE(widget->isVisible());
        EXPECT_EQ(host->focusWidget(), widget);
        host->resize(300, 600);
        EXPECT_EQ(widget->size(), host->size());
        EXPECT_EQ(UIWindow::mainBounds().size(), host->size());
        screen->dismiss();
        advance(1);
        EXPECT_FALSE(widget->isVisible());
        EXPECT_EQ(host->focusWidget(), &field);
    }
    // The field lives on the stack, but deleting a QWidget deletes its children, so it has to
    // leave the host first.
    field.setParent(nullptr);
    host.reset();
    EXPECT_FALSE(UIApplication::shared().keyWindow() == window);
    UIWindow::setKey(nullptr);
}

TEST(UIApplication, NothingGetsThroughToTheHostUnderTheKit) {
    struct Host : QDialog {
        bool event(QEvent* event) override {
            const auto type = event->type();
            if (type == QEvent::KeyPress || type == QEvent::KeyRelease || type == QEvent::ContextMenu) reached << type;
            return QDialog::event(event);
        }
        QList<QEvent::Type> reached;
    } host;
    QLineEdit field(&host);
    host.show();
    host.activateWindow();
    ASSERT_TRUE(waitUntil([&] { return host.isActiveWindow(); }));
    const auto window = UIApplication::shared().keyWindow();
    const auto screen = std::make_shared<UIViewController>();
    window->rootViewController()->present(screen);
    advance(1);
    auto* kit = window->widget();

    // A plain widget on the surface stands where a web page would, and events have to be held back
    // from the host there just as on the kit's own widget.
    auto* page = new QWidget(window->surface(screen->view().get()));
    page->show();
    for (auto* receiver : {kit, page}) {
        receiver->setFocus();
        for (const int key : {Qt::Key_Tab, Qt::Key_Backtab, Qt::Key_Return, Qt::Key_Escape, Qt::Key_1})
            for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
                QKeyEvent event(type, key, Qt::NoModifier);
                // A new QKeyEvent counts as accepted. Ignored beforehand, it goes on to the parent
                // unless a receiver accepts it, which is what the test has to notice.
                event.ignore(); // so far
                QCoreApplication::sendEvent(receiver, &event);
            }
        QContextMenuEvent menu(QContextMenuEvent::Mouse, {1, 1});
        QCoreApplication::sendEvent(receiver, &menu);
        EXPECT_EQ(host.focusWidget(), receiver);
    }
    EXPECT_EQ(host.reached, QList<QEvent::Type>());
    // Escape closes a QDialog, so a visible host shows that the key was held back.
    EXPECT_TRUE(host.isVisible());

    screen->dismiss();
    advance(1);
    UIWindow::setKey(nullptr);
}

// The kit over a window of the host's that has two fields.
struct UIApplicationTest : testing::Test {
    // The field has to get the focus before the kit opens, as that is where close() is expected to
    // return it.
    void SetUp() override {
        host.show();
        host.activateWindow();
        ASSERT_TRUE(waitUntil([&] { return host.isActiveWindow(); }));
        field.setFocus();
        const auto window = UIApplication::shared().keyWindow();
        window->rootViewController()->present(screen);
        advance(1);
        kit = window->widget();
        surface = window->surface(screen->view().get());
        screen->view()->addSubview(kitField);
        kitField->becomeFirstResponder();
    }
    void TearDown() override { UIWindow::setKey(nullptr); }

    void close() {
        screen->dismiss();
        advance(1);
    }

    // What reaches the kit's field and the host's when a key is pressed and an input method sends a letter.
    QString type() {
        kitField->setText("");
        field.clear();
        QKeyEvent key(QEvent::KeyPress, Qt::Key_1, Qt::NoModifier, "1");
        // Sent to the native window instead of a widget, so that the routing under test decides
        // who receives the key.
        QCoreApplication::sendEvent(host.windowHandle(), &key);
        QInputMethodQueryEvent query(Qt::ImEnabled);
        // The focus object is looked up anew for each step, because the key may have moved the
        // focus or closed the kit. As with a real input method, the letter is sent only if the
        // object asked says it takes one.
        QCoreApplication::sendEvent(QGuiApplication::focusObject(), &query);
        QInputMethodEvent letter;
        letter.setCommitString("ề");
        if (query.value(Qt::ImEnabled).toBool()) QCoreApplication::sendEvent(QGuiApplication::focusObject(), &letter);
        // Kit on the left, host on the right: "1ề|" means that the kit's field got both.
        return kitField->text() + "|" + field.text();
    }

    // Members are destroyed in reverse order, so the children go before the widgets that would
    // otherwise delete them.
    QWidget host, panel{&host};
    QLineEdit field{&panel}, other{&panel};
    std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    std::shared_ptr<UITextField> kitField = std::make_shared<UITextField>();
    QWidget *kit = nullptr, *surface = nullptr;
};

TEST_F(UIApplicationTest, TheKitGetsWhatIsTypedWhereverTheFocusLiesUnderIt) {
    EXPECT_EQ(type(), "1ề|");
    kit->clearFocus();
    EXPECT_EQ(type(), "1ề|") << "nobody has it";
    field.setFocus();
    EXPECT_EQ(type(), "1ề|");
    EXPECT_EQ(host.focusWidget(), &field) << "it stays there";
    panel.setFocus();
    // Qt asks with ShortcutOverride before it looks for a shortcut. Accepting it makes the
    // combination arrive as an ordinary key press.
    QKeyEvent paste(QEvent::ShortcutOverride, Qt::Key_V, Qt::ControlModifier);
    paste.ignore();
    QCoreApplication::sendEvent(host.windowHandle(), &paste);
    EXPECT_TRUE(paste.isAccepted()) << "no shortcut of the host's meanwhile";
    field.grabKeyboard();
    EXPECT_EQ(type(), "1ề|");
    field.releaseKeyboard();
    {
        // Made after the kit's widget, this sibling lies above it in the stack, so its focus is
        // respected. Once it is destroyed, typing goes to the kit again.
        QLineEdit above(&host);
        above.show();
        above.setFocus();
        EXPECT_EQ(type(), "|");
        EXPECT_EQ(above.text(), "1ề") << "the host has laid it over the kit";
    }
    EXPECT_EQ(type(), "1ề|");

    field.setFocus();
    // The handler runs during the key press, so type() finds the kit closed when it looks for a
    // receiver for the letter.
    kitField->addAction(UIControl::EditingChanged, [&] { screen->dismiss(false); });
    EXPECT_EQ(type(), "1|ề") << "the key has closed the kit";
}

TEST_F(UIApplicationTest, AWebPageKeepsItsKeysWhenTheHostTakesTheFocus) {
    QLineEdit page(surface); // pages have fields of their own
    page.show();
    page.setFocus();
    // The host takes the focus, yet the keys go on to the page that had it last within the kit.
    field.setFocus();
    EXPECT_EQ(type(), "|");
    EXPECT_EQ(page.text(), "1ề");
    page.hide();
    kitField->becomeFirstResponder();
    field.setFocus();
    EXPECT_EQ(type(), "1ề|");
    EXPECT_EQ(page.text(), "1ề");
}

// An input method asks a field that gets the focus whether it may compose there, and commits to the one that loses it.
TEST_F(UIApplicationTest, TheHostsFieldsKeepTheirInputMethod) {
    struct Method : QObject {
        bool eventFilter(QObject* object, QEvent* event) override {
            // Qt sends FocusAboutToChange to the object that still has the focus, so the word must
            // arrive before the kit takes over. Returning false lets the event go on.
            if (event->type() != QEvent::FocusAboutToChange) return false;
            QInputMethodEvent word;
            word.setCommitString("ề");
            QCoreApplication::sendEvent(object, &word);
            return false;
        }
    } method;
    bool composes = false;
    QObject::connect(qApp, &QGuiApplication::focusObjectChanged, &method, [&](QObject* now) {
        QInputMethodQueryEvent query(Qt::ImEnabled);
        if (now) QCoreApplication::sendEvent(now, &query);
        composes = query.value(Qt::ImEnabled).toBool();
    });
    close();
    EXPECT_TRUE(composes);

    field.installEventFilter(&method);
    UIApplication::shared().keyWindow()->rootViewController()->present(screen);
    EXPECT_EQ(host.focusWidget(), kit);
    EXPECT_EQ(field.text(), "ề");
    advance(1);
    field.removeEventFilter(&method);

    field.setFocus();
    kitField->becomeFirstResponder();
    field.setFocus();
    QInputMethodEvent composing("nh", {}), committing;
    // The composition is addressed to the covered field, and so is its commit after the focus has
    // moved to the kit. The text must end up in the kit's field, which leaves only the earlier "ề"
    // in the host's.
    QCoreApplication::sendEvent(&field, &composing);
    kit->setFocus(); // by a tap
    committing.setCommitString("nh");
    QCoreApplication::sendEvent(&field, &committing);
    EXPECT_EQ(kitField->text() + "|" + field.text(), "nh|ề");
}

TEST_F(UIApplicationTest, AHostMayAlwaysWantTheFocusBack) {
    int times = 0;
    const auto insist = [&] { ++times, field.setFocus(); };
    // Queued, so the host answers each change of focus a turn later. If the kit took the focus
    // back, the two would go on in turns and the count would grow past one.
    QObject::connect(qApp, &QApplication::focusChanged, &field, insist, Qt::QueuedConnection);
    field.setFocus();
    for (int turn = 0; turn < 5; ++turn) QCoreApplication::processEvents();
    EXPECT_EQ(times, 1);
    EXPECT_EQ(type(), "1ề|");
}

TEST_F(UIApplicationTest, TheFocusIsWhereTheHostLastPutIt) {
    const auto open = [&] {
        UIApplication::shared().keyWindow()->rootViewController()->present(screen);
        advance(1);
        EXPECT_EQ(host.focusWidget(), kit);
    };
    close();
    EXPECT_EQ(host.focusWidget(), &field);
    open();
    // A focus the host sets while the kit is open replaces the one remembered for closing, even if
    // a click moves it back to the kit.
    other.setFocus();
    kit->setFocus(); // by a click
    close();
    EXPECT_EQ(host.focusWidget(), &other);
    open();
    other.setEnabled(false);
    close();
    EXPECT_EQ(host.focusWidget(), nullptr) << "the hidden kit would swallow the keys";

    open();
    auto* map = new QWindow;
    QWidget::createWindowContainer(map, &host)->show();
    map->requestActivate();
    EXPECT_TRUE(waitUntil([&] { return QGuiApplication::focusWindow() == map; }));
    // Gives the kit a turn in which it could take the focus back from the native window, which it
    // must not do.
    QCoreApplication::processEvents();
    EXPECT_EQ(QGuiApplication::focusWindow(), map);
    close();
    EXPECT_EQ(QGuiApplication::focusWindow(), map);
}

TEST(UIApplication, AHostMayEndItsProcessUnderTheKit) {
    // The threadsafe style starts the test program afresh for the child, so that it does not run
    // on a forked copy of Qt's state.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto end = [] {
        QDir(qEnvironmentVariable("XDG_DATA_HOME")).removeRecursively(); // made for this process
        // Left undeleted, so that the host and the open kit still exist while std::exit tears down
        // static objects.
        auto* host = new QWidget;
        host->show();
        UIApplication::shared().keyWindow()->rootViewController()->present(std::make_shared<UIViewController>());
        waitUntil([&] { return host->underMouse(); }); // as a rule that is so
        std::exit(0);
    };
    EXPECT_EXIT(end(), testing::ExitedWithCode(0), "");
}

TEST(UIApplication, EachFlowOpensInTheWindowThatIsActiveThen) {
    QWidget first, second;
    const auto activate = [](QWidget& host) {
        host.show();
        host.activateWindow();
        EXPECT_TRUE(waitUntil([&] { return host.isActiveWindow(); }));
    };
    const auto host = [] { return UIApplication::shared().keyWindow()->widget()->parentWidget(); };
    activate(first);
    EXPECT_EQ(host(), &first);
    activate(second);
    const auto window = UIApplication::shared().keyWindow();
    window->rootViewController()->present(std::make_shared<UIViewController>());
    advance(1);
    EXPECT_EQ(host(), &second);
    first.resize(111, 222);
    EXPECT_EQ(window->widget()->size(), second.size());

    activate(first);
    EXPECT_EQ(host(), &second) << "an open flow stays";

    int gone = 0;
    const auto observer = std::make_shared<int>();
    NotificationCenter::defaultCenter().addObserver(
        observer, [&](auto&) { ++gone; }, UIApplication::windowDidGoNotification);
    // Hidden and shown again before the clock moves, the host does not count as gone. Closing a
    // window the kit is not in does not count either.
    second.hide();
    second.show();
    first.close();
    advance();
    EXPECT_EQ(gone, 0);
    first.show();
    second.hide();
    advance();
    EXPECT_EQ(gone, 1);

    window->rootViewController()->dismiss(false);
    activate(second);
    EXPECT_EQ(host(), &second);
    // No flow is open now, so the kit moves to the remaining window and no notification is due.
    second.close();
    EXPECT_EQ(host(), &first);
    advance();
    EXPECT_EQ(gone, 1) << "the kit has left the one that closes";
    EXPECT_EQ(window->widget()->size(), first.size());
    UIWindow::setKey(nullptr);
}

TEST(UIApplication, OpensOnlyAddressesOnTheWeb) {
    auto& app = UIApplication::shared();
    QString opened;
    // The opener belongs to the shared application and this one refers to a local string, so the
    // former one is put back at the end.
    const auto opener = std::exchange(app.opener, [&](const URL& url) { opened += url.scheme() + " "; });
    for (const auto* text : {"https://host.example/a", "http://host.example", "https:///a", "file:///etc/passwd",
                             "app-settings:", "mailto:a@host.example", "tel:19000000", "javascript:alert(1)", ""})
        app.open(URL(text));
    EXPECT_EQ(opened, "https http ");
    opened.clear();
    for (const auto* text : {"https://host.example", "mailto:a@host.example", "tel:19000000", "file:///etc/passwd"})
        app.openTextLink(URL(text));
    EXPECT_EQ(opened, "https mailto tel ");
    app.opener = opener;
}

TEST(UIApplication, NoTimerTicksInTheBackground) {
    QString events;
    const auto observer = std::make_shared<int>();
    auto& center = NotificationCenter::defaultCenter();
    center.addObserver(
        observer, [&](auto&) { events += "away "; }, UIApplication::didEnterBackgroundNotification);
    center.addObserver(
        observer, [&](auto&) { events += "back "; }, UIApplication::willEnterForegroundNotification);
    const auto timer = Timer::scheduledTimer(1, true, [&] { events += "tick "; });
    advance(1);
    UIApplication::shared().enterBackground();
    UIApplication::shared().enterBackground();
    // Five seconds pass without a tick. After the return one second brings two ticks, so the
    // missed ones are not made up one by one.
    advance(5);
    UIApplication::shared().enterForeground();
    advance(1);
    timer->invalidate();
    EXPECT_EQ(events, "tick away back tick tick ");
}
