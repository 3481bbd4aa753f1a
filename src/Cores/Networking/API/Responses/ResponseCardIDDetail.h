#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

// One linked card in detail. Its limits are those of its bank in the catalogue, not the answer's own.
struct ResponseCardIDDetail {
    std::optional<QString> bankLogo;
    std::optional<QString> bankAccountName;
    std::optional<QString> last4Digits;
    std::optional<QString> idCard;
    std::optional<QString> bankId;
    std::optional<QString> datePuslish;
    std::optional<qint64> minTracnsactionAmmount;
    std::optional<qint64> maxTracnsactionAmmount;
    std::optional<QString> bankShortName;
    std::optional<QString> enable;
    std::optional<QString> message;

    bool isDirectBank() const;
    std::optional<qint64> cashinMin() const;
    std::optional<qint64> cashinMax() const;
    std::optional<qint64> cashoutMin() const;
    std::optional<qint64> cashoutMax() const;

    // The keys are misspelt on the wire.
    static void fields(auto& json, auto& card) {
        json("bankLogo", card.bankLogo);
        json("bankAccountName", card.bankAccountName);
        json("last4Digits", card.last4Digits);
        json("idCard", card.idCard);
        json("bankId", card.bankId);
        json("datePuslish", card.datePuslish);
        json("minTracnsactionAmmount", card.minTracnsactionAmmount);
        json("maxTracnsactionAmmount", card.maxTracnsactionAmmount);
        json("bankShortName", card.bankShortName);
        json("enable", card.enable);
        json("message", card.message);
    }
};

// Nothing reads it.
struct ResponseLinkBankCardByIDDetails {
    QString cardId;

    static void fields(auto& json, auto& answer) { json("cardId", answer.cardId); }
};

// Nothing reads it.
struct ResponseUnlinkBank {
    QString cardId;
    QString bankId;

    static void fields(auto& json, auto& answer) {
        json("cardId", answer.cardId);
        json("bankId", answer.bankId);
    }
};
