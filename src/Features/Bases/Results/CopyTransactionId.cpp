/*
 * Writes the code to the clipboard and picks the toast by what the clipboard then holds.
 */
#include "Features/Bases/Results/CopyTransactionId.h"

#include "Features/Bases/Toasts/ToastMessageView.h"
#include "Platform/Devices/UIPasteboard.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ImageAssetsString.h"

void copyTransactionId(const QString& id, UIView& view) {
    UIPasteboard::setString(id);
    const ToastMessageViewData copied{.message = String::da_sao_chep_ma_giao_dich()};
    const ToastMessageViewData failed{ImageAssetsString::fail_64, String::loi_sao_chep_ma_giao_dich()};
    // Reading the text back is the only sign of failure, as the write reports none here. Any
    // difference from the code counts as a failed copy.
    ToastMessageView::shared()->addToParentView(view, getString(UIPasteboard::string()) == id ? copied : failed);
}
