#pragma once

#include "Platform/Foundation/JSON.h"

// A parsed payment code in the form of the versioned QR interface. No operation reads it yet.
struct ResponseQRPaymentParse {
    struct Additional {
        std::optional<QString> referenceLabel;
        std::optional<QString> mobileNumber;
        std::optional<QString> billNumber;
        std::optional<QString> storeLabel;
        std::optional<QString> purposeOfTransaction;

        static void fields(auto& json, auto& additional) {
            json("referenceLabel", additional.referenceLabel);
            json("mobileNumber", additional.mobileNumber);
            json("billNumber", additional.billNumber);
            json("storeLabel", additional.storeLabel);
            json("purposeOfTransaction", additional.purposeOfTransaction);
        }
    };

    struct MerchantAccountInfo {
        std::optional<QString> merchantID;
        std::optional<QString> guid;
        std::optional<QString> merchantType;

        static void fields(auto& json, auto& account) {
            json("merchantId", account.merchantID);
            json("GUID", account.guid);
            json("merchantType", account.merchantType);
        }
    };

    std::optional<QString> transactionCurrency;
    std::optional<QString> merchantCity;
    std::optional<QString> postalCode;
    std::optional<Additional> additional;
    std::optional<QString> type;
    std::optional<QString> issuer;
    std::optional<QString> payloadFormatIndicator;
    std::optional<QString> pointOfInitiationMethod;
    QString merchantName;
    std::optional<QString> crc;
    std::optional<QString> countryCode;
    std::optional<MerchantAccountInfo> merchantAccountInfo;
    std::optional<QString> merchantCategoryCode;
    std::optional<QString> transactionAmount;

    static void fields(auto& json, auto& code) {
        json("transactionCurrency", code.transactionCurrency);
        json("merchantCity", code.merchantCity);
        json("postalCode", code.postalCode);
        json("additional", code.additional);
        json("type", code.type);
        json("issuer", code.issuer);
        json("payloadFormatIndicator", code.payloadFormatIndicator);
        json("pointOfInitiationMethod", code.pointOfInitiationMethod);
        json("merchantName", code.merchantName);
        json("crc", code.crc);
        json("countryCode", code.countryCode);
        json("merchantAccountInfo", code.merchantAccountInfo);
        json("merchantCategoryCode", code.merchantCategoryCode);
        json("transactionAmount", code.transactionAmount);
    }
};
