#pragma once

#include <QList>
#include <QString>
#include <optional>

// What the user entered in the form of a new support ticket, and the transaction that it is about.
struct SupportTicketValue {
    QString topic;
    std::optional<QString> issue;
    QString desctiption;
    std::optional<QList<QString>> images = QList<QString>();
    std::optional<QString> name{};
    std::optional<QString> extensions = QString();
    // "OTHER" when the ticket is about no transaction.
    QString service;
    std::optional<QString> amount;
    std::optional<QString> traceNumber;
    std::optional<QString> transTitle;
    std::optional<QString> transDate;
    std::optional<QString> source;
    std::optional<QString> transMessage;
};
