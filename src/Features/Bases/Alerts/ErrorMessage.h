#pragma once

#include "Cores/Networking/AppError.h"
#include "Supports/Texts/String+Texts.h"

// An expired token and a failed key check bring the kit's own notice: a screen adds none.
inline bool isLeftToTheKit(const std::optional<AppError>& error) {
    return error && (error->errorCode == code_token_expire || error->errorCode == code_ssl_pinning);
}

// What to tell the user of a call that has failed: the error's own message, else the general one.
inline QString messageOf(const std::optional<AppError>& error) {
    return error && error->errMessage ? *error->errMessage : String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
}
