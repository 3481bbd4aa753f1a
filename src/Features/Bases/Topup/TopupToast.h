#pragma once

#include "Features/Bases/Toasts/ToastMessageView.h"
#include "Supports/Configuration/Config.h"

// How a top-up ended that the user made on the way to a payment.
ToastMessageViewData topupToast(TransactionStatus status);

// Shows that on a later turn, over the screen that is on top by then.
void showTopupToast(TransactionStatus status);
