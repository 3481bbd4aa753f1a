#include "Platform/Foundation/JSON.h"

#include <gtest/gtest.h>

namespace {

struct Inner {
    qint64 amount = 0;
    static void fields(auto& json, auto& inner) { json("amount", inner.amount); }
};

struct Outer {
    QString name;
    std::optional<bool> flag;
    Lenient<Inner> lenient;
    std::optional<QList<Inner>> list;
    QMap<QString, qint64> counts;

    static void fields(auto& json, auto& outer) {
        json("name", outer.name);
        json("flag", outer.flag);
        json("lenient", outer.lenient);
        json("list", outer.list);
        json("counts", outer.counts);
    }
};

}

TEST(JSON, MemberTypesAreTheRule) {
    const struct {
        const char* text;
        bool reads;
    } cases[] = {
        {R"({"name":"a","counts":{}})", true},
        {R"({"name":"a","flag":null,"counts":{"x":5.0,"y":1e3}})", true},
        {R"({"name":"a","lenient":{"amount":"5"},"counts":{}})", true},
        {R"({"name":null,"counts":{}})", false},
        {R"({"counts":{}})", false},
        {R"({"name":5,"counts":{}})", false},
        {R"({"name":"a","flag":1,"counts":{}})", false},
        {R"({"name":"a","counts":{"x":true}})", false},
        {R"({"name":"a","counts":{"x":1.5}})", false},
        {R"({"name":"a","counts":{"x":9223372036854775808}})", false},
        {R"({"name":"a","list":[{"amount":1},{}],"counts":{}})", false},
        {R"([])", false},
        {R"({"name":"a","counts":{})", false},
    };
    for (const auto& test : cases)
        EXPECT_EQ(JSON::decode<Outer>(QByteArray(test.text)).has_value(), test.reads) << test.text;
}

TEST(JSON, WritesInFieldOrderAndLeavesAbsentOut) {
    Outer outer{.name = "a/\"é", .flag = true, .lenient = {}, .list = QList<Inner>{{1}, {2}}, .counts = {}};
    const auto text = JSON::encode(outer);
    EXPECT_EQ(text, QByteArray(R"({"name":"a\/\"é","flag":true,"list":[{"amount":1},{"amount":2}],"counts":{}})"));
    EXPECT_EQ(JSON::encode(*JSON::decode<Outer>(text)), text);
}

TEST(JSON, DepthHasALimit) {
    const auto nested = [](int depth) { return QByteArray(depth, '[') + QByteArray(depth, ']'); };
    EXPECT_TRUE(JSON::parse(nested(512)));
    EXPECT_FALSE(JSON::parse(nested(513)));
    EXPECT_FALSE(JSON::parse(nested(1000000)));
    EXPECT_TRUE(JSON::parse("\"" + QByteArray(600, '[') + "\""));
}
