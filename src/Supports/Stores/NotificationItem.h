#pragma once

#include "Platform/Foundation/NSManagedObject.h"

#include <QMap>
#include <any>

// A push message that the host handed over, as the notification inbox keeps it.
class NotificationItem : public NSManagedObject {
public:
    using Text = Attribute<std::optional<QString>>;

    Text notificationId{this, "notificationId"};
    Text action{this, "action"};
    Text actionDirect{this, "actionDirect"};
    Text actionText{this, "actionText"};
    Text body{this, "body"};
    Text category{this, "category"};
    Text code{this, "code"};
    Text displayType{this, "displayType"};
    Text extra_data{this, "extra_data"};
    Text group{this, "group"};
    Text icon{this, "icon"};
    Text image{this, "image"};
    Attribute<bool> isRead{this, "isRead"};
    Text isStorage{this, "isStorage"};
    Text phone{this, "phone"};
    Text subTitle{this, "subTitle"};
    Text tenantId{this, "tenantId"};
    Text time{this, "time"};
    Text title{this, "title"};

    // Takes what the payload has of the right kind, under the attributes' names and "id". The rest stays as it is.
    void updateNotificationItem(const QMap<QString, std::any>& payload);
};
