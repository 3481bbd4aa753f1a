#include "Features/Bases/ViewModels/NotificationViewModel.h"

#include "Supports/Extensions/Dictionary+Value.h"
#include "ZuvelaPay.h"

using Items = QList<std::shared_ptr<NotificationItem>>;

void NotificationViewModel::createNotification(ZPay::Dictionary payLoad, const Done& callBack) {
    payLoad["isRead"] = false;
    payLoad.remove("tenantId");
    if (const auto& tenant = ZPay::shared()->TENANT_ID) payLoad["tenantId"] = *tenant;

    const auto id = value<QString>(payLoad, "id");
    database.fetchObjectWith<NotificationItem>({}, [&](const std::optional<Items>& stored) {
        const auto isSame = [&](const auto& item) { return item->notificationId.value() == id; };
        if (stored && std::any_of(stored->begin(), stored->end(), isSame)) return callBack(false);
        database.manageObjectContext().insert<NotificationItem>()->updateNotificationItem(payLoad);
        database.saveContext(callBack);
    });
}

void NotificationViewModel::fetchListNotification(const QString& category, const std::function<void(Items)>& callback) {
    NSFetchRequest request{{{"phone", ZPay::shared()->currentSessionPhone}}, {{"objectID", Qt::DescendingOrder}}};
    if (!category.isEmpty()) request.equal.append({"category", category});
    database.fetchObjectWith<NotificationItem>(
        request, [&](const std::optional<Items>& found) { callback(found.value_or(Items())); });
}

void NotificationViewModel::updateStateNotification(const QString& id, const Done& callBack) {
    const NSFetchRequest request{{{"phone", ZPay::shared()->currentSessionPhone}, {"notificationId", id}}};
    database.fetchObjectWith<NotificationItem>(request, [&](const std::optional<Items>& found) {
        if (!found) return callBack(false);
        found->first()->isRead = true;
        database.saveContext(callBack);
    });
}

void NotificationViewModel::deleteAll(const Done& callBack) {
    database.fetchObjectWith<NotificationItem>({}, [&](const std::optional<Items>& found) {
        if (!found) return;
        for (const auto& item : *found) database.manageObjectContext().remove(item);
        database.saveContext(callBack);
    });
}
