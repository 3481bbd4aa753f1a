/*
 * Puts a label on the key window, fades it in, and later fades it out and removes it. Without a
 * key window the message is dropped.
 */
#include "Supports/Extensions/UIWindow+Toast.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIWindow.h"
#include "Supports/Extensions/MainThread.h"

static constexpr double fadeTime = 0.5;

void displayToastMessage(const QString& message) {
    const auto window = UIApplication::shared().keyWindow();
    if (!window) return;
    const auto label = std::make_shared<UILabel>();
    label->setText(message);
    label->setFont(UIFont::systemFont(12));
    label->setTextColor(UIColor::white);
    label->setTextAlignment(NSTextAlignment::Center);
    label->setNumberOfLines(0);
    label->setBackgroundColor(UIColor::black.withAlphaComponent(0.7f));
    // Half the height of 50, which gives fully round ends.
    label->layer().setCornerRadius(25);
    label->setClipsToBounds(true);
    window->addSubview(label);
    label->setStyle("centerX", 0.0);
    label->setStyle("bottom", 68.0);
    label->setWidth(275);
    label->setHeight(50);
    window->layoutIfNeeded();

    label->setAlpha(0);
    UIView::animate(fadeTime, [&] { label->setAlpha(1); });
    // The two seconds count from here, fade-in included; the fade-out adds the last half. The
    // label is captured by value because this function has long returned by then.
    delay(label.get(), 2s, [label] {
        UIView::animate(
            fadeTime, [&] { label->setAlpha(0); }, [label](bool) { label->removeFromSuperview(); });
    });
}
