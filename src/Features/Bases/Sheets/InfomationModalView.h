#pragma once

#include "Features/Bases/Sheets/ModalChild.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"

// A notice in a bottom sheet: a picture, a title and a text.
//
//     const auto notice = loadView<InfomationModalView>();
//     notice->initView(String::expired_payment_title(), String::expired_payment_content());
//     openModal({.textSubmitButton = String::dong(), .contentHeight = notice->height, .childView = notice});
class InfomationModalView : public UIView, public ModalInformation {
public:
    static constexpr double height = 240;

    // Without a title or a text, it says that the data is invalid.
    void initView(const std::optional<QString>& title, const std::optional<QString>& content,
                  const ImageAsset& image = Asset::ZPayAsset::icAlert);

private:
    Outlet<UIImageView> imageView{this, "imageView"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> contentLabel{this, "contentLabel"};
};
