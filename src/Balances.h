#pragma once

#include "Cores/Networking/AppError.h"
#include "Platform/Foundation/NSObject.h"

#include <array>

// What the user's wallets hold, as far as the flow knows.
//
//     sourceLine->showWallet(heldBalance());                // the main wallet's, at once; none while it isn't known
//     balances().load(whileOpen([this](const auto& balance, const auto& error) { ... }));
//
// The road of a payment tells when money may have moved. The last balance can still be shown then, but is old. One that
// fails to load isn't known any more; BaseViewController::showModalBalanceUpdating offers to load it again.
class Balances : public NSObject {
public:
    enum Wallet { Main, Bonus };
    // With neither, nothing was sent: there is no network.
    using Callback = std::function<void(std::optional<qint64> balance, std::optional<AppError> error)>;

    std::optional<qint64> held(Wallet wallet = Main) const { return wallets[wallet].balance; }
    void load(const Callback& callback, Wallet wallet = Main);
    void need(const Callback& callback, Wallet wallet = Main); // loads only what is old or not known

    void expire() { ++moves; }
    void take(std::optional<qint64> balance, Wallet wallet = Main) { wallets[wallet] = {balance, moves}; }
    // What a transaction has left in the main wallet, if its balance is known. What is no integer changes nothing.
    void takeLast(const std::optional<QString>& lastBalance);

    static bool hasBonusWallet(); // the user

private:
    struct Known {
        std::optional<qint64> balance;
        int knownSince = 0;
    };
    std::array<Known, 2> wallets;
    int moves = 0; // of money
};

Balances& balances(); // of the flow that runs
inline std::optional<qint64> heldBalance() { return balances().held(); }
