/*
 * Keeps each wallet's balance together with the count of money moves at which it was known. A
 * balance is current while that count equals `moves`; otherwise `need` loads it again.
 */
#include "Balances.h"

#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "ZuvelaPay.h"

// A move of money while the request is out leaves its answer old.
void Balances::load(const Callback& callback, Wallet wallet) {
    const auto loaded = [=, this, asked = moves](const auto& answer, const std::optional<AppError>& error) {
        const auto balance = answer ? std::optional(answer->balance) : std::nullopt;
        // An answer asked for at move 3 is stored as of 3 even if `moves` is 4 by now, so it stays
        // old. It is dropped if a later balance is already held, though the callback still gets
        // it.
        if (asked >= wallets[wallet].knownSince) wallets[wallet] = {balance, asked};
        callback(balance, error);
    };
    const auto& operation = wallet == Bonus ? ApiService::SUB_BALANCE : ApiService::BALANCE;
    operation().request(dataFor<ResponseAccountBalance>(retained(this, loaded)));
}

void Balances::need(const Callback& callback, Wallet wallet) {
    const auto& [balance, knownSince] = wallets[wallet];
    if (!balance || knownSince != moves) return load(callback, wallet);
    callback(balance, std::nullopt);
}

void Balances::takeLast(const std::optional<QString>& lastBalance) {
    // Blanks around the number are refused here, as the conversion would ignore them.
    if (!held() || !lastBalance || *lastBalance != lastBalance->trimmed()) return;
    bool isInteger = false;
    const auto balance = lastBalance->toLongLong(&isInteger);
    if (isInteger) take(balance);
}

bool Balances::hasBonusWallet() {
    const auto& profile = ZPay::shared()->userProfile;
    return profile && profile->subAccountList && !profile->subAccountList->isEmpty();
}

Balances& balances() { return *ZPay::shared()->flow->balances; }
