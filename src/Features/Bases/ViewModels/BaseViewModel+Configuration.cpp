#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "ZuvelaPay.h"

// Without a network the answer comes at once, but callers count on a later turn.
template <class Data>
static auto keepAndTell(std::function<void(const std::optional<Data>&)> keep, BaseViewModel::Callback<Data> callback) {
    return dataFor<Data>([=](const auto& data, const auto& error) {
        if (data || error) keep(data);
        DispatchQueue::main().async([=] { callback(data, error); });
    });
}

void BaseViewModel::getAppConfig(Callback<ResponseAppConfig> onComplete) {
    const auto keep = [](const auto& configuration) {
        if (configuration) ZPay::shared()->APP_CONFIG = configuration;
    };
    ApiService::APP_CONFIG().request(keepAndTell<ResponseAppConfig>(keep, std::move(onComplete)));
}

void BaseViewModel::getAppConfigTemplate(Callback<BaseAPIResponse::ResponseAppConfigTemplate> onComplete) {
    const auto keep = [](const auto& pages) { ZPay::shared()->APP_CONFIG_TEMPLATE = pages; };
    ApiService::APP_CONFIG_TEMPLATE().request(
        keepAndTell<BaseAPIResponse::ResponseAppConfigTemplate>(keep, std::move(onComplete)));
}
