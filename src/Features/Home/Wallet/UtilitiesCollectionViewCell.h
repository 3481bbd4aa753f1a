#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A service on the home. It takes taps only while it is active and the user may use it; else it is dimmed.
class UtilitiesCollectionViewCell : public BaseCollectionViewCell {
public:
    static constexpr double height = 100;

    void setData(const ResponseAppConfig::Utility& data, bool isKyc);

    std::function<void()> handleTapNextScreen;

    void awakeFromNib() override;

private:
    Outlet<UIView> containerStack{this, "containerStack"};
    Outlet<UIImageView> imageView{this, "imageView"};
    Outlet<UILabel> nameLabel{this, "nameLabel"};
    Outlet<UIView> maintainView{this, "maintainView"};
};
