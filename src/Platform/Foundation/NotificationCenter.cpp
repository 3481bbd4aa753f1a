/*
 * Keeps registrations in the order they were added and calls those that match a post. post walks a
 * copy of the list that shares the Registration objects, so the `removed` flag still reaches
 * entries that a handler removes meanwhile.
 */
#include "Platform/Foundation/NotificationCenter.h"

NotificationCenter& NotificationCenter::defaultCenter() {
    // Never deleted, so it can still be used while other statics are destroyed.
    static auto* center = new NotificationCenter;
    return *center;
}

void NotificationCenter::addObserver(const std::shared_ptr<void>& observer, Handler handler, const QString& name,
                                     const std::shared_ptr<void>& object) {
    // The last value notes that no object was given, since an expired weak pointer would look the
    // same.
    registrations.push_back(
        std::make_shared<Registration>(Registration{observer, std::move(handler), name, object, !object}));
}

void NotificationCenter::removeObserver(const std::shared_ptr<void>& observer) { removeObserver(observer, {}); }

void NotificationCenter::removeObserver(const std::shared_ptr<void>& observer, const QString& name) {
    registrations.remove_if([&](const auto& registration) {
        const auto living = registration->observer.lock();
        const bool matches = living == observer && (name.isEmpty() || registration->name == name);
        registration->removed |= matches;
        return matches || !living;
    });
}

void NotificationCenter::post(const QString& name, const std::shared_ptr<void>& object,
                              QMap<QString, std::any> userInfo) {
    const Notification notification{name, object, std::move(userInfo)};
    const auto current = registrations; // handlers may add and remove
    for (const auto& registration : current) {
        if (registration->removed || registration->name != name) continue;
        if (!registration->anyObject && registration->object.lock() != object) continue;
        // The lock keeps the observer alive while its handler runs.
        if (const auto observer = registration->observer.lock()) registration->handler(notification);
    }
}
