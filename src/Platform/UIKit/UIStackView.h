#pragma once

#include "Platform/UIKit/UIView.h"

// Subviews in a row or a column. A hidden one takes no room, unlike in any other view.
class UIStackView : public UIView {
public:
    enum class Axis { Horizontal, Vertical };

    explicit UIStackView(Axis axis = Axis::Vertical);

    void addArrangedSubview(const std::shared_ptr<UIView>& view) { insertArrangedSubview(view, subviews().size()); }
    void insertArrangedSubview(const std::shared_ptr<UIView>& view, size_t index);

    void setAxis(Axis axis) { setAttribute("direction", axis == Axis::Horizontal ? "row" : "column"); }
    void setSpacing(double spacing) { setAttribute("gap", QString::number(spacing)); }

    void addLoadedSubview(const std::shared_ptr<UIView>& view) override { addArrangedSubview(view); }

protected:
    bool collapsesHiddenSubviews() const override { return true; }
};
