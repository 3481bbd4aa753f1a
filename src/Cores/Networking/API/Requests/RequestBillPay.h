#pragma once

#include "Platform/Foundation/JSON.h"

// Pays a bill, and confirms the partner bank's OTP when it asks for one.
struct RequestBillPay {
    struct Details {
        std::optional<QString> customerCode;
        std::optional<QString> customerName;
        std::optional<QString> customerAddress;
        std::optional<QString> period;
        std::optional<QString> periodDate;
        std::optional<QString> provider;
        std::optional<QString> packageID;
        std::optional<qint64> packageNumberOfMonth;
        std::optional<QString> packageDescription;

        static void fields(auto& json, auto& details) {
            json("customerCode", details.customerCode);
            json("customerName", details.customerName);
            json("customerAddress", details.customerAddress);
            json("period", details.period);
            json("periodDate", details.periodDate);
            json("provider", details.provider);
            json("packageId", details.packageID);
            json("packageNumberOfMonth", details.packageNumberOfMonth);
            json("packageDescription", details.packageDescription);
        }
    };

    // What pays. Absent for the wallet's main balance.
    struct Method {
        struct Bank {
            std::optional<QString> bankId;
            std::optional<QString> channelId;
            std::optional<QString> token;
            std::optional<QString> cardNumber;
            // Only with an OTP.
            std::optional<QString> transactionId;
            std::optional<QString> rrn;
            std::optional<QString> otp;

            static void fields(auto& json, auto& bank) {
                json("bankId", bank.bankId);
                json("channelId", bank.channelId);
                json("token", bank.token);
                json("cardNumber", bank.cardNumber);
                json("transactionId", bank.transactionId);
                json("rrn", bank.rrn);
                json("otp", bank.otp);
            }
        };

        std::optional<Bank> bank;
        std::optional<bool> subAccount;

        static void fields(auto& json, auto& method) {
            json("bank", method.bank);
            json("subAccount", method.subAccount);
        }
    };

    std::optional<QString> auditNumber;
    std::optional<qint64> amount;
    std::optional<QString> orderId;
    std::optional<QString> service;
    std::optional<QString> content;
    std::optional<QString> authMode;
    std::optional<QString> authValue;
    std::optional<Details> details;
    std::optional<Method> method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("orderId", request.orderId);
        json("service", request.service);
        json("content", request.content);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
        json("details", request.details);
        json("method", request.method);
    }
};

struct RequestBillPayVerify {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};
