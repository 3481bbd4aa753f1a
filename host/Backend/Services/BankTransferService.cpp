/*
 * Answers inquiries about bank accounts, describes transfers to them and keeps the changes to the
 * saved beneficiaries. An inquiry and a transfer both look the account up with accountOf, so they
 * refuse the same ones. Once a transfer with a "saveName" succeeds, its beneficiary joins the
 * saved ones; removals are kept as a list of ids. withChanges lays both over the list from the
 * usual answer, which itself stays unchanged.
 */
#include "Backend/Services/BankTransferService.h"

#include "Backend/Services/CardService.h"
#include "Backend/Services/PaymentService.h"

static const Service::Registered<BankTransferService> registered;

namespace {

struct Account {
    QStringList bins; // of its bank
    QString number;
    QString holder;
};

const Account accounts[] = {
    {{"970401"}, "0123456789", "TRAN THI BINH"},
    {{"970402"}, "9704020000000016", "LE THI CHI"},
    {{"970405", "970406"}, "19001234", "PHAM MINH DUC"},
    {{"970405", "970406"}, "9704060000000004", "HOANG VAN EM"},
    {{"970437"}, "0687040001", "VO THI HOA"},
    {{"970437"}, "9704370000031234", "NGUYEN VAN AN"}, // the user's own, which is linked
};

// Refuses a call that names none of them.
const Account* accountOf(Call& call) {
    // Number and bank must both fit: "19001234" is found with 970405 or 970406, but not with
    // 970401.
    const auto found = std::ranges::find_if(accounts, [&](const Account& account) {
        return account.number == text(call.request, "paymentNo") &&
               account.bins.contains(text(call.request, "bankCode"));
    });
    if (found != std::end(accounts)) return found;
    // The refusal is already made here, so callers need only return on null. A pointer that is not
    // null stays valid, as the table is static.
    call.refuse("014", "Không tìm thấy tài khoản");
    return nullptr;
}

void inquire(Call& call) {
    if (const auto* account = accountOf(call)) call.data()["fullname"] = account->holder;
}

Json beneficiaryOf(const Call& call, const Account& account) {
    // The number decides the type: "9704020000000016" starts with 9704 and is a CARD, "0687040001"
    // is an ACCOUNT. The id comes from the call's serial, and a later removal goes by it.
    return {{"id", "N" + call.serial},
            {"userId", call.phone()},
            {"walletId", "W" + call.phone()},
            {"bankCode", text(call.request, "bankCode")},
            {"paymentNo", account.number},
            {"fullname", account.holder},
            {"name", text(call.request, "saveName")},
            {"paymentType", account.number.startsWith("9704") ? "CARD" : "ACCOUNT"},
            {"bankDetail", member(call.request, "details")}};
}

}

BankTransferService::BankTransferService(Services& services) : Service(services) {
    on("transfer_IBFT_inquiry", inquire);
    on("ibft_bank_linked", &BankTransferService::checkLink);
    on("Beneficiary_Bank", [this](Call& call) { call.data() = withChanges(call.data()); });
    on("Remove_Beneficiary_Bank", [this](Call& call) { removed.append(text(call.request, "id")); });
    service<PaymentService>().describe({"transfer_ibft"},
                                       std::bind_front(&BankTransferService::describeTransfer, this));
}

Json BankTransferService::withChanges(Json beneficiaries) const {
    beneficiaries.insert(beneficiaries.end(), saved.begin(), saved.end());
    // Removing comes after adding, so that it also reaches beneficiaries saved since the start.
    removeItems(beneficiaries, "id", removed);
    return beneficiaries;
}

void BankTransferService::checkLink(Call& call) {
    // The card must be among the user's cards and belong to the bank named; a right number with
    // another "bankId" is refused as well.
    const auto card = itemWith(service<CardService>().cards(call), "cardNumber", text(call.request, "cardNumber"));
    if (card.is_null() || text(card, "bankId") != text(call.request, "bankId"))
        call.refuse("015", "Tài khoản chưa liên kết với ví");
}

void BankTransferService::describeTransfer(Call& call, PaymentEntry& payment) {
    const auto* account = accountOf(call);
    if (!account) return;
    // The fee comes from the usual answer to "TransactionFee", so a transfer costs what that
    // answer says. With a fee of 3000 and a vat of 300, sending 100000 changes the wallet by
    // -103300.
    const auto fees = call.usual("TransactionFee");
    payment.serviceCode = "TRANSFER_IBFT";
    payment.title = "Chuyển tiền đến Ngân hàng";
    payment.fee = number(fees, "resData.fee") + number(fees, "resData.vat");
    payment.walletChange = -payment.amount - payment.fee;
    payment.rows = {{"Người nhận", account->holder},
                    {"Số tài khoản/số thẻ", account->number},
                    {"Ngân hàng", text(call.request, "details.bankShortName")}};
    if (const auto note = text(call.request, "content"); !note.isEmpty())
        payment.rows.append({"Ghi chú", note, "NOTE"});
    // Without a name to save under, the transfer needs no step on success.
    if (text(call.request, "saveName").isEmpty()) return;
    // Beneficiary and list are copied now, so the function does not depend on the call when it
    // runs. It looks at the list as it is at that moment: a number already there is not added
    // twice, while one removed earlier can be saved again under its new id.
    payment.onSuccess = [this, beneficiary = beneficiaryOf(call, *account), list = call.usual("Beneficiary_Bank")] {
        const auto known = itemWith(withChanges(member(list, "resData")), "paymentNo", text(beneficiary, "paymentNo"));
        if (known.is_null()) saved.push_back(beneficiary);
    };
}
