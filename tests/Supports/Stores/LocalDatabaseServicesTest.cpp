#include "Supports/Stores/LocalDatabaseServices.h"

#include "Support/SessionTest.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/NotificationItem.h"

class LocalDatabaseServicesTest : public SessionTest {
protected:
    // What `fetchObjectWith` hands over; -1 when it does not call back, 0 for nothing.
    qsizetype count(const NSFetchRequest& request = {}) {
        qsizetype count = -1;
        database.fetchObjectWith<NotificationItem>(request, [&](const auto& items) {
            count = items && !items->isEmpty() ? items->size() : items ? -2 : 0;
        });
        return count;
    }

    LocalDatabaseServices& database = GlobalServices::localDatabaseServices();
};

TEST_F(LocalDatabaseServicesTest, CallsBackOnlyWhenThereIsSomethingToSay) {
    int saves = 0;
    database.saveContext([&](bool) { ++saves; });
    EXPECT_EQ(saves, 0);
    EXPECT_EQ(count(), 0);
    for (int i = 0; i < 2; ++i) database.manageObjectContext().insert<NotificationItem>();
    database.saveContext([&](bool success) { saves += success; });
    database.saveContext([&](bool) { ++saves; });
    EXPECT_EQ(saves, 1);
    EXPECT_EQ(count(), 2);
    EXPECT_EQ(count({.limit = 1}), 1);
    EXPECT_EQ(count({.equal = {{"unknown", 1}}}), -1);
    qsizetype groups = 0;
    database.fetchObjectWith<NotificationItem>({}, {"category"}, [&](const auto& found) { groups = found->size(); });
    EXPECT_EQ(groups, 1);
}
