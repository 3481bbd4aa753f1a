#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/BaseResponse.h"

#include <benchmark/benchmark.h>

namespace {

// A list of these, long enough to fill `bytes`.
QByteArray list(const QByteArray& element, qsizetype bytes) {
    return "[" + (element + ",").repeated(bytes / element.size()) + element + "]";
}

// The answer to a configuration request, of 1 MB, most of it in the lists that grow with the services on offer.
QByteArray answer() {
    const QByteArray entry = R"("order":"12","name":"Thanh toán tiền điện","nameEn":"Electricity bill",)"
                             R"("service":"BILL_ELECTRIC","status":"ACTIVE","type":"BILL")";
    const QByteArray catalogue =
        R"({"name":"Thanh toán tiền điện","service":"BILL_ELECTRIC","icon":"https://host.example/icons/electric.png"})";
    const QByteArray topic = R"({"id":"bill","topic":"Hoá đơn","services":["BILL"],"issues":["Chưa gạch nợ","Khác"]})";
    const QByteArray screen = "{" + entry + R"(,"subSerivce":)" + list("{" + entry + "}", 1000) + "}";
    return R"({"resCode":"000","resData":{"features":{},"service":)" + list(catalogue, 250000) + R"(,"mainScreen":)" +
           list(screen, 250000) + R"(,"detailScreen":)" + list(screen, 250000) + R"(,"ticketSupportScreen":)" +
           list(topic, 250000) + "}}";
}

void decodeAppConfig(benchmark::State& state) {
    const auto text = answer();
    for (auto _ : state) {
        const auto response = JSON::decode<BaseResponse<ResponseAppConfig>>(text);
        if (!response || !response->resData) return state.SkipWithError("does not read");
    }
    state.SetBytesProcessed(state.iterations() * text.size());
}
BENCHMARK(decodeAppConfig)->Unit(benchmark::kMillisecond);

}
