#pragma once

#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIStackView.h"
#include "Platform/UIKit/UITextField.h"

// A field of the form, with its caption and what is wrong with it. What a layout file puts into it lies over the field
// or below.
class KycField : public UIStackView {
public:
    void addLoadedSubview(const std::shared_ptr<UIView>& view) override {
        box ? box->addSubview(view) : UIStackView::addLoadedSubview(view);
    }

private:
    Outlet<UILabel> caption{this, "caption"};
    Outlet<UIView> box{this, "box"};
    Outlet<UITextField> field{this, "field"};
    Outlet<UILabel> error{this, "error"};
};
