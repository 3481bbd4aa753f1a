/*
 * Shows how a payment ended and leads the user on from there. A pending payment is followed by the
 * poller; when that ends, a final status replaces the screen's input and show() draws everything
 * again. The poller's presence means that the following still runs, which locks the ways out,
 * while the status decides between a countdown out of the kit and a button to the wallet's home.
 */
#include "Features/Ticket/XQAPaymentStatusViewController.h"

#include "Features/Bases/Results/CopyTransactionId.h"
#include "Features/Bases/Results/ExtraRows.h"
#include "Features/Bases/Results/ShareStorePage.h"
#include "Features/Bases/Views/ThemedTexts.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<XQAPaymentStatusViewController> registered;

namespace {

// In the order of StatusTransaction. The colours of this screen are the same for every tenant.
constexpr struct {
    const char *image, *band, *message;
    TransactionStatus forHost;
} looks[] = {
    {"xqa_success_48_48", "E3F2E7", "1B7A38", TransactionStatus::SUCCESS},
    {"xqa_fail_48", "f9e9ea", "C9252B", TransactionStatus::FAIL},
    {"ic_pending", "FFF5E9", "A35A00", TransactionStatus::INPROGRESS},
};

CustomButtonView::Theme homeTheme(const QString& icon) {
    return {.backgroundColor = hex2UIColor("EE3124"),
            .textColor = UIColor::white,
            .borderRadius = 8,
            .leftImageIcon = icon};
}

CustomButtonView::Theme shareTheme() {
    return {.backgroundColor = UIColor::white,
            .textColor = hex2UIColor("333333"),
            .borderColor = hex2UIColor("D9DCDD"),
            .borderWidth = 1,
            .borderRadius = 8,
            .leftImageIcon = "ic_share"};
}

}

void XQAPaymentStatusViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    const auto onTap = [this](UIView& view, auto action) {
        view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, action)));
    };
    // The label is read at the tap, as show() fills it later and may change it.
    onTap(*copyView, [this] { copyTransactionId(labelID->text(), *view()); });
    onTap(*supportView, [this] { onPressSupport(); });
    loadView<CustomButtonView>()->addToParent(*buttonShareView, "  Chia sẻ  ",
                                              weakly(this, [this] { shareStorePage(*this); }), CustomButtonView::type_0,
                                              shareTheme());
    // Comes before show(), which looks at the poller to start the spinner and lock the home
    // button. isPending() also ensures that there is a theme to read.
    if (isPending()) follow(currentTheme()->data.id);
    show();
}

void XQAPaymentStatusViewController::follow(const QString& traceId) {
    const auto onEnd = [this](const std::optional<ResponseTransactionDetail>& detail) {
        // Cleared before show(), which would otherwise take the payment as still followed and keep
        // the button locked.
        poller.reset();
        // Without a detail, or with one still pending, the input stays as it was: the screen
        // remains pending, but the home button now works.
        if (detail && detail->statusTransaction() != StatusTransaction::PENDING) inputData = StatusTheme::of(*detail);
        show();
        applyThemedTexts(*view()); // as when it first appeared: the language must not change with the status
    };
    poller = TransactionPoller::follow(traceId, [this] { return isOpen(); }, onEnd);
}

// --- What it shows

void XQAPaymentStatusViewController::show() {
    showLoading(bool(poller));
    // Comes before the countdown, which writes its title on the button made here.
    setLayoutButtons();
    // A screen without a theme counts as not pending, so it gets the countdown too, though nothing
    // below is drawn.
    if (!isPending()) startCountdown();
    const auto theme = currentTheme();
    if (!theme) return;
    setLayoutTheme(theme->status);
    setLayoutValue(theme->data);
}

void XQAPaymentStatusViewController::showLoading(bool show) {
    show ? loadingView->startAnimating() : loadingView->stopAnimating();
}

void XQAPaymentStatusViewController::setLayoutButtons() {
    // The button is built anew on each call, since its title and icon depend on the status.
    // Without this the old one would stay beside it.
    clearSubviews(*buttonHomeView);
    buttonHome = loadView<CustomButtonView>();
    buttonHome->addToParent(*buttonHomeView, isPending() ? String::trang_chu() : String::hoan_thanh(),
                            whileOpen([this] { onPressHome(); }), CustomButtonView::type_0,
                            homeTheme(isPending() ? "icon wallet white 24" : ""));
    // While the payment is followed the button is dimmed and takes no taps, and support is hidden,
    // so neither leads away from the screen.
    buttonHome->setUserInteractionEnabled(!poller);
    buttonHome->setAlpha(poller ? 0.3 : 1);
    supportView->setHidden(bool(poller));
    buttonShareView->setHidden(currentTheme().has_value());
}

void XQAPaymentStatusViewController::setLayoutTheme(StatusTransaction status) {
    // The status is used as an index, so a new status needs its own entry in looks, at the same
    // position.
    const auto& look = looks[int(status)];
    imageStatus->setImage(UIImage::named(look.image));
    viewMessage->setBackgroundColor(hex2UIColor(look.band));
    labelMessage->setTextColor(hex2UIColor(look.message));
    // The host hears the status each time the screen is drawn: a pending payment that succeeds
    // sends INPROGRESS first and SUCCESS later.
    ZPay::shared()->flow->complete(look.forHost);
}

void XQAPaymentStatusViewController::setLayoutValue(const ShowData& data) {
    const auto& detail = data.transDetail;
    labelTitle->setText(data.title);
    // The minus sign and the unit belong to the second case only; an amount from the detail is
    // shown as it comes.
    labelMoney->setText(detail ? detail->amt : '-' + delimiter(data.money) + data.moneyUnit);
    labelMessage->setText(data.message);
    viewMessage->setHidden(data.message.isEmpty());
    labelID->setText(data.id);
    labelTime->setText(data.time);
    labelBank->setText(detail ? detail->source() : QString());
    // Reads the label set just above, so the order matters. Without a detail the text is empty and
    // the row is hidden.
    bankView->setHidden(labelBank->text().isEmpty());
    // The detail's fee comes first. Without a detail, 0 is shown as the text for no fee and
    // another number is formatted.
    labelFee->setText(detail ? detail->fee() : data.fee == 0 ? String::mien_phi() : delimiter(data.fee));
    showExtraRows(*infoStackView, data.details);
}

// --- The ways on

void XQAPaymentStatusViewController::startCountdown() {
    countdown.start(weakly(this, [this](const QString& title, bool isLast) {
        // Ends the ticking once the screen has closed, so that the last tick can't press home for
        // it.
        if (hasClosed()) return countdown.stop();
        buttonHome->setTitle(title);
        if (isLast) onPressHome();
    }));
}

void XQAPaymentStatusViewController::onPressHome() {
    countdown.reset();
    // A pending payment closes the screen and reports that it is pending; any other state, a
    // missing theme included, leaves the kit.
    isPending() ? closeAndTell({{Report::popTopHome, false}, {Report::paymentXQPending, true}}) : exitSDK();
}

void XQAPaymentStatusViewController::onPressSupport() {
    // Otherwise the countdown could run out and leave the kit while the user writes to support.
    // onCloseController() starts it again.
    countdown.stop();
    const auto theme = currentTheme();
    if (!theme) return;
    const auto& detail = theme->data.transDetail;
    // Set before the support screen opens. Without a detail it takes the fixed name, and the
    // screen gets an empty input.
    ZPay::shared()->flow->supportRouter = detail ? detail->serviceCode : "MERCHANT_ZPAY";
    WireframeService::open(Route::CREATE_SUPPORT_TICKET, detail ? std::any(*detail) : std::any(), shared(this));
}

// {"popTopHome": false} is the way back from support.
void XQAPaymentStatusViewController::onCloseController(const Dictionary& data) {
    if (value<bool>(data, Report::popTopHome) != false) return BaseViewController::onCloseController(data);
    // Only a payment that isn't pending has a countdown to start again.
    if (!isPending()) startCountdown();
}
