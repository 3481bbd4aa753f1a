#pragma once

#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// The question before Face ID is switched off, as a sheet's content. No screen shows it: the page asks in an alert.
class ModalDisableFaceIdView : public UIView {
public:
    Outlet<UIImageView> icon{this, "icon"};
    Outlet<UILabel> title{this, "title"};
    Outlet<UILabel> message{this, "message"};
};
