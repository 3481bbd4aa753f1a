/*
 * Checks how the list of payment sources is fetched, judged against an amount, sorted and given to
 * the caller. The fixture turns an answer into text, one line for each source with its number, its
 * state and the reason it can't pay, so one comparison covers order, masking and limits. The
 * remaining tests refuse the steps the list depends on and count how often the configuration is
 * loaded.
 */
#include "Features/Merchant/MerchantViewModel.h"

#include "Support/ViewModelTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class MerchantViewModelTest : public ViewModelTest {
protected:
    // One line for each source, or the reason why there are none.
    QString sources(const QString& amount) {
        // Success and failure both add exactly one string to outcomes, and that string is what the
        // test gets back.
        return ended([&] {
            model->getListSof("ZUVELAPAY", amount, [&](const ResponseMerchantSof& answer) {
                QStringList lines;
                for (const auto& source : answer.data)
                    lines.append(source.cardNumber + (source.active ? " active" : "") + source.statusErrMess);
                outcomes.append(answer.isSuccess ? lines.join('\n') : answer.errMessage.value_or("no message"));
            });
        });
    }

    const std::shared_ptr<MerchantViewModel> model = std::make_shared<MerchantViewModel>();
};

}

TEST_F(MerchantViewModelTest, SourcesThatCanPayComeFirst) {
    backend().answer("ZPAY_LIST_SOF_PAYMENT", {.body = R"({"resCode":"000","resData":[
        {"id":"WALLET","cardType":"WALLET","active":true},
        {"id":"1","cardType":"BANK","active":true,"bankId":"HDB","channelId":"ZUVELAPAY","cardNumber":"1"},
        {"id":"2","cardType":"BANK","active":false,"bankId":"SMB","cardNumber":"2","status":"INACTIVE"},
        {"id":"3","cardType":"CARD","active":true,"bankId":"APB","channelId":"NAPAS","cardNumber":"xx3"},
        {"id":"4","cardType":"BANK","active":true,"bankId":"HDB","cardNumber":"4","createdAt":"01-03-2024 09:30:00"},
        {"id":"5","cardType":"BANK","active":true,"bankId":"HDB","cardNumber":"5","createdAt":"02-03-2024 09:30:00"}
    ]})"});
    const auto maintained = String::bank_maintainance();
    // The wallet entry is left out. Account 5 precedes 4 because it was created a day later, the
    // card follows with xx3 masked as **3, and the inactive account 2 comes last with the
    // maintenance text.
    EXPECT_EQ(sources("20000"), "5 active\n4 active\n**3 active\n2" + maintained);
    // An amount that can't be read counts as too low. Accounts then miss their minimum of 10.000đ
    // and the card its 1.000đ, while account 2 keeps its own reason. With nothing able to pay, the
    // card falls behind the accounts.
    EXPECT_EQ(sources("no number"), "5GD dưới 10.000đ\n4GD dưới 10.000đ\n2" + maintained + "\n**3GD dưới 1.000đ");
    // Only the first line is compared: 60.000.000đ is above the 50.000.000đ an account may pay.
    EXPECT_EQ(sources("60000000").section('\n', 0, 0), "5GD trên 50.000.000đ");
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").first().path.endsWith("?&amount=20000&tenant=ZUVELAPAY"));
}

TEST_F(MerchantViewModelTest, AnswersTheHost) {
    const ZPay::Dictionary host{{"phone", QString("0901234567")},
                                {"accessToken", QString("token")},
                                {"tenantId", QString("ZUVELAPAY")},
                                {"clientKey", QString(Backend::clientKey)},
                                {"amount", 20000}};
    EXPECT_EQ(ended([&] {
                  ZPay::shared().getMerchantSof(host, [&](const ResponseMerchantSof& answer) {
                      EXPECT_EQ(answer.data.value(0).bankId, "HDB");
                      done(answer.isSuccess);
                  });
              }),
              "value");
}

TEST_F(MerchantViewModelTest, EachStepMayFail) {
    const auto generic = String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
    // Only a refused profile passes the backend's message on. The other two steps replace it with
    // the general one.
    const std::pair<QString, QString> steps[]{
        {"ZPAY_LIST_SOF_PAYMENT", generic}, {"GET_SUPPORT_BANK_LIST", generic}, {"PROFILE", "Từ chối"}};
    for (const auto& [operation, message] : steps) {
        backend().refuse(operation, "999", "Từ chối");
        EXPECT_EQ(sources("20000"), message);
    }
}

TEST_F(MerchantViewModelTest, TheConfigurationFollowsTheProfilesVersion) {
    // Gives the number of APP_CONFIG requests that one fetch of the sources adds, whatever was
    // sent before.
    const auto loads = [&] {
        const auto before = backend().requests("APP_CONFIG").size();
        sources("20000");
        return backend().requests("APP_CONFIG").size() - before;
    };
    EXPECT_EQ(loads(), 1);
    EXPECT_EQ(loads(), 0);
    // A new version number makes the next fetch load the configuration once, after which it is
    // kept again.
    backend().change("PROFILE", R"({"resData":{"masterData":{"appInfo":{"version":"2"}}}})");
    EXPECT_EQ(loads(), 1);
    EXPECT_EQ(loads(), 0);
    // Without master data there is no version to compare, so the configuration is loaded although
    // one is already held.
    backend().change("PROFILE", R"({"resData":{"masterData":null}})");
    EXPECT_EQ(loads(), 1);
}
