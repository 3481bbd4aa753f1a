#include "Backend/Services/WalletTransferService.h"

#include "Backend/Services/PaymentService.h"

static const Service::Registered<WalletTransferService> registered;

namespace {

// By phone number. The last one is not in the sample address book.
const QMap<QString, QString> owners{{"0901234567", "NGUYỄN VĂN AN"},
                                    {"0912345678", "TRẦN THỊ BÌNH"},
                                    {"0987654321", "LÊ THỊ CHI"},
                                    {"0977000111", "HOÀNG MINH ĐỨC"},
                                    {"0909888777", "ĐỖ THU GIANG"}};

void search(Call& call) {
    const auto phone = call.query.value("phone");
    call.data() = {{"userId", phone}};
    if (owners.contains(phone))
        call.data().update({{"walletId", "W" + phone}, {"fullName", owners[phone]}, {"status", "ACTIVE"}});
}

void describe(Call& call, PaymentEntry& payment) {
    const auto phone = text(call.request, "toUserId");
    if (!owners.contains(phone)) return call.refuse("028", "Số điện thoại chưa có ví");
    if (call.operation == "ZPayTransfer") { // whose amount includes the fee
        const auto quote = call.usual("TransactionFee");
        payment.fee = number(quote, "resData.fee") + number(quote, "resData.vat");
    }
    payment.rows = {{"Người nhận", owners[phone]}, {"Số điện thoại", phone}};
    if (const auto note = text(call.request, "content"); !note.isEmpty())
        payment.rows.append({"Ghi chú", note, "NOTE"});
}

}

WalletTransferService::WalletTransferService(Services& services) : Service(services) {
    on("SEARCH_PHONE", search);
    on("UPLOAD_CONTACT", [this](Call& call) { uploaded = call.request; });
    on("GET_CONTACT", &WalletTransferService::listContacts);
    service<PaymentService>().describe({"ZPayTransfer", "BiometricTransfer"}, describe);
}

void WalletTransferService::listContacts(Call& call) {
    call.data() = uploaded;
    for (auto& contact : call.data())
        if (const auto phone = text(contact, "phoneNumber"); owners.contains(phone))
            contact.update({{"customerName", owners[phone]}, {"walletId", "W" + phone}});
}
