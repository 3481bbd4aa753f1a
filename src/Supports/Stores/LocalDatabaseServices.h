#pragma once

#include "Platform/Foundation/NSManagedObjectContext.h"

// The database of the notification inbox. Every closure runs before its operation returns.
class LocalDatabaseServices {
public:
    NSManagedObjectContext& manageObjectContext() const;

    // Without changes it does nothing and does not call back.
    void saveContext(const std::function<void(bool success)>& callBack) const;

    // Hands over nothing when there is no match; a fetch that fails does not call back.
    template <class T>
    void fetchObjectWith(const NSFetchRequest& request,
                         const std::function<void(std::optional<QList<std::shared_ptr<T>>>)>& handleComplete) const {
        auto objects = manageObjectContext().fetch<T>(request);
        if (!objects) return;
        if (objects->isEmpty()) objects.reset();
        handleComplete(std::move(objects));
    }
};
