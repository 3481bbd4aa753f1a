#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

// What the receiving bank asks of the number of a card or of an account.
class BankNumberRules {
public:
    BankNumberRules() = default; // without a bank: no card is right, and every account
    explicit BankNumberRules(const ResponseSupportBankList::BankData& bank);

    const QStringList& binCodes() const { return bins; }
    qint64 maxCardDigits() const { return maxLengthBankCard; }
    // The first six digits of a card of this bank.
    std::optional<QString> binOf(const QString& card) const;

    // What to tell the user; empty when nothing speaks against the number.
    QString cardObjection(const QString& card) const;
    QString accountObjection(const QString& account) const;

private:
    QString lengthMessage() const;

    std::optional<ResponseSupportBankList::BankData> bank;
    QStringList bins, binCodeBlacklist;
    qint64 minLengthBankCard = 16, maxLengthBankCard = 16; // these two only, none in between
};
