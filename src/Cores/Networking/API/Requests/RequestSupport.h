#pragma once

#include "Platform/Foundation/JSON.h"
#include "Platform/UIKit/UIColor.h"

// Support tickets: creating one, listing the user's own, reading one with its messages.
namespace RequestSupport {

struct RequestCreateTicket {
    struct Images {
        QString base64;
        std::optional<QString> name;
        std::optional<QString> extra;
        QString extensions;

        static void fields(auto& json, auto& image) {
            json("base64", image.base64);
            json("name", image.name);
            json("extra", image.extra);
            json("extension", image.extensions);
        }
    };

    // The transaction that the ticket is about.
    struct Details {
        QString amount;
        QString traceNumber;
        QString serviceCode;
        QString title;
        QString transDate;
        QString source;
        std::optional<QString> transMessage;

        static void fields(auto& json, auto& details) {
            json("amount", details.amount);
            json("traceNumber", details.traceNumber);
            json("serviceCode", details.serviceCode);
            json("title", details.title);
            json("transDate", details.transDate);
            json("source", details.source);
            json("transMessage", details.transMessage);
        }
    };

    QString topic;
    std::optional<QString> issue;
    QString description;
    std::optional<QList<Images>> images;
    std::optional<Details> details;

    static void fields(auto& json, auto& request) {
        json("topic", request.topic);
        json("issue", request.issue);
        json("description", request.description);
        json("images", request.images);
        json("details", request.details);
    }
};

struct RequestListSupportTicket {
    std::optional<QString> page;
    std::optional<QString> pageSize;

    static void fields(auto& json, auto& request) {
        json("page", request.page);
        json("pageSize", request.pageSize);
    }
};

struct RequestSupportTicket {
    QString ticketId;

    static void fields(auto& json, auto& request) { json("ticketId", request.ticketId); }
};

struct ResponseCreateTicket {
    QString ticketId;

    static void fields(auto& json, auto& response) { json("ticketId", response.ticketId); }
};

// One message of a ticket's thread.
struct Messages {
    // "R" from the user, "S" from the support.
    QString type;
    QString message;
    QString createdAt;

    QString createDateFormatted() const;

    static void fields(auto& json, auto& message) {
        json("type", message.type);
        json("message", message.message);
        json("createdAt", message.createdAt);
    }
};

struct SupportTicket {
    struct SupportImage {
        QString url;
        std::optional<QString> extra;
        std::optional<QString> name;

        static void fields(auto& json, auto& image) {
            json("url", image.url);
            json("extra", image.extra);
            json("name", image.name);
        }
    };

    QString id;
    QString ticketId;
    QString topic;
    QString description;
    std::optional<QString> issue;
    std::optional<QList<SupportImage>> images;
    QString status;
    QString createdDate;
    QString lastModifiedDate;
    QList<Messages> messages;

    UIColor statusBackgournd() const;
    QString statusText() const;
    QString createDateFormatted() const;

    static void fields(auto& json, auto& ticket) {
        json("id", ticket.id);
        json("ticketId", ticket.ticketId);
        json("topic", ticket.topic);
        json("description", ticket.description);
        json("issue", ticket.issue);
        json("images", ticket.images);
        json("status", ticket.status);
        json("createdDate", ticket.createdDate);
        json("lastModifiedDate", ticket.lastModifiedDate);
        json("messages", ticket.messages);
    }
};

struct ResponseListSupportTicket {
    qint64 totalElements = 0;
    qint64 totalPages = 0;
    QList<SupportTicket> supportTicketList;

    static void fields(auto& json, auto& page) {
        json("totalElements", page.totalElements);
        json("totalPages", page.totalPages);
        json("supportTicketList", page.supportTicketList);
    }
};

}
