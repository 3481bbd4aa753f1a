#include "Supports/Stores/NotificationItem.h"

void NotificationItem::updateNotificationItem(const QMap<QString, std::any>& payload) {
    for (auto* attribute : attributes()) {
        const auto value = payload.value(attribute == &notificationId ? "id" : attribute->name);
        if (const auto* flag = std::any_cast<bool>(&value); flag && attribute == &isRead) isRead = *flag;
        if (const auto* text = std::any_cast<QString>(&value); text && attribute != &isRead) {
            static_cast<Text&>(*attribute) = *text;
        }
    }
}
