/*
 * Fills a prompt with a title bar, two coloured numbers and a button, and closes it on the button,
 * on going back or on a notification. The button and the notification hand their next step to the
 * dismissal instead of running it themselves.
 */
#include "Features/Home/KycPrompt/AlertNeedKycViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Home/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<AlertNeedKycViewController> registered;

void AlertNeedKycViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*naviBox, {.title = String::xac_thuc_tai_khoan()}, shared(this));
    for (auto* number : {labelNumber1.get(), labelNumber2.get()})
        number->setTextColor(hex2UIColor(ZPay::shared()->primaryThemeColor));
    loadView<CustomButtonView>()->addToParent(*submitBox, String::kyc_now_button_title(),
                                              whileOpen([this] { submit(); }));
}

void AlertNeedKycViewController::submit() { dismissViewController(false, onSubmit); }

void AlertNeedKycViewController::onBackPress() {
    // Going back while the exported route is QR payment also exits the SDK; the base's handling
    // follows in either case.
    if (ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT) exitSDK();
    BaseViewController::onBackPress();
}

void AlertNeedKycViewController::handlerReceiveNotification(const QString& payload) {
    // Copies the payload, as the step may outlive this call.
    dismissViewController(true, [payload] { handOnNotification(payload); });
}
