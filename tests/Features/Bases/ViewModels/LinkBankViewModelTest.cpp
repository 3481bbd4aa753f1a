#include "Features/Bases/ViewModels/LinkBankViewModel.h"

#include "Support/ViewModelTest.h"

namespace {

class LinkBankViewModelTest : public ViewModelTest {
protected:
    static QString ids(const auto& banks) {
        QStringList ids;
        for (const auto& bank : banks) ids.append(bank.bankID);
        return ids.join(' ');
    }

    const std::shared_ptr<LinkBankViewModel> model = std::make_shared<LinkBankViewModel>();
};

}

TEST_F(LinkBankViewModelTest, BanksAreSortedByHowTheyAreLinked) {
    EXPECT_EQ(ids(model->directLinkBank()) + ids(model->napasBank()) + ids(model->linkCard()), "");
    EXPECT_FALSE(model->visaCard() || model->supportGlobalCard() || model->hasLinkCard());

    ended([&] { model->getSupportBankList(done); });
    ended([&] { model->getLinkBankCards(done); });
    EXPECT_EQ(ids(model->directLinkBank()), "HDB BIDV");
    EXPECT_EQ(ids(model->napasBank()), "APB SMB BDB HLB TSB CLB");
    EXPECT_EQ(model->visaCard()->bankID, "VISA");
    EXPECT_EQ(model->jcbCard()->bankID, "JCB");
    EXPECT_EQ(ids(model->linkCard()), "HDB APB SMB");
    EXPECT_EQ(ids(model->directBankLinked()), "HDB");
}

TEST_F(LinkBankViewModelTest, TheSearchLeavesOutLinkedBanks) {
    ended([&] { model->getSupportBankList(done); });
    ended([&] { model->getLinkBankCards(done); });
    const std::pair<QString, QString> cases[]{
        {"ngan hang", "BIDV BDB HLB TSB CLB"}, {"bien", "BDB"}, {"An Phu", ""}, {"visa", ""}};
    for (const auto& [key, found] : cases) {
        model->doSearchBank(key);
        EXPECT_EQ(ids(model->foundSearchBank), found) << key.toStdString();
    }
}

TEST_F(LinkBankViewModelTest, ThePartnerBankMayAskForAnOtp) {
    const std::pair<QByteArray, QString> cases[]{
        {R"({"resCode":"000","resData":{"cardId":"C"}})", "C"},
        {R"({"resCode":"000"})", ""},
        {R"({"resCode":"100","resData":{"cardId":"C"}})", "C OTP"},
        {R"({"resCode":"999","resMessage":"NEED auth otp","resData":{"cardId":"C"}})", "C OTP"},
        {R"({"resCode":"100"})", "100"},
        {R"({"resCode":"999","resData":{"cardId":"C"}})", "999"},
    };
    for (const auto& [answer, end] : cases) {
        backend().answer("LINK_HD_BANK", {.body = answer});
        EXPECT_EQ(ended([&] {
                      model->linkHDBank({}, [&](const auto& linked, const auto& error) {
                          outcomes.append(linked ? linked->cardId + (linked->withOtp ? " OTP" : "") : error->errorCode);
                      });
                  }),
                  end)
            << answer.toStdString();
    }
}

TEST_F(LinkBankViewModelTest, TheCardsDataIsSentOnlyWhenTheKitTakesIt) {
    const QMap<QString, QString> params{{"bankId", "APB"}, {"bankShortName", "An"}, {"cardNumber", "9704"}};
    const auto members = [&] {
        EXPECT_EQ(ended([&] { model->getWebLinkBankNormal(params, done); }), "value");
        QStringList members;
        for (const auto* name : {"transactionCode", "bankId", "cardNumber"})
            members.append(member("LinkComesticBank", name));
        return members.join('|');
    };
    EXPECT_EQ(members(), "LINKCARD APB||");
    ResponseAppConfig configuration;
    configuration.features.zuvelapay = {.merchantHosted = "ACTIVE"};
    kit->APP_CONFIG = configuration;
    EXPECT_EQ(members(), "|APB|9704");
}
