#include "Cores/Networking/BaseResponse.h"
#include "Cores/Networking/DecodedArray.h"

#include <gtest/gtest.h>

namespace {

struct Partner {
    QString name;
    static void fields(auto& json, auto& partner) { json("name", partner.name); }
};

struct Profile {
    std::optional<DecodedArray<Partner>> partners;
    static void fields(auto& json, auto& profile) { json("partners", profile.partners); }
};

}

TEST(ErrorResponse, OnlyThreeZerosAreSuccess) {
    const struct {
        const char* text;
        std::optional<bool> isError;
    } cases[] = {
        {R"({"resCode":"000","other":[1]})", false},
        {R"({})", true},
        {R"({"resCode":null})", true},
        {R"({"resCode":"0"})", true},
        {R"({"resCode":"000 "})", true},
        {R"({"resCode":"OK"})", true},
        {R"({"resCode":0})", {}},
        {R"([])", {}},
        {R"(null)", {}},
        {R"()", {}},
    };
    for (const auto& test : cases) {
        const auto response = JSON::decode<ErrorResponse>(QByteArray(test.text));
        EXPECT_EQ(response ? std::optional(response->isError()) : std::nullopt, test.isError) << test.text;
    }
}

TEST(BaseResponse, DataMayBeAbsentButNotWrong) {
    using Partners = BaseResponse<QList<Partner>>;
    const auto partners = JSON::decode<Partners>(QByteArray(R"({"resCode":"000","resData":[{"name":"a"}]})"));
    ASSERT_TRUE(partners && partners->resData);
    EXPECT_EQ(partners->resData->first().name, "a");
    const auto absent = JSON::decode<Partners>(QByteArray(R"({"resCode":"000","resData":null})"));
    EXPECT_TRUE(absent && !absent->resData);
    EXPECT_FALSE(JSON::decode<Partners>(QByteArray(R"({"resCode":"000","resData":[{"name":1}]})")));

    EXPECT_EQ(JSON::decode<ResDataStringResponse>(QByteArray(R"({"resData":"x"})"))->resData, "x");
    EXPECT_FALSE(JSON::decode<ResDataStringResponse>(QByteArray(R"({"resData":{}})")));
}

TEST(DecodedArray, TakesTheValuesOfAnObject) {
    const auto names = [](const char* text) -> std::optional<QStringList> {
        const auto profile = JSON::decode<Profile>(QByteArray(text));
        if (!profile) return std::nullopt;
        QStringList names;
        if (!profile->partners) return QStringList{"none"};
        for (const auto& partner : *profile->partners)
            names.append(partner.name);
        return names;
    };
    EXPECT_EQ(names(R"({"partners":{"z":{"name":"1"},"a":{"name":"2"}}})"), (QStringList{"1", "2"}));
    EXPECT_EQ(names(R"({"partners":{}})"), QStringList{});
    EXPECT_EQ(names(R"({})"), QStringList{"none"});
    EXPECT_EQ(names(R"({"partners":[{"name":"1"}]})"), std::nullopt);
    EXPECT_EQ(names(R"({"partners":{"a":{"name":"1"},"b":null}})"), std::nullopt);
    EXPECT_EQ(JSON::encode(Profile{DecodedArray<Partner>{{{"1"}}}}), R"({"partners":{"array":[{"name":"1"}]}})");
}
