/*
 * Opens the kit's screens, sheets and the share dialog. Full screens go through `showVC` to the
 * wireframe with a class name, data and a delegate. Sheets are built by `showSheet`, which hands
 * them their input and passes them to `present`. The screens of the running flow get `flow` as
 * their delegate, so whatever replaces the flow has to run before they are opened.
 */
#include "Features/Bases/Alerts/PermissionModal.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/Devices/UIActivityViewController.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "ZuvelaPay.h"

namespace {

// With an opener the wireframe is told which screen asked; null names none. Without any screen on
// top the controller is dropped unshown.
void present(const std::shared_ptr<UIViewController>& controller, UIViewController* opener = nullptr) {
    if (!getTopViewController()) return;
    WireframeService::withTopScreen(opener, [controller](UIViewController& top) { top.present(controller); });
}

template <class Input>
void showSheet(const QString& className, const Input& input, UIViewController* opener, UIModalPresentationStyle style,
               UIModalTransitionStyle transition = UIModalTransitionStyle::CoverVertical) {
    // Null when no controller could be made for the name; the call then ends without a sheet.
    const auto sheet = WireframeService::make(className);
    if (!sheet) return;
    WireframeService::give(*sheet, input);
    // Both styles have to be set before `present`, because UIKit reads them when the presentation
    // starts.
    sheet->modalPresentationStyle = style;
    sheet->modalTransitionStyle = transition;
    present(sheet, opener);
}

}

void ZuvelaPay::showVC(const QString& className, std::any data, Delegate delegate, bool animation) {
    WireframeService::openScreen(className, std::move(data), std::move(delegate), animation);
}

void ZuvelaPay::showModal(const ModalData& modalData, std::weak_ptr<ModalDelegate> delegate) {
    // The opener is derived from the delegate, and the sheet's input carries the delegate as a
    // weak pointer, so an open sheet doesn't keep it alive.
    showSheet("ModalViewController", ModalServiceType::commonPopup{modalData, delegate},
              WireframeService::screenOf(delegate), UIModalPresentationStyle::OverCurrentContext,
              UIModalTransitionStyle::CrossDissolve);
}

void ZuvelaPay::showPermissionModal(const PermissionModalData& data, std::weak_ptr<PermissionModalDelegate> delegate) {
    showSheet("PermissionModalViewController", PermissionModalInput{data, delegate},
              WireframeService::screenOf(delegate), UIModalPresentationStyle::OverCurrentContext);
}

void ZuvelaPay::showTermAndCondition() {
    showSheet("TermAndConditionViewController", ScreenInput(), nullptr, UIModalPresentationStyle::FullScreen);
}

void ZuvelaPay::showShareAction(const UIActivityViewController::Item& shareItem, Action callBack) {
    const auto sheet = std::make_shared<UIActivityViewController>(shareItem);
    // The handler owns the callback, since the dialog outlives this call. The callback must not be
    // empty: calling an empty `std::function` throws.
    sheet->completionWithItemsHandler = [callBack = std::move(callBack)](bool completed) {
        if (completed) callBack();
    };
    present(sheet);
}

void ZuvelaPay::showHomeWallet() { flow->showStartUp(); }

// The data is ignored, here and in `showCashOutVC`; `showCashInVC` does pass it on.
void ZuvelaPay::showTransferVC(const std::any&, Delegate delegate) {
    showVC("ContactsViewController", {}, std::move(delegate));
}
void ZuvelaPay::showCashInVC(std::any data, Delegate delegate) {
    showVC("TopupViewController", std::move(data), std::move(delegate));
}
void ZuvelaPay::showCashOutVC(const std::any&, Delegate delegate) {
    showVC("WithdrawViewController", {}, std::move(delegate));
}
// The shared pointer turns into a weak one on the way, so an open screen doesn't keep a replaced
// flow alive. The same goes for the screens below that take `flow`.
void ZuvelaPay::xqaPayment(std::any data) { showVC("XQATicketPaymentViewController", std::move(data), flow); }
void ZuvelaPay::showQRInfo() { showVC("QROrderInformationViewController", {}, flow); }
void ZuvelaPay::showEkycStart() { showVC("EkycStartViewController", {}, flow); }
void ZuvelaPay::showManageCard() { showVC("ManageLinkedBankVC", {}, flow); }
void ZuvelaPay::showCardInfo() { showVC("CardInfoViewController", {}, flow); }
void ZuvelaPay::showUserDetail() { showVC("AccountInformationViewController", {}, flow); }

// Nothing signs in by itself, so the password isn't kept.
void ZuvelaPay::showAutoPhone(const QString& phone, const QString& pass) {
    // The number is kept in either case. The screen opens only if one of the two is missing: a
    // number with an empty password opens it, both together open nothing.
    autoPhone = phone;
    if (phone.isEmpty() || pass.isEmpty()) showVC("HomeNotLoginViewController", {}, flow);
}

void ZPay::showPasswordAndSecurity(const std::any&) {
    // Has to come first: it may put a new flow in place, and the next line reads `flow` for the
    // delegate.
    session->beginPage();
    session->showVC("PasswordAndSecurityViewController", {}, session->flow);
}

void ZPay::callLivenessFaceDetect(const std::any&, const std::function<void(std::any)>&) {}
