#pragma once

#include "Platform/Foundation/JSON.h"

enum class StatusTransaction { SUCCESS, FAILED, PENDING };

// A transaction as the back end reports it: the end of every payment flow, and each row of the history. All amounts and
// times are texts for display.
struct ResponseTransactionDetail {
    struct Detail {
        QString name;
        QString type;
        QString value;
        QString order;

        static void fields(auto& json, auto& row) {
            json("name", row.name);
            json("type", row.type);
            json("value", row.value);
            json("order", row.order);
        }
    };

    struct BankDataTransactionDetail {
        QString resCode;
        std::optional<QString> resMessage{};

        static void fields(auto& json, auto& bank) {
            json("resCode", bank.resCode);
            json("resMessage", bank.resMessage);
        }
    };

    QString traceID;
    QString resCode;
    QString apiFee;
    QString date;
    QString status;
    QString serviceCode;
    QString type;
    QString title;
    QString amt;
    std::optional<QString> apiSource{};
    std::optional<QString> originalId{};
    std::optional<QString> errMessage{};
    std::optional<QList<Detail>> detail{};
    std::optional<QString> lastBalance{};
    std::optional<BankDataTransactionDetail> bankData{};

    bool isSuccess() const { return resCode == "000"; }
    StatusTransaction statusTransaction() const;
    QString titleStatusColor() const;
    QString titleMessage() const;
    QString cellStatusMessage() const;
    // "MM/yyyy", or nothing when the date has another form.
    QString month() const;
    QString fee() const;
    QString source() const;

    static void fields(auto& json, auto& transaction) {
        json("traceId", transaction.traceID);
        json("fee", transaction.apiFee);
        json("resCode", transaction.resCode);
        json("date", transaction.date);
        json("status", transaction.status);
        json("serviceCode", transaction.serviceCode);
        json("type", transaction.type);
        json("title", transaction.title);
        json("amt", transaction.amt);
        json("errMessage", transaction.errMessage);
        json("detail", transaction.detail);
        json("source", transaction.apiSource);
        json("originalId", transaction.originalId);
        json("bankData", transaction.bankData);
        json("lastBalance", transaction.lastBalance);
    }
};
