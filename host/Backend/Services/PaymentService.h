#pragma once

#include "Backend/Services/PaymentEntry.h"
#include "Backend/Services/Service.h"

// The way of every payment: first request, PIN or Face ID, the bank's OTP or page, the end.
//
// The last two digits of the amount choose that end; see Ending. A service says what is special about its payments:
//
//     service<PaymentService>().describe({"PARCEL_PAY", "PARCEL_PAY_BIOMETRIC"}, [this](Call& call, PaymentEntry&
//     payment) {
//         payment.serviceCode = "PARCEL";
//         payment.rows = {{"Mã vận đơn", text(call.request, "id")}};
//         payment.onSuccess = [this, id = text(call.request, "id")] { paid.append(id); };
//     });
class PaymentService : public Service {
public:
    explicit PaymentService(Services& services);

    enum Ending {
        RefusedAtOnce = 1, // the first request, with "028"
        RefusedAtLast,     // the last confirming request, likewise
        Fails,
        PendingTwice,
        PendingForGood,
        LineBreaks,     // paid all the same
        TimesOut,       // paid, but answered with "900"
        UnknownAtFirst, // paid, but the first look-up gives "906"
    };

    // Gets the first request, and the payment as far as its amount and its bank tell. It may refuse the call.
    using Description = std::function<void(Call&, PaymentEntry&)>;
    void describe(const QStringList& operations, const Description& description);

    // Whether a payment waits for the PIN under this code, or for the OTP under this number.
    bool awaits(const QString& step) const { return waiting.contains(step); }
    // Those that were accepted, oldest first.
    const QList<PaymentEntry>& payments() const { return accepted; }
    const PaymentEntry* find(const QString& traceNumber) const;
    // As find, but a payment that takes its time comes a step nearer to its end.
    const PaymentEntry* lookUp(const QString& traceNumber);
    // What the user said on the bank's page. Only the first answer counts.
    void answerAtBank(const QString& traceNumber, bool isConfirmed);

    // A request tells of the paying bank in its method, or beside its other members.
    static const Json& bankOf(const Json& request);

private:
    void open(Call& call);
    PaymentEntry paymentOf(Call& call) const;
    void confirmPin(Call& call);
    void confirmOtp(Call& call);
    void proceed(Call& call, PaymentEntry payment);
    void accept(Call& call, PaymentEntry payment);
    void conclude(PaymentEntry& payment);
    void succeed(PaymentEntry& payment);
    bool isCovered(const PaymentEntry& payment) const;

    QMap<QString, QList<Description>> descriptions; // by first request
    QMap<QString, PaymentEntry> waiting;            // by step
    QList<PaymentEntry> accepted;
};
