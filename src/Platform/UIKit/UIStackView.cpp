#include "Platform/UIKit/UIStackView.h"

static const Registered<UIStackView> registered;

UIStackView::UIStackView(Axis axis) { setAxis(axis); }

std::vector<std::shared_ptr<UIView>> UIStackView::arrangedSubviews() const {
    auto views = subviews();
    for (const auto& view : taken) std::erase(views, view.lock());
    return views;
}

void UIStackView::insertArrangedSubview(const std::shared_ptr<UIView>& view, size_t index) {
    std::erase_if(taken, [&](const auto& other) { return other.expired() || other.lock() == view; });
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    view->setStyle("position", "relative");
    insertSubview(view, index);
}
