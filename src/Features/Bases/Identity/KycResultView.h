#pragma once

#include "Features/Bases/Views/BaseUIView.h"

class UIButton;

// Says how an identity check ended, and offers up to three ways on. The views are the identity feature's: whoever shows
// one makes it by its name.
class KycResultView : public BaseUIView {
public:
    std::function<void()> onHome;
    std::function<void()> onConfirm; // check again, or link a bank
    std::function<void()> onSupport;

protected:
    void offerConfirm(UIView& box, const QString& vietnameseTitle);
    void offerHome(UIView& box, bool isMain = false);
    void offerSupport(UIButton& button); // if the tenant has a support centre

private:
    std::function<void()> running(const std::function<void()>& way);
};
