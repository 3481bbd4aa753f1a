#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UIImageView.h"

// Chooses the kit's language. The opener hears "updateLanguage", and the home then opens anew.
class LanguageViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void onTapViewHandler(UIView& mView) override;

private:
    void showChoice();
    void confirm();

    const std::shared_ptr<CustomButtonView> submitButton = loadView<CustomButtonView>();
    QString currentLanguage; // chosen, not yet confirmed

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIView> viView{this, "viView"};
    Outlet<UIView> enView{this, "enView"};
    Outlet<UIImageView> viCheckedIcon{this, "viCheckedIcon"};
    Outlet<UIImageView> enCheckedIcon{this, "enCheckedIcon"};
    Outlet<UIView> submitView{this, "submitView"};
};
