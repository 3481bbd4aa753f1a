#pragma once

#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIViewController.h"
#include "Supports/Router/ScreenInput.h"

// Opens in place of a screen that is not built yet: names it and what it was given, so that a flow can be walked
// through. Only development builds have it.
class PlaceholderViewController : public UIViewController,
                                  public ScreenInput,
                                  public WebPageInput,
                                  public PlaceholderInput {
public:
    void viewDidLoad() override;

private:
    void close();

    Outlet<UIButton> btnClose{this, "btnClose"};
    Outlet<UILabel> lblTitle{this, "lblTitle"};
    Outlet<UILabel> lblRoute{this, "lblRoute"};
    Outlet<UILabel> lblScreen{this, "lblScreen"};
    Outlet<UILabel> lblData{this, "lblData"};
};
