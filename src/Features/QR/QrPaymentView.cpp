/*
 * Shows a QR code over a screen, with the balance and a countdown to the next refresh.
 * addToParentView starts a cycle: doRefreshQR covers the code and asks the delegate, whose
 * callback starts a timer of 60 seconds, and its end begins the cycle again. Removing the view
 * stops the timer. The delegate is held weakly, and once it is gone a refresh leaves the view in
 * its loading state.
 */
#include "Features/QR/QrPaymentView.h"

#include "Balances.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Views/ThemedTexts.h"
#include "Platform/Foundation/Timer.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UILabel+Text.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/String+Fonts.h"

static const Registered<QrPaymentView> registered;

void QrPaymentView::awakeFromNib() {
    applyThemedTexts(*this);
    // The buttons belong to this view, so actions that held it strongly would keep it alive for
    // good.
    buttonBack->addAction(UIControl::TouchUpInside, weakly(this, [this] { onBackPress(); }));
    buttonScanQR->addAction(UIControl::TouchUpInside, weakly(this, [this] { onPressScanQR(); }));
    buttonZoom->addAction(UIControl::TouchUpInside, weakly(this, [this] { onPressZoomImage(); }));
    buttonCloseZoomed->addAction(UIControl::TouchUpInside, weakly(this, [this] { viewBoxQRZoomed->setHidden(true); }));
}

void QrPaymentView::addToParentView(UIView& parent, std::weak_ptr<QrPaymentViewDelegate> delegate) {
    // The delegate and the superview must both be in place before doRefreshQR: it asks the one,
    // and startTimer gives up without the other.
    this->delegate = std::move(delegate);
    parent.addSubview(::shared(this));
    fillSuperview();
    setBalance();
    doRefreshQR();
}

void QrPaymentView::removeFromSuperview() {
    // The timer repeats, and left running it would go on asking for refreshes after the view has
    // gone.
    stopTimer();
    SharedView::removeFromSuperview();
}

void QrPaymentView::setBalance() {
    const auto balance = heldBalance();
    const QString caption = String::balanceWallet() + ": ";
    const QString amount = balance ? QString(delimiter(*balance) + " VND") : String::updatingTitle();
    const auto bold = UIFont::named(String::fontBoldTheme(), 16).value_or(UIFont::systemFont(16, UIFont::Weight::Bold));
    labelBalance->setText(caption + amount);
    // The range begins right after the caption, so only the amount, or the text in its place, is
    // coloured and bold.
    setTextColorRange(*labelBalance, caption.size(), amount.size(), hex2UIColor("2A195C"), bold);
}

// --- The countdown

void QrPaymentView::doRefreshQR() {
    stopTimer();
    // The label reads "00s" while the refresh is awaited.
    totalTime = 0;
    showTime();
    viewBoxQRZoomed->setHidden(true);
    viewLoadingBox->setHidden(false);
    if (const auto screen = delegate.lock())
        screen->refreshMyQr(weakly(this, [this] { runOnUIThread(this, [this] { startTimer(); }); }));
}

void QrPaymentView::startTimer() {
    // The callback can arrive after the view was removed, and must not start a countdown then.
    if (!superview()) return;
    stopTimer();
    viewLoadingBox->setHidden(true);
    totalTime = 60;
    timer = Timer::scheduledTimer(1, true, weakly(this, [this] { updateTimer(); }));
}

void QrPaymentView::updateTimer() {
    showTime();
    // The first tick shows "60s" and leaves 59; the sixtieth shows "01s", reaches 0 and refreshes.
    if (--totalTime == 0) doRefreshQR();
}

void QrPaymentView::stopTimer() {
    // The field is emptied along with the invalidation, so a repeated call finds nothing to stop.
    if (timer) std::exchange(timer, nullptr)->invalidate();
}

void QrPaymentView::showTime() { labelTimer->setText(QString::asprintf("%02ds", totalTime)); }

// --- Taps

void QrPaymentView::onPressZoomImage() {
    // The image is taken over at the tap. doRefreshQR hides the enlarged view, so an outdated code
    // doesn't stay in front.
    imageQRZoomed->setImage(imageQR->image());
    viewBoxQRZoomed->setHidden(false);
}

void QrPaymentView::onBackPress() {
    if (const auto screen = delegate.lock()) screen->onBackPressQrPaymentView();
    removeFromSuperview();
}

void QrPaymentView::onPressScanQR() {
    // Unlike onBackPress this doesn't remove the view; that is left to the screen.
    if (const auto screen = delegate.lock()) screen->onPressScanQR();
}
