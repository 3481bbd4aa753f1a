#pragma once

#include "Cores/Networking/API/Requests/RequestBillPay.h"
#include "Cores/Networking/API/Requests/TopupMobilePay.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"

// The bodies that pay a bill or a pack, and that the bank's OTP repeats. Each has an audit number of its own, and the
// full amount: with `isBonus` the back end takes what it can from the bonus wallet. Without a card the wallet pays.
RequestBillPay requestToPay(const ResponseMyBill& bill,
                            const std::optional<BaseAPIResponse::ResponseLinkBank::CardData>& card, bool isBonus);
TopupMobilePay::Request requestToPay(const TopupMobileDataProvider::TopupProvider& topup, bool isBonus);
