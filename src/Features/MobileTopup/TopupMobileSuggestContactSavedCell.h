#pragma once

#include "Platform/UIKit/UICollectionViewCell.h"
#include "Platform/UIKit/UILabel.h"

// A chip that stands for a phone number. It is active while that number is the one in the field.
class TopupMobileSuggestContactSavedCell : public UICollectionViewCell {
public:
    void setData(const QString& text, bool isActive);

private:
    Outlet<UIView> viewBox{this, "viewBox"};
    Outlet<UILabel> labelText{this, "labelText"};
};
