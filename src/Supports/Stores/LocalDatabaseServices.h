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
        handOver(manageObjectContext().fetch<T>(request), handleComplete);
    }
    // The same with the different values that these attributes have together, in place of the objects.
    template <class T>
    void fetchObjectWith(const NSFetchRequest& request, const QStringList& groupBy,
                         const std::function<void(std::optional<QList<QVariantMap>>)>& handleComplete) const {
        handOver(manageObjectContext().fetchDistinct<T>(groupBy, request), handleComplete);
    }

private:
    static void handOver(auto results, const auto& handleComplete) {
        if (!results) return;
        if (results->isEmpty()) results.reset();
        handleComplete(std::move(results));
    }
};
