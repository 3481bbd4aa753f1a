#pragma once

#include <array>

// Whom the stand-in back end takes the caller for. The first three have no verified identity and no bank.
enum class User {
    New,
    UnderReview,
    Rejected,
    Verified,
    WithoutBank,
    CardOnly,
    WithBonusWallet,
    NotActivated,
    WithoutPin
};

struct NamedUser {
    User user;
    const char* name;
};

inline constexpr auto allUsers = std::to_array<NamedUser>({
    {User::Verified, "verified"},
    {User::New, "new"},
    {User::UnderReview, "under review"},
    {User::Rejected, "rejected"},
    {User::WithoutBank, "without a bank"},
    {User::CardOnly, "card only"},
    {User::WithBonusWallet, "with a bonus wallet"},
    {User::NotActivated, "wallet not activated"},
    {User::WithoutPin, "no PIN yet"},
});
