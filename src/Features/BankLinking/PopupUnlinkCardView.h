#pragma once

#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Sheets/ModalDelegate.h"
#include "Features/Bases/Views/BaseUIView.h"

// The question before unlinking, as the content of a sheet. The sheet's delegate hears the answer. No screen shows it.
class PopupUnlinkCardView : public BaseUIView, public ModalChild {
public:
    void awakeFromNib() override;

private:
    void closeWith(void (ModalDelegate::*answer)());

    Outlet<UIView> submitBox{this, "submitBox"};
    Outlet<UIView> cancelBox{this, "cancelBox"};
};
