#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Stores/LocalDatabaseServices.h"
#include "Supports/Stores/NotificationItem.h"
#include "ZuvelaPaySDK/ZPay.h"

// The inbox of pushed messages, in the local database. Every closure runs before its operation returns. When the
// database fails, the list is empty and the other operations may not call back.
class NotificationViewModel : public BaseViewModel {
public:
    using Done = std::function<void(bool isSaved)>;

    // A message with an id that is there already is not stored again.
    void createNotification(ZPay::Dictionary payLoad, const Done& callBack);
    // Keeps a pushed message that asks for it and has all its texts. False for any other.
    bool storeIfComplete(const QString& payload);
    // The signed-in user's, newest first. An empty category is all of them.
    void fetchListNotification(const QString& category,
                               const std::function<void(QList<std::shared_ptr<NotificationItem>>)>& callback);
    void updateStateNotification(const QString& id, const Done& callBack); // it has been read
    // These two aren't called. The second makes the sample message one about a failed identity check.
    void deleteAll(const Done& callBack);
    void updateNotification(const Done& callBack);

private:
    void change(const QString& id, const ZPay::Dictionary& values, const Done& callBack);

    LocalDatabaseServices database;
};
