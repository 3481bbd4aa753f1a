/*
 * Keeps the user's cards and bank accounts on top of the list in the operation's file. cards()
 * builds the current list afresh from the file's rows and those in linked, less the identifiers in
 * unlinked; list, detail and nameOfSource all read through it. An account is linked by two calls,
 * startAccountLink and finishAccountLink, and waits in unconfirmed between them. A card is linked
 * as a payment: describeCardLink only prepares it, and it joins linked when PaymentService reports
 * success.
 */
#include "Backend/Services/CardService.h"

#include "Backend/Services/PaymentService.h"
#include <QDateTime>

static const Service::Registered<CardService> registered;

namespace {

// Those of the file that a user doesn't have.
QStringList cardsLackedBy(User user) {
    // The result seeds unlinked, so a card that the user never had is hidden in the same way as
    // one that he removed.
    if (user == User::CardOnly) return {"C1", "C3"};
    if (QList{User::New, User::UnderReview, User::Rejected, User::WithoutBank}.contains(user))
        return {"C1", "C2", "C3"};
    return {};
}

Json newCard(const Call& call, const QString& bankID, const QString& number, const QString& holder) {
    const auto bank = CardService::bank(call, bankID);
    const auto now = QDateTime::currentDateTime().toString("dd-MM-yyyy HH:mm:ss");
    // Only a masked number is kept: 9704370000001234 becomes 970437xxxxxx1234, with six x's
    // whatever the real length.
    return {{"id", "C" + call.serial},
            {"userId", call.phone()},
            {"walletId", "W" + call.phone()},
            {"bankId", bankID},
            {"channelId", text(bank, "connectType") == "DIRECT" ? bankID : "NAPAS"},
            {"cardNumber", number.left(6) + "xxxxxx" + number.right(4)},
            {"cardName", holder},
            {"bankToken", "token-C" + call.serial},
            {"createdAt", now},
            {"modifiedAt", now},
            {"bankShortName", text(bank, "bankShortName")},
            {"status", "ACTIVE"}};
}

}

CardService::CardService(Services& services) : Service(services), unlinked(cardsLackedBy(user())) {
    on("GET_LIST_LINK_BANK_CARD", &CardService::list);
    on("ZPAY_LIST_SOF_PAYMENT", &CardService::listSources);
    on("GET_LINK_BANK_CARD_BY_ID_DETAILS", &CardService::detail);
    on("LINK_HD_BANK", &CardService::startAccountLink);
    on("VerifyLinkBank", &CardService::finishAccountLink);
    on("UnlinkBank", [this](Call& call) { unlinked.append(text(call.request, "cardId")); });
    service<PaymentService>().describe({"LinkComesticBank"}, std::bind_front(&CardService::describeCardLink, this));
}

Json CardService::cards(const Call& call) const {
    auto cards = member(call.usual("GET_LIST_LINK_BANK_CARD"), "resData.cardList");
    cards.insert(cards.end(), linked.begin(), linked.end());
    // Removal comes last, so that it also reaches the cards linked since the start.
    removeItems(cards, "id", unlinked);
    return cards;
}

Json CardService::bank(const Call& call, const QString& bankID) {
    return itemWith(member(call.usual("GET_SUPPORT_BANK_LIST"), "resData.bankList"), "bankId", bankID);
}

QString CardService::nameOfSource(const Call& call, const QString& bankID) const {
    const auto name = text(bank(call, bankID), "bankShortName");
    const auto card = itemWith(cards(call), "bankId", bankID);
    return card.is_null() ? name : name + " *" + text(card, "cardNumber").right(4);
}

void CardService::list(Call& call) {
    const auto all = cards(call);
    if (all.empty()) return call.refuse("906", "Chưa có liên kết");
    call.data()["totalElements"] = all.size();
    call.data()["cardList"] = all;
}

void CardService::listSources(Call& call) {
    // The file's own sources are already in the answer. The loop works on copies, so the two extra
    // fields don't get into linked.
    for (auto card : linked) {
        card["cardType"] = "BANK";
        card["active"] = true;
        call.data().push_back(card);
    }
    removeItems(call.data(), "id", unlinked);
}

void CardService::detail(Call& call) {
    const auto card = itemWith(cards(call), "id", call.query["cardId"]);
    if (card.is_null()) return call.refuse("906", "Không tìm thấy liên kết");
    // The state goes out as a text, "true" or "false", not as a JSON boolean.
    const bool isActive = text(card, "status") == "ACTIVE";
    if (!isActive) call.data()["message"] = "Thẻ đang tạm khoá. Vui lòng liên hệ ngân hàng phát hành.";
    call.data().update({{"bankId", card["bankId"]},
                        {"bankLogo", text(bank(call, text(card, "bankId")), "icon")},
                        {"bankShortName", card["bankShortName"]},
                        {"bankAccountName", card["cardName"]},
                        {"last4Digits", text(card, "cardNumber").right(4)},
                        {"enable", isActive ? "true" : "false"}});
}

void CardService::startAccountLink(Call& call) {
    const auto& request = call.request;
    const auto card =
        newCard(call, text(request, "bankId"), text(request, "accountNumber"), text(request, "holderName"));
    // The identifier is "C" and this call's serial; finishAccountLink expects it back as cardId.
    unconfirmed[text(card, "id")] = card;
}

void CardService::finishAccountLink(Call& call) {
    const auto id = text(call.request, "cardId");
    // take() removes the entry, so a repeated confirmation can't add the account twice. An unknown
    // identifier changes nothing.
    if (unconfirmed.contains(id)) linked.push_back(unconfirmed.take(id));
}

// Without a number in the request, the user is thought to type one on the bank's page.
void CardService::describeCardLink(Call& call, PaymentEntry& payment) {
    const auto& request = call.request;
    payment.serviceCode = "LINK_CARD";
    payment.title = "Liên kết thẻ";
    // The bank is what follows the first space of the code, while bankIdOf finds one there only
    // after " FROM ".
    payment.bankID += text(request, "transactionCode").section(' ', 1);
    payment.bankStep = PaymentEntry::BankStep::Page;
    const auto issuer = bank(call, payment.bankID);
    payment.source = text(issuer, "bankShortName");

    auto number = text(request, "cardNumber");
    auto holder = text(request, "cardName");
    // The first of the bank's prefixes is filled up with zeros to ten digits, and the serial
    // follows: 970437 in call 42 gives 970437000042, listed as 970437xxxxxx0042. The serial lets
    // the user tell such cards apart.
    if (number.isEmpty()) number = text(issuer, "binCode").section('&', 0, 0).leftJustified(10, '0') + call.serial;
    if (holder.isEmpty()) holder = "NGUYEN VAN AN";
    // The card is built now and captured by value, because success may come in a later call, when
    // this request is gone.
    payment.onSuccess = [this, card = newCard(call, payment.bankID, number, holder)] { linked.push_back(card); };
}
