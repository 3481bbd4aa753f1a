#include "Features/Bases/Results/OpenTransaction.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Router/WireframeService.h"

void openTransaction(BaseViewController& screen, const QString& traceId) {
    const auto open = screen.whileOpen([&screen](const auto& detail, const auto&) {
        screen.showLoading(false);
        if (detail) WireframeService::open(Route::TRANSACTION_HISTORY_INFO, *detail, shared(&screen));
    });
    screen.showLoading(true);
    std::make_shared<BaseViewModel>()->transactionDetails({traceId}, open);
}
