#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "ZuvelaPay.h"

// Without a network the answer comes at once, but callers count on a later turn.
template <class Data> static auto onLaterTurn(BaseViewModel::Callback<Data> callback) {
    return dataFor<Data>([callback = std::move(callback)](const auto& data, const auto& error) {
        DispatchQueue::main().async([=] { callback(data, error); });
    });
}

void BaseViewModel::getAppConfig(Callback<ResponseAppConfig> onComplete) {
    ApiService::APP_CONFIG().request(
        onLaterTurn<ResponseAppConfig>([onComplete](const auto& configuration, const auto& error) {
            if (configuration) ZPay::shared()->APP_CONFIG = configuration;
            onComplete(configuration, error);
        }));
}

void BaseViewModel::getAppConfigTemplate(Callback<BaseAPIResponse::ResponseAppConfigTemplate> onComplete) {
    ApiService::APP_CONFIG_TEMPLATE().request(
        onLaterTurn<BaseAPIResponse::ResponseAppConfigTemplate>([onComplete](const auto& pages, const auto& error) {
            ZPay::shared()->APP_CONFIG_TEMPLATE = pages;
            onComplete(pages, error);
        }));
}
