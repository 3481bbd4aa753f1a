#pragma once

#include "Cores/Networking/AppError.h"

#include <functional>

// The session's list of supported banks. It is good until the profile names another version of it.
//
//     if (SupportedBanks::areCurrent()) return showBanks();
//     SupportedBanks::load(whileOpen([this](const auto& error) { showBanks(); }));
namespace SupportedBanks {

bool areCurrent(); // a list that was loaded without a version counts as that
// Notes the profile's version with the new list. After an error the session keeps the old one.
void load(std::function<void(const std::optional<AppError>& error)> then = nullptr);

}
