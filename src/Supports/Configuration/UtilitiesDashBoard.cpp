/*
 * Holds the services in one constant table, which of() searches by code and statusList() lists.
 */
#include "Supports/Configuration/UtilitiesDashBoard.h"

// What a row leaves out keeps the header's default: BILL_ELECTRIC has the general title and allows
// no change of provider or branch. The order of rows is the order of statusList().
static constexpr UtilitiesDashBoard services[]{
    {.code = "BILL", .route = Route::BILL},
    {.code = "BILL_ELECTRIC", .route = Route::BILLING_ENTER_CODE, .isProviderBold = true},
    {.code = "BILL_WATTER", .route = Route::BILLING_PICK_PROVIDER, .title = "Thanh toán nước", .canChangeBranch = true},
    {.code = "BILL_INTERNET",
     .route = Route::BILLING_PICK_PROVIDER,
     .title = "Thanh toán internet",
     .canChangeProvider = true},
    {.code = "BILL_TV",
     .route = Route::BILLING_PICK_PROVIDER,
     .title = "Thanh toán truyền hình",
     .canChangeProvider = true},
    {.code = UtilitiesDashBoard::TOPUP_MOBILE, .route = Route::TOPUP_MOBILE, .isTopup = true},
    {.code = UtilitiesDashBoard::TOPUP_DATA, .route = Route::TOPUP_DATA, .isTopup = true},
};

UtilitiesDashBoard UtilitiesDashBoard::of(const QString& code) {
    const auto found = std::ranges::find(services, code, &UtilitiesDashBoard::code);
    // Returns a copy. The one for an unknown code has no route, so test that before opening it.
    return found == std::end(services) ? UtilitiesDashBoard() : *found;
}

QStringList UtilitiesDashBoard::statusList() {
    QStringList codes;
    for (const auto& service : services) codes.append(service.code);
    return codes;
}
