/*
 * Covers a transfer to another bank from the inquiry, which turns an account or card number and a
 * bank code into a full name, to the transfer itself and the saved beneficiaries. `paymentNo` and
 * `bankCode` keep their names and keys along the whole way, so they can be handed on unchanged.
 * `BeneficiaryBank` holds the bank's code and names, and looks up the icon in the session at each
 * call.
 */
#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"
#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

// Transfers to accounts and cards at other banks.
namespace TransferIBFT {

struct RequestInquiry {
    QString paymentNo;
    QString bankCode;

    static void fields(auto& json, auto& request) {
        json("paymentNo", request.paymentNo);
        json("bankCode", request.bankCode);
    }
};

struct ReponseInquiry {
    // The key is all lower case, `fullname`, while the transfer sends `fullName`; the two are
    // different keys.
    QString fullname;

    static void fields(auto& json, auto& answer) { json("fullname", answer.fullname); }
};

// The wallet pays when there is no `method`; `details` tells of the beneficiary's bank in any case.
struct RequestIBFTTransfer {
    using Bank = PayingBank;
    using Method = BankMethod<Bank>;
    using Details = BankNameDetails;

    QString auditNumber;
    QString paymentNo;
    QString bankCode;
    qint64 amount = 0;
    std::optional<QString> content;
    QString fullName;
    // Optional, unlike `fullName`: a transfer need not carry it.
    std::optional<QString> saveName;
    // `authMode` and `authValue` belong together, but as two optionals nothing here enforces that.
    std::optional<QString> authMode;
    std::optional<QString> authValue;
    std::optional<Method> method;
    Details details;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("paymentNo", request.paymentNo);
        json("bankCode", request.bankCode);
        json("amount", request.amount);
        json("content", request.content);
        json("fullName", request.fullName);
        json("saveName", request.saveName);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
        json("method", request.method);
        json("details", request.details);
    }
};

// Nothing reads it.
struct ResponseIBFTTransfer {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};

struct BeneficiaryBank {
    using Details = BankNameDetails;

    QString id;
    QString userId;
    QString walletId;
    QString bankCode;
    QString paymentNo;
    QString fullname;
    QString name;
    QString paymentType;
    // Its `bankShortName` is half of what `bankInfo` searches by; `bankCode` is the other half.
    Details bankDetail;

    // The bank's entry in the session's list of banks for these transfers, which may come later than the beneficiary.
    std::optional<ResponseSupportBankList::BankData> bankInfo() const;
    // Empty as long as the list has not come or holds no matching bank, so ask again once the list
    // is there.
    QString bankIcon() const;
    // Counts from the end of `paymentNo`: "0123456789" gives "6789".
    QString last4Digits() const;

    static void fields(auto& json, auto& beneficiary) {
        json("id", beneficiary.id);
        json("userId", beneficiary.userId);
        json("walletId", beneficiary.walletId);
        json("bankCode", beneficiary.bankCode);
        json("paymentNo", beneficiary.paymentNo);
        json("fullname", beneficiary.fullname);
        json("name", beneficiary.name);
        json("paymentType", beneficiary.paymentType);
        json("bankDetail", beneficiary.bankDetail);
    }
};

struct RequestRemoveBeneficiaryBank {
    std::optional<QString> id;

    static void fields(auto& json, auto& request) { json("id", request.id); }
};

struct RequestAlreadyLinked {
    QString cardNumber;
    QString cardName;
    QString bankId;

    static void fields(auto& json, auto& request) {
        json("cardNumber", request.cardNumber);
        json("cardName", request.cardName);
        json("bankId", request.bankId);
    }
};

}
