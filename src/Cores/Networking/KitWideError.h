#pragma once

#include "Cores/Networking/AppError.h"

// An expired token and a failed key check reach every screen as events: whoever sent the request shows nothing.
inline bool isLeftToTheKit(const std::optional<AppError>& error) {
    return error && (error->errorCode == code_token_expire || error->errorCode == code_ssl_pinning);
}
