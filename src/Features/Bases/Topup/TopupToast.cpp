#include "Features/Bases/Topup/TopupToast.h"

#include "Platform/UIKit/UIViewController.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/MultiLangueString.h"

ToastMessageViewData topupToast(TransactionStatus status) {
    using MultiLangueString::text;
    if (status == TransactionStatus::SUCCESS) return {.message = text(StringVi::topup_successfully)};
    if (status == TransactionStatus::FAIL) return {"ic_close_white_bg", text(StringVi::topup_fail)};
    return {"ic_clock_processing", text(StringVi::topup_pending)};
}

void showTopupToast(TransactionStatus status, UIView& view) {
    runOnUIThread(&view, [status, &view] {
        auto* top = getTopViewController();
        ToastMessageView::shared()->addToParentView(top ? *top->view() : view, topupToast(status));
    });
}
