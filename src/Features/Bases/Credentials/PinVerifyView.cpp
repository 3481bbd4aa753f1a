/*
 * Turns a full PIN into a proof and hands it to the opener as the sheet is dismissed. limitText()
 * does this on the sixth digit, so there is no submit step. Beside it runs the biometry offer:
 * offerBiometry() decides whether the tick box shows, and onPressFinger() keeps the choice in
 * Preferences, where it can be read after this view is gone. In a payment the stored choice is
 * reset when the view is added, so that an older tick doesn't carry over.
 */
#include "Features/Bases/Credentials/PinVerifyView.h"

#include "Features/Bases/Sheets/ModalViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Devices/LAContext.h"
#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<PinVerifyView> registered;

void PinVerifyView::awakeFromNib() {
    inputPin->addTarget(this, &PinVerifyView::limitText, UIControl::EditingChanged);
    buttonForgotPin->addTarget(this, &PinVerifyView::onPressForgotPin, UIControl::TouchUpInside);
    buttonActiveFinger->addTarget(this, &PinVerifyView::onPressFinger, UIControl::TouchUpInside);
    // In place of the sheet's, which ends the editing: nothing would show that the digits go nowhere.
    const auto keepTyping =
        std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { inputPin->becomeFirstResponder(); }));
    // Lets a tap still reach the buttons in the view, besides bringing the keyboard back.
    keepTyping->cancelsTouchesInView = false;
    addGestureRecognizer(keepTyping);
}

void PinVerifyView::didMoveToSuperview() {
    if (!superview()) return;
    BaseUIView::didMoveToSuperview();
    const auto primary = ZPColor::xqPrimaryBackground.color();
    inputPin->setTintColor(primary);
    buttonForgotPin->setTitleColor(primary);
    // Shows why an earlier try failed, if the opener has set pinErrorMessage before adding the
    // view.
    labelPinIncorrect->setHidden(pinErrorMessage.isEmpty());
    if (!pinErrorMessage.isEmpty()) labelPinIncorrect->setText(pinErrorMessage);
    offerBiometry();
}

void PinVerifyView::didMoveToWindow() {
    if (window()) inputPin->becomeFirstResponder();
}

void PinVerifyView::limitText() {
    const auto sheet = parentVC.lock();
    if (!inputPin->isFull() || !sheet) return;
    const auto proof = BaseViewModel().proofOf(inputPin->text());
    // Without a proof the error label shows, and the sheet stays open with the digits in place.
    labelPinIncorrect->setHidden(proof.has_value());
    if (!proof) return;
    inputPin->resignFirstResponder();
    sheet->dismissModal(onVerified, *proof);
}

void PinVerifyView::onPressForgotPin() {
    if (const auto sheet = parentVC.lock()) sheet->dismissModal(onForgotPasscode);
}

// --- Biometry for the next payment

void PinVerifyView::offerBiometry() {
    const auto& kit = ZPay::shared();
    const bool isActive = kit->biometricInfo && kit->biometricInfo->enableBiometric();
    // Offered only during a payment, when biometry isn't active yet, the configuration allows it
    // and the device supports it.
    const bool isOffered = kit->isVerifyWithPayment && !isActive && Config::enableBiometric() && kit->isSupportFaceId();
    buttonActiveFinger->setHidden(!isOffered);
    buttonActiveFinger->setTitle(kit->hasTouchId ? String::kich_hoat_van_tay_cho_giao_dich_sau()
                                                 : String::kich_hoat_face_id_cho_giao_dich_sau());
    setIconCheckBoxFaceId();
    // Only a tick in this very sheet counts.
    if (kit->isVerifyWithPayment) Preferences::instance().setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, false);
}

void PinVerifyView::onPressFinger() {
    // Flipped first: the icon and the stored values below all follow the new state.
    isActiveFaceIdPaymentLater = !isActiveFaceIdPaymentLater;
    setIconCheckBoxFaceId();
    auto& preferences = Preferences::instance();
    LAContext context;
    if (!isActiveFaceIdPaymentLater)
        preferences.clear(PreferencesKey::DOMAIN_BIOMETRIC);
    else if (context.canEvaluatePolicy() && context.evaluatedPolicyDomainState())
        preferences.set(PreferencesKey::DOMAIN_BIOMETRIC, *context.evaluatedPolicyDomainState());
    preferences.setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, isActiveFaceIdPaymentLater);
}

void PinVerifyView::setIconCheckBoxFaceId() {
    const bool isTicked = isActiveFaceIdPaymentLater;
    // The unticked image is a template, so it is drawn in the tint colour; the ticked one keeps
    // its own colours.
    buttonActiveFinger->setImage(isTicked ? UIImage::named("check_20") : UIImage::named("uncheck 20")->asTemplate());
    const auto& box = buttonActiveFinger->imageView(); // of which the tick is only the white part
    box->setBackgroundColor(isTicked ? ZPColor::xqPrimaryBackground.color() : UIColor::clear);
    box->layer().setCornerRadius(4);
}

void PinVerifyView::modalClosed() {
    // Takes back only the choice; a state stored under DOMAIN_BIOMETRIC is left as it is.
    Preferences::instance().setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, false);
}
