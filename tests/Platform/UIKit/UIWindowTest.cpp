#include "Platform/UIKit/UIWindow.h"

#include "Platform/UIKit/UIControl.h"
#include "Support/TestCase.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QWidget>

TEST(UIWindow, OutlivesItsWidget) {
    const auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto first = std::make_shared<UIView>(), second = std::make_shared<UIView>();
    window->addSubview(first);
    window->addSubview(second);
    delete window->widget();
    EXPECT_FALSE(window->surface(first.get()));
    first->removeFromSuperview();
    const std::unique_ptr<QWidget> widget(window->widget());
    EXPECT_FALSE(window->surface(first.get()));
    EXPECT_TRUE(window->surface(second.get()));
}

TEST(UIWindow, OnlyTheLeftButtonTaps) {
    const auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto control = std::make_shared<UIControl>();
    control->setFrame({0, 0, 100, 100});
    int taps = 0;
    control->addAction(UIControl::TouchUpInside, [&] { ++taps; });
    window->addSubview(control);
    const std::unique_ptr<QWidget> widget(window->widget());
    for (const auto button : {Qt::RightButton, Qt::LeftButton})
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, {50, 50}, {50, 50}, button, button, Qt::NoModifier);
            QCoreApplication::sendEvent(window->surface(control.get()), &event);
        }
    EXPECT_EQ(taps, 1);
}
