/*
 * Builds a bottom sheet around the child view it is given and sees to it that the sheet ends once.
 * Loading fills the title bar, adds or removes the submit area, inserts the child and starts
 * listening for the keyboard. The close button, the countdown, a submit and the child itself then
 * meet in `dismissModal`, where `isClosing` lets only the first through. What the user did is told
 * after the sheet has closed. If the sheet goes without that path, `viewDidDismiss` decides who
 * still has to hear of it.
 */
#include "Features/Bases/Sheets/ModalViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Screens/CloseController.h"
#include "Features/Bases/Views/ThemedTexts.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UIKeyboard.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/TimeString.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/MultiLangueString.h"
#include "ZuvelaPay.h"

static const Registered<ModalViewController> registered;

// What the sheet needs beside its child, with and without a submit button.
static constexpr double emptyHeight = 172, headerHeight = 56;

// Null if there is no child or it is of another kind, so callers use the result as a test of the
// kind too.
template <class Child> static Child* childOf(const ModalData& data) {
    return dynamic_cast<Child*>(data.childView.get());
}

void ModalViewController::viewDidLoad() {
    btnBack->addTarget(this, &ModalViewController::onBackPress, UIControl::TouchUpInside);
    btnClose->addTarget(this, &ModalViewController::close, UIControl::TouchUpInside);
    injectView();
    observeEvents();
    const auto endEditing = std::make_shared<UITapGestureRecognizer>([this] { view()->endEditing(); });
    // Without this a tap that ends the editing would be taken from the button or child view under
    // it.
    endEditing->cancelsTouchesInView = false;
    view()->addGestureRecognizer(endEditing);
}

void ModalViewController::viewWillAppear() {
    // `exchange` returns the old value, so the texts are themed on the first appearance only.
    if (!std::exchange(setupUIConfig, true)) applyThemedTexts(*view());
}

void ModalViewController::viewWillDisappear() {
    NotificationCenter::defaultCenter().removeObserver(shared(this));
    stopCountDown();
}

// --- What it shows

void ModalViewController::injectView() {
    modalView->layer().setMaskedCorners(CALayer::TopLeft | CALayer::TopRight);
    if (modalData.backViewWidthZero) backViewWidth->setConstant(16);
    headerLineView->setHidden(!modalData.showNaviUnderline);
    lblTitle->setTextAlignment(modalData.textAligmentTitle);
    // Only the typeface comes from the data; the size stays the one that the label already has.
    lblTitle->setFont(UIFont::named(modalData.fontTitle, lblTitle->font().pointSize()));
    setTitle(modalData.title);
    showBackButton(modalData.showBack);
    if (modalData.showSubmit)
        addSubmitButton();
    else
        submitBox->removeFromSuperview();
    insertModalView();
}

// Turns the style into colours: `fill` has the given background and no border, `border` a white
// background and a border of 1, `fillBorder` both background and border. A colour that is missing
// from the data becomes clear.
static CustomButtonView::Theme submitTheme(const ModalData& data) {
    using enum SubmitButtonType;
    const auto color = [](const std::optional<QString>& hex) { return hex ? hex2UIColor(*hex) : UIColor::clear; };
    const auto style = data.styleSubmitButton;
    const bool isFilled = style == fill || style == fillBorder;
    CustomButtonView::Theme theme{
        .backgroundColor = isFilled ? color(data.bgColorHex) : UIColor::white,
        .textColor = color(data.textColorHex),
        .borderColor = color(data.borderColorHex),
        .borderWidth = style == border || style == fillBorder ? 1.0 : 0.0,
        .borderRadius = 8,
        .fontName = data.fontSubmitButton,
        .gradient = data.gradient,
    };
    // An unfilled button must stay white, so the background part of the gradient goes while the
    // rest of it is kept.
    if (!isFilled && theme.gradient) theme.gradient->bgGradientColor.reset();
    return theme;
}

void ModalViewController::addSubmitButton() {
    btnSubmit = loadView<CustomButtonView>();
    const auto onPress = weakly(this, [this] { onSubmitPress(); });
    // A notice keeps the button's own look; the colours and style in the data count for other
    // children only.
    if (!childOf<ModalInformation>(modalData))
        return btnSubmit->addToParent(*submitBox, modalData.textSubmitButton, onPress, CustomButtonView::type_0,
                                      submitTheme(modalData));
    btnSubmit->addToParent(*submitBox, modalData.textSubmitButton, onPress);
}

// Also when the window changes its size: the title and the way out must stay in it.
void ModalViewController::fitHeight() {
    if (!modalData.childView) return;
    const double room = view()->bounds().height();
    // A content of 180 with a submit button needs 180 + 172 = 352. In a view 800 high that fits; a
    // content of 700 would need 872, so the sheet gets 800 - 100 = 700 instead.
    const double height = modalData.contentHeight + (modalData.showSubmit ? emptyHeight : headerHeight);
    modalHeight->setConstant(height < room ? height : room - 100);
}

void ModalViewController::insertModalView() {
    const auto& child = modalData.childView;
    if (!child) return;
    fitHeight();
    // Set before the child is added, so that a child which reacts to being added can already reach
    // its sheet.
    if (auto* modalChild = childOf<ModalChild>(modalData))
        modalChild->parentVC = std::static_pointer_cast<ModalViewController>(shared_from_this());
    bodyView->addSubview(child);
    child->fillSuperview();
    const auto* information = childOf<ModalInformation>(modalData);
    // Only a notice of the `invalid` kind that asks for a counter closes by itself; any other
    // child is complete at this point.
    if (!information || !information->isCounter || information->viewType != InfoModalViewType::invalid) return;
    countDownTimer = Timer::scheduledTimer(1, true, weakly(this, [this] { updateTimer(); }));
}

void ModalViewController::setTitle(const QString& title) { lblTitle->setText(title); }
void ModalViewController::showBackButton(bool show) { btnBack->setHidden(!show); }
void ModalViewController::makeSubmitDisable(bool disable) {
    // Children may call this on a sheet without a submit area, where there is no button.
    if (btnSubmit) btnSubmit->disableView(disable);
}

void ModalViewController::showLoading(bool show) {
    if (show) view()->endEditing(); // the keys would still come through
    cover->show(*view(), show);
}

// --- What closes it

void ModalViewController::dismissModal(Action callback) {
    // A later call is dropped together with its callback, for example when the user presses close
    // just as the countdown ends. A sheet that has already gone drops even the first.
    if (hasClosed() || std::exchange(isClosing, true)) return;
    stopCountDown();
    // Nothing reads `opener`; capturing it turns the weak reference into a strong one, which keeps
    // the opener alive until the callback has run.
    runOnUIThread(this, [this, callback, opener = delegate.lock()] {
        closeController(*this, true, [callback, opener] {
            if (callback) callback();
        });
    });
}

void ModalViewController::close() {
    dismissModal([this] { tellClosed(); });
}

// The child hears first, then the callback in the data, then the opener, if it still exists.
void ModalViewController::tellClosed() {
    if (auto* child = childOf<ModalChild>(modalData)) child->modalClosed();
    if (modalData.onClose) modalData.onClose();
    if (const auto told = delegate.lock()) told->onModalClose();
}

// What went along with the sheet under it: a notice counts as closed, since the end of a flow may hang on that. Whoever
// waits for a result learns that there is none, unless a request is out that may yet succeed.
void ModalViewController::viewDidDismiss() {
    const auto* opener = WireframeService::screenOf(delegate);
    // With `isClosing` set, `dismissModal` already takes care of the telling. An opener that is
    // gone or closed has no use for it.
    if (isClosing || !opener || !opener->isOpen()) return;
    if (childOf<ModalInformation>(modalData)) return tellClosed();
    if (modalData.onClose && !cover->superview()) modalData.onClose();
}

void ModalViewController::onBackPress() {
    if (onBackPressModal)
        onBackPressModal();
    else
        close();
}

// The child is asked first: if `submitModal` returns true, it has taken over and the sheet stays
// until something else closes it. Otherwise an `invalid` notice closes as with the close button,
// another notice runs its `onSubmit`, and for the remaining children the opener gets
// `onModalSubmit`.
void ModalViewController::onSubmitPress() {
    view()->endEditing();
    auto* child = childOf<ModalChild>(modalData);
    if (child && child->submitModal()) return;
    const auto* information = childOf<ModalInformation>(modalData);
    if (information && information->viewType == InfoModalViewType::invalid) return close();
    if (information) return dismissModal(information->onSubmit);
    dismissModal([this] {
        if (const auto told = delegate.lock()) told->onModalSubmit();
    });
}

// Runs once a second and shows the number before lowering it. Starting from 5, the ticks show 5,
// 4, 3, 2, 1 and 0, and the sixth one closes the sheet. Until the first tick the button has its
// plain title.
void ModalViewController::updateTimer() {
    using MultiLangueString::text;
    if (btnSubmit) btnSubmit->setTitle(text(modalData.textSubmitButton) + " (" + timeString(totalTime) + ")");
    if (totalTime-- == 0) close();
}

// Closing reaches this from `dismissModal` and again from `viewWillDisappear`; a sheet without a
// countdown has no timer to stop.
void ModalViewController::stopCountDown() {
    if (countDownTimer) countDownTimer->invalidate();
}

// --- Events

void ModalViewController::observeEvents() {
    auto& center = NotificationCenter::defaultCenter();
    const auto moveUp = [this](double height) {
        // The space above the sheet limits the lift, so that its title bar stays in view. With a
        // view of 800, a sheet of 600 and a keyboard of 300, the constant becomes 200, not 300.
        const double room = view()->bounds().height() - modalView->bounds().height();
        UIView::animate(0.5, [&] {
            bottomModalContraint->setConstant(std::min(height, room));
            // Laying out inside the block is what makes the change of the constraint move
            // gradually instead of jumping.
            view()->layoutIfNeeded();
        });
    };
    center.addObserver(
        shared(this),
        [moveUp](const Notification& notification) {
            const auto frame = notification.userInfo.value(UIKeyboard::frameEndUserInfoKey);
            // The cast gives null if the frame is absent or of another type, and then the sheet
            // stays where it is.
            if (const auto* rect = std::any_cast<QRectF>(&frame)) moveUp(rect->height());
        },
        UIKeyboard::willShowNotification);
    center.addObserver(
        shared(this), [moveUp](const Notification&) { moveUp(0); }, UIKeyboard::willHideNotification);
    // For this merchant alone, the notification closes the sheet as the close button would, so the
    // opener is told as well.
    if (Config::merchant() == MERCHANT::ZuvelaPay)
        center.addObserver(
            shared(this), [this](const Notification&) { close(); }, NSNotificationName::zpNotify);
}

// Whichever link is tapped, the terms are shown; false keeps the text view from opening the link
// itself.
bool ModalViewController::textViewShouldInteractWith(UITextView*, const QString&) {
    ZPay::shared()->showTermAndCondition();
    return false;
}

// Drops a selection as soon as it is made, so the text can carry links without being selectable.
void ModalViewController::textViewDidChangeSelection(UITextView* textView) { textView->setSelectedTextRange({}); }
