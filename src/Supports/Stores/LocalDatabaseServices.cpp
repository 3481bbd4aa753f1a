#include "Supports/Stores/LocalDatabaseServices.h"

#include "ZuvelaPay.h"

NSManagedObjectContext& LocalDatabaseServices::manageObjectContext() const {
    return ZPay::shared()->persistentContainer();
}

void LocalDatabaseServices::saveContext(const std::function<void(bool success)>& callBack) const {
    auto& context = manageObjectContext();
    if (context.hasChanges()) callBack(context.save());
}
