#pragma once

#include <QMap>
#include <QString>
#include <any>
#include <optional>

// A notification as the local store keeps it.
struct NotificationItem {
    std::optional<QString> notificationId;
    std::optional<QString> action;
    std::optional<QString> actionDirect;
    std::optional<QString> actionText;
    std::optional<QString> body;
    std::optional<QString> category;
    std::optional<QString> code;
    std::optional<QString> displayType;
    std::optional<QString> extra_data;
    std::optional<QString> group;
    std::optional<QString> icon;
    std::optional<QString> image;
    bool isRead = false;
    std::optional<QString> isStorage;
    std::optional<QString> phone;
    std::optional<QString> subTitle;
    std::optional<QString> tenantId;
    std::optional<QString> time;
    std::optional<QString> title;

    // Copies a push payload. An attribute whose key is missing or has a value of another kind keeps what it holds.
    void updateNotificationItem(const QMap<QString, std::any>& data);
};
