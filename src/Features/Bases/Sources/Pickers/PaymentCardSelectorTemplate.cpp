/*
 * Fills the hooks of SourcePicker for a sheet that stays on screen: detours get the sheet as their
 * delegate, and the result of a top-up stands as a toast for one second before the sheet closes.
 */
#include "Features/Bases/Sources/Pickers/PaymentCardSelectorTemplate.h"

#include "Features/Bases/Topup/TopupToast.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<PaymentCardSelectorTemplate> registered;

void PaymentCardSelectorTemplate::addFirstRows() {
    subBalanceView->setHidden(!input.points);
    addTitleRow(String::nguon_tien_giao_dich());
}

void PaymentCardSelectorTemplate::openDetour(Route route, const std::any& data) {
    WireframeService::open(route, data, shared(this));
}

void PaymentCardSelectorTemplate::topupEnded(TransactionStatus status) {
    modalView->setHidden(true);
    showToast(topupToast(status));
    delay(this, 1s, [this, status] {
        // A failure closes without a report, so the opener's choice stands.
        status == TransactionStatus::FAIL ? dismissViewController(false) : closeAndTell(topupReport(status));
    });
}
