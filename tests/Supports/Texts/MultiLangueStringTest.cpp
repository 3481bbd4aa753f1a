#include "Support/SessionTest.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Texts/Translation.h"

class MultiLangueStringTest : public SessionTest {
protected:
    MultiLangueStringTest() { use(Language::en); }

    static void use(Language language) { ZPay::shared()->language = language; }
};

using MultiLangueString::text;
using MultiLangueString::textEn;

// Two texts that differ in white space or capitals only would share one translation.
TEST_F(MultiLangueStringTest, FindsEveryTextOfTheTable) {
    QMap<QString, const QString*> owners;
    for (const auto& [vietnamese, english] : Translation::toEnglish) {
        EXPECT_EQ(text(vietnamese), english);
        EXPECT_EQ(vietnamese, vietnamese.normalized(QString::NormalizationForm_C));
        EXPECT_FALSE(vietnamese.isEmpty() || english.isEmpty());
        EXPECT_EQ(owners.value(english, &english), &english) << "two texts are " << english.toStdString();
        owners[english] = &english;
    }
}

TEST_F(MultiLangueStringTest, ComparesWithoutSpacesAndCapitals) {
    const std::pair<QString, QString> cases[] = {
        {"Đóng", "Close"},
        {"  ĐÓNG\n", "Close"},
        {"Chào mừng đến với\nVí điện tử {s}!", "Welcome to {s}!"},
        {"Chào mừng đến với Ví điện tử {s}!", "Welcome to {s}!"},
        {QString("Liên kết thẻ").normalized(QString::NormalizationForm_D), "Link bank"},
        {"Giao dịch thất bại", "Giao dịch thất bại"},
        {" Không có  ", " Không có  "},
        {StringVi::msgMinTopupLimit, StringVi::msgMinTopupLimit},
        {"{s} seconds", "{s} seconds"},
        {"", ""},
    };
    for (const auto& [source, shown] : cases)
        EXPECT_EQ(text(source), shown);
}

TEST_F(MultiLangueStringTest, FollowsTheLanguage) {
    EXPECT_EQ(String::tiep_tuc(), "Continue");
    EXPECT_EQ(String::vi_zuvela_pay(), "Vellpay");
    EXPECT_EQ(textEn("{s} seconds"), "{s} seconds");
    use(Language::vi);
    EXPECT_EQ(String::tiep_tuc(), "Tiếp tục");
    EXPECT_EQ(String::vi_zuvela_pay(), "Ví Vellpay");
    EXPECT_EQ(textEn("{s} seconds"), "{s} giây trước");
    EXPECT_EQ(textEn("{s} days"), "{s} days");
}
