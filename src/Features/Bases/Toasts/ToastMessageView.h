#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Texts/String+Texts.h"

struct ToastMessageViewData {
    // A green check mark; "ic_close_white_bg" says that something failed, "ic_clock_processing" that it goes on.
    QString icon = "check 46";
    QString message; // shown as it is
};

// An icon and a short message over a view, for two seconds:
//
//     ToastMessageView::shared()->addToParentView(*view(), {.message = String::chia_se_thanh_cong()});
class ToastMessageView : public SharedView<ToastMessageView, BaseUIView> {
public:
    void addToParentView(UIView& parent, const ToastMessageViewData& data);

private:
    void injectData(const ToastMessageViewData& data);

    Outlet<UIImageView> imageIcon{this, "imageIcon"};
    Outlet<UILabel> labelMessage{this, "labelMessage"};
};
