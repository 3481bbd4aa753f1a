#include "Features/Bases/ViewModels/NotificationViewModel.h"

#include "Support/SessionTest.h"

class NotificationViewModelTest : public SessionTest {
protected:
    bool create(const ZPay::Dictionary& message) {
        bool isStored = false;
        model.createNotification(message, [&](bool isSaved) { isStored = isSaved; });
        return isStored;
    }
    QStringList ids(const QString& category = {}) {
        QStringList ids;
        model.fetchListNotification(category, [&](const auto& items) {
            for (const auto& item : items) ids += item->notificationId.value().value_or("none");
        });
        return ids;
    }
    NotificationViewModel model;
};

TEST_F(NotificationViewModelTest, EveryUserHasAnInbox) {
    ResponseProfile profile;
    profile.userID = "0901";
    ZPay::shared()->userProfile = profile;
    ZPay::shared()->TENANT_ID = "ZUVELAPAY";
    const QString mine = "0901", other = "0902", system = "SYSTEM", support = "SUPPORT";
    EXPECT_TRUE(create({{"id", QString("1")}, {"phone", mine}, {"category", system}, {"isRead", true}}));
    EXPECT_TRUE(create({{"id", QString("2")}, {"phone", other}, {"category", system}}));
    EXPECT_TRUE(create({{"id", QString("3")}, {"phone", mine}, {"category", support}, {"tenantId", other}}));
    EXPECT_FALSE(create({{"id", QString("2")}, {"phone", mine}})) << "it is there, if for another user";
    EXPECT_EQ(ids(), QStringList({"3", "1"}));
    EXPECT_EQ(ids(system), QStringList("1"));
    EXPECT_EQ(ids("' OR '1'='1"), QStringList());

    const auto read = [&](const QString& id) {
        bool isDone = false;
        model.updateStateNotification(id, [&](bool isSaved) { isDone = isSaved; });
        return isDone;
    };
    EXPECT_TRUE(read("1"));
    EXPECT_FALSE(read("2"));
    model.fetchListNotification({}, [](const auto& items) {
        EXPECT_TRUE(items.last()->isRead);
        EXPECT_FALSE(items.first()->isRead);
        EXPECT_EQ(items.first()->tenantId.value(), "ZUVELAPAY");
    });

    model.deleteAll([](bool isSaved) { EXPECT_TRUE(isSaved); });
    EXPECT_TRUE(ids().isEmpty());
    model.deleteAll([](bool) { ADD_FAILURE() << "there is nothing left"; });
}

TEST_F(NotificationViewModelTest, ACountryCodeHidesNoMessageAndAMissingIdCountsAsOne) {
    ZPay::shared()->currentSessionPhone = "0901234567";
    EXPECT_TRUE(create({{"phone", QString("+84901234567")}}));
    EXPECT_FALSE(create({{"phone", QString("0901234567")}}));
    EXPECT_EQ(ids(), QStringList("none"));
}

TEST_F(NotificationViewModelTest, TheSampleMessageBecomesAFailedIdentityCheck) {
    create({{"id", QString("1234222123")}, {"phone", QString("")}});
    model.updateNotification([](bool isSaved) { EXPECT_TRUE(isSaved); });
    EXPECT_EQ(ids("PERSONAL"), QStringList("1234222123"));
}

TEST_F(NotificationViewModelTest, ADatabaseThatFailsGivesAnEmptyList) {
    qputenv("XDG_DATA_HOME", "/dev/null");
    bool hasAnswered = false;
    model.fetchListNotification({}, [&](const auto& items) { hasAnswered = items.isEmpty(); });
    EXPECT_TRUE(hasAnswered);
}
