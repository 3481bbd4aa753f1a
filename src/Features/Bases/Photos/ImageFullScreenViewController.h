#pragma once

#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIViewController.h"
#include "Supports/Router/ScreenInput.h"

// One photo over the whole screen. A tap on it hides or shows the header.
//
//     WireframeService::openModal(ModalServiceType::photoFullScreen{{{"image", photo}, {"imgIndex", QString("2/3")}}});
class ImageFullScreenViewController : public UIViewController, public ScreenInput {
public:
    void viewDidLoad() override;

private:
    void onTap(UIView& view, std::function<void()> action);

    Outlet<UIImageView> fullImgView{this, "fullImgView"};
    Outlet<UIView> closeFullImgView{this, "closeFullImgView"};
    Outlet<UIView> headerFullView{this, "headerFullView"};
    Outlet<UILabel> fullViewLabel{this, "fullViewLabel"};
};
