#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"

class CardIconHorizontalGlobalCellDelegate {
public:
    virtual ~CardIconHorizontalGlobalCellDelegate() = default;
    virtual void onPressIconAddGlobalBank(const QString& type) = 0; // "visa", "mastercard" or "jcb"
};

// The three international card schemes side by side. No screen shows it.
class CardIconHorizontalGlobalCell : public BaseTableViewCell {
public:
    std::weak_ptr<CardIconHorizontalGlobalCellDelegate> delegate;

    void awakeFromNib() override;
    void onTapViewHandler(UIView& icon) override;

private:
    static constexpr const char* schemes[]{"visa", "mastercard", "jcb"};

    Outlet<UIView> icons[3]{{this, schemes[0]}, {this, schemes[1]}, {this, schemes[2]}};
};
