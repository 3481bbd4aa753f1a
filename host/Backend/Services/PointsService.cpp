#include "Backend/Services/PointsService.h"

#include "Backend/Services/PaymentService.h"

static const Service::Registered<PointsService> registered;

static qint64 priceOf(qint64 amount) {
    return (amount + PointsService::dongPerPoint - 1) / PointsService::dongPerPoint;
}

static void addToSources(Call& call) {
    if (call.query.value("merchantId").isEmpty()) return;
    call.data().push_back(
        {{"id", "ORVANE"}, {"cardType", "POINT"}, {"channelId", "ZUVELAPAY"}, {"active", true}, {"status", "ACTIVE"}});
}

PointsService::PointsService(Services& services) : Service(services) {
    after("ZPAY_LIST_SOF_PAYMENT", addToSources);
    on("ORVANE_EXCHANGE", &PointsService::quote);
    service<PaymentService>().describe({"QRPaymentPay93", "BiometricQR", "ORVANE_PAY"},
                                       std::bind_front(&PointsService::describePayment, this));
}

void PointsService::quote(Call& call) {
    call.data().update({{"maxPoint", priceOf(number(call.request, "amount"))},
                        {"availablePoint", points},
                        {"ratioExchange", dongPerPoint}});
}

void PointsService::describePayment(Call& call, PaymentEntry& payment) {
    if (member(call.request, "method.point").is_null()) return;
    const auto price = priceOf(payment.amount);
    if (price > points) return call.refuse("028", "Số điểm không đủ để thực hiện giao dịch");
    payment.source = "Tài khoản Orvane";
    payment.walletChange = 0;
    payment.onSuccess = [this, price] { points -= price; };
}
