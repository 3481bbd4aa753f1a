#pragma once

#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIStackView.h"

// A head beside a contact's name and number, or beside the number alone.
class RecipientView : public UIStackView {
public:
    void show(const ResponseGetContact& contact);

private:
    Outlet<UILabel> lblName{this, "lblName"};
    Outlet<UILabel> lblPhone{this, "lblPhone"};
    Outlet<UILabel> lblPhoneOnly{this, "lblPhoneOnly"};
};
