#include "Features/Bases/Results/TransactionSucessView.h"

#include "Balances.h"
#include "Features/Bases/Results/ExtraRows.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UILabel+Text.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "ZuvelaPay.h"

using MultiLangueString::text;

namespace {

// In the order of StatusTransaction.
const struct Look {
    const QString& icon;
    const char *band, *message;
    TransactionStatus forHost;
} looks[] = {
    {ImageAssetsString::success_64, "E3F2E7", "2EB553", TransactionStatus::SUCCESS},
    {ImageAssetsString::fail_64, "f9e9ea", "EC1C2E", TransactionStatus::FAIL},
    {ImageAssetsString::ic_pending, "FFF5E9", "F7941D", TransactionStatus::INPROGRESS},
};

// How a result ends the host's flow.
struct Ending {
    enum Button { home, complete, topupAgain };
    enum HostHears { never, atOnce, atLast };

    Button button = home;
    HostHears hostHears = never;
    bool countsDown = false;
    bool holdsUser = false; // no way on while the transaction is followed
};

Ending endingOf(StatusTransaction status, RouteExport flow) {
    using enum StatusTransaction;
    using enum RouteExport;
    using enum Ending::Button;
    using enum Ending::HostHears;
    static const std::map<std::pair<StatusTransaction, RouteExport>, Ending> endings{
        {{SUCCESS, ZP_TOPUP}, {.button = complete, .hostHears = atOnce, .countsDown = true}},
        {{SUCCESS, ZJ_PAYMENT}, {.button = complete, .hostHears = atOnce, .countsDown = true}},
        {{SUCCESS, ZP_LINKBANK}, {.button = complete, .hostHears = atOnce, .countsDown = true}},
        {{SUCCESS, QR_PAYMENT}, {.button = complete, .hostHears = atOnce, .countsDown = true}},
        {{FAILED, ZP_TOPUP}, {.button = topupAgain, .hostHears = atOnce}},
        {{FAILED, ZJ_PAYMENT}, {.button = complete, .hostHears = atOnce, .countsDown = true}},
        {{FAILED, QR_PAYMENT}, {.button = complete, .hostHears = atOnce, .countsDown = true}},
        {{PENDING, ZP_TOPUP}, {.button = topupAgain, .hostHears = atOnce, .holdsUser = true}},
        {{PENDING, ZJ_PAYMENT}, {.button = complete, .hostHears = atOnce, .countsDown = true, .holdsUser = true}},
        {{PENDING, QR_PAYMENT}, {.button = complete, .hostHears = atLast, .countsDown = true, .holdsUser = true}},
        {{PENDING, XQ_PAYMENT}, {.holdsUser = true}},
    };
    const auto found = endings.find({status, flow});
    return found != endings.end() ? found->second : Ending();
}

QString titleOf(Ending::Button button) {
    if (button == Ending::topupAgain) return String::reTopup();
    return button == Ending::complete ? String::hoan_thanh() : String::trang_chu();
}

void completeFromBill(ResponseTransactionDetail::Detail& row, const ResponseMyBill& bill) {
    if (row.type != "DATA" || !row.value.isEmpty()) return;
    if (text(row.name) == String::ten_khach_hang()) row.value = getString(bill.customerName);
    if (text(row.name) == String::dia_chi()) row.value = getString(bill.customerAddress);
}

}

// With each result: language and tenant may have changed since the view was made.
void TransactionSucessView::renderLeftCell() {
    lblTransactionIdLeft->setText(String::transactionCodeTitle());
    lblTransactionTimeLeft->setText(String::transactionTimeTitle());
    lblTransactionOriginLabel->setText(String::ma_giao_dich_goc());
    lblTransactionSourceName->setText(String::fundsTitle());
    lblTransactionFeeLeft->setText(String::feeTitle());
    lblHasVATFee->setText(String::feeIncludesVAT());
    lblSupportLeft->setText(String::contact_support_request());
    buttonOtherMethod->setTitle(String::selectOtherMethod());
    buttonOtherMethod->updateLayout(CustomButtonView::type_2);
    buttonHome->updateLayout(CustomButtonView::type_1);
}

void TransactionSucessView::setupContentByType() {
    const auto& data = result.data;
    lblTitile->setText(data.title);
    lblAmount->setText(data.amt);
    lblTransactionId->setText(data.traceID);
    lblTransactionTime->setText(data.date);
    lblTransactionSource->setText(data.source());
    lblTransactionSource->superview()->setHidden(lblTransactionSource->text().isEmpty());
    lblTransactionFee->setText(data.fee());
    lblHasVATFee->setHidden(data.fee() == String::mien_phi());
    lblTransactionOriginValue->setText(data.originalId);
    underline(*lblTransactionOriginValue);
    lblTransactionOriginView->setHidden(getString(data.originalId).isEmpty());
    layoutExtra();
}

void TransactionSucessView::layoutExtra() {
    auto rows = result.data.detail.value_or(QList<ResponseTransactionDetail::Detail>());
    if (result.bill)
        for (auto& row : rows) completeFromBill(row, *result.bill);
    infoSeparateView->setHidden(rows.isEmpty());
    showExtraRows(*infoStackView, rows);
}

void TransactionSucessView::layoutStatus() {
    const auto& data = result.data;
    const auto& look = looks[int(data.statusTransaction())];
    iconStatus->setImage(UIImage::named(look.icon));
    bgMessageView->setBackgroundColor(hex2UIColor(look.band));
    bgMessageView->setHidden(getString(data.errMessage).isEmpty());
    lblTransactionStatus->setText(data.errMessage);
    lblTransactionStatus->setTextColor(hex2UIColor(look.message));
    result.poller ? loadingView->startAnimating() : loadingView->stopAnimating();
}

void TransactionSucessView::layoutEnding() {
    const auto status = result.data.statusTransaction();
    const auto ending = endingOf(status, flow());
    const bool isHeld = ending.holdsUser && result.poller;
    const bool topsUpAgain = ending.button == Ending::topupAgain;

    result.actionState = topsUpAgain ? TransactionAction::reTopup : TransactionAction::goHome;
    buttonHome->setTitle(titleOf(result.isPaymentTopup ? Ending::complete : ending.button));
    btnOtherMethod->setHidden(!topsUpAgain);
    buttonsView->setHidden(isHeld);
    supportView->setHidden(isHeld || !Config::showSupportCenter());
    countdown.stop();
    if (!isLive()) return;

    if (ending.countsDown && !isHeld) startCountdown();
    if (status == StatusTransaction::SUCCESS && !isInHistory()) balances().takeLast(result.data.lastBalance);
    // Money in the wallet is not yet the payment that the host waits for.
    if (isTopupForPayment() && status != StatusTransaction::FAILED) return;
    if (ending.hostHears == Ending::atOnce || (ending.hostHears == Ending::atLast && !isHeld))
        ZPay::shared()->flow->complete(looks[int(status)].forHost);
}
