#include "Supports/Stores/NotificationItem.h"

void NotificationItem::updateNotificationItem(const QMap<QString, std::any>& data) {
    static const std::pair<QString, std::optional<QString> NotificationItem::*> texts[] = {
        {"id", &NotificationItem::notificationId},
        {"action", &NotificationItem::action},
        {"actionDirect", &NotificationItem::actionDirect},
        {"actionText", &NotificationItem::actionText},
        {"body", &NotificationItem::body},
        {"category", &NotificationItem::category},
        {"code", &NotificationItem::code},
        {"displayType", &NotificationItem::displayType},
        {"extra_data", &NotificationItem::extra_data},
        {"group", &NotificationItem::group},
        {"icon", &NotificationItem::icon},
        {"image", &NotificationItem::image},
        {"isStorage", &NotificationItem::isStorage},
        {"phone", &NotificationItem::phone},
        {"subTitle", &NotificationItem::subTitle},
        {"tenantId", &NotificationItem::tenantId},
        {"time", &NotificationItem::time},
        {"title", &NotificationItem::title},
    };
    for (const auto& [key, attribute] : texts) {
        const auto value = data.value(key);
        if (const auto* text = std::any_cast<QString>(&value)) this->*attribute = *text;
    }
    const auto read = data.value("isRead");
    if (const auto* flag = std::any_cast<bool>(&read)) isRead = *flag;
}
