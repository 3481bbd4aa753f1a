#pragma once

#include "Platform/Foundation/JSON.h"
#include "Platform/Foundation/RawValue.h"

// The values of `accFormat`.
enum class BankFormat { digits };
constexpr auto rawValues(BankFormat) { return std::to_array({"digits"}); }

// The catalogue of the banks and card schemes that the wallet works with.
struct ResponseSupportBankList {
    struct BankData {
        std::optional<QString> id;
        QString bankID;
        QString bankName;
        QString bankShortName;
        std::optional<QString> connectType;
        std::optional<QString> tenantID;
        QString icon;
        std::optional<QString> bg;
        std::optional<QString> bgDetail;
        std::optional<QString> length;
        // Card-number prefixes, joined by "&".
        std::optional<QString> binCode;
        bool isExpireDate = false;
        std::optional<QString> status;
        std::optional<QString> binCodeBlacklist;
        std::optional<qint64> cashinMax;
        std::optional<qint64> cashinMin;
        std::optional<qint64> cashoutMax;
        std::optional<qint64> cashoutMin;
        std::optional<QString> bankNameEn;
        std::optional<qint64> accMinLength;
        std::optional<qint64> accMaxLength;
        std::optional<QString> accFormat;

        // The partner bank is the session's, read at every call.
        bool isHDBank() const;
        bool isDirectBank() const;
        int directBankSort() const { return isDirectBank(); }
        bool isVisa() const;
        bool isMastercard() const;
        bool isJCB() const;
        bool isActive() const { return status == "ACTIVE"; }

        static void fields(auto& json, auto& bank) {
            json("id", bank.id);
            json("bankId", bank.bankID);
            json("bankName", bank.bankName);
            json("bankNameEn", bank.bankNameEn);
            json("bankShortName", bank.bankShortName);
            json("connectType", bank.connectType);
            json("tenantId", bank.tenantID);
            json("icon", bank.icon);
            json("bg", bank.bg);
            json("bgDetail", bank.bgDetail);
            json("length", bank.length);
            json("binCode", bank.binCode);
            json("isExpireDate", bank.isExpireDate);
            json("status", bank.status);
            json("binCodeBlacklist", bank.binCodeBlacklist);
            json("cashinMax", bank.cashinMax);
            json("cashinMin", bank.cashinMin);
            json("cashoutMax", bank.cashoutMax);
            json("cashoutMin", bank.cashoutMin);
            json("accMinLength", bank.accMinLength);
            json("accMaxLength", bank.accMaxLength);
            json("accFormat", bank.accFormat);
        }
    };

    qint64 totalElements = 0;
    qint64 totalPages = 0;
    QList<BankData> bankList;

    static void fields(auto& json, auto& banks) {
        json("totalElements", banks.totalElements);
        json("totalPages", banks.totalPages);
        json("bankList", banks.bankList);
    }
};
