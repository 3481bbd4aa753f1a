/*
 * Turns the outcome of a top-up into a message and shows it on the main queue.
 */
#include "Features/Bases/Topup/TopupToast.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UIViewController.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

ToastMessageViewData topupToast(TransactionStatus status) {
    // Leaves the icon at its default, the check mark.
    if (status == TransactionStatus::SUCCESS) return {.message = String::topup_successfully()};
    if (status == TransactionStatus::FAIL) return {"ic_close_white_bg", String::topup_fail()};
    // Each status other than success and failure counts as pending.
    return {"ic_clock_processing", String::topup_pending()};
}

void showTopupToast(TransactionStatus status) {
    DispatchQueue::main().async([status] {
        // Without a top screen the message is dropped.
        if (auto* top = getTopViewController())
            ToastMessageView::shared()->addToParentView(*top->view(), topupToast(status));
    });
}
