#include "Features/Bases/Results/TransactionSucessView.h"

#include "Features/Bases/Results/CopyTransactionId.h"
#include "Features/Bases/Results/ResultPanel.h"
#include "Features/Bases/Results/TransactionPoller.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Extensions/String+Number.h"
#include "ZuvelaPay.h"

static const Registered<TransactionSucessView> registered;

void TransactionSucessView::awakeFromNib() {
    const auto onTap = [this](UIView& view, auto action) {
        view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, action)));
    };
    onTap(*imvCopy, [this] { copyTransactionId(result.data.traceID, *this); });
    onTap(*supportView, [this] { onPressSupport(); });
    onTap(*lblTransactionOriginView, [this] {
        if (const auto delegate = result.delegate.lock())
            delegate->openOriginTransaction(getString(result.data.originalId));
    });
    onTap(*btnShare, [this] {
        if (const auto delegate = result.delegate.lock()) delegate->onPressShare(*this);
    });

    buttonHome = loadView<CustomButtonView>();
    buttonHome->addToParent(*submitView, {}, weakly(this, [this] { handleOnPressHome(result.actionState); }));
    buttonOtherMethod = loadView<CustomButtonView>();
    buttonOtherMethod->addToParent(*btnOtherMethod, {},
                                   weakly(this, [this] { handleOnPressHome(TransactionAction::otherMethod); }));
}

void TransactionSucessView::addToParentView(UIView& parent, Delegate delegate, const ResponseTransactionDetail& data,
                                            const std::optional<ResponseMyBill>& bill) {
    begin(parent, {.delegate = std::move(delegate), .data = data, .bill = bill});
    show(data);
}

void TransactionSucessView::addToPendingParentView(UIView& parent, Delegate delegate,
                                                   const ResponseTransactionDetail& data,
                                                   const std::optional<ResponseMyBill>& bill, bool isPaymentTopup,
                                                   Completion onComplete) {
    begin(parent, {std::move(delegate), data, bill, isPaymentTopup, std::move(onComplete)});
    result.poller = TransactionPoller::follow(
        data.traceID, [this] { return isLive(); }, [this](const auto& detail) { showLastAnswer(detail); });
    show(data);
}

void TransactionSucessView::configIfHistory(const ResponseTransactionDetail& data) {
    result.data = data;
    buttonsView->setHidden(true);
}

void TransactionSucessView::begin(UIView& parent, Result next) {
    end();
    result = std::move(next);
    ResultPanel::show(*this, parent);
    renderLeftCell();
    ZPay::shared()->flow->supportRouter = result.data.serviceCode;
}

void TransactionSucessView::end() {
    NotificationCenter::defaultCenter().removeObserver(shared_from_this());
    countdown.reset();
    result.poller.reset();
    result.onComplete = nullptr;
}

void TransactionSucessView::removeFromSuperview() {
    const auto keep = shared_from_this();
    end();
    SharedView::removeFromSuperview();
}

void TransactionSucessView::show(const ResponseTransactionDetail& data) {
    result.data = data;
    setupContentByType();
    layoutStatus();
    layoutEnding();

    // Last, since the opener may close the screen. That money is still on its way stays until the user has read it.
    const auto status = result.data.statusTransaction();
    if (status == StatusTransaction::FAILED) return report(TransactionStatus::FAIL);
    if (status == StatusTransaction::SUCCESS && !result.poller) report(TransactionStatus::SUCCESS);
}

void TransactionSucessView::showLastAnswer(const std::optional<ResponseTransactionDetail>& detail) {
    result.poller.reset();
    show(detail.value_or(result.data));
}

void TransactionSucessView::report(TransactionStatus status) {
    const auto keep = shared_from_this();
    if (const auto onComplete = std::exchange(result.onComplete, nullptr)) onComplete(status);
}

void TransactionSucessView::handleCountdownTimer(bool start) {
    if (!start || !isLive() || flow() == RouteExport::HOME) return;
    const bool hasSucceeded = result.data.statusTransaction() == StatusTransaction::SUCCESS;
    if (flow() != RouteExport::ZP_TOPUP || hasSucceeded) startCountdown();
}

void TransactionSucessView::startCountdown() {
    if (isTopupForPayment()) return;
    countdown.start([this](const QString& title, bool isLast) {
        if (!isLive()) return countdown.stop();
        buttonHome->setTitle(title);
        if (isLast) handleOnPressHome(result.actionState);
    });
}

void TransactionSucessView::handleOnPressHome(TransactionAction action) {
    const auto keep = shared_from_this();
    const auto delegate = result.delegate.lock();
    if (action == TransactionAction::reTopup) {
        end();
        if (delegate) delegate->onPressReTopup(screen(), *this);
    } else if (result.isPaymentTopup && result.onComplete) {
        report(TransactionStatus::INPROGRESS); // back to the payment
    } else {
        removeFromSuperview();
        if (delegate) delegate->onPressHome(*this);
    }
}

void TransactionSucessView::onPressSupport() {
    countdown.stop();
    if (const auto delegate = result.delegate.lock()) delegate->onPressSupport(*this, result.data);
}

BaseViewController* TransactionSucessView::screen() const { return ResultPanel::screenOf(*this); }

bool TransactionSucessView::isLive() const { return ResultPanel::isLive(*this); }

bool TransactionSucessView::isInHistory() const {
    return screen() && screen()->role() == BaseViewController::Role::HistoryDetail;
}

bool TransactionSucessView::isTopupForPayment() const {
    return result.isPaymentTopup && (flow() == RouteExport::QR_PAYMENT || flow() == RouteExport::ZJ_PAYMENT);
}

// An old transaction is not the outcome of the flow that runs now.
RouteExport TransactionSucessView::flow() const {
    return isInHistory() ? RouteExport::HOME : ZPay::shared()->flow->exportRouter;
}
