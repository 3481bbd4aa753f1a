#pragma once

#include "Platform/UIKit/UILabel.h"

// Says without a picture that the host's data is invalid, as the content of a sheet. No screen shows it.
class TokenInvalidView : public UIView {
public:
    static constexpr double height = 240;

    void configIfTransaction();

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UILabel> labelMessage{this, "labelMessage"};
};
