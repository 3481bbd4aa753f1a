#pragma once

#include <QString>
#include <optional>

// What a failed call hands to its callback. The code is one of those below, or the server's own `resCode`.
struct AppError {
    QString errorCode;
    std::optional<QString> errMessage;
    std::optional<QString> rawResponse;
};

// A call has succeeded when an answer came and carries no error. Without a network there is neither, and nothing was
// done.
template <class Answer> bool hasSucceeded(const Answer& answer, const std::optional<AppError>& error) {
    return answer.has_value() && !error;
}

inline const QString code_unknow = QStringLiteral("unknow");
inline const QString code_network = QStringLiteral("network");
inline const QString code_no_response_data = QStringLiteral("400");
inline const QString code_token_expire = QStringLiteral("401");
inline const QString code_ssl_pinning = QStringLiteral("402");
