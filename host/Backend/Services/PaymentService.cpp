/*
 * Takes payments from the first request to their end, which the last two digits of the amount
 * choose. open() builds an entry, lets the descriptions fill it in and parks it in waiting until
 * confirmPin; proceed() may park it again for the bank's OTP, which confirmOtp takes. accept()
 * gives the final answer and puts the entry into accepted, where find and lookUp see it. Money
 * moves only in succeed(), reached at once, after the bank's page, or by a later look-up.
 */
#include "Backend/Services/PaymentService.h"

#include "Backend/Services/BankPageService.h"
#include "Backend/Services/CardService.h"
#include "Backend/Services/WalletService.h"
#include <QDateTime>

static const Service::Registered<PaymentService> registered;

namespace {

// What the first requests of one kind have in common.
struct Kind {
    const char* serviceCode;
    const char* title;
    QStringList firstRequests;
};

const Kind kinds[] = {
    {"CASHIN",
     "Nạp tiền vào ví",
     {"ZPAY_TOPUP", "ZPAY_TOPUP_WITH_OTP", "ZPAY_TOPUP_NAPAS", "ZPAY_TOPUP_NAPAS_FASTPAY", "BiometricTopup",
      "BiometricTopupWithOtp", "BiometricTopupNapas", "BiometricTopupNapasFastPay"}},
    {"CASHOUT", "Rút tiền về ngân hàng", {"ZPayWithdraw", "BiometricWithdraw"}},
    {"TRANSFER_MONEY", "Chuyển tiền", {"ZPayTransfer", "BiometricTransfer", "transfer_ibft"}},
    {"PAYMENT",
     "Thanh toán",
     {"ZPAY_PAYMENT_EWALLET", "ZPAY_PAYMENT_HDBANK", "BiometricPayment", "BiometricPaymentBank", "ORVANE_PAY",
      "QRPaymentPay93", "QRPaymentPayWithBank", "BiometricQR", "BiometricQRBank", "MERCHANT_PAYMENT_WITH_EWALLET",
      "MERCHANT_PAYMENT_WITH_BANK", "BiometricZJPayment", "BiometricZJPaymentBank"}},
};

const QString notCovered = "Số dư ví không đủ để thực hiện giao dịch";
const QString declined = "Giao dịch bị từ chối. Vui lòng thử lại sau";

// An amount of 50012 has the ending 12. Fees don't count, as they are not part of the amount.
int endingOf(const PaymentEntry& payment) { return int(payment.amount % 100); }

Json numbersOf(const PaymentEntry& payment) {
    const auto& number = payment.traceNumber;
    return {{"transactionId", "T" + number}, {"traceNumber", number}, {"auditNumber", "A" + number}};
}

// Some top-ups name their bank only in the code "LOADCASH FROM APB".
QString bankIdOf(const Json& request) {
    const auto id = text(PaymentService::bankOf(request), "bankId");
    // A code without " FROM " gives "", and paymentOf then lets the wallet pay.
    return id.isEmpty() ? text(request, "transactionCode").section(" FROM ", 1) : id;
}

// A top-up and a withdrawal move money between the bank and the wallet.
void applyKind(const Kind& kind, const Call& call, PaymentEntry& payment) {
    payment.serviceCode = kind.serviceCode;
    payment.title = kind.title;
    // The bank pays here, so paymentOf has left the change at 0; the top-up adds the amount.
    if (payment.serviceCode == "CASHIN") payment.walletChange = payment.amount;
    if (payment.serviceCode != "CASHOUT") return;
    // The request names the bank that receives the money, which paymentOf takes for the paying
    // one. The wallet pays instead, and the bank has nothing to confirm. The fee is only shown: a
    // withdrawal of 200000 changes the balance by -200000.
    payment.walletChange = -payment.amount;
    payment.bankStep = PaymentEntry::BankStep::None;
    const auto fees = call.usual("TransactionFee");
    payment.fee = number(fees, "resData.fee") + number(fees, "resData.vat");
}

}

PaymentService::PaymentService(Services& services) : Service(services) {
    // The lambdas may hold a reference to the kind, because the table lives as long as the
    // program.
    for (const auto& kind : kinds)
        describe(kind.firstRequests, [&kind](Call& call, PaymentEntry& payment) { applyKind(kind, call, payment); });
    for (const char* name : {"CONFIRM_PASSCODE_TRANSACTION", "QRPaymentPayVerify931", "BillVerify", "TopupMobilVerify"})
        on(name, &PaymentService::confirmPin);
    for (const char* name : {"ZPAY_TOPUP_VERIFY_OTP", "ZPayTransferConfirmOtp", "ZPAY_PAYMENT_HDBANK_CONFIRM_OTP",
                             "QR_PAYMENT_HDBANK_CONFIRM_OTP", "MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP", "BillVerifyOTP",
                             "TopupMobilVerifyOTP"})
        on(name, &PaymentService::confirmOtp);
    on("TransactionFee", [](Call& call) {
        // Topping up is free; other codes keep the fees of the file.
        if (call.query.value("transactionCode") == "CASHIN") call.data() = {{"fee", 0}, {"vat", 0}};
    });
}

void PaymentService::describe(const QStringList& operations, const Description& description) {
    for (const auto& operation : operations) {
        // Several services may describe one operation, but its handler is registered only with the
        // first description.
        if (!descriptions.contains(operation)) on(operation, &PaymentService::open);
        descriptions[operation].append(description);
    }
}

const Json& PaymentService::bankOf(const Json& request) {
    const auto& bank = member(request, "method.bank");
    // The result refers into the request, or is the request itself when it has no such part, so it
    // must not outlive it.
    return bank.is_null() ? request : bank;
}

void PaymentService::open(Call& call) {
    auto payment = paymentOf(call);
    for (const auto& description : descriptions.value(call.operation)) {
        description(call, payment);
        // A description may have refused the call; nothing has been stored yet.
        if (call.isRefused) return;
    }
    if (endingOf(payment) == RefusedAtOnce) return call.refuse("028", declined);
    // Checked after the descriptions, since they can change what the wallet pays.
    if (!isCovered(payment)) return call.refuse("028", notCovered);

    const auto code = text(call.data(), "authCode");
    // Without a code in the file's answer there is no PIN to wait for, and a biometric request has
    // had its signature checked before this handler.
    if (code.isEmpty() || text(call.request, "authMode") == "BIOMETRIC") return proceed(call, payment);
    waiting[code] = payment;
}

PaymentEntry PaymentService::paymentOf(Call& call) const {
    PaymentEntry payment{.amount = number(call.request, "amount"), .bankID = bankIdOf(call.request)};
    // Without a bank the wallet pays. With one, the wallet's change stays 0 unless a description
    // sets it.
    if (payment.bankID.isEmpty()) {
        payment.walletChange = -payment.amount;
        return payment;
    }
    payment.source = service<CardService>().nameOfSource(call, payment.bankID);
    if (payment.bankID != "BIDV")
        payment.bankStep = payment.bankID == "HDB" ? PaymentEntry::BankStep::Otp : PaymentEntry::BankStep::Page;
    return payment;
}

void PaymentService::confirmPin(Call& call) {
    const auto code = text(call.request, "authCode");
    // take() makes a repeated confirmation find nothing, so it can't pay twice.
    if (awaits(code)) return proceed(call, waiting.take(code));
    call.data() = {{"authCode", code}}; // the PIN was asked for by itself
}

void PaymentService::confirmOtp(Call& call) {
    const auto step = text(bankOf(call.request), "transactionId");
    // Without a waiting entry the payment is read from this request alone. No description runs for
    // it, so it keeps the general title and code.
    accept(call, awaits(step) ? waiting.take(step) : paymentOf(call));
}

// The user has proved himself. The partner bank wants an OTP as well.
void PaymentService::proceed(Call& call, PaymentEntry payment) {
    if (payment.bankStep != PaymentEntry::BankStep::Otp) return accept(call, payment);
    // The number is given already here, because the transactionId made from it is the key of the
    // wait: in call 42 the entry waits under "T42".
    payment.traceNumber = call.serial;
    auto data = numbersOf(payment);
    data["bankId"] = payment.bankID;
    data["rrn"] = "R" + call.serial;
    waiting[text(data, "transactionId")] = payment;
    call.answer = {{"resCode", "100"}, {"errMessage", "Vui lòng nhập mã OTP"}, {"resData", data}};
}

// Answers the last confirming request.
void PaymentService::accept(Call& call, PaymentEntry payment) {
    const int ending = endingOf(payment);
    if (ending == RefusedAtLast) return call.refuse("028", declined);
    // Checked again, because other payments may have changed the balance since open().
    if (!isCovered(payment)) return call.refuse("028", notCovered);

    if (payment.traceNumber.isEmpty()) payment.traceNumber = call.serial; // else it came with the OTP
    payment.date = QDateTime::currentDateTime().toString("HH'h'mm - dd/MM/yyyy");
    // An answer that gets lost can't bring a page.
    payment.isAtBank = payment.bankStep == PaymentEntry::BankStep::Page && ending != LineBreaks && ending != TimesOut;
    call.data() = numbersOf(payment);
    if (payment.isAtBank)
        BankPageService::addForm(call, payment);
    else
        conclude(payment);
    accepted.append(payment);

    // In both cases the payment is already accepted and concluded, and only its answer is lost or
    // replaced. The app has to look it up to learn the end.
    call.isCut = ending == LineBreaks;
    if (ending == TimesOut) call.refuse("900", "Giao dịch đang được xử lý");
}

void PaymentService::answerAtBank(const QString& traceNumber, bool isConfirmed) {
    const auto payment = std::ranges::find(accepted, traceNumber, &PaymentEntry::traceNumber);
    // exchange() clears the mark while reading it, so only the first answer from the bank's page
    // counts.
    if (payment == accepted.end() || !std::exchange(payment->isAtBank, false)) return;
    if (isConfirmed) return conclude(*payment);
    payment->status = "FAIL";
    payment->errMessage = "Giao dịch đã bị huỷ tại ngân hàng";
}

void PaymentService::conclude(PaymentEntry& payment) {
    const int ending = endingOf(payment);
    // The status stays PENDING and no money moves. lookUp may end the first of these later; the
    // other stays so.
    if (ending == PendingTwice || ending == PendingForGood) return;
    if (ending != Fails) return succeed(payment);
    payment.status = "FAIL";
    payment.errMessage = declined;
}

void PaymentService::succeed(PaymentEntry& payment) {
    // Must run once for a payment, as it moves the balance and calls onSuccess. conclude() is
    // reached once, and lookUp() asks for PENDING first.
    payment.status = "SUCCESS";
    service<WalletService>().balance += payment.walletChange;
    if (payment.onSuccess) payment.onSuccess();
}

bool PaymentService::isCovered(const PaymentEntry& payment) const {
    return service<WalletService>().balance + payment.walletChange >= 0;
}

// Looks without counting, unlike lookUp, so it can't change how a payment ends.
const PaymentEntry* PaymentService::find(const QString& traceNumber) const {
    const auto payment = std::ranges::find(accepted, traceNumber, &PaymentEntry::traceNumber);
    return payment == accepted.end() ? nullptr : &*payment;
}

const PaymentEntry* PaymentService::lookUp(const QString& traceNumber) {
    const auto payment = std::ranges::find(accepted, traceNumber, &PaymentEntry::traceNumber);
    if (payment == accepted.end()) return nullptr;
    // Queries don't count while the bank's page is open.
    if (payment->isAtBank) return &*payment;
    ++payment->lookUps;
    if (endingOf(*payment) == UnknownAtFirst && payment->lookUps == 1) return nullptr;
    // Two counted queries answer PENDING and the third succeeds. The test of the status keeps a
    // payment that was cancelled at the bank from succeeding after all.
    if (endingOf(*payment) == PendingTwice && payment->lookUps == 3 && payment->status == "PENDING") succeed(*payment);
    return &*payment;
}
