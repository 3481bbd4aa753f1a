/*
 * Pins the text helpers, mostly as tables of input and expected output. Helpers that map one text
 * to another go through check, and those with other signatures have their own loops or single
 * expectations. The inputs lean on Vietnamese letters, combining marks and emoji, where counting
 * UTF-16 units or comparing plain letters would give other results. Many helpers report bad input
 * with a neutral value such as 0, -1 or an unchanged text, so the tables also record which inputs
 * count as bad.
 */
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+File.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Pattern.h"
#include "Supports/Extensions/String+Phone.h"
#include "Supports/Extensions/String+Search.h"
#include "Supports/Extensions/String+Substring.h"
#include "Supports/Extensions/String+Words.h"
#include "Supports/Texts/String+Texts.h"

#include <QRegularExpression>
#include <gtest/gtest.h>

namespace {

// A person with a skin tone, and "ệ" out of three code points: one character each.
const QString person = QStringLiteral("👍🏽");
// The letter e, a dot below and a circumflex: three UTF-16 units in a QString.
const QString decomposed = QStringLiteral("e\u0323\u0302");

struct TextCase {
    QString in;
    QString out;
};

// Takes a plain function pointer, so it fits only helpers with exactly one text parameter. The
// input is printed on failure to tell the rows apart.
void check(QString (*function)(const QString&), std::initializer_list<TextCase> cases) {
    for (const auto& test : cases) EXPECT_EQ(function(test.in), test.out) << qPrintable(test.in);
}

}

TEST(StringNumber, ReadsOnlyPlainIntegers) {
    // Blanks, a lone sign, a non-ASCII digit and overflow all give 0, so a caller cannot tell them
    // from a real zero. The largest qint64 still reads, and one more does not.
    const struct {
        const char* text;
        qint64 value;
    } cases[] = {
        {"", 0},
        {"12a", 0},
        {" 12", 0},
        {"12 ", 0},
        {"+", 0},
        {"--1", 0},
        {"-12", -12},
        {"+7", 7},
        {"007", 7},
        {"9223372036854775807", std::numeric_limits<qint64>::max()},
        {"1.0", 0},
        {"٣", 0},
        {"9223372036854775808", 0},
    };
    for (const auto& test : cases) EXPECT_EQ(toInt(test.text), test.value) << test.text;
}

TEST(StringNumber, DigitsOfAnyScript) {
    // Unlike toInt, this keeps digits of other scripts: the bold nine stays in the result,
    // unconverted.
    check(numberOnlyString, {{"+84 (912) a𝟗", "84912𝟗"}, {"abc", ""}});
    EXPECT_TRUE(isNumber("0912"));
    EXPECT_FALSE(isNumber(""));
    EXPECT_FALSE(isNumber("091 2"));
}

TEST(StringNumber, WritesDoublesShortAndPlain) {
    // A whole number keeps a trailing .0, and 1e15 is written out without an exponent.
    const struct {
        double number;
        const char* text;
    } cases[] = {
        {1702869630, "1702869630.0"}, {1702869630.25, "1702869630.25"}, {0.1, "0.1"}, {1e15, "1000000000000000.0"}};
    EXPECT_EQ(string(-5), "-5");
    for (const auto& test : cases) EXPECT_EQ(string(test.number), test.text);
}

TEST(StringMoney, GroupsAndReadsBack) {
    // The sign takes no part in the grouping: -100 has three digits and gets no dot, while -1500
    // becomes -1.500.
    const struct {
        qint64 amount;
        const char* text;
    } cases[] = {{0, "0"},   {999, "999"},   {1000, "1.000"},  {1234567, "1.234.567"}, {100000000, "100.000.000"},
                 {-1, "-1"}, {-100, "-100"}, {-1500, "-1.500"}};
    for (const auto& test : cases) {
        EXPECT_EQ(StringUtils::formatCurrencyDot(test.amount), test.text);
        EXPECT_EQ(StringUtils::formatCurrencyToInt(test.text), test.amount);
    }
    // Only dots are accepted as separators; a comma or a currency sign turns the whole amount into
    // 0.
    for (const auto* text : {"", "...", "1,234", "1.000 đ"})
        EXPECT_EQ(StringUtils::formatCurrencyToInt(text), 0) << text;
    EXPECT_EQ(StringUtils::formatCurrencyToInt("+500"), 500);
}

TEST(StringMoney, AuditNumberIsTimeAndFourDigits) {
    for (int i = 0; i < 100; ++i) {
        const auto number = StringUtils::auditGenerate();
        // The last four digits start with 1 to 9, so they run from 1000 to 9999 and need no
        // padding. The part before them may have 11 to 17 digits.
        EXPECT_TRUE(QRegularExpression("^[0-9]{11,17}[1-9][0-9]{3}$").match(number).hasMatch()) << qPrintable(number);
    }
}

TEST(StringPhone, Formats) {
    // Groups of three are cut from the end, so the first group takes what is left: 1234567 gives 1
    // 234 567. Six digits stay in one piece.
    check(formatPhoneVN, {{"0912345678", "0912 345 678"}, {"1234567", "1 234 567"}, {"123456", "123456"}, {"", ""}});
    // The prefix 84, with or without a plus, becomes a single 0, even when a 0 already follows it.
    // 841234 is too short to be taken for a number with a country code and stays whole.
    check(formatPhoneWithoutCountryCode, {{"84912345678", "0912345678"},
                                          {"+84912345678", "0912345678"},
                                          {"840912345678", "0912345678"},
                                          {"+840912345678", "0912345678"},
                                          {"+8412345678", "012345678"},
                                          {"0912345678", "0912345678"},
                                          {"841234", "841234"},
                                          {"", ""}});
    // The number may stand inside a longer text. After 84 eight digits pass, but nine, as in the
    // list below, do not.
    for (const auto* text : {"0312345678", "8412345678", "gọi 0912345678 nhé"}) EXPECT_TRUE(isVNPhone(text)) << text;
    for (const auto* text : {"", "84123456789", "0212345678", "031234567"}) EXPECT_FALSE(isVNPhone(text)) << text;
}

TEST(StringSearch, FindsWithoutAccentsAndByInitials) {
    // The letter đ has no Unicode decomposition, so dropping combining marks alone would leave it;
    // it needs its own mapping to d.
    check(textKhongDau, {{"Đặng Thị Ánh", "Dang Thi Anh"}, {"đường", "duong"}, {decomposed + "Ơ", "eO"}});
    using Matches = QList<std::pair<qsizetype, qsizetype>>;
    // Matches are pairs of position and length. A direct hit goes before initials: va finds the
    // start of Văn at 7, although V and A are also initials. nva occurs nowhere as a run, so it
    // marks three single letters. For an, only the first hit at 8 is returned, not the last word.
    const struct {
        const char* key;
        Matches matches;
    } cases[] = {{"van", {{7, 3}}}, {"  VĂN\t", {{7, 3}}}, {"an", {{8, 2}}}, {"nva", {{0, 1}, {7, 1}, {11, 1}}},
                 {"va", {{7, 2}}},  {"xyz", {}},           {"   ", {}},      {"", {}}};
    for (const auto& test : cases) EXPECT_EQ(search("Nguyễn Văn An", test.key), test.matches) << test.key;
    // Positions count a run of blanks as one: Đ is at index 11 of the given text but is reported
    // at 10.
    EXPECT_EQ(search("Ngân  hàng Đông Á", "đa"), (Matches{{10, 1}, {15, 1}}));
}

TEST(StringWords, InitialsAndOrder) {
    // Takes the first and last word only and writes capitals; a single word gives one letter, not
    // the same one twice.
    check(getAcronyms,
          {{"Nguyen Van An", "NA"}, {"An", "A"}, {"Le Van Le", "LL"}, {"tran  thi  b", "TB"}, {" \n", ""}});
    // Here each word counts, in small letters, unlike getAcronyms.
    check(textVietTat, {{" Nguyễn  Văn An\n", "nva"}, {"", ""}});
    // A text without the three dashed parts is returned unchanged.
    check(reverseDateType, {{"2023-12-18", "18/12/2023"}, {"2023", "2023"}, {"", ""}});
    check(capitalizedSentence, {{"đƯỜNG Phố", "Đường phố"}, {"", ""}});
}

TEST(StringSubstring, CountsCharactersAndClamps) {
    // Ten characters but 15 UTF-16 units: the emoji takes four and the decomposed letter three.
    // Indexes below count characters, so they never cut either one apart.
    const auto text = "a" + person + "c" + decomposed + "efghij";
    EXPECT_EQ(length(text), 10);
    // The end is exclusive: characters 1, 2 and 3 are taken.
    EXPECT_EQ(substring(text, 1, 4), person + "c" + decomposed);
    EXPECT_EQ(substring(text, 20), "");
    EXPECT_EQ(substring(text, -3), text);
    EXPECT_EQ(substringTo(text, -1), "");
    EXPECT_EQ(substringTo(text, 2), "a" + person);
    EXPECT_EQ(substringTo(text, 99), text);
    EXPECT_EQ(subscript(text, 1), person);
    EXPECT_EQ(subscript(text, 10), "");
    EXPECT_EQ(subscript(text, -1), "");
    // A range whose end lies before its start gives an empty text.
    EXPECT_EQ(subscript(text, 5, 2), "");
    EXPECT_EQ(indexInt(text, "c"), 2);
    EXPECT_EQ(indexInt(text, "z"), -1);
    EXPECT_EQ(indexInt(text, ""), -1);
    EXPECT_EQ(inserting("9704123412341234", " ", 4), "9704 1234 1234 1234");
    // Separators go only between groups, so a full last group, as in the 16-digit number above,
    // gets none after it.
    EXPECT_EQ(inserting("97041", " ", 4), "9704 1");
    EXPECT_EQ(inserting("970", " ", 4), "970");
    EXPECT_EQ(inserting("", " ", 4), "");
    // An interval of 0 leaves the text alone.
    EXPECT_EQ(inserting("9704", " ", 0), "9704");
}

TEST(StringPattern, FiltersRefuseExactlyOneWrongCharacter) {
    // True means that the input is refused. Only single characters are judged, so two dashes pass
    // although neither is a digit.
    const struct {
        const char* value;
        bool special;
        bool withSpace;
        bool number;
    } cases[] = {{"", false, false, false}, {"a", false, false, true}, {"5", false, false, false},
                 {" ", true, false, true},  {"é", true, true, true},   {"--", false, false, false},
                 {"\n", true, true, true}};
    for (const auto& test : cases) {
        EXPECT_EQ(retrictSpecialCharacter(test.value), test.special) << test.value;
        EXPECT_EQ(retrictSpecialCharacterWithSpace(test.value), test.withSpace) << test.value;
        EXPECT_EQ(checkNumberOnly(test.value), test.number) << test.value;
    }
    // Matching ignores case, so the capital H is replaced too.
    EXPECT_EQ(removingRegexMatches("14h05 H", "h", ":"), "14:05 :");
    // An invalid pattern leaves the text unchanged.
    EXPECT_EQ(removingRegexMatches("a(b", "(", ":"), "a(b");
}

TEST(StringEncoding, HashesAndBytes) {
    EXPECT_EQ(sha256(QString("abc")), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    EXPECT_EQ(string(QByteArray("\xC4\x91")), "đ");
    EXPECT_EQ(string(QByteArray()), "");
    // The text ends in the middle of a two-byte UTF-8 sequence, so nothing is returned, not even
    // the leading a.
    EXPECT_FALSE(string(QByteArray("a\xC4")));
    EXPECT_FALSE(string(QByteArray("\xFF")));
}

TEST(StringEncoding, FillsParametersInOnePass) {
    // Numbers start at 1. The inserted {s2} is not expanded again, backslash and dollar signs stay
    // literal, and {s3} remains because only two values are given.
    EXPECT_EQ(addTextParam("{s2} của {s1}, {s3}", {"{s2}", "\\1 $&"}), "\\1 $& của {s2}, {s3}");
    EXPECT_EQ(addTextParam("{s} {s1}", {}), "{s} {s1}");
    EXPECT_EQ(addTextParam("{s} {s1}", {QString("one")}), "{s} one");
    // A number too large for an int and the number 0 match no value, so both placeholders stay.
    EXPECT_EQ(addTextParam("{s99999999999}{s0}", {"a"}), "{s99999999999}{s0}");
}

TEST(StringFile, Extensions) {
    for (const auto* path : {"a/b/photo.jpeg", "photo.png", "https://a.vn/b.c/d.gif"})
        EXPECT_TRUE(isImage(path)) << path;
    // The comparison is case-sensitive, looks only at the last path component, and needs a name
    // before the dot.
    for (const auto* path : {"photo.PNG", "photo", "a.png/photo", ".png", "png", ""})
        EXPECT_FALSE(isImage(path)) << path;
}
