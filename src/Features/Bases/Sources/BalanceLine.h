#pragma once

#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIStackView.h"

// A balance or, with a warning mark, that it isn't known yet.
class BalanceLine : public UIStackView {
public:
    void show(const std::optional<QString>& balance);

    bool setAttribute(const QString& name, const QString& value) override; // "font" is that of the text

private:
    Outlet<UIView> iconWarning{this, "iconWarning"};
    Outlet<UILabel> lblBalance{this, "lblBalance"};
};
