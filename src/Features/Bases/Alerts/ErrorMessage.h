#pragma once

#include "Cores/Networking/KitWideError.h"
#include "Supports/Texts/String+Texts.h"

// What to tell the user of a call that has failed: the error's own message, else the general one.
inline QString messageOf(const std::optional<AppError>& error) {
    return error && error->errMessage ? *error->errMessage : String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
}
