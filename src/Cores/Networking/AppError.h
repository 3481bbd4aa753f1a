#pragma once

#include <QString>
#include <optional>

// What a failed call hands to its callback. The code is one of those below, or the server's own `resCode`.
struct AppError {
    QString errorCode;
    std::optional<QString> errMessage;
    std::optional<QString> rawResponse;
};

inline const QString code_unknow = QStringLiteral("unknow");
inline const QString code_network = QStringLiteral("network");
inline const QString code_no_response_data = QStringLiteral("400");
inline const QString code_token_expire = QStringLiteral("401");
inline const QString code_ssl_pinning = QStringLiteral("402");
