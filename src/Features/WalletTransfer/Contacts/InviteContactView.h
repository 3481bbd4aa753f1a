#pragma once

#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UILabel.h"

// Says in a sheet that a number has no wallet, and offers to invite its owner.
class InviteContactView : public BaseUIView, public ModalInformation {
public:
    static constexpr double height = 250;

    void awakeFromNib() override;

private:
    Outlet<UILabel> lblMessage{this, "lblMessage"};
};
