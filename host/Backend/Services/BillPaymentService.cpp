/*
 * Describes payments of bills, airtime and data packs for PaymentService, which gets one describer
 * for the bill calls and one for the packs. Each fills in the service, the title and the rows from
 * the request and then lets useBonusWallet take the bonus share off what the wallet pays. The
 * bonus balance itself changes later, when the payment succeeds.
 */
#include "Backend/Services/BillPaymentService.h"

#include "Backend/Services/PaymentService.h"
#include "Backend/Services/WalletService.h"

static const Service::Registered<BillPaymentService> registered;

BillPaymentService::BillPaymentService(Services& services) : Service(services) {
    auto& payments = service<PaymentService>();
    payments.describe({"BillPayWallet", "BillBonusPayWallet", "BillBonusPayWalletBiometric"},
                      std::bind_front(&BillPaymentService::describeBill, this));
    payments.describe({"TopupMobilPay"}, std::bind_front(&BillPaymentService::describePack, this));
}

void BillPaymentService::describeBill(Call& call, PaymentEntry& payment) {
    const auto& details = member(call.request, "details");
    payment.serviceCode = text(call.request, "service");
    payment.title = "Thanh toán hoá đơn";
    payment.rows = {{"Nhà cung cấp", text(details, "provider")},
                    {"Mã khách hàng", text(details, "customerCode")},
                    {"Tên khách hàng", text(details, "customerName")}};
    useBonusWallet(call, payment);
}

void BillPaymentService::describePack(Call& call, PaymentEntry& payment) {
    payment.serviceCode = text(call.request, "service");
    // Other services than TOPUP_DATA are shown as airtime, in the title and in the label of the
    // last row.
    const bool isData = payment.serviceCode == "TOPUP_DATA";
    payment.title = isData ? "Nạp 3G/4G" : "Nạp tiền điện thoại";
    payment.rows = {{"Số điện thoại", text(call.request, "topupPhone")},
                    {"Nhà mạng", text(call.request, "details.topupProviderName")},
                    {isData ? "Gói nạp" : "Mệnh giá", text(call.request, "details.topupPackage")}};
    useBonusWallet(call, payment);
}

// It pays as much as it holds, and the wallet or the bank the rest.
void BillPaymentService::useBonusWallet(const Call& call, PaymentEntry& payment) {
    if (!flag(call.request, "method.subAccount")) return;
    auto& wallet = service<WalletService>();
    // Fixed here and not on success, so the amount shown and the amount taken agree. With 20000 in
    // the bonus wallet and 50000 to pay, the share is 20000, and a walletChange of -50000 becomes
    // -30000. When a bank pays, walletChange stays as it was.
    const auto share = std::min(wallet.bonusBalance, payment.amount);
    if (payment.bankID.isEmpty()) payment.walletChange += share;
    // An earlier onSuccess is kept and called after the deduction; plain assignment would lose it,
    // and BillService sets one for the same bill calls. The wallet is held by reference, so its
    // service must outlive the payment.
    payment.onSuccess = [&wallet, share, then = payment.onSuccess] {
        wallet.bonusBalance -= share;
        if (then) then();
    };
}
