/*
 * Requests a transaction's details and routes the answer to the history screen or to an alert.
 */
#include "Features/Bases/Results/OpenTransaction.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Router/WireframeService.h"

void openTransaction(BaseViewController& screen, const QString& traceId) {
    // Tied to the screen being open, as the answer may come after it has closed and the callback
    // uses it by reference.
    const auto open = screen.whileOpen([&screen](const auto& detail, const auto& error) {
        screen.showLoading(false);
        if (detail) return WireframeService::open(Route::TRANSACTION_HISTORY_INFO, *detail, shared(&screen));
        // Errors that are left to the kit get no alert here.
        if (error && !isLeftToTheKit(error)) screen.showAlertTypeSystem(messageOf(error));
    });
    screen.showLoading(true);
    std::make_shared<BaseViewModel>()->transactionDetails({traceId}, open);
}
