#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UILabel.h"

class WelcomeViewDelegate {
public:
    virtual ~WelcomeViewDelegate() = default;
    virtual void onPressContinueSignUp(UIView& mView) = 0;
};

// The brand's greeting, the terms, and a button that asks to link the wallet. No screen shows it.
class WelcomeView : public BaseUIView {
public:
    void addToParentView(UIView& parent, const std::weak_ptr<WelcomeViewDelegate>& delegate); // and fills it

    void awakeFromNib() override;

private:
    std::weak_ptr<WelcomeViewDelegate> delegate;

    Outlet<UILabel> lblWelcome{this, "lblWelcome"};
    Outlet<UILabel> lblDescription{this, "lblDescription"};
    Outlet<UIView> continueButtonView{this, "continueButtonView"};
};
