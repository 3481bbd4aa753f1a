#pragma once

#include "Cores/Networking/KitWideError.h"
#include "Supports/Texts/String+Texts.h"

// What to tell the user of a call that has failed: the error's own message, else the general one. Without an error
// there was no network. The kit's own alert says the same then, and the two show as one.
inline QString messageOf(const std::optional<AppError>& error) {
    if (!error) return String::notConnection();
    return error->errMessage.value_or(String::da_co_loi_xay_ra_vui_long_thu_lai_sau());
}
