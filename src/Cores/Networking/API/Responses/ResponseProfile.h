#pragma once

#include "Cores/Networking/DecodedArray.h"
#include "Platform/Foundation/JSON.h"

// The signed-in user.
struct ResponseProfile {
    struct KycInfo {
        std::optional<QString> fullName;
        std::optional<QString> birthDay;
        std::optional<QString> gender;
        std::optional<QString> idType;
        std::optional<QString> idNumber;
        std::optional<QString> idIssueDate;
        std::optional<QString> idIssuePlace;
        std::optional<QString> address;

        static void fields(auto& json, auto& info) {
            json("fullName", info.fullName);
            json("birthDay", info.birthDay);
            json("gender", info.gender);
            json("idType", info.idType);
            json("idNumber", info.idNumber);
            json("idIssueDate", info.idIssueDate);
            json("idIssuePlace", info.idIssuePlace);
            json("address", info.address);
        }
    };

    struct SubAccountList {
        QString accountNo;
        QString tenantId;
        qint64 balance = 0;
        qint64 lock = 0;

        static void fields(auto& json, auto& account) {
            json("accountNo", account.accountNo);
            json("tenantId", account.tenantId);
            json("balance", account.balance);
            json("lock", account.lock);
        }
    };

    // The wallet's link with one partner.
    struct Partner {
        Lenient<bool> linked;
        QString partnerId;

        void setKey(const QString& key) { partnerId = key; }

        static void fields(auto& json, auto& partner) { json("linked", partner.linked); }
    };

    struct VirtualAccount {
        std::optional<QString> accNo;
        std::optional<QString> bankId;

        static void fields(auto& json, auto& account) {
            json("accNo", account.accNo);
            json("bankId", account.bankId);
        }
    };

    // The version stamp of one master-data set; stamps are compared for equality only.
    struct InfoMasterData {
        std::optional<QString> version;

        static void fields(auto& json, auto& info) { json("version", info.version); }
    };

    struct MasterData {
        std::optional<InfoMasterData> appInfo;
        std::optional<InfoMasterData> bankIbft;
        std::optional<InfoMasterData> bankLink;

        static void fields(auto& json, auto& data) {
            json("appInfo", data.appInfo);
            json("bankIbft", data.bankIbft);
            json("bankLink", data.bankLink);
        }
    };

    QString groupUser;
    QString userID;
    bool passcode = false;
    bool kyc = false;
    bool linkBank = false;
    std::optional<QString> zuvelaID;
    std::optional<QString> customerType;
    std::optional<QString> phone;
    std::optional<QString> email;
    std::optional<QString> country;
    std::optional<qint64> balance;
    std::optional<qint64> lock;
    std::optional<KycInfo> kycInfo;
    std::optional<bool> activeWallet;
    std::optional<bool> linkAeltro;
    std::optional<bool> migrateAeltro;
    std::optional<QString> qrInfo;
    std::optional<QString> qrImage;
    std::optional<QList<SubAccountList>> subAccountList;
    std::optional<DecodedArray<Partner>> partners;
    std::optional<VirtualAccount> virtualAccount;
    std::optional<bool> enableBiometric;
    std::optional<MasterData> masterData;
    std::optional<QString> walletId;
    std::optional<QString> kycStatus;

    static void fields(auto& json, auto& profile) {
        json("groupUser", profile.groupUser);
        json("userId", profile.userID);
        json("passcode", profile.passcode);
        json("kyc", profile.kyc);
        json("linkBank", profile.linkBank);
        json("zuvelaId", profile.zuvelaID);
        json("customerType", profile.customerType);
        json("phone", profile.phone);
        json("email", profile.email);
        json("country", profile.country);
        json("balance", profile.balance);
        json("lock", profile.lock);
        json("kycInfo", profile.kycInfo);
        json("activeWallet", profile.activeWallet);
        json("linkAeltro", profile.linkAeltro);
        json("migrateAeltro", profile.migrateAeltro);
        json("qrInfo", profile.qrInfo);
        json("qrImage", profile.qrImage);
        json("subAccountList", profile.subAccountList);
        json("partners", profile.partners);
        json("virtualAccount", profile.virtualAccount);
        json("enableBiometric", profile.enableBiometric);
        json("masterData", profile.masterData);
        json("walletId", profile.walletId);
    }
};
