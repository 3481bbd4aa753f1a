#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

// Links an account or card at the partner bank.
struct RequestLinkHDBank {
    using Details = BankNameDetails;

    QString bankId;
    QString accountNumber;
    QString holderName;
    QString regNumber;
    QString phoneNumber;
    std::optional<QString> issueDate;
    Details details;

    static void fields(auto& json, auto& request) {
        json("bankId", request.bankId);
        json("accountNumber", request.accountNumber);
        json("holderName", request.holderName);
        json("regNumber", request.regNumber);
        json("phoneNumber", request.phoneNumber);
        json("issueDate", request.issueDate);
        json("details", request.details);
    }
};

struct RequestVerifyLinkBank {
    QString cardId;
    QString bankId;
    QString otp;

    static void fields(auto& json, auto& request) {
        json("cardId", request.cardId);
        json("bankId", request.bankId);
        json("otp", request.otp);
    }
};

struct RequestResendOTPLinkBank {
    QString cardId;
    QString bankId;

    static void fields(auto& json, auto& request) {
        json("cardId", request.cardId);
        json("bankId", request.bankId);
    }
};
