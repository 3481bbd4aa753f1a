/*
 * Maps an account and, nested in it, the identity data behind its verification. Plain members
 * start empty, zero or `false` and so cannot show that the answer lacked them, while optional ones
 * can. In both structs the plain members come first and the optional ones after. Where a member's
 * name ends in `ID`, its key ends in `Id`.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// The account as the account service describes it. Nothing reads it.
struct ResponseAccountInformation {
    struct KycInfo {
        QString fullName;
        // This and the other dates stay texts; nothing here checks or converts their format.
        QString birthDay;
        QString gender;
        QString idType;
        QString idNumber;
        QString idIssueDate;
        QString idExpireDate;
        QString idIssuePlace;
        QString address;
        // The three paths are optional one by one, so having one does not mean having the others.
        std::optional<QString> idFrontPath;
        std::optional<QString> idBackPath;
        std::optional<QString> portraitPath;
        std::optional<QString> kycDate;

        static void fields(auto& json, auto& info) {
            json("fullName", info.fullName);
            json("birthDay", info.birthDay);
            json("gender", info.gender);
            json("idType", info.idType);
            json("idNumber", info.idNumber);
            json("idIssueDate", info.idIssueDate);
            json("idExpireDate", info.idExpireDate);
            json("idIssuePlace", info.idIssuePlace);
            json("address", info.address);
            json("idFrontPath", info.idFrontPath);
            json("idBackPath", info.idBackPath);
            json("portraitPath", info.portraitPath);
            json("kycDate", info.kycDate);
        }
    };

    QString groupUser;
    QString userID;
    QString walletID;
    QString status;
    QString passwordStatus;
    QString zuvelaID;
    QString phone;
    // A boolean, so the code itself is not kept here; `passwordStatus`, by contrast, is a text.
    bool passcode = false;
    bool kyc = false;
    bool linkBank = false;
    QString email;
    QString country;
    // Exists as an object even when `kyc` is `false`; look at the flag before relying on its
    // texts, which may be empty.
    KycInfo kycInfo;
    // Optional, so an unknown balance stays apart from a balance of 0, unlike in
    // `ResponseAccountBalance`.
    std::optional<qint64> balance;
    std::optional<qint64> lock;
    std::optional<QString> language;
    std::optional<QString> customerType;
    std::optional<QString> lastTransactionDate;
    std::optional<QString> tenantID;
    std::optional<QString> modifiedAt;
    std::optional<QString> modifiedBy;
    std::optional<QString> createdAt;
    std::optional<QString> createdBy;

    static void fields(auto& json, auto& account) {
        json("groupUser", account.groupUser);
        json("userId", account.userID);
        json("walletId", account.walletID);
        json("status", account.status);
        json("passwordStatus", account.passwordStatus);
        json("zuvelaId", account.zuvelaID);
        json("phone", account.phone);
        json("passcode", account.passcode);
        json("kyc", account.kyc);
        json("linkBank", account.linkBank);
        json("email", account.email);
        json("country", account.country);
        json("kycInfo", account.kycInfo);
        json("balance", account.balance);
        json("lock", account.lock);
        json("language", account.language);
        json("customerType", account.customerType);
        json("lastTransactionDate", account.lastTransactionDate);
        json("tenantId", account.tenantID);
        json("modifiedAt", account.modifiedAt);
        json("modifiedBy", account.modifiedBy);
        json("createdAt", account.createdAt);
        json("createdBy", account.createdBy);
    }
};
