/*
 * Readies each arranged view for the row or column, by constraint flag and style, before inserting
 * it.
 */
#include "Platform/UIKit/UIStackView.h"

static const Registered<UIStackView> registered;

UIStackView::UIStackView(Axis axis) { setAxis(axis); }

void UIStackView::insertArrangedSubview(const std::shared_ptr<UIView>& view, size_t index) {
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    view->setStyle("position", "relative");
    insertSubview(view, index);
}
