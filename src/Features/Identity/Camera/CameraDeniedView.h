#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"
#include "Platform/UIKit/UIButton.h"

class CameraDeniedViewDelegate {
public:
    virtual ~CameraDeniedViewDelegate() = default;
    virtual void onPressRequestCamera(UIView& mView) = 0; // the user wants to go to the settings
    virtual void onPressCloseCameraDenied(UIView& mView) = 0;
};

// Covers a screen that may not use the camera. Its delegate takes it away.
class CameraDeniedView : public SharedView<CameraDeniedView, BaseUIView> {
public:
    void addToParentView(UIView& parent, const std::weak_ptr<CameraDeniedViewDelegate>& delegate);

    void awakeFromNib() override;

private:
    std::function<void()> telling(void (CameraDeniedViewDelegate::*event)(UIView&));

    std::weak_ptr<CameraDeniedViewDelegate> delegate;

    Outlet<UIButton> closeButton{this, "closeButton"};
    Outlet<UIView> settingsBox{this, "settingsBox"};
};
