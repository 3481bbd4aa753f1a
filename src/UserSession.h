#pragma once

#include "Supports/Extensions/String+Phone.h"

#include <optional>

// Whom the host has signed in, as one value: an entry point replaces it as a whole. A request leaves with the session
// that it was made in. If another user's has taken its place when the answer comes, that is dropped, so that nobody's
// name or money gets into another's session.
struct UserSession {
    QString phone; // as the host gave it
    std::optional<QString> BEAR_TOKEN;
    std::optional<QString> CLIENT_KEY;
    std::optional<QString> TENANT_ID;

    // Also with a new token.
    bool isSameUser(const UserSession& other) const {
        return formatPhoneWithoutCountryCode(phone) == formatPhoneWithoutCountryCode(other.phone) &&
               CLIENT_KEY == other.CLIENT_KEY && TENANT_ID == other.TENANT_ID;
    }
};
