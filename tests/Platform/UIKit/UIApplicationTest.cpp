#include "Platform/UIKit/UIApplication.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

#include <QApplication>
#include <QContextMenuEvent>
#include <QDialog>
#include <QDir>
#include <QKeyEvent>
#include <QLineEdit>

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

    auto* page = new QWidget(window->surface(screen->view().get()));
    page->show();
    for (auto* receiver : {kit, page}) {
        receiver->setFocus();
        for (const int key : {Qt::Key_Tab, Qt::Key_Backtab, Qt::Key_Return, Qt::Key_Escape, Qt::Key_1})
            for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
                QKeyEvent event(type, key, Qt::NoModifier);
                event.ignore(); // so far
                QCoreApplication::sendEvent(receiver, &event);
            }
        QContextMenuEvent menu(QContextMenuEvent::Mouse, {1, 1});
        QCoreApplication::sendEvent(receiver, &menu);
        EXPECT_EQ(host.focusWidget(), receiver);
    }
    EXPECT_EQ(host.reached, QList<QEvent::Type>());
    EXPECT_TRUE(host.isVisible());

    delete page;
    EXPECT_EQ(host.focusWidget(), kit);
    field.setFocus();
    EXPECT_EQ(host.focusWidget(), kit);
    {
        QLineEdit above(&host);
        above.show();
        above.setFocus();
        EXPECT_EQ(host.focusWidget(), &above) << "the host has laid it over the kit";
    }
    EXPECT_EQ(host.focusWidget(), kit);
    screen->dismiss();
    advance(1);
    EXPECT_EQ(host.focusWidget(), &field);
    UIWindow::setKey(nullptr);
}

TEST(UIApplication, AHostMayEndItsProcessUnderTheKit) {
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto end = [] {
        QDir(qEnvironmentVariable("XDG_DATA_HOME")).removeRecursively(); // made for this process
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
    advance(5);
    UIApplication::shared().enterForeground();
    advance(1);
    timer->invalidate();
    EXPECT_EQ(events, "tick away back tick tick ");
}
