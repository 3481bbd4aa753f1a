#include "Balances.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Platform/Devices/Reachability.h"
#include "Support/ViewModelTest.h"
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+Number.h"

namespace {

using BaseAPIResponse::ResponseLinkBank;

class BaseViewModelTest : public ViewModelTest {
protected:
    const std::shared_ptr<LinkBankViewModel> model = std::make_shared<LinkBankViewModel>();
};

}

TEST_F(BaseViewModelTest, EveryOperationEndsOnceAndTellsHow) {
    struct Case {
        QString operation;
        std::function<void()> call;
        QString refused = "999";
        QString unreadable = "400";
        QString offline = "nothing";
    };
    // Where only the fact counts, the data isn't read.
    const QList<Case> cases{
        {"PROFILE", [&] { model->getUserProfile(done); }},
        {"BALANCE", [&] { balances().load(done); }},
        {"SUB_BALANCE", [&] { balances().load(done, Balances::Bonus); }},
        {"CHECK_ACCOUNT", [&] { model->checkAccount(done); }, "999", "400", "400"},
        {"APP_CONFIG", [&] { model->getAppConfig(done); }},
        {"APP_CONFIG_TEMPLATE", [&] { model->getAppConfigTemplate(done); }},
        {"GET_LIST_LINK_BANK_CARD", [&] { model->getLinkBankCards(done); }},
        {"GET_SUPPORT_BANK_LIST", [&] { model->getSupportBankList(done); }, "400", "400", "400"},
        {"TransactionDetails", [&] { model->transactionDetails({"900001"}, done); }},
        {"TransactionFee", [&] { model->getTransactionFee(5000, TypeTransaction::TOPUP, done); }},
        {"GET_PAYMENT_FEE", [&] { model->getPaymentFee(5000, "PAYMENT", done); }},
        {"ZPAY_LIST_SOF_PAYMENT", [&] { model->getSofByService("CASHIN", 5000, done); }, "999", "nothing"},
        {"ORVANE_EXCHANGE", [&] { model->requestOrvaneExchange(5000, done); }, "999", "nothing"},
        {"VerifyLinkBank", [&] { model->verifyLinkBankHDBank({"C1", "HDB", "123456"}, done); }, "999", "value"},
        {"SETUP_PASSCODE", [&] { model->setPin("123456", done); }, "999", "value"},
        {"FORGOT_PASSCODE", [&] { model->requestForgotPIN("OTP", done); }},
        {"VERIFY_FORGOT_PASSCODE", [&] { model->confirmForgotPinOTP("123456", done); }},
        {"CONFIRM_PASSCODE_FORGOT", [&] { model->setNewPinForgot("123456", done); }, "nothing", "value"},
        {"CONFIRM_PASSCODE_TRANSACTION", [&] { model->confirmInputPin("123456", done); }},
        {"CHANGE_PASSCODE", [&] { model->changePin("123456", done); }, "999", "value"},
        {"LOGIN_CONFIRM_OTP", [&] { model->confirmLoginOTP("123456", done); }},
        {"GET_LINK_BANK_CARD_BY_ID_DETAILS", [&] { model->getLinkCardDetail({.id = "C1"}, done); }},
        {"LinkComesticBank", [&] { model->getWebLinkBankNormal({{"bankId", "APB"}}, done); }},
        {"UnlinkBank", [&] { model->unlinkCard("C1", "HDB", done); }, "Từ chối", "value"},
    };
    for (const auto& [operation, call, refused, unreadable, offline] : cases) {
        SCOPED_TRACE(operation.toStdString());
        const auto end = [&] {
            signIn();
            kit->TempRequestForgotPasscode = ResponseForgotPasscode{.authCode = operation + "-1"};
            return ended(call);
        };
        EXPECT_EQ(end(), "value");
        backend().refuse(operation, "999", "Từ chối");
        EXPECT_EQ(end(), refused);
        backend().answer(operation, {.body = R"({"resCode":"000","resData":[1]})"});
        EXPECT_EQ(end(), unreadable);
        const auto before = backend().requests().size();
        Reachability::provider = [] { return false; };
        EXPECT_EQ(end(), offline);
        Reachability::provider = [] { return true; };
        EXPECT_EQ(backend().requests().size(), before);
    }
}

TEST_F(BaseViewModelTest, HooksSurroundTheAnswer) {
    QStringList steps;
    const auto step = [&](const QString& name) { return [&steps, name](const auto&...) { steps.append(name); }; };
    const auto order = [&](const std::function<void()>& operation) {
        steps.clear();
        operation();
        EXPECT_EQ(steps.value(0), "start");
        EXPECT_TRUE(waitUntil([&] { return steps.size() == 3; }));
        return steps.join(' ');
    };
    const auto profile = [&] { model->getUserProfile(step("answer"), step("start"), step("complete")); };
    EXPECT_EQ(order(profile), "start complete answer");
    Reachability::provider = [] { return false; };
    EXPECT_EQ(order(profile), "start answer complete");
}

TEST_F(BaseViewModelTest, WithoutAProfileOrAChallengeNoPinIsSent) {
    const QList<std::function<void()>> operations{
        [&] { model->setPin("123456", done); },         [&] { model->setNewPinForgot("123456", done); },
        [&] { model->changePin("123456", done); },      [&] { model->confirmInputPin("123456", done); },
        [&] { model->confirmForgotPinOTP("1", done); }, [&] { model->confirmLoginOTP("1", done); },
    };
    for (const auto& operation : operations) {
        kit->userProfile = std::nullopt;
        EXPECT_EQ(ended(operation), "nothing");
        kit->TempRequestForgotPasscode.reset();
    }
    EXPECT_TRUE(backend().requests().isEmpty());
}

TEST_F(BaseViewModelTest, APinOfSixDigitsIsProvenWithTheUsersPhone) {
    kit->userProfile.edit([](auto& profile) { profile->phone = "0901"; });
    EXPECT_EQ(model->proofOf("123456"), "a6f53e0b58d1d5f8fe9a933caacd1da9a005fe71d90e84b14ccbe40c248fc1a8");
    for (const auto* pin : {"12345", "1234567"}) EXPECT_FALSE(model->proofOf(pin));
    kit->userProfile.edit([](auto& profile) { profile->passcode = false; });
    EXPECT_FALSE(model->proofOf("123456"));
}

TEST_F(BaseViewModelTest, ANewPinIsProvenWithTheUsersId) {
    kit->userProfile.edit([](auto& profile) {
        profile->phone = "0907654321";
        profile->passcode = false;
    });
    EXPECT_EQ(ended([&] { model->setPin("111111", done); }), "value");
    EXPECT_EQ(member("SETUP_PASSCODE", "passcode"), sha256(QString("1111110901234567")));
    EXPECT_TRUE(model->hasZPayPin());

    // Somebody else has set one: the profile decides.
    backend().refuse("SETUP_PASSCODE", "105");
    EXPECT_EQ(ended([&] { model->setPin("111111", done); }), "value");
    backend().change("PROFILE", R"({"resData":{"passcode":false}})");
    EXPECT_EQ(ended([&] { model->setPin("111111", done); }), "nothing");
    backend().refuse("PROFILE", "999");
    EXPECT_EQ(ended([&] { model->setPin("111111", done); }), "999");
    EXPECT_TRUE(kit->userProfile) << "no PIN would be right any more";
}

TEST_F(BaseViewModelTest, AForgottenPinIsReplaced) {
    EXPECT_EQ(ended([&] { model->requestForgotPIN("OTP", done); }), "value");
    EXPECT_EQ(ended([&] { model->confirmForgotPinOTP("000000", done); }), "220");
    EXPECT_EQ(ended([&] { model->confirmForgotPinOTP("123456", done); }), "value");
    const auto proofs = backend().requests("VERIFY_FORGOT_PASSCODE");
    EXPECT_NE(proofs[0].headers.value("X-Request-ID"), proofs[1].headers.value("X-Request-ID"));
    EXPECT_EQ(ended([&] { model->setNewPinForgot("654321", done); }), "value");

    EXPECT_EQ(ended([&] { model->requestForgotPIN("PASSCODE", done); }), "value");
    EXPECT_EQ(ended([&] { model->confirmInputPin("123456", done); }), "047");
    EXPECT_EQ(ended([&] { model->confirmInputPin("654321", done); }), "value");
    EXPECT_EQ(ended([&] { model->changePin("111111", done); }), "value");
}

TEST_F(BaseViewModelTest, AChallengeComesInSeveralForms) {
    struct Case {
        QByteArray answer;
        QString end;
        std::optional<QString> kept;
    };
    const Case cases[]{
        {R"({"resCode":"000","resData":"{\"authCode\":\"A\"}"})", "value", "A"},
        {R"({"resCode":"000","resData":"no JSON"})", "400", {}},
        {R"({"resCode":"000","resData":{"authCode":"B"}})", "value", "B"},
        {R"({"resCode":"000","resData":{"minLock":5}})", "value", {}},
        {R"({"resCode":"912","resData":{"authCode":"C"}})", "value", "C"},
        {R"({"resCode":"912","resData":{"minLock":0}})", "value", {}},
        {R"({"resCode":"912","resData":{}})", "912", {}},
    };
    for (const auto& [answer, end, kept] : cases) {
        backend().answer("FORGOT_PASSCODE", {.body = answer});
        kit->TempRequestForgotPasscode = ResponseForgotPasscode{.authCode = "old"};
        EXPECT_EQ(ended([&] { model->requestForgotPIN("OTP", done); }), end) << answer.toStdString();
        const auto& challenge = kit->TempRequestForgotPasscode;
        EXPECT_EQ(challenge ? challenge->authCode : std::nullopt, kept) << answer.toStdString();
    }
}

TEST_F(BaseViewModelTest, OnlyARefreshKeepsTheProfileAfterAFailure) {
    balances().take(5);
    balances().take(6, Balances::Bonus);
    for (const auto* operation : {"PROFILE", "BALANCE"}) backend().refuse(operation, "999");
    ended([&] { model->refreshUserProfile(done); });
    EXPECT_EQ(kit->currentSessionPhone, "0901234567");
    EXPECT_EQ(preferences.getString(PreferencesKey::USER_PHONE), "0901234567");
    ended([&] { model->getUserProfile(done); });
    EXPECT_FALSE(kit->userProfile);
    EXPECT_EQ(preferences.getString(PreferencesKey::USER_PHONE), std::nullopt);
    ended([&] { balances().load(done); });
    EXPECT_FALSE(heldBalance());
    EXPECT_TRUE(balances().held(Balances::Bonus));
}

TEST_F(BaseViewModelTest, AFailedLoadKeepsTheConfigurationButNotThePages) {
    ended([&] { model->getAppConfig(done); });
    ended([&] { model->getAppConfigTemplate(done); });
    Reachability::provider = [] { return false; };
    model->getAppConfig(done);
    model->getAppConfigTemplate(done);
    EXPECT_TRUE(kit->APP_CONFIG_TEMPLATE) << "the answer comes on a later turn";
    advance();
    EXPECT_TRUE(kit->APP_CONFIG);
    EXPECT_FALSE(kit->APP_CONFIG_TEMPLATE);
}

TEST_F(BaseViewModelTest, TheSessionHasThePartnerBanksCardsFirst) {
    const auto ids = [](const ResponseLinkBank& cards) {
        QStringList ids;
        for (const auto& card : cards.cardList) ids.append(card.id);
        return ids.join(' ');
    };
    const auto card = [](const QString& id, const QString& bank) {
        return QString(R"({"id":"%1","bankId":"%2","cardNumber":"","cardName":"","bankToken":""})").arg(id, bank);
    };
    backend().refuse("GET_LIST_LINK_BANK_CARD", "906");
    EXPECT_EQ(ended([&] { model->getLinkBankCards(done); }), "906");
    const auto list = QStringList{card("A", "APB"), card("B", "HDB"), card("C", "SMB"), card("D", "hdb")}.join(',');
    const auto answer = R"({"resCode":"000","resData":{"totalElements":4,"totalPages":1,"cardList":[%1]}})";
    backend().answer("GET_LIST_LINK_BANK_CARD", {.body = QString(answer).arg(list).toUtf8()});
    ended([&] {
        model->getLinkBankCards([&](const auto& cards, const auto&) {
            EXPECT_EQ(ids(*cards), "A B C D");
            done(true);
        });
    });
    EXPECT_EQ(ids(*kit->LINKED_BANK), "B D A C");
    backend().refuse("GET_LIST_LINK_BANK_CARD", "906");
    EXPECT_EQ(ended([&] { model->getLinkBankCards(done); }), "value");
    EXPECT_EQ(ids(*kit->LINKED_BANK), "");
    EXPECT_EQ(kit->LINKED_BANK->totalElements, 4);
}

TEST_F(BaseViewModelTest, AFeeIsTheSumWithItsTax) {
    std::optional<qint64> fee;
    const auto ask = [&](TypeTransaction type) {
        return ended([&] {
            model->getTransactionFee(5000, type, [&](const auto& value, const auto& error) {
                fee = value;
                done(value, error);
            });
        });
    };
    ask(TypeTransaction::PAYMENT);
    EXPECT_EQ(fee, 1100);
    ask(TypeTransaction::RECHARGE);
    const auto requests = backend().requests("TransactionFee");
    EXPECT_TRUE(requests[0].path.endsWith("?groupUserCode=PERSONAL&transactionCode=PAYMENT%2520ZPAY&amount=5000"));
    EXPECT_TRUE(requests[1].path.contains("=TRANSFER_MONEY&"));
    backend().change("TransactionFee", R"({"resData":{"fee":9223372036854775807}})");
    EXPECT_EQ(ask(TypeTransaction::WITHDRAW), "400");
}

TEST_F(BaseViewModelTest, SourcesAreAskedForByServiceOrByMerchant) {
    ended([&] { model->getSofByService("CASHIN", {}, done); });
    ended([&] { model->getSofByMerchant("a&b", 0, done); });
    const auto requests = backend().requests("ZPAY_LIST_SOF_PAYMENT");
    EXPECT_EQ(requests[0].path, "/bank/api/v3/list_sof?&service=CASHIN&amount=");
    EXPECT_EQ(requests[1].path, "/bank/api/v3/list_sof?page=0&size=100&merchantId=a%26b&amount=0");
}

TEST_F(BaseViewModelTest, ConfirmationsRepeatTheFirstRequestWithTheOtp) {
    const Recorded asked{"T1", "R1"}, refusal{"T2", "R2"};
    const RequestQRPaymentBank::Bank bank{"HDB", "token", "9704", "CH"};

    const RequestXQAPaymentBank ticket{{"1", 5000, "M", "O", {"B"}}, {true, bank}};
    const RequestQRPaymentBank qr{{"1", 5000, "content", "qr"}, {false, bank}};
    const MerchantPayment::RequestPaymentWithBank order{{"1", 5000, "O"}, {{"note"}}, {bank}};
    TransferWallet::RequestZpayTransfer transfer{{"1", "C", "U", 5000, "content"}};
    transfer.tenantId = "ZUVELAPAY";

    const ResponseLinkBank::CardData card{
        .id = "C1", .bankID = "HDB", .cardNumber = "9704", .bankToken = "token", .channelID = "CH"};
    ResponseMyBill bill{.service = "BILL_TV", .orderID = "O", .totalAmount = 7000};
    auto renewal = bill;
    renewal.selectedPackage = {{.packageID = "P", .numberOfMonth = 3, .amount = 9000, .promoDesc = "promo"}};
    TopupMobileDataProvider::TopupProvider phone{.providerID = "V", .providerName = "Viet", .service = "TOPUP_MOBILE"};
    phone.selectedPhone = "0901";
    auto pack = phone;
    pack.selectedCard = card;
    pack.selectedPack = {{.name = "50.000đ", .code = "V50", .amount = 50000}};

    const auto pay = [&](const std::any& request, const Recorded& responseOtp) {
        return [=, this] { model->confirmPaymentHDOtp(request, responseOtp, "123456", done); };
    };
    struct Case {
        QString operation;
        std::function<void()> call;
        const char* body;
    };
    const Case cases[]{
        {"ZPAY_PAYMENT_HDBANK_CONFIRM_OTP", pay(ticket, asked),
         R"({"amount":5000,"merchantId":"M","orderId":"O","details":{"bookingId":"B","pnr":"AbcXyz"},)"
         R"("method":{"subAccount":true,"bank":{"bankId":"HDB","token":"token","cardNumber":"9704",)"
         R"("transactionId":"T1","rrn":"R1","otp":"123456"}}})"},
        {"QR_PAYMENT_HDBANK_CONFIRM_OTP", pay(qr, refusal),
         R"({"amount":5000,"content":"content","qrInfo":"qr","method":{"subAccount":false,)"
         R"("bank":{"bankId":"HDB","token":"token","cardNumber":"9704","channelId":"CH",)"
         R"("transactionId":"T2","rrn":"R2","otp":"123456"}}})"},
        {"MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP", pay(order, Recorded()),
         R"({"amount":5000,"orderId":"O","method":{"bank":{"bankId":"HDB","token":"token","cardNumber":"9704",)"
         R"("channelId":"CH","transactionId":"","otp":"123456","rrn":""}}})"},
        {"ZPayTransferConfirmOtp", pay(transfer, asked),
         R"({"transactionCode":"C","toUserId":"U","amount":5000,"content":"content","method":{"bank":{"bankId":"",)"
         R"("token":"","cardNumber":"","channelId":"","transactionId":"T1","otp":"123456"}}})"},
        {"BillVerifyOTP", [&] { model->requestBillingHDBankOTPConfirm(bill, card, false, asked, "123456", done); },
         R"({"amount":7000,"orderId":"O","service":"BILL_TV","content":"","details":{},"method":{"bank":{)"
         R"("bankId":"HDB","channelId":"CH","token":"token","cardNumber":"9704","transactionId":"T1","rrn":"R1",)"
         R"("otp":"123456"},"subAccount":false}})"},
        {"BillVerifyOTP", [&] { model->requestBillingHDBankOTPConfirm(renewal, card, true, {}, "123456", done); },
         R"({"amount":9000,"orderId":"O","service":"BILL_TV","content":"","details":{"packageId":"P",)"
         R"("packageNumberOfMonth":3,"packageDescription":"promo"},"method":{"bank":{"bankId":"HDB","channelId":"CH",)"
         R"("token":"token","cardNumber":"9704","transactionId":"","rrn":"","otp":"123456"},"subAccount":true}})"},
        {"TopupMobilVerifyOTP", [&] { model->requestTopupMobilHDBankOTPConfirm(pack, true, asked, "123456", done); },
         R"({"service":"TOPUP_MOBILE","providerId":"V","topupPhone":"0901","topupCode":"V50","amount":50000,)"
         R"("details":{"topupAmount":50000,"topupPackage":"50.000đ","topupProviderName":"Viet"},"method":{"bank":{)"
         R"("bankId":"HDB","token":"token","cardNumber":"9704","channelId":"CH","transactionId":"T1","rrn":"R1",)"
         R"("otp":"123456"},"subAccount":true}})"},
        {"TopupMobilVerifyOTP", [&] { model->requestTopupMobilHDBankOTPConfirm(phone, false, asked, "123456", done); },
         R"({"service":"TOPUP_MOBILE","providerId":"V","topupPhone":"0901","details":{"topupProviderName":"Viet"},)"
         R"("method":{"bank":{"transactionId":"T1","rrn":"R1","otp":"123456"},"subAccount":false}})"},
    };
    QSet<QString> auditNumbers{"1"};
    for (const auto& [operation, call, body] : cases) {
        EXPECT_NE(ended(call), "nothing") << operation.toStdString();
        auto sent = request(operation);
        const auto auditNumber = QString::fromStdString(sent["auditNumber"]);
        EXPECT_TRUE(isNumber(auditNumber) && !auditNumbers.contains(auditNumber));
        auditNumbers.insert(auditNumber);
        sent.erase("auditNumber");
        EXPECT_EQ(sent.dump(), body) << operation.toStdString();
    }
    EXPECT_EQ(ended(pay({}, asked)), "nothing");
}

TEST_F(BaseViewModelTest, SigningOutKeepsTheToken) {
    using enum PreferencesKey;
    for (const auto key : {SESSION_KEY, USER_PASSWORD, APP_LOCK_CODE}) preferences.setString(key, "text");
    model->setBearToken("new");
    model->doLogout();
    for (const auto key : {SESSION_KEY, USER_PASSWORD, APP_LOCK_CODE}) EXPECT_FALSE(preferences.getString(key));
    EXPECT_TRUE(ZPay::shared()->isLogged());
    EXPECT_TRUE(kit->userProfile);
}

TEST_F(BaseViewModelTest, AnyAddressCanBeFetched) {
    int status = 0;
    const auto fetch = [&](const QString& url) {
        status = 0;
        model->callUrl(url, [&](int code, const auto&, const auto&) { status = code; });
        EXPECT_TRUE(waitUntil([&] { return status != 0; }));
        return status;
    };
    backend().answer("/page", {.body = "text", .status = 404});
    EXPECT_EQ(fetch(backend().url() + "/page"), 404);
    EXPECT_FALSE(backend().requests().last().headers.value("X-Tenant"));
    EXPECT_EQ(fetch("https://localhost:1"), 500);
}
