#include "Features/Bases/Topup/TopupToast.h"

#include "Platform/UIKit/UIViewController.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

ToastMessageViewData topupToast(TransactionStatus status) {
    if (status == TransactionStatus::SUCCESS) return {.message = String::topup_successfully()};
    if (status == TransactionStatus::FAIL) return {"ic_close_white_bg", String::topup_fail()};
    return {"ic_clock_processing", String::topup_pending()};
}

void showTopupToast(TransactionStatus status, UIView& view) {
    runOnUIThread(&view, [status, &view] {
        auto* top = getTopViewController();
        ToastMessageView::shared()->addToParentView(top ? *top->view() : view, topupToast(status));
    });
}
