#pragma once

#include "Features/Bases/Views/SharedView.h"
#include "Platform/UIKit/UIActivityIndicatorView.h"

// Covers a view while something is going on, and takes all touches. Shows are not counted: one hide ends it.
//
//     ToastLoadingView::shared()->show(*view(), true);
class ToastLoadingView : public SharedView<ToastLoadingView> {
public:
    void show(UIView& parent, bool show);

private:
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
};
