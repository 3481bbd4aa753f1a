#pragma once

#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Supports/Router/WireframeService.h"

// Opens the amount entry for one of the latest recipients, unless that is the user.
void openLatestRecipient(const ResponseGetContact& contact, const WireframeService::Delegate& opener);

bool isOwnNumber(const std::optional<QString>& phoneNumber); // by the profile
void showOwnNumberAlert();
