/*
 * Declares the screen with the receiving code. Its private methods fall into three groups that run
 * in order: layout builds the fixed parts, binding fills in the profile and obtains the code, and
 * the last three answer the user's presses. Within the second group, generated, showCode,
 * showNotice and showAccount are the steps that binding chains together, partly from callbacks
 * that arrive later.
 */
#pragma once

#include "Features/Account/MyQr/MyQrViewViewModel.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// The user's own code for receiving money, on a card that can be saved and shared.
class MyQrViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void onRightButtonPress() override;
    // Ignores which view was tapped, as copyView is the only one registered. Registering another
    // would make it copy the account number too.
    void onTapViewHandler(UIView&) override { copyIdPress(); }

private:
    void layout();
    void addButton(UIView& box, const QString& title, const QString& icon, void (MyQrViewController::*action)());

    void binding();
    void generated(const GenerateQR::ResponseGenerateQR& code);
    bool showCode(const GenerateQR::ResponseGenerateQR& code); // false: it has neither a picture nor a text
    void showNotice(const QString& notice);
    void showAccount(const std::optional<ResponseProfile>& profile);

    void copyIdPress();
    void onPressDownload();
    void onPressShare();

    MyQrViewViewModel myQRModel;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UIView> qrBoxView{this, "qrBoxView"};
    Outlet<UIImageView> myQrBgView{this, "myQrBgView"};
    Outlet<UIImageView> partnerLogo{this, "partnerLogo"};
    Outlet<UILabel> nameLabel{this, "nameLabel"};
    Outlet<UILabel> phoneLabel{this, "phoneLabel"};
    Outlet<UILabel> noticeLabel{this, "noticeLabel"};
    Outlet<UIImageView> myQrImageView{this, "myQrImageView"};
    Outlet<UIImageView> iconCenterView{this, "iconCenterView"};
    Outlet<UIView> smallLoadingQrInfoView{this, "smallLoadingQrInfoView"};
    Outlet<UIView> qrInfoStackView{this, "qrInfoStackView"};
    Outlet<UILabel> bankNameLabel{this, "bankNameLabel"};
    Outlet<UILabel> accNoLabel{this, "accNoLabel"};
    Outlet<UIView> copyView{this, "copyView"};
    Outlet<UIView> downloadView{this, "downloadView"};
    Outlet<UIView> shareView{this, "shareView"};
};
