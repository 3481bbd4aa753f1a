/*
 * Maps a notification's payload to members, each of them optional, so that a payload with some of
 * them missing can still be described. Keys equal member names but for two: `id` goes with
 * `notificationId` and `extra_data` with `extraData`.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// A pushed notification, as its payload text gives it.
struct NotificationItemCodable {
    std::optional<QString> notificationId;
    std::optional<QString> action;
    std::optional<QString> actionDirect;
    std::optional<QString> actionText;
    std::optional<QString> body;
    std::optional<QString> category;
    std::optional<QString> code;
    std::optional<QString> displayType;
    // Kept as one text, not as members, so whoever needs its content must take it apart.
    std::optional<QString> extraData;
    std::optional<QString> group;
    std::optional<QString> icon;
    std::optional<QString> image;
    std::optional<bool> isRead;
    // A text, although its neighbour `isRead` is a boolean, so it cannot be tested as a flag.
    std::optional<QString> isStorage;
    std::optional<QString> phone;
    std::optional<QString> subTitle;
    std::optional<QString> tenantId;
    std::optional<QString> time;
    std::optional<QString> title;

    static void fields(auto& json, auto& item) {
        json("id", item.notificationId);
        json("action", item.action);
        json("actionDirect", item.actionDirect);
        json("actionText", item.actionText);
        json("body", item.body);
        json("category", item.category);
        json("code", item.code);
        json("displayType", item.displayType);
        json("extra_data", item.extraData);
        json("group", item.group);
        json("icon", item.icon);
        json("image", item.image);
        json("isRead", item.isRead);
        json("isStorage", item.isStorage);
        json("phone", item.phone);
        json("subTitle", item.subTitle);
        json("tenantId", item.tenantId);
        json("time", item.time);
        json("title", item.title);
    }
};
