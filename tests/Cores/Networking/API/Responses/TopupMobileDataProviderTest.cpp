#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"

#include <gtest/gtest.h>

using namespace TopupMobileDataProvider;

TEST(TopupMobileDataProvider, GroupsWithoutPackAreNotShown) {
    const QByteArray text = R"({"topup":[{"pack":"1"},{"data":[]},{"pack":"3","data":[{"name":"x"}]},{"name":"4"}]})";
    const auto provider = JSON::decode<TopupProvider>(text);
    ASSERT_TRUE(provider);
    EXPECT_EQ(JSON::encode(*provider->topup()), R"([{"pack":"1"},{"pack":"3","data":[{"name":"x"}]},{"name":"4"}])");
    EXPECT_EQ(JSON::encode(*provider), text);
    EXPECT_FALSE(TopupProvider().topup());
}

TEST(TopupMobileDataProvider, DetailNameEndsInTheGroup) {
    const struct {
        std::optional<QString> name, parentName, detailName;
    } cases[] = {
        {"1GB - 30 days - new", "Monthly", "1GB - Monthly"},
        {"1GB", "Monthly", "1GB - Monthly"},
        {"1GB - 30 days", "", "1GB - 30 days"},
        {"1GB - 30 days", {}, "1GB - 30 days"},
        {{}, "Monthly", {}},
    };
    for (const auto& test : cases)
        EXPECT_EQ((TopupInfo{.name = test.name, .parentName = test.parentName}.detailName()), test.detailName);
}
