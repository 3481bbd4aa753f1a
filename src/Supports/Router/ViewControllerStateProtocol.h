#pragma once

#include "Supports/Router/Report.h"
#include "ZuvelaPaySDK/ZPay.h"

// What opens a screen and is told how it ended: another screen, a view, or the facade. Results come under the
// keys in Report.h.
class ViewControllerStateProtocol {
public:
    using Dictionary = ZPay::Dictionary;

    virtual ~ViewControllerStateProtocol() = default;
    virtual void onCloseController(const Dictionary& data) = 0;
    virtual void onShowedController(const Dictionary&) {}
    virtual void showMyQR(bool /* show */) {}
};
