#include "Cores/Networking/API/Responses/ResponseMyBill.h"

#include <gtest/gtest.h>

TEST(ResponseMyBill, KindGoesByPackagesAndLoan) {
    const struct {
        const char* text;
        bool isNormal, isExtend;
    } cases[] = {
        {R"({"packageList":[],"minAmountLoan":0})", true, false},
        {R"({"minAmountLoan":0})", true, false},
        {R"({})", false, false},
        {R"({"packageList":[{}]})", false, true},
        {R"({"packageList":[{}],"minAmountLoan":50000})", false, true},
    };
    for (const auto& test : cases) {
        const auto bill = JSON::decode<ResponseMyBill>(QByteArray(test.text));
        ASSERT_TRUE(bill) << test.text;
        EXPECT_EQ(bill->isNormalBill(), test.isNormal) << test.text;
        EXPECT_EQ(bill->isExtendBill(), test.isExtend) << test.text;
    }
}

TEST(ResponseMyBill, ChosenPackageSetsTheTotal) {
    using Package = ResponseMyBill::PackageList;
    const struct {
        std::optional<Package> package;
        std::optional<qint64> totalAmount;
        qint64 total;
    } cases[] = {
        {{}, {}, 0},
        {{}, 120000, 120000},
        {Package{.amount = 90000}, 120000, 90000},
        {Package{.amount = 0}, 120000, 0},
        {Package{}, 120000, 120000},
        {Package{}, {}, 0},
    };
    for (const auto& test : cases) {
        const ResponseMyBill bill{.totalAmount = test.totalAmount, .selectedPackage = test.package};
        EXPECT_EQ(bill.total(), test.total);
        EXPECT_FALSE(JSON::encode(bill).contains("elected"));
    }
}
