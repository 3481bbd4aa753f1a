/*
 * Fetches the app's configuration and its template pages, puts them into the ZPay session and then
 * passes them to the caller on the main queue. The session is written first, so a callback can
 * already read the new values there.
 */
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "ZuvelaPay.h"

// Without a network the answer comes at once, but callers count on a later turn.
template <class Data> static auto onLaterTurn(BaseViewModel::Callback<Data> callback) {
    // Data and error are references that end with this call, so the inner lambda copies them for
    // the later turn.
    return dataFor<Data>([callback = std::move(callback)](const auto& data, const auto& error) {
        DispatchQueue::main().async([=] { callback(data, error); });
    });
}

void BaseViewModel::getAppConfig(Callback<ResponseAppConfig> onComplete) {
    const auto keep = forPresentUser([](const auto& configuration) {
        if (configuration) ZPay::shared()->APP_CONFIG = configuration;
    });
    ApiService::APP_CONFIG().request(onLaterTurn<ResponseAppConfig>([=](const auto& configuration, const auto& error) {
        keep(configuration);
        onComplete(configuration, error);
    }));
}

void BaseViewModel::getAppConfigTemplate(Callback<BaseAPIResponse::ResponseAppConfigTemplate> onComplete) {
    // Has no test, unlike the configuration above: a failed load empties the kept pages, while a
    // failed configuration load leaves the old one.
    const auto keep = forPresentUser([](const auto& pages) { ZPay::shared()->APP_CONFIG_TEMPLATE = pages; });
    ApiService::APP_CONFIG_TEMPLATE().request(
        onLaterTurn<BaseAPIResponse::ResponseAppConfigTemplate>([=](const auto& pages, const auto& error) {
            keep(pages);
            onComplete(pages, error);
        }));
}
