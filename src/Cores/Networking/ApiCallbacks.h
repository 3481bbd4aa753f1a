#pragma once

#include "Cores/Networking/AppError.h"
#include "Supports/Extensions/JsonUtils.h"

#include <functional>

// Between the text that a call brings and callers who want its data:
//
//     ApiService::PROFILE().request(dataFor<ResponseProfile>([](const auto& profile, const auto& error) { ... }));

// Why there is no data. An answer that can't be read is an error as well, so that neither data nor error always means
// that nothing was sent.
inline std::optional<AppError> withoutData(const std::optional<QString>& body, const std::optional<AppError>& error) {
    return body ? AppError{code_no_response_data, std::nullopt, body} : error;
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
