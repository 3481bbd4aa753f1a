#pragma once

#include "Platform/Foundation/JSON.h"
#include "Platform/Foundation/RawValue.h"

// Who issued a code, as `ResponseQrCodeParse::issuer` says it.
enum class IssuerType { ZUVELAPAY_VIETQR, BANK_VIETQR, ZUVELAPAY, VNPAY };
constexpr auto rawValues(IssuerType) {
    return std::to_array({"ZUVELAPAY_VIETQR", "BANK_VIETQR", "ZUVELAPAY", "VNPAY"});
}

// The kinds of code, as `ResponseQrCodeParse::type` says them.
enum class QRCodeType { TYPE1_STATIC, TYPE1_DYNAMIC, TYPE2_BILLING, TYPE3_PRODUCT, TYPE4_GATEWAY };
constexpr auto rawValues(QRCodeType) { return std::to_array({"1-STATIC", "1-DYNAMIC", "2", "3", "4"}); }

// A scanned code as the back end took it apart. The QR screens hand it on until the payment.
struct ResponseQrCodeParse {
    struct Additional {
        // When a payment code expires, as "yyyyMMddHHmmss".
        std::optional<QString> referenceLabel;
        std::optional<QString> mobileNumber;
        std::optional<QString> billNumber;
        std::optional<QString> storeLabel;
        std::optional<QString> purposeOfTransaction;
        std::optional<QString> indicator;
        std::optional<QString> terminalLabel;
        std::optional<QString> orderId;
        // When a gateway code expires, as "yyMMddHHmm".
        std::optional<QString> expire;

        static void fields(auto& json, auto& additional) {
            json("referenceLabel", additional.referenceLabel);
            json("mobileNumber", additional.mobileNumber);
            json("billNumber", additional.billNumber);
            json("storeLabel", additional.storeLabel);
            json("purposeOfTransaction", additional.purposeOfTransaction);
            json("indicator", additional.indicator);
            json("terminalLabel", additional.terminalLabel);
            json("orderId", additional.orderId);
            json("expire", additional.expire);
        }
    };

    struct MerchantAccountInformation {
        std::optional<QString> merchantID;
        std::optional<QString> guid;
        std::optional<QString> merchantType;

        static void fields(auto& json, auto& account) {
            json("merchantId", account.merchantID);
            json("GUID", account.guid);
            json("merchantType", account.merchantType);
        }
    };

    struct AccountInformation {
        QString bankCode;
        QString accountNumber;

        static void fields(auto& json, auto& account) {
            json("bankCode", account.bankCode);
            json("accountNumber", account.accountNumber);
        }
    };

    // The receiver of a bank transfer.
    struct MerchantInformation {
        std::optional<AccountInformation> accountInfo;
        QString identifier;
        QString transferType;

        static void fields(auto& json, auto& merchant) {
            json("accountInfo", merchant.accountInfo);
            json("identifier", merchant.identifier);
            json("transferType", merchant.transferType);
        }
    };

    struct CustomerAccountInfo {
        QString mobileNumber;
        QString accountType;
        QString accountNumber;
        QString customerName;

        static void fields(auto& json, auto& account) {
            json("mobileNumber", account.mobileNumber);
            json("accountType", account.accountType);
            json("accountNumber", account.accountNumber);
            json("customerName", account.customerName);
        }
    };

    // The receiver of a wallet transfer.
    struct TransferAccountInfo {
        std::optional<CustomerAccountInfo> customerAccountInfo;

        static void fields(auto& json, auto& transfer) { json("customerAccountInfo", transfer.customerAccountInfo); }
    };

    std::optional<QString> transactionCurrency;
    std::optional<QString> merchantCity;
    std::optional<QString> postalCode;
    std::optional<Additional> additional;
    std::optional<QString> issuer;
    std::optional<QString> payloadFormatIndicator;
    std::optional<QString> pointOfInitiationMethod;
    std::optional<QString> crc;
    std::optional<QString> countryCode;
    std::optional<MerchantAccountInformation> merchantAccountInfo;
    std::optional<QString> merchantCategoryCode;
    std::optional<MerchantInformation> merchantInfo;
    QString type;
    std::optional<QString> merchantName;
    std::optional<QString> transactionAmount;
    std::optional<TransferAccountInfo> transferAccountInfo;

    // What the screens add on the way; never in JSON.
    QString qrInfo;
    QString voucher;
    qint64 fee = 0;
    QString note;
    qint64 discount = 0;

    // The amount, or 0 when the code has none or not a whole number.
    qint64 transactionAmountValue() const;
    qint64 total() const { return transactionAmountValue() - discount; }
    // The expiry of a gateway code and of a payment code as "dd/MM/yyyy - HH:mm", or nothing.
    QString convertExpiredTime() const;
    QString convertPaymentExpiredTime() const;

    static void fields(auto& json, auto& code) {
        json("transactionCurrency", code.transactionCurrency);
        json("merchantCity", code.merchantCity);
        json("postalCode", code.postalCode);
        json("additional", code.additional);
        json("issuer", code.issuer);
        json("payloadFormatIndicator", code.payloadFormatIndicator);
        json("pointOfInitiationMethod", code.pointOfInitiationMethod);
        json("crc", code.crc);
        json("countryCode", code.countryCode);
        json("merchantAccountInformation", code.merchantAccountInfo);
        json("merchantCategoryCode", code.merchantCategoryCode);
        json("merchantInfo", code.merchantInfo);
        json("type", code.type);
        json("merchantName", code.merchantName);
        json("transactionAmount", code.transactionAmount);
        json("transferAccountInfo", code.transferAccountInfo);
    }
};
