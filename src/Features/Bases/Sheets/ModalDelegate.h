#pragma once

#include "Cores/Networking/AppError.h"
#include "ZuvelaPaySDK/ZPay.h"

// Told what happened to a bottom sheet: the screen that opened it.
class ModalDelegate {
public:
    using ActionCallback = std::function<void(const std::any& value, const std::optional<AppError>& error)>;

    virtual ~ModalDelegate() = default;
    virtual void onModalClose() = 0; // closed without submitting
    virtual void onModalSubmit() = 0;
    virtual void sendModalActionData(const ZPay::Dictionary& /* data */, const ActionCallback& /* callback */) {}
};
