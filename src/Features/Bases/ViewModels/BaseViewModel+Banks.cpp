/*
 * Loads the user's linked cards, the supported banks and the banks for IBFT transfers, keeps each
 * list in the shared ZPay session and hands the result to the caller. A load that fails leaves the
 * list kept earlier as it was. Verifying a card link keeps nothing.
 */
#include "Cores/Networking/API/Requests/RequestListLinkBankCard.h"
#include "Cores/Networking/API/Requests/RequestSupportBankList.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "ZuvelaPay.h"

using BaseAPIResponse::ResponseLinkBank;

void BaseViewModel::getLinkBankCards(Callback<ResponseLinkBank> callback, Hook onStart, Hook onComplete) {
    ApiService::GET_LIST_LINK_BANK_CARD(RequestListLinkBankCard{"0", "100"})
        .request(dataFor<ResponseLinkBank>([callback](const auto& cards, const auto& error) {
                     auto& held = ZPay::shared()->LINKED_BANK;
                     if (cards) {
                         held = cards;
                         // Highest postionSort first. The sort is stable, so cards with equal
                         // values stay in the order in which they came.
                         std::ranges::stable_sort(held->cardList, std::greater(),
                                                  &ResponseLinkBank::CardData::postionSort);
                         return callback(cards, std::nullopt);
                     }
                     // Error 906 is taken to mean that there are no cards. If a record is held,
                     // its cards are cleared and it is returned as a success; on a first load
                     // there is nothing to empty, and the error goes through.
                     const bool hasNone = error && error->errorCode == "906";
                     if (!hasNone || !held) return callback(std::nullopt, error);
                     held->cardList.clear();
                     callback(held, std::nullopt);
                 }),
                 onStart, onComplete);
}

void BaseViewModel::getSupportBankList(Callback<ResponseSupportBankList> callback, Hook onStart, Hook onComplete) {
    ApiService::GET_SUPPORT_BANK_LIST(RequestSupportBankList{"0", "100"})
        .request(
            [callback](const auto& body, const auto&) {
                const auto banks = body ? responseWith<ResponseSupportBankList>(*body) : std::nullopt;
                // Whatever went wrong, the caller gets this one code, with the body if there was
                // one.
                if (!banks) return callback(std::nullopt, AppError{code_no_response_data, std::nullopt, body});
                ZPay::shared()->SUPPORT_BANK = banks;
                callback(banks, std::nullopt);
            },
            onStart, onComplete);
}

void BaseViewModel::fetchIBFTBankInfo(Callback<QList<ResponseSupportBankList::BankData>> callback) {
    ApiService::transfer_ibft_bank_info().request([callback](const auto& body, const auto& error) {
        auto banks = body ? responseWith<ResponseSupportBankList>(*body) : std::nullopt;
        if (!banks) return callback(std::nullopt, error);
        // Sorted before it is kept, so the session and the caller get the same order.
        std::ranges::stable_sort(banks->bankList, std::greater(), &ResponseSupportBankList::BankData::directBankSort);
        ZPay::shared()->IBFT_BANKS = banks->bankList;
        callback(banks->bankList, std::nullopt);
    });
}

void BaseViewModel::verifyLinkBankHDBank(const RequestVerifyLinkBank& request, Callback<RawResponse> callback,
                                         Hook onStart, Hook onComplete) {
    // Body and error are passed on side by side, so a caller has to look at the error even when
    // there is a value.
    ApiService::VerifyLinkBank(request).requestRawBody(
        after(onComplete, [callback](const auto& body,
                                     const auto& error) { callback(JsonUtils::parse<RawResponse>(body), error); }),
        onStart);
}
