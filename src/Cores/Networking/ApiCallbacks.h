#pragma once

#include "Cores/Networking/AppError.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Texts/StringError.h"
#include "ZuvelaPay.h"

#include <functional>

// Between the text that a call brings and callers who want its data:
//
//     ApiService::PROFILE().request(dataFor<ResponseProfile>([](const auto& profile, const auto& error) { ... }));

// Why there is no data. An answer that can't be read is an error as well, so that neither data nor error always means
// that nothing was sent.
inline std::optional<AppError> withoutData(const std::optional<QString>& body, const std::optional<AppError>& error) {
    if (!body) return error;
    return AppError{code_no_response_data, StringError::code(code_no_response_data, StringError::TypeError::resCode),
                    body};
}

template <class Data> auto dataFor(std::function<void(std::optional<Data>, std::optional<AppError>)> callback) {
    return [callback = std::move(callback)](const std::optional<QString>& body, const std::optional<AppError>& error) {
        const auto data = body ? responseWith<Data>(*body) : std::nullopt;
        callback(data, data ? std::nullopt : withoutData(body, error));
    };
}

// The data, or the error, or nothing.
template <class Data> auto anyFor(std::function<void(std::any)> callback) {
    return dataFor<Data>([callback = std::move(callback)](const auto& data, const auto& error) {
        callback(data ? std::any(*data) : error ? std::any(*error) : std::any());
    });
}

// Later work for the user who is signed in now, such as keeping an answer or sending the next request. Once another one
// has taken their place, only `otherwise` runs.
template <class Work> auto forPresentUser(Work work, std::function<void()> otherwise = {}) {
    const UserSession& user = *ZPay::shared().operator->();
    return [work = std::move(work), otherwise = std::move(otherwise), user](const auto&... values) {
        if (ZPay::shared()->isSameUser(user)) return work(values...);
        if (otherwise) otherwise();
    };
}

// Runs the hook before the callback, also without a network: there the sender runs its own last.
template <class Callback> auto after(std::function<void()> onComplete, Callback callback) {
    return [onComplete = std::move(onComplete), callback = std::move(callback)](const std::optional<QString>& body,
                                                                                const std::optional<AppError>& error) {
        if (onComplete) onComplete();
        callback(body, error);
    };
}
