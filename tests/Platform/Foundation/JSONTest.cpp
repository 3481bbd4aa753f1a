/*
 * Checks the JSON reader and writer: which members may be absent, null or of a wrong type, how
 * integers, repeated names and deep nesting are treated, and that big inputs don't take quadratic
 * time. Inner and Outer name their members in a `fields` template that decode and encode both go
 * through, so the order of its calls is the order of the written text.
 */
#include "Platform/Foundation/JSON.h"

#include "Platform/Foundation/JSONAny.h"
#include "Support/Work.h"

#include <gtest/gtest.h>

namespace {

struct Inner {
    qint64 amount = 0;
    static void fields(auto& json, auto& inner) { json("amount", inner.amount); }
};

struct Outer {
    QString name;
    std::optional<bool> flag;
    // A wrong value in here, such as an amount of "5", leaves the rest of Outer readable, whereas
    // a wrong element in `list` makes the whole decode fail.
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
    // `lenient` holds nothing and is left out like an absent optional, but the empty map isn't
    // optional and is written as {}.
    Outer outer{.name = "a/\"é", .flag = true, .lenient = {}, .list = QList<Inner>{{1}, {2}}, .counts = {}};
    const auto text = JSON::encode(outer);
    EXPECT_EQ(text, QByteArray(R"({"name":"a\/\"é","flag":true,"list":[{"amount":1},{"amount":2}],"counts":{}})"));
    EXPECT_EQ(JSON::encode(*JSON::decode<Outer>(text)), text);
}

TEST(JSON, DepthHasALimit) {
    const auto nested = [](int depth) { return QByteArray(depth, '[') + QByteArray(depth, ']'); };
    EXPECT_TRUE(JSON::parse(nested(512)));
    EXPECT_FALSE(JSON::parse(nested(513)));
    // Has to come back as a refusal, since a reader that recursed this far would run out of stack.
    EXPECT_FALSE(JSON::parse(nested(1000000)));
    // Brackets inside a string are plain text and add no depth, so 600 of them pass the limit of
    // 512.
    EXPECT_TRUE(JSON::parse("\"" + QByteArray(600, '[') + "\""));
}

TEST(JSON, AnIntegerIsExactOrRefused) {
    // An empty optional means refused. Going through a double would spoil several of these:
    // 9007199254740993 is 2^53 + 1 and would become 9007199254740992, 1.0000000000000000001 would
    // become 1, and 1e-400 would become 0.
    const std::pair<QByteArray, std::optional<qint64>> cases[] = {
        {"-9223372036854775808", std::numeric_limits<qint64>::min()},
        {"-9223372036854775809", {}},
        {"9223372036854775807.0", std::numeric_limits<qint64>::max()},
        {"9007199254740993.0", 9007199254740993},
        {"4503599627370496.5", {}},
        {"1.0000000000000000001", {}},
        {"9999.99999999999999999", {}},
        {"1e-400", {}},
        {"1e19", {}},
        {"-1.50E+2", -150},
        {"1200e-2", 12},
        {"-0.0e99999999999999999999", 0},
    };
    for (const auto& [text, integer] : cases) {
        EXPECT_EQ(JSON::decode<qint64>(text), integer) << text.data();
        // The texts refused as integers still read as doubles, so the refusal comes from the type
        // asked for and not from the syntax.
        EXPECT_NEAR(*JSON::decode<double>(text), text.toDouble(), 1e-11) << text.data();
    }
}

TEST(JSON, TextsAndNamesKeepALeadingByteOrderMark) {
    const QString marked = QChar(0xFEFF) + QString("đ");
    const QMap<QString, QString> map{{marked, marked}};
    EXPECT_EQ(JSON::decode<std::decay_t<decltype(map)>>(JSON::encode(map)), map);
}

TEST(JSON, OfTwoMembersWithOneNameTheLastCounts) {
    for (const int others : {0, 100}) {
        QByteArray between;
        for (int i = 0; i < others; ++i) between += ",\"" + QByteArray::number(i) + "\":[{}]";
        // The last value wins but takes the first one's place: {"a":1,"a":2} gives {"a":2}, also
        // with 100 other members between the two.
        EXPECT_EQ(JSON::text(*JSON::parse(R"({"a":1)" + between + R"(,"a":2})")), R"({"a":2)" + between + "}");
    }
}

// The aim itself is in the benchmarks. These took many seconds each.
TEST(JSON, NoShapeTakesQuadraticTime) {
    QByteArray wide = R"({"":0)", deep = "[0" + QByteArray(",0").repeated(100000) + "]";
    for (int i = 0; i < 50000; ++i) wide += ",\"" + QByteArray::number(i) + "\":0";
    // 500 objects around one array make 501 levels, just within the limit of 512. A reader that
    // went over the inside again at every level would pass the 100001 zeros 500 times.
    for (int i = 0; i < 500; ++i) deep = R"({"a":)" + deep + R"(,"b":0,"c":0,"d":0,"e":0,"f":0,"g":0,"h":0,"i":0})";
    EXPECT_LT(secondsOfWork([&] { JSON::encode(JSON::decode<JSONAny>(wide + "}").value()); }), 2);
    EXPECT_LT(secondsOfWork([&] { EXPECT_TRUE(JSON::parse(deep)); }), 1);
}
