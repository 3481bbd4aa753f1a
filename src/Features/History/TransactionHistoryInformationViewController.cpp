/*
 * Shows one past transaction in a TransactionSucessView and acts on what that view reports.
 * viewDidLoad reads the transaction from the input and passes this screen along as the view's
 * delegate. The handlers then open the origin transaction, start a support ticket or copy the
 * transaction's ID.
 */
#include "Features/History/TransactionHistoryInformationViewController.h"

#include "Features/Bases/Results/CopyTransactionId.h"
#include "Features/Bases/Results/OpenTransaction.h"
#include "Features/Bases/Results/TransactionSucessView.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<TransactionHistoryInformationViewController> registered;

void TransactionHistoryInformationViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::thong_tin_giao_dich());

    const auto historyData = inputAs<ResponseTransactionDetail>();
    // Without a transaction there is nothing to show, so the screen closes. The closing goes
    // through runOnUIThread instead of being called directly within viewDidLoad.
    if (!historyData) return runOnUIThread(this, [this] { dismissViewController(); });
    const auto result = TransactionSucessView::getView();
    result->addToParentView(*boxContent, shared(this), *historyData);
    result->configIfHistory(*historyData);
}

// Whatever else the screens above report leaves the transaction in view.
void TransactionHistoryInformationViewController::onCloseController(const Dictionary& data) {
    // For the first two reports the key alone is enough, whatever its value. popTopHome must also
    // hold true, so a false one keeps this screen open.
    if (data.contains(Report::exitSDK) || data.contains(Report::popTopHomeTokenExprire) ||
        value<bool>(data, Report::popTopHome) == true)
        BaseViewController::onCloseController(data);
}

void TransactionHistoryInformationViewController::openOriginTransaction(const QString& originalId) {
    openTransaction(*this, originalId);
}

void TransactionHistoryInformationViewController::onPressSupport(TransactionSucessView&,
                                                                 const ResponseTransactionDetail& data) {
    // Set before the ticket screen opens, so that the flow already carries this transaction's
    // service code by then.
    ZPay::shared()->flow->supportRouter = data.serviceCode; // a look at the origin transaction has changed it
    WireframeService::open(Route::CREATE_SUPPORT_TICKET, data, shared(this));
}

void TransactionHistoryInformationViewController::onPressTransactionID(const ResponseTransactionDetail& transaction) {
    copyTransactionId(transaction.traceID, *view());
}
