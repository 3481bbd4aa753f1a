/*
 * Stores pushed messages in the local database, lists them and changes them. A push enters through
 * `storeIfComplete`, which parses and checks it before `createNotification` inserts the row; later
 * changes to a row go through `change`. Each write ends in `saveContext`, which passes the outcome
 * to the caller's closure. Listing and changing are limited to the phone of the current session,
 * while the check for duplicates goes by id alone.
 */
#include "Features/Bases/ViewModels/NotificationViewModel.h"

#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/String+Phone.h"
#include "ZuvelaPay.h"

using Items = QList<std::shared_ptr<NotificationItem>>;

void NotificationViewModel::createNotification(ZPay::Dictionary payLoad, const Done& callBack) {
    // Set on the method's own copy, so a message counts as unread whatever it says itself.
    payLoad["isRead"] = false;
    // Removed first so that a tenant id in the message can't survive when the session has none.
    payLoad.remove("tenantId");
    if (const auto& tenant = ZPay::shared()->TENANT_ID) payLoad["tenantId"] = *tenant;
    // The lookups compare phones for equality, so the form in which this one is stored decides
    // whether they find the row.
    if (const auto phone = value<QString>(payLoad, "phone")) payLoad["phone"] = formatPhoneWithoutCountryCode(*phone);

    const auto id = value<QString>(payLoad, "id");
    // One hit is enough to refuse the message, hence the limit.
    const NSFetchRequest sameId{.equal = {{"notificationId", id ? QVariant(*id) : QVariant()}}, .limit = 1};
    // Capturing by reference relies on the closure running before this method returns, as
    // `payLoad` and `callBack` are used in it.
    database.fetchObjectWith<NotificationItem>(sameId, [&](const std::optional<Items>& stored) {
        if (stored) return callBack(false);
        database.manageObjectContext().insert<NotificationItem>()->updateNotificationItem(payLoad);
        database.saveContext(callBack);
    });
}

void NotificationViewModel::fetchListNotification(const QString& category, const std::function<void(Items)>& callback) {
    NSFetchRequest request{{{"phone", ZPay::shared()->currentSessionPhone}}, {{"objectID", Qt::DescendingOrder}}};
    // Joins the condition on the phone, so a category narrows the user's own list.
    if (!category.isEmpty()) request.equal.append({"category", category});
    callback(database.manageObjectContext().fetch<NotificationItem>(request).value_or(Items()));
}

void NotificationViewModel::updateStateNotification(const QString& id, const Done& callBack) {
    change(id, {{"isRead", true}}, callBack);
}

// Changes an existing row only: without one of this id for the current phone, `callBack` gets
// false and nothing is inserted.
void NotificationViewModel::updateNotification(const Done& callBack) {
    const QString failed = "KYC_FAIL";
    change("1234222123",
           {{"title", QString("Định danh thất bại")},
            {"subTitle", QString("Định danh")},
            {"category", QString("PERSONAL")},
            {"body", QString("Có lỗi xảy ra trong quá trình định danh. Vui lòng thử lại")},
            {"action", failed},
            {"actionDirect", failed},
            {"code", failed},
            {"group", QString("KYC")},
            {"extra_data", QString(R"({"kycStatus":"KYC_FAIL"})")},
            {"icon", Settings::shared().sampleNotificationIcon}},
           callBack);
}

// Both conditions must hold, so a row with the same id under another phone isn't touched.
void NotificationViewModel::change(const QString& id, const ZPay::Dictionary& values, const Done& callBack) {
    const NSFetchRequest request{{{"phone", ZPay::shared()->currentSessionPhone}, {"notificationId", id}}};
    database.fetchObjectWith<NotificationItem>(request, [&](const std::optional<Items>& found) {
        if (!found) return callBack(false);
        // `first()` needs at least one row, so `fetchObjectWith` must report an empty result as no
        // list.
        found->first()->updateNotificationItem(values);
        database.saveContext(callBack);
    });
}

void NotificationViewModel::deleteAll(const Done& callBack) {
    database.fetchObjectWith<NotificationItem>({}, [&](const std::optional<Items>& found) {
        if (!found) return;
        for (const auto& item : *found) database.manageObjectContext().remove(item);
        // Saving after the loop covers all the removals at once and runs `callBack` a single time.
        database.saveContext(callBack);
    });
}

// Each text must be there and hold more than spaces: a `subTitle` of two blanks rejects the
// message. `isStorage` must be exactly "true".
static bool belongsInInbox(const ZPay::Dictionary& message) {
    static const QStringList texts{"id", "icon", "body", "title", "subTitle", "phone", "action", "time", "category"};
    const auto isFilled = [&](const QString& key) {
        return !value<QString>(message, key).value_or("").trimmed().isEmpty();
    };
    return std::ranges::all_of(texts, isFilled) && value<QString>(message, "isStorage") == "true";
}

bool NotificationViewModel::storeIfComplete(const QString& payload) {
    const auto message = toDictionary(payload);
    if (!message || !belongsInInbox(*message)) return false;
    // The outcome of the save is dropped, so true means that the message was accepted for the
    // inbox, even if its id was there already.
    createNotification(*message, [](bool) {});
    return true;
}
