/*
 * Checks the JSON helpers in both directions, for a typed model and for untyped maps. Login is the
 * model: its fields function names the keys, and the helpers use it to read answers and to write
 * parameters. Failure shows as an empty optional, map or text, depending on the helper.
 */
#include "Supports/Extensions/JsonUtils.h"

#include "Platform/Foundation/JSONAny.h"

#include <gtest/gtest.h>

namespace {

struct Login {
    QString phone;
    std::optional<QString> otp;
    std::optional<qint64> count;

    // Calls json once per key with the matching member. Because login is auto&, the same function
    // binds to a const Login as well as to one being filled.
    static void fields(auto& json, auto& login) {
        json("phone", login.phone);
        json("otp", login.otp);
        json("count", login.count);
    }
};

}

TEST(JsonUtils, AnswersGiveTheirDataOrNothing) {
    // phone is not optional, so data without it gives no Login at all, while an unknown key such
    // as more is skipped.
    const struct {
        const char* text;
        std::optional<QString> phone;
    } cases[] = {
        {R"({"resCode":"000","resData":{"phone":"09","more":[1]}})", "09"},
        {R"({"resCode":"000"})", std::nullopt},
        {R"({"resCode":"000","resData":{"otp":"1"}})", std::nullopt},
        {"[1]", std::nullopt},
        {"", std::nullopt},
    };
    for (const auto& test : cases) {
        const auto login = responseWith<Login>(test.text);
        EXPECT_EQ(login ? std::optional(login->phone) : std::nullopt, test.phone) << test.text;
    }
    EXPECT_FALSE(JsonUtils::parse<Login>(std::nullopt));
}

TEST(JsonUtils, ParametersAreTextsOnly) {
    EXPECT_EQ(asDictionary(Login{"09", {}, {}}), (QMap<QString, QString>{{"phone", "09"}}));
    // One number spoils the whole map: count is 5, not a text, so phone and otp are dropped too.
    EXPECT_EQ(asDictionary(Login{"09", "1", 5}), (QMap<QString, QString>()));
    EXPECT_EQ(asDictionary(QList<Login>{{"09", {}, {}}}), (QMap<QString, QString>()));
    // Values are joined as they stand, without percent-encoding the space or the ampersand.
    EXPECT_EQ(queryString({{"phone", "0912"}, {"text", "a &b"}}), "phone=0912&text=a &b");
    EXPECT_EQ(queryString({}), "");
}

TEST(JsonUtils, UntypedMapsComeBack) {
    const auto map = toDictionary(R"({"a":"x/y","b":[1,null,{"c":false}]})");
    ASSERT_TRUE(map);
    EXPECT_EQ(std::any_cast<QString>(map->value("a")), "x/y");
    // Slashes are written escaped, which JSON reads as the same character, so the text differs
    // from the input but the value does not.
    EXPECT_EQ(model2String(*JSON::decode<JSONAny>(parseToJsonString(*map))),
              R"({"a":"x\/y","b":[1,null,{"c":false}]})");
    // An object without keys still counts as a map; other kinds of JSON and broken text give none.
    EXPECT_TRUE(toDictionary("{}"));
    for (const auto* text : {"[]", "\"{}\"", "{", ""})
        EXPECT_FALSE(toDictionary(text)) << text;
}

TEST(JsonUtils, OnlyValuesWithAFormInJsonAreWritten) {
    using Map = QMap<QString, std::any>;
    // A lone text or an empty value is refused at the top level, though both may stand inside a
    // container. A Login two maps deep makes the whole encoding fail instead of being left out.
    const struct {
        std::any value;
        std::optional<QByteArray> text;
    } cases[] = {
        {Map{{"a", 1}, {"b", std::any()}, {"c", QStringList{"x"}}}, R"({"a":1,"b":null,"c":["x"]})"},
        {QList<std::any>{true, 2.5}, "[true,2.5]"},
        {QMap<QString, QString>{{"a", "b"}}, R"({"a":"b"})"},
        {Map{{"a", Map{{"b", Login()}}}}, std::nullopt},
        {QString("a"), std::nullopt},
        {std::any(), std::nullopt},
    };
    for (const auto& test : cases)
        EXPECT_EQ(JSON::encodeAny(test.value), test.text);
    EXPECT_EQ(parseToJsonString({{"a", Login()}}), "");
}
