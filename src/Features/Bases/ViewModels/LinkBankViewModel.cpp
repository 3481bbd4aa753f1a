/*
 * Answers questions about banks and cards by filtering copies of the session's lists, and sends
 * the requests that link, unlink or describe a card. The bank getters share one filter over
 * `allBank`, and the card getters build on `linkCard`. Only `doSearchBank` leaves its result in
 * the object; the requests hand theirs to the caller's callback. `linkHDBank` and `unlinkCard`
 * interpret the raw answer themselves, while the others leave that to `dataFor`.
 */
#include "Features/Bases/ViewModels/LinkBankViewModel.h"

#include "Cores/Networking/API/Requests/RequestLinkComesticBank.h"
#include "Cores/Networking/API/Requests/RequestListLinkBankCard.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Search.h"
#include "ZuvelaPay.h"

namespace {

using SupportedBank = LinkBankViewModel::SupportedBank;

// Takes the list by value, so `removeIf` works on a copy and the session's list keeps its items.
// The order of those that remain doesn't change.
template <class List, class Test> List filtered(List list, const Test& test) {
    list.removeIf([&](const auto& item) { return !test(item); });
    return list;
}

// With several matches the earliest in the session's list wins, and with none the result is empty.
// The bank is copied into the optional because `banks` ends with the function.
std::optional<SupportedBank> firstBank(bool (SupportedBank::*test)() const) {
    const auto banks = filtered(ZPay::shared()->allBank(), std::mem_fn(test));
    return banks.isEmpty() ? std::nullopt : std::optional(banks.first());
}

// Either code is enough, or the message alone. The message is compared whole but without regard to
// case: "Need Auth OTP" matches, while the same words inside a longer sentence don't.
bool asksForOTP(const AppError& error) {
    const auto answer = JsonUtils::parse<ErrorResponse>(error.rawResponse);
    return error.errorCode == "100" || error.errorCode == "001" ||
           (answer && getString(answer->resMessage).toLower() == "need auth otp");
}

}

bool LinkBankViewModel::supportGlobalCard() const {
    return Config::showInternationalCard() && (jcbCard() || mastercard() || visaCard());
}

QList<SupportedBank> LinkBankViewModel::directLinkBank() const {
    return filtered(ZPay::shared()->allBank(), std::mem_fn(&SupportedBank::isDirectBank));
}

// Defined by exclusion: a bank that fails all four tests lands here, so a new kind of bank needs
// its own test added to this condition.
QList<SupportedBank> LinkBankViewModel::napasBank() const {
    return filtered(ZPay::shared()->allBank(), [](const auto& bank) {
        return !bank.isDirectBank() && !bank.isJCB() && !bank.isVisa() && !bank.isMastercard();
    });
}

std::optional<SupportedBank> LinkBankViewModel::visaCard() const { return firstBank(&SupportedBank::isVisa); }
std::optional<SupportedBank> LinkBankViewModel::mastercard() const { return firstBank(&SupportedBank::isMastercard); }
std::optional<SupportedBank> LinkBankViewModel::jcbCard() const { return firstBank(&SupportedBank::isJCB); }

// Asks the profile and not the card list, so it doesn't depend on `LINKED_BANK` being there.
bool LinkBankViewModel::hasLinkCard() const {
    const auto& profile = ZPay::shared()->userProfile;
    return profile && profile->linkBank;
}

QList<LinkBankViewModel::LinkedCard> LinkBankViewModel::directBankLinked() const {
    return filtered(linkCard(), std::mem_fn(&LinkedCard::isDirectBank));
}

// An absent list and an empty one look the same to callers, who therefore need no check of their
// own.
QList<LinkBankViewModel::LinkedCard> LinkBankViewModel::linkCard() const {
    const auto& linked = ZPay::shared()->LINKED_BANK;
    return linked ? linked->cardList : QList<LinkedCard>();
}

void LinkBankViewModel::doSearchBank(const QString& key) {
    // Fetched once, since the test below runs for each supported bank.
    const auto cards = linkCard();
    foundSearchBank = filtered(ZPay::shared()->supportBanks(), [&](const auto& bank) {
        // Linked cards and banks meet by `bankID`; one linked card is enough to keep its bank out,
        // however well the name matches.
        const bool isLinked = std::ranges::find(cards, bank.bankID, &LinkedCard::bankID) != cards.end();
        // The braces need elements of a single type, so `getString` first turns the English name
        // into a plain string like the others.
        const auto names = {getString(bank.bankNameEn), bank.bankName, bank.bankID, bank.bankShortName};
        return !isLinked && std::ranges::any_of(names, [&](const auto& name) { return !search(name, key).isEmpty(); });
    });
}

void LinkBankViewModel::getLinkCardDetail(const LinkedCard& card, Callback<ResponseCardIDDetail> callback, Hook onStart,
                                          Hook onComplete) {
    ApiService::GET_LINK_BANK_CARD_BY_ID_DETAILS(RequestLinkBankCardByIDDetails{card.id})
        .request(dataFor(callback), onStart, onComplete);
}

// Needs the raw body because a demand for an OTP arrives as an error. That error is turned into an
// answer with `withOtp` set, so the caller's callback can go on to the OTP step instead of
// failing.
void LinkBankViewModel::linkHDBank(const RequestLinkHDBank& request, Callback<ResponseLinkHDBank> callback,
                                   Hook onStart, Hook onComplete) {
    ApiService::LINK_HD_BANK(request).requestRawBody(
        [callback](const auto& body, const auto& error) {
            // A success links the account, whatever else the answer holds.
            if (body) return callback(responseWith<ResponseLinkHDBank>(*body).value_or(ResponseLinkHDBank()), error);
            // An error that asks for an OTP but whose text can't be read as a response also ends
            // up empty here, and is then reported as an ordinary error.
            auto waiting = error && asksForOTP(*error) ? responseWith<ResponseLinkHDBank>(getString(error->rawResponse))
                                                       : std::nullopt;
            if (!waiting) return callback(std::nullopt, error);
            waiting->withOtp = true;
            // The error is left out on purpose of the contract: code "100" with a readable body
            // gives an answer and no error, any unrelated error gives an error and no answer.
            callback(waiting, std::nullopt);
        },
        onStart, onComplete);
}

void LinkBankViewModel::getWebLinkBankNormal(const QMap<QString, QString>& params,
                                             Callback<ResponseLinkComesticBank> callback, Hook onStart,
                                             Hook onComplete) {
    RequestLinkComesticBank request;
    // `params` is const, so a key that is absent reads as an empty string and isn't inserted.
    request.details.bankShortName = params["bankShortName"];
    if (Config::isMerchantHostedNapas()) {
        request.cardNumber = params["cardNumber"];
        request.cardIssueDate = params["issueDate"];
        request.cardName = params["fullName"];
        request.bankId = params["bankId"];
    } else {
        // Without the card's data, the bank's id travels inside the transaction code: a `bankId`
        // of "X1" gives "LINKCARD X1".
        request.transactionCode = "LINKCARD " + params["bankId"];
    }
    ApiService::LinkComesticBank(request).requestRawBody(dataFor(callback), onStart, onComplete);
}

void LinkBankViewModel::unlinkCard(const QString& cardId, const QString& bankID, MessageCallback callback) {
    ApiService::UnlinkBank(RequestUnlinkBank{cardId, bankID})
        .requestRawBody([callback](const auto& body, const auto& error) {
            // The message comes only from an error; a failure that `hasSucceeded` reads from the
            // body alone reaches the caller without one.
            callback(hasSucceeded(body, error), error ? error->errMessage : std::nullopt);
        });
}
