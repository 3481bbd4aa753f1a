#include "Platform/UIKit/UIKeyboard.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIWindow.h"

static std::weak_ptr<UIView> shownPanel;

static void post(const QString& name, const QRectF& frame) {
    NotificationCenter::defaultCenter().post(name, nullptr, {{UIKeyboard::frameEndUserInfoKey, frame}});
}

void UIKeyboard::show(UIWindow& window, const std::shared_ptr<UIView>& accessory,
                      const std::shared_ptr<UIView>& input) {
    hide();
    const auto panel = std::make_shared<UIView>();
    panel->setBackgroundColor(UIColor(0.82f, 0.83f, 0.85f));
    panel->setStyle("position", "absolute");
    for (const char* edge : {"left", "right", "bottom"}) panel->setStyle(edge, 0);
    double height = 0;
    for (const auto& view : {accessory, input}) {
        if (!view) continue;
        const double own = view->frame().height() > 0 ? view->frame().height() : view->sizeThatFits({-1, -1}).height();
        view->setHeight(own);
        panel->addSubview(view);
        height += own;
    }
    if (height <= 0) return;
    window.addSubview(panel);
    shownPanel = panel;
    const auto size = window.bounds().size();
    post(willShowNotification, {0, size.height() - height, size.width(), height});
}

void UIKeyboard::hide() {
    const auto panel = shownPanel.lock();
    shownPanel.reset();
    if (!panel || !panel->superview()) return;
    const auto size = panel->superview()->bounds().size();
    panel->removeFromSuperview();
    post(willHideNotification, {0, size.height(), size.width(), panel->frame().height()});
}

static void collectInputs(UIView& view, std::vector<UIView*>& inputs) {
    if (view.isHidden() || !view.isUserInteractionEnabled()) return;
    if (view.isTextInput()) inputs.push_back(&view);
    for (const auto& subview : view.subviews()) collectInputs(*subview, inputs);
}

bool UIKeyboard::moveFocus(const UIView& from, int direction) {
    auto* screen = const_cast<UIView*>(&from);
    while (screen->superview() && !screen->controller) screen = screen->superview();
    std::vector<UIView*> inputs;
    collectInputs(*screen, inputs);
    const auto current = std::find(inputs.begin(), inputs.end(), &from);
    if (current == inputs.end()) return false;
    for (auto i = current - inputs.begin() + direction; i >= 0 && i < std::ssize(inputs); i += direction)
        if (inputs[size_t(i)]->becomeFirstResponder()) return true;
    return false;
}
