#include "Features/TopupWithdraw/TopupViewModel.h"

#include "Features/TopupWithdraw/WithdrawViewModel.h"
#include "Support/PayingTest.h"
#include "Support/ViewModelTest.h"

#include <QRegularExpression>

namespace {

class TopupViewModelTest : public PayingTest {
protected:
    TopupViewModelTest() { signIn(); }
    void reach(qint64, Source) override {}

    // The body of an operation's last request, without what is new each time.
    QString body(const QString& operation) {
        settle();
        static const QRegularExpression fresh(
            R"re("auditNumber":"\d+",|(?<="deviceId":")[0-9A-F-]{36}|(?<="authValue":")[^:"]+:[^"]+)re");
        return QString(backend().requests(operation).value(0).body).remove(fresh).remove('"');
    }

    const std::shared_ptr<TopupViewModel> model = std::make_shared<TopupViewModel>();
    const TopupViewModelData data{.amount = 5000, .cardData = {.bankID = "APB", .cardNumber = "97", .bankToken = "K"}};
    QStringList answers;
    const PaymentReply reply = [this](const PaymentAnswer& answer) { answers += outcome(answer); };
};

}

TEST_F(TopupViewModelTest, EachFormHasItsOwnBody) {
    const QString proof = ",authMode:BIOMETRIC,authValue:}";
    const QString napas = "{deviceId:,transactionCode:LOADCASH FROM APB,tokenKey:K,amount:5000,tenantId:ZUVELAPAY";
    switchFaceIdOn();
    model->goTopupNapas(data, reply);
    EXPECT_EQ(body("ZPAY_TOPUP_NAPAS"), napas + ",cardNumber:97}");
    model->goTopupNapasFastPay(data, reply);
    EXPECT_EQ(body("ZPAY_TOPUP_NAPAS_FASTPAY"), "{bankId:APB,amount:5000,token:K,cardNumber:97}");
    model->goTopupWithOTP(data, reply);
    EXPECT_EQ(body("ZPAY_TOPUP_WITH_OTP"),
              "{transactionCode:REQUEST LOADCASH OTP FROM APB,token:K,amount:5000,tenantId:ZUVELAPAY,cardNumber:97}");
    model->doTopupWithFaceId(data, TopupType::DIRECT, reply);
    EXPECT_EQ(body("BiometricTopup"), "{token:K,amount:5000,cardNumber:97,bankId:APB" + proof);

    model->doTopupWithFaceId(data, TopupType::Napas, reply);
    EXPECT_EQ(body("BiometricTopupNapas"), napas + proof);
    backend().change("APP_CONFIG", R"({"resData":{"features":{"ZUVELAPAY":{"fastpay":"ACTIVE"}}}})");
    signIn();
    model->doTopupWithFaceId(data, TopupType::Napas, reply);
    EXPECT_EQ(body("BiometricTopupNapasFastPay"), "{token:K,amount:5000,bankId:APB,cardNumber:97" + proof);
}

TEST_F(TopupViewModelTest, WhatCannotBeSentIsAnsweredAtOnce) {
    for (const auto type : {TopupType::DIRECT, TopupType::Napas, TopupType::WithOTP, TopupType::WithoutOTP})
        model->doTopupWithFaceId(data, type, reply);
    EXPECT_EQ(answers.join(' '), "184 184 nothing nothing");
}

TEST_F(TopupViewModelTest, OnlyATopupSortsItsSources) {
    backend().answer("ZPAY_LIST_SOF_PAYMENT", {.body = R"({"resCode":"000","resData":[
        {"id":"inactive","cardType":"BANK","active":false,"createdAt":"03-01-2024 00:00:00"},
        {"id":"WALLET","cardType":"SUB_WALLET","channelId":"ZUVELAPAY","active":true},
        {"id":"card","cardType":"BANK","channelId":"NAPAS","active":true,"createdAt":"04-01-2024 00:00:00"},
        {"id":"undated","cardType":"WALLET","channelId":"ZUVELAPAY","active":true},
        {"id":"old","cardType":"BANK","active":true,"createdAt":"01-01-2024 00:00:00"},
        {"id":"new","cardType":"BANK","active":true,"createdAt":"02-01-2024 00:00:00"}]})"});
    const auto idsFrom = [&](const auto& viewModel) {
        QStringList ids;
        viewModel->getListSof(5000, [&](const auto& sources, const auto&) {
            for (const auto& source : sources.value()) ids += source.id;
        });
        settle();
        return ids.join(' ');
    };
    EXPECT_EQ(idsFrom(model), "new old card undated inactive");
    EXPECT_EQ(idsFrom(std::make_shared<WithdrawViewModel>()), "inactive card undated old new");
}
