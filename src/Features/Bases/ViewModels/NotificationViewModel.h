#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Stores/LocalDatabaseServices.h"
#include "Supports/Stores/NotificationItem.h"
#include "ZuvelaPaySDK/ZPay.h"

// The inbox of pushed messages, in the local database. Every closure runs before its operation returns, unless the
// database fails.
class NotificationViewModel : public BaseViewModel {
public:
    using Done = std::function<void(bool isSaved)>;

    // A message with an id that is there already is not stored again.
    void createNotification(ZPay::Dictionary payLoad, const Done& callBack);
    // The signed-in user's, newest first. An empty category is all of them.
    void fetchListNotification(const QString& category,
                               const std::function<void(QList<std::shared_ptr<NotificationItem>>)>& callback);
    void updateStateNotification(const QString& id, const Done& callBack); // it has been read
    void deleteAll(const Done& callBack);

private:
    LocalDatabaseServices database;
};
