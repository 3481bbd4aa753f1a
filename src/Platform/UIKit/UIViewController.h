#pragma once

#include "Platform/UIKit/UIView.h"

// A screen: its root view is loaded from the layout file of its class when it is first needed.
class UIViewController : public NSObject, public OutletOwner {
public:
    virtual void viewDidLoad() {}
    virtual void viewWillAppear() {}
    virtual void viewDidAppear() {}
    virtual void viewWillDisappear() {}
    virtual void viewWillLayoutSubviews() {}
    virtual void viewDidLayoutSubviews() {}
};
