#pragma once

#include "Platform/UIKit/UIActivityIndicatorView.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A balance that is masked until the user opens the eye beside it. It fetches nothing: every tap on the eye, also one
// that closes it, asks the owner.
class MaskedBalance : public UIView {
public:
    void setBalance(std::optional<qint64> balance); // shows only while the eye is open
    void showLoading(bool show) { show ? loadingView->startAnimating() : loadingView->stopAnimating(); }
    void showError(); // red, until a balance comes, and with a warning mark
    void showWarningIcon(bool show) { iconWarningView->setHidden(!show); }
    bool isRevealed() const { return iconShowWallet->isHighlighted(); }

    std::function<void()> onHandleUpdateBalance;
    Outlet<UIView> eyeView{this, "eyeView"};

    void awakeFromNib() override;
    void onTapViewHandler(UIView& eye);

private:
    Outlet<UILabel> balanceLabel{this, "balanceLabel"};
    Outlet<UIImageView> iconShowWallet{this, "iconShowWallet"};
    Outlet<UIView> iconWarningView{this, "iconWarningView"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
};
