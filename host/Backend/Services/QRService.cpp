#include "Backend/Services/QRService.h"

#include "Backend/SampleCodes.h"
#include "Backend/Services/PaymentService.h"

static const Service::Registered<QRService> registered;

namespace {

std::optional<SampleCode> sampleOf(const Call& call) {
    for (const auto& sample : sampleCodes(call.phone()))
        if (sample.text == text(call.request, "qrInfo")) return sample;
    return std::nullopt;
}

Json recordOf(const Call& call, const SampleCode& sample) {
    auto record = member(call.usual("QRCodeParse91"), "resData");
    record.merge_patch(Json::parse(sample.parsed.toStdString()));
    return record;
}

void parse(Call& call) {
    const auto sample = sampleOf(call);
    if (!sample) return call.refuse("091", "Mã QR không hợp lệ");
    call.data() = recordOf(call, *sample);
}

void check(Call& call) {
    const auto sample = sampleOf(call);
    if (sample && sample->kind == SampleCode::Expired) return call.refuse("090", "Mã QR đã hết hạn");
    call.data() = {{"qrInfor", text(call.request, "qrInfo")}, {"amount", number(call.request, "amount")}};
}

void describePayment(Call& call, PaymentEntry& payment) {
    const auto sample = sampleOf(call);
    if (!sample) return;
    payment.serviceCode = "MERCHANT_VNPAY";
    payment.title = "Thanh toán quét QR";
    payment.rows.append({"Thanh toán cho", text(recordOf(call, *sample), "merchantName")});
}

}

QRService::QRService(Services& services) : Service(services) {
    on("QRCodeParse91", parse);
    on("QRCodeCheck92", check);
    service<PaymentService>().describe({"QRPaymentPay93", "QRPaymentPayWithBank", "BiometricQR", "BiometricQRBank"},
                                       describePayment);
}
