#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Platform/UIKit/UIImageView.h"

// A banner of the home's carousel. It shimmers until its picture has come.
class TopBannerSlideCell : public BaseCollectionViewCell {
public:
    static constexpr double height = 144;

    void setData(const ResponseAppConfig::TopBanner& data, bool enable);

    std::function<void()> handleTapBanner;

    void awakeFromNib() override;
    void onTapViewHandler(UIView&) override;

private:
    Outlet<UIImageView> imageView{this, "imageView"};
};
