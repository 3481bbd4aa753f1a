/*
 * Shows the code entry in its sheet and decides when it may be submitted. Adding the view picks
 * the intro by type and, for ChangePin alone, starts the countdown. Edits, the end of the
 * countdown and a lock-out all meet in valueOTPChange(), which sets the submit button from the
 * field and isOver. Since nothing here clears isOver, a view that has run out stays so, and
 * resending closes the sheet.
 */
#include "Features/Bases/Credentials/HDBankOTPInputView.h"

#include "Features/Bases/Sheets/ModalViewController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/TimeString.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<HDBankOTPInputView> registered;

// The wall clock is counted in nanoseconds.
static constexpr qint64 second = 1'000'000'000, validSeconds = 180;

ModalData HDBankOTPInputView::modalData() {
    return {
        .title = String::nhap_ma_otp(),
        .textSubmitButton = String::tiep_tuc(),
        .textColorHex = ZPColor::textColorButtonFill.colorString(),
        .contentHeight = height,
        .childView = shared(this),
        .showBack = true,
        .showNaviUnderline = true,
        .gradient = GradientTheme::submitButton(),
    };
}

void HDBankOTPInputView::awakeFromNib() {
    otpInput->addTarget(this, &HDBankOTPInputView::valueOTPChange, UIControl::EditingChanged);
    btnResendCode->addTarget(this, &HDBankOTPInputView::resendCodePress, UIControl::TouchUpInside);
}

void HDBankOTPInputView::didMoveToSuperview() {
    if (!superview()) return;
    BaseUIView::didMoveToSuperview();
    otpInput->setTintColor(ZPColor::defaultTextButton.color());
    btnResendCode->setTitleColor(ZPColor::xqPrimaryBackground.color());
    showIntro();
    stackTimer->setHidden(type != OTPType::ChangePin);
    if (type == OTPType::ChangePin) startOtpTimer();
    valueOTPChange();
}

void HDBankOTPInputView::didMoveToWindow() {
    if (window()) otpInput->becomeFirstResponder();
}

// The bank that has sent the code.
HDBankOTPInputView::Bank HDBankOTPInputView::bank() const {
    const auto ofCard = [](const auto& card) {
        const auto bank = card.supportBank();
        return Bank{bank ? bank->bankShortName : QString(), card.isHDBank()};
    };
    const bool isLinking = type == OTPType::HDBank;
    // The first match wins: the top-up's card, then directBank, then the paying card, each only if
    // it is a direct bank. When linking, directBank alone counts, and without that condition.
    if (!isLinking && topupViewModelData && topupViewModelData->cardData.isDirectBank())
        return ofCard(topupViewModelData->cardData);
    if (directBank && (isLinking || directBank->isDirectBank()))
        return {directBank->bankShortName, directBank->isHDBank()};
    return !isLinking && card && card->isDirectBank() ? ofCard(*card) : Bank();
}

void HDBankOTPInputView::showIntro() {
    const bool isOurs = type == OTPType::ChangePin || type == OTPType::SignIn;
    const auto sender = isOurs ? Bank{Config::brandName()} : bank();
    const auto& intro = isOurs ? StringVi::ZPaySendOTPDesc : StringVi::inputOTPHDBankDesc;
    labelIntroModal->setText(addTextParam(MultiLangueString::text(intro), sender.shortName));
    methodHDVerifyView->setHidden(!sender.isHDBank);
}

void HDBankOTPInputView::valueOTPChange() {
    // The keyboard goes once the last digit is in.
    if (otpInput->isFull()) otpInput->resignFirstResponder();
    if (const auto sheet = parentVC.lock()) sheet->makeSubmitDisable(!otpInput->isFull() || isOver);
}

// --- Time

// One second more than is shown: the first tick still shows the whole time.
void HDBankOTPInputView::startOtpTimer() {
    // The end is set 181 seconds ahead: the tick after one second shows 180, and the one after 181
    // seconds shows 0 and ends it.
    expiry = DispatchQueue::main().wallClock() + (validSeconds + 1) * second;
    lblTimeCount->setText(timeString(validSeconds) + "s");
    timer = Timer::scheduledTimer(1, true, weakly(this, [this] { updateTimer(); }));
}

void HDBankOTPInputView::updateTimer() {
    // Rounded, because ticks aren't exact: 179.98 seconds left still shows as 180. After a long
    // pause the difference can be negative, hence the floor of 0.
    const qint64 left = std::max<qint64>(0, qRound64(double(expiry - DispatchQueue::main().wallClock()) / second));
    lblTimeCount->setText(timeString(left) + "s");
    if (left > 0) return;
    stopOtpTimer();
    // Has to precede valueOTPChange() below, or a full code could still be submitted after the
    // time is up.
    isOver = true;
    lblOtpContent->setText(String::msg_otp_expired());
    lblTimeCount->setHidden(true);
    btnResendCode->setHidden(false);
    valueOTPChange();
}

void HDBankOTPInputView::stopOtpTimer() {
    // There is no timer for types other than ChangePin, yet the destructor calls this for all of
    // them.
    if (timer) timer->invalidate();
}

void HDBankOTPInputView::resendCodePress() {
    if (const auto sheet = parentVC.lock()) sheet->dismissModal(onReSendOTP);
}
