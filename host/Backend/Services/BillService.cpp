/*
 * Looks bills up, lists the saved ones and marks them paid. "known" holds the bills themselves and
 * "saved" the order ids of those to list; loadSaved fills both from the usual answer on first use.
 * A new lookup adds a bill to "known" alone, and paying it also puts its id into "saved". Removing
 * takes away just the id, so the same bill can be found again.
 */
#include "Backend/Services/BillService.h"

#include "Backend/Services/PaymentService.h"

#include <QDateTime>
#include <QFileInfo>

static const Service::Registered<BillService> registered;

namespace {

void setAmount(Json& bill, qint64 amount) { bill["amount"] = bill["totalAmount"] = amount; }

// A child has its parent's logo.
void nameProvider(Json& bill, const Json& providers) {
    const auto id = text(bill, "providerId");
    for (const auto& parent : providers) {
        // A provider can stand at the top or among a parent's children. Name and logo are
        // therefore read from different places: the name from the match, the logo from the parent.
        const auto provider = text(parent, "id") == id ? parent : itemWith(member(parent, "child"), "id", id);
        if (provider.is_null()) continue;
        bill["providerName"] = text(provider, "name");
        bill["providerLogoUrl"] = text(parent, "providerLogoUrl");
    }
}

}

BillService::BillService(Services& services) : Service(services) {
    on("BillMySelf", &BillService::list);
    on("BillGet", &BillService::lookUp);
    on("BillRemove", [this](Call& call) {
        loadSaved(call);
        saved.removeAll(text(call.request, "orderId"));
    });
    const auto settleBill = [this](Call& call, PaymentEntry& payment) {
        // Whatever onSuccess was set before runs first. As BillPaymentService chains in the same
        // way, neither depends on which of them describes the payment first.
        payment.onSuccess = [this, others = payment.onSuccess, id = text(call.request, "orderId")] {
            if (others) others();
            markPaid(id);
        };
    };
    service<PaymentService>().describe({"BillPayWallet", "BillBonusPayWallet", "BillBonusPayWalletBiometric"},
                                       settleBill);
}

void BillService::loadSaved(Call& call) {
    // Loads once. A second load would bring removed bills back and forget payments.
    if (!known.is_null()) return;
    known = member(call.usual("BillMySelf"), "resData");
    for (const auto& bill : known) saved.append(text(bill, "orderId"));
}

void BillService::list(Call& call) {
    loadSaved(call);
    call.data() = Json::array();
    // Each saved id is that of a known bill, so the lookup finds one. Keep this when adding ids.
    for (const auto& id : std::as_const(saved)) call.data().push_back(itemWith(known, "orderId", id));
}

void BillService::lookUp(Call& call) {
    loadSaved(call);
    static const QStringList keys{"service", "providerId", "customerCode"};
    auto& bill = call.data();
    for (const auto& old : known) {
        // Service, provider and customer code must all match. The old bill is then returned with
        // its order id and present amount, so one that has been paid shows 0.
        if (!std::ranges::all_of(keys, [&](const auto& key) { return text(old, key) == text(call.request, key); }))
            continue;
        bill = old;
        return;
    }

    // The last digit of the customer code chooses the outcome, so "KH20417" asks for case 7. A
    // code that is empty or ends in a letter counts as 0.
    const int find = text(call.request, "customerCode").right(1).toInt();
    if (find == Refused) return call.refuse("404", "Không tìm thấy mã khách hàng");
    // Writes into the usual answer, so members not set here, such as the amount in the cases not
    // named below, keep its values.
    for (const auto& key : keys) bill[key.toStdString()] = text(call.request, key);
    bill["providerCode"] = text(bill, "providerId");
    bill["orderId"] = 'O' + call.serial;
    bill["billId"] = "HO" + call.serial;
    // fileName() keeps what follows the last slash, so "a/b" looks for the providers of "b".
    const auto providers = call.usual("BillProvider-" + QFileInfo(text(bill, "service")).fileName());
    nameProvider(bill, member(providers, "resData"));

    if (find != WithPackages) bill["packageList"] = Json::array();
    if (find == WithPackages || find == NothingDue) setAmount(bill, 0);
    if (find == Small) setAmount(bill, 5000);
    if (find == AboveBalance) setAmount(bill, 6200000);
    // Needed for the payment: markPaid searches "known" for the order id.
    known.push_back(bill);
}

void BillService::markPaid(const QString& orderId) {
    for (auto& bill : known) {
        if (text(bill, "orderId") != orderId) continue;
        setAmount(bill, 0);
        bill["lastUpdatedAt"] = QDateTime::currentDateTime().toString("yyyy-MM-dd HH:mm:ss");
        // A bill looked up and then paid joins the list here; one listed already keeps its place
        // and is not doubled.
        if (!saved.contains(orderId)) saved.append(orderId);
    }
}
