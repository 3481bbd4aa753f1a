/*
 * Checks that a JSON value of unknown kind decodes to a C++ type that tells its kind, and that it
 * encodes back to the same bytes. Holder has a required and an optional JSONAny, so that null can
 * be seen as a value in one and as absence in the other.
 */
#include "Platform/Foundation/JSONAny.h"

#include <gtest/gtest.h>

namespace {

struct Holder {
    JSONAny any;
    std::optional<JSONAny> maybe;

    static void fields(auto& json, auto& holder) {
        json("any", holder.any);
        json("maybe", holder.maybe);
    }
};

}

TEST(JSONAny, KindsAreToldApart) {
    const struct {
        const char* text;
        const std::type_info& kind;
    } cases[] = {
        {"true", typeid(bool)},
        {"1", typeid(qint64)},
        {"-9223372036854775808", typeid(qint64)},
        {"18446744073709551616", typeid(double)},
        {"3.5", typeid(double)},
        {R"("1")", typeid(QString)},
        {"null", typeid(JSONNull)},
        {"[]", typeid(QList<std::any>)},
        {"{}", typeid(QMap<QString, std::any>)},
    };
    for (const auto& test : cases) {
        const auto any = JSON::decode<JSONAny>(QByteArray(test.text));
        ASSERT_TRUE(any) << test.text;
        EXPECT_EQ(any->value().type(), test.kind) << test.text;
    }
}

TEST(JSONAny, ComesBackAsItWas) {
    const QByteArray text = R"({"any":{"a":null,"b":[1,"a",null,true,2.5,[],{}]},"maybe":"x"})";
    EXPECT_EQ(JSON::encode(*JSON::decode<Holder>(text)), text);
    // The required member keeps its null as a JSONNull, while the optional one reads null as
    // absent and isn't written.
    EXPECT_EQ(JSON::encode(*JSON::decode<Holder>(QByteArray(R"({"any":null,"maybe":null})"))), R"({"any":null})");
    EXPECT_FALSE(JSON::decode<Holder>(QByteArray("{}")));
    EXPECT_FALSE(JSON::decode<JSONNull>(QByteArray("0")));
}
