#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "ZuvelaPay.h"

#include <QDateTime>
#include <gtest/gtest.h>

using BaseAPIResponse::ResponseLinkBank;

TEST(ListSof, ShowsTheEndOfMaskedNumbers) {
    const struct {
        QString number, shown;
    } cases[] = {
        {"970436xxxxxx1234", "1234"}, {"xx12", "**12"}, {"XX12", "XX12"}, {"12345", "2345"}, {"", ""},
    };
    for (const auto& test : cases) {
        ListSof::BankData source;
        EXPECT_EQ(source.last4Digits(), "");
        source.cardNumber = test.number;
        EXPECT_EQ(source.last4Digits(), test.shown);
        ResponseLinkBank::CardData card;
        card.cardNumber = test.number;
        EXPECT_EQ(card.last4Digits(), test.shown);
    }
}

TEST(ListSof, DirectBanksHaveAChannelOfTheirOwn) {
    const struct {
        std::optional<QString> channel;
        bool direct;
    } cases[] = {{{}, true}, {"ZUVELAPAY", false}, {"NAPAS", false}, {"zuvelapay", true}, {"HDB", true}};
    for (const auto& test : cases) {
        ListSof::BankData source;
        source.channelId = test.channel;
        EXPECT_EQ(source.isDirectBank(), test.direct) << test.channel.value_or("none").toStdString();
        EXPECT_EQ(source.directBankSort(), int(test.direct));
        ResponseLinkBank::CardData card;
        card.channelID = test.channel;
        EXPECT_EQ(card.isDirectBank(), test.direct) << test.channel.value_or("none").toStdString();
    }
}

TEST(ListSof, LinkTimeIsLocal) {
    ListSof::BankData source;
    EXPECT_EQ(source.linkTime(), 0);
    source.createdAt = "05-03-2024 14:07:09";
    EXPECT_EQ(source.linkTime(), QDateTime({2024, 3, 5}, {14, 7, 9}).toSecsSinceEpoch());
    source.createdAt = "2024-03-05 14:07:09";
    EXPECT_EQ(source.linkTime(), 0);
}

TEST(ListSof, StatusTellsWhyItCannotPay) {
    const struct {
        std::optional<QString> status;
        QString source, card;
    } cases[] = {
        {{}, "", ""},
        {"ACTIVE", "", ""},
        {"OTHER", "", ""},
        {"inactive", "", ""},
        {"INACTIVE", "Ngân hàng đang bảo trì", "Ngân hàng đang bảo trì"},
        {"NOT_SUPPORTED", "Ngân hàng không hỗ trợ", "Ngân hàng không hỗ trợ"},
        {"NOT_ENOUGH_BALANCE", "GD > số dư TKTT", "GD > số dư TKTT"},
        {"INVALID_NID", "Cần cập nhật CMND", "Cần cập nhật CMND"},
        {"CMND_NOT_MATCHED", "Cần cập nhật CMND", ""},
    };
    ZPay::shared()->language = Language::vi;
    ListSof::BankData source;
    ResponseLinkBank::CardData card;
    for (const auto& test : cases) {
        source.status = card.status = test.status;
        EXPECT_EQ(source.statusErrMess(), test.source) << test.status.value_or("none").toStdString();
        EXPECT_EQ(card.statusErrMess(), test.card) << test.status.value_or("none").toStdString();
    }
    ZPay::shared()->language = Language::en;
    source.status = "INACTIVE";
    EXPECT_EQ(source.statusErrMess(), "Bank maintain");
    ZPay::shared()->language = Language::vi;
}

TEST(ResponseLinkBank, ReadsStrictly) {
    const QByteArray card = R"({"id":"1","bankId":"HDB","cardNumber":"","cardName":"","bankToken":"t"})";
    const auto page = [](const QByteArray& cards) {
        return JSON::decode<ResponseLinkBank>(R"({"totalElements":2,"totalPages":1,"cardList":[)" + cards + "]}");
    };
    ASSERT_TRUE(page(card));
    EXPECT_EQ(JSON::encode(page(card)->cardList.first()), card);
    EXPECT_FALSE(page(card + "," + QByteArray(card).replace("bankToken", "token")));
    EXPECT_FALSE(page(QByteArray(card).replace("bankId", "bankID")));
}
