/*
 * Builds the request bodies for a bill and for a mobile top-up from what the user has chosen.
 * Nothing is sent or stored here, but the audit number is generated at each call, so two calls
 * with the same input give different bodies. Who pays is told by `method`, which stays unset when
 * the wallet pays without a bonus.
 */
#include "Features/Bases/Payment/BillRequests.h"

#include "Supports/Extensions/String+Money.h"

RequestBillPay requestToPay(const ResponseMyBill& bill,
                            const std::optional<BaseAPIResponse::ResponseLinkBank::CardData>& card, bool isBonus) {
    // Without a chosen package the details carry the values of an empty one.
    const auto package = bill.selectedPackage.value_or(ResponseMyBill::PackageList());
    const RequestBillPay::Details details{
        .customerCode = bill.customerCode,
        .customerName = bill.customerName,
        .customerAddress = bill.customerAddress,
        .period = bill.periodMY,
        .periodDate = bill.billMY,
        .provider = bill.providerName,
        .packageID = package.packageID,
        .packageNumberOfMonth = package.numberOfMonth,
        .packageDescription = package.promoDesc,
    };
    RequestBillPay request{
        .auditNumber = StringUtils::auditGenerate(),
        .amount = bill.total(),
        .orderId = bill.orderID,
        .service = bill.service,
        .content = "",
        .details = details,
    };
    // Bonus alone gives a method with subAccount true and no bank, a card alone a bank with
    // subAccount false, and both a bank with subAccount true. The method has to exist before the
    // card is written into it below.
    if (card || isBonus) request.method = RequestBillPay::Method{.subAccount = isBonus};
    if (card)
        request.method->bank = RequestBillPay::Method::Bank{.bankId = card->bankID,
                                                            .channelId = card->channelID,
                                                            .token = card->bankToken,
                                                            .cardNumber = card->cardNumber};
    return request;
}

TopupMobilePay::Request requestToPay(const TopupMobileDataProvider::TopupProvider& topup, bool isBonus) {
    using Request = TopupMobilePay::Request;
    // Without a chosen pack the code and the amount are those of an empty one, so a pack should be
    // chosen before this is called.
    const auto pack = topup.selectedPack.value_or(TopupMobileDataProvider::TopupInfo());
    const auto& card = topup.selectedCard;
    // The pack's amount goes in twice, as the request's and in its details, and the two have to
    // agree.
    Request request{
        .auditNumber = StringUtils::auditGenerate(),
        .service = topup.service,
        .providerID = topup.providerID,
        .topupPhone = topup.selectedPhone,
        .topupCode = pack.code,
        .amount = pack.amount,
        .details = Request::Details{pack.amount, pack.detailName(), topup.providerName},
    };
    // The same cases as for a bill: the card's data need a method to go into, also when isBonus is
    // false.
    if (card || isBonus) request.method = Request::Method{.subAccount = isBonus};
    if (card)
        request.method->bank = Request::Bank{.bankID = card->bankID,
                                             .token = card->bankToken,
                                             .cardNumber = card->cardNumber,
                                             .channelID = card->channelID};
    return request;
}
