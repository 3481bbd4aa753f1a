#pragma once

#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIActivityIndicatorView.h"

// Covers a view while something is going on, and takes all touches. Whoever covers something has a cover of their own,
// so that nobody takes away another's. Shows are not counted: one hide ends it.
//
//     const std::shared_ptr<ToastLoadingView> cover = loadView<ToastLoadingView>();
//     cover->show(*view(), true);
class ToastLoadingView : public UIView {
public:
    void show(UIView& parent, bool show);

private:
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
};
