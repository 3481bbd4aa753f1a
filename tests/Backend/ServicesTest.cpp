/*
 * Sends ApiService requests to a test back end and compares the decoded answers, the result codes
 * and the wallet balance with what a payment, an unlinked card or a kind of user should leave
 * behind. The requests go through call(), which waits for the answer, returns its data and leaves
 * the result code in the shared member code. A payment by PIN takes two steps: the first request
 * yields an authCode, and confirm() builds the second from it and the hashed PIN. Since balance()
 * is a call too, code has to be compared before the balance is read.
 */
#include "Backend/Services/PaymentService.h"
#include "Cores/Networking/API/Requests/MerchantPayment.h"
#include "Cores/Networking/API/Requests/RequestBiometricRegisterAuth.h"
#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/API/Requests/RequestListLinkBankCard.h"
#include "Cores/Networking/API/Requests/RequestQRPayBiometric.h"
#include "Cores/Networking/API/Requests/RequestTransactionDetail.h"
#include "Cores/Networking/API/Responses/ResponseBiometricRegisterAuth.h"
#include "Cores/Networking/API/Responses/ResponseCaptureID.h"
#include "Cores/Networking/API/Responses/ResponseConfirmPasscodeTransaction.h"
#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Cores/Networking/API/Responses/ResponseUpdateProfile.h"
#include "Cores/Networking/API/Responses/ResponseXQAPayment.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupVerifyOTP.h"
#include "Cores/Networking/ApiService.h"
#include "Support/BackendTest.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+Number.h"

namespace {

// The stand-in back end plays its part in whole flows; the screens' tests build on that.
class ServicesTest : public BackendTest {
protected:
    // The answer's data, also of a refusal.
    template <class Data> std::optional<Data> call(const ApiService& service) {
        // The callback writes to these locals by reference, so the method has to wait for it
        // before decoding. If the wait ends without an answer, the expectation fails but the
        // method goes on, with an empty body and with code still holding the value of the call
        // before.
        QString body;
        bool isAnswered = false;
        // On an error the raw response takes the place of the text, which lets a test read the
        // authCode or transactionId that comes with code 100. A success brings no code to this
        // callback and is recorded as "000".
        const ApiService::Callback callback = [&](const auto& text, const auto& error) {
            body = text.value_or(error ? error->rawResponse.value_or("") : "");
            code = error ? error->errorCode : "000";
            isAnswered = true;
        };
        service.method() == "GET" ? service.request(callback) : service.requestRawBody(callback);
        EXPECT_TRUE(waitUntil([&] { return isAnswered; }));
        return responseWith<Data>(body);
    }
    // Overwrites code with the result of the balance request, and needs an answer, because the
    // data is dereferenced unchecked.
    qint64 balance() { return call<ResponseAccountBalance>(ApiService::BALANCE())->balance; }
    // Takes the first step of a 50000 payment from the given bank; no money moves until the
    // returned authCode is confirmed.
    QString payWith(const QString& bankID) {
        MerchantPayment::RequestPaymentWithBank request{{.amount = 50000}};
        request.method.bank.bankId = bankID;
        return call<ResponseXQAPayment>(ApiService::MERCHANT_PAYMENT_WITH_BANK(request))->authCode;
    }
    // Builds the second step without sending it, so the caller picks the answer type through
    // call(). The proof is the hash of the PIN directly followed by a fixed number: the default
    // PIN gives sha256("1234560901234567").
    ApiService confirm(const QString& authCode, const QString& pin = "123456") const {
        return ApiService::CONFIRM_PASSCODE_TRANSACTION(
            RequestConfirmPasscodeTransaction{authCode, sha256(pin + "0901234567")});
    }

    // Empty when the first step is already refused, so a caller that expects a refusal must test
    // the result before taking its authCode.
    std::optional<ResponseXQAPayment> payFromWallet(qint64 amount) {
        return call<ResponseXQAPayment>(
            ApiService::MERCHANT_PAYMENT_WITH_EWALLET(MerchantPayment::RequestPaymentWithEwallet{{.amount = amount}}));
    }

    // Result code of the latest call, replaced by each answer.
    QString code;
};

}

using BaseAPIResponse::ResponseConfirmPasscodeTransaction;

// A wrong PIN costs nothing and leaves the payment open: the same authCode is refused with 910 and
// then accepted with the right PIN.
TEST_F(ServicesTest, TheWalletPaysWithThePin) {
    const auto before = balance();
    const auto first = call<ResponseXQAPayment>(
        ApiService::MERCHANT_PAYMENT_WITH_EWALLET(MerchantPayment::RequestPaymentWithEwallet{{.amount = 50000}}));
    ASSERT_TRUE(first);
    call<ResponseConfirmPasscodeTransaction>(confirm(first->authCode, "000000"));
    EXPECT_EQ(code, "910");
    EXPECT_EQ(balance(), before);
    const auto paid = call<ResponseConfirmPasscodeTransaction>(confirm(first->authCode));
    ASSERT_TRUE(paid);
    EXPECT_EQ(balance(), before - 50000);
    // The trace number from the confirmation is the key under which the finished payment can be
    // looked up.
    const auto detail = call<ResponseTransactionDetail>(
        ApiService::TransactionDetails(RequestTransactionDetail{paid->traceNumber.value_or("")}));
    // The back end's amount comes as display text: 50000 has a dot between the thousands and a
    // no-break space before the currency sign.
    EXPECT_EQ(detail->amt, "50.000\u00a0₫");
    EXPECT_EQ(detail->statusTransaction(), StatusTransaction::SUCCESS);
}

// The right PIN does not finish this payment. It gives code 100 with a transactionId, and the OTP
// request has to carry that id back.
TEST_F(ServicesTest, ThePartnerBankAsksForAnOtp) {
    const auto asked = call<ResponseConfirmPasscodeTransaction>(confirm(payWith("HDB")));
    EXPECT_EQ(code, "100");
    ASSERT_TRUE(asked && asked->rrn);
    MerchantPayment::RequestHDWithOTP request{{.amount = 50000}};
    request.method.bank = {{.bankId = "HDB"}, asked->transactionId, "000000"};
    call<ResponseZPayTopupVerifyOTP>(ApiService::MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP(request));
    EXPECT_EQ(code, "220");
    // Only the OTP changes. The transactionId survives the refusal with 220, so the second try
    // continues the same transaction.
    request.method.bank.otp = "123456";
    EXPECT_TRUE(call<ResponseZPayTopupVerifyOTP>(ApiService::MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP(request)));
}

// Here the confirmed PIN leads to an HTML form that points to the bank's page, and the answer
// carries a checksum that the client verifies.
TEST_F(ServicesTest, OtherBanksHaveAPage) {
    ZPay::shared()->userProfile = call<ResponseProfile>(ApiService::PROFILE());
    const auto page = call<ResponseLinkComesticBank>(confirm(payWith("APB")));
    ASSERT_TRUE(page && page->htmlForm);
    EXPECT_TRUE(page->isValidCheckSum());
    EXPECT_TRUE(page->htmlForm->contains(backend().url() + "/bank/page"));
    // ZPay::shared() outlives the test, so the profile set at the start is cleared again.
    ZPay::shared()->userProfile = std::nullopt;
}

// Registration runs in a fixed order, each step needing the one before: the public key gives an
// authCode, the authCode with the hashed PIN gives an encrypted token, and the decrypted token
// activates the device. After that a signature pays in a single request, with no PIN.
TEST_F(ServicesTest, TheDeviceKeyStandsInForThePin) {
    const auto device = EncryptUtils::getDeviceID();
    const auto asked = call<ResponseBiometricRegisterAuth>(
        ApiService::BiometricRegisterAuth(RequestBiometricRegisterAuth{device, EncryptUtils::getPublicKey(), true}));
    EXPECT_EQ(code, "100");
    ASSERT_TRUE(asked && asked->authCode);
    const auto verified = call<ResponseBiometricVerify>(
        ApiService::BiometricVerify(RequestBiometricVerify{*asked->authCode, sha256(QString("1234560901234567"))}));
    ASSERT_TRUE(verified && verified->token);
    // Decryption works only if the back end encrypted the token for the public key sent in the
    // first step.
    const auto token = decryptedWithRSAPemToBase64(*verified->token);
    call<bool>(ApiService::BiometricActive(RequestBiometricActive{device, token.value_or("")}));
    EXPECT_EQ(code, "000");

    const auto before = balance();
    const QString id = "0f8fad5b-d9cb-469f-a165-70867728950e";
    // authValue is the device id, a colon and a signature. It is first sent with nothing after the
    // colon, to show that the device id alone does not pay.
    RequestQRPayBiometric request{{.amount = 20000}, "BIOMETRIC", device + ":"};
    call<ResponseConfirmPasscodeTransaction>(ApiService::BiometricQR(request, id));
    EXPECT_EQ(code, "999") << "unsigned";
    // The signature covers the request id directly followed by the tenant id, so the id signed
    // here must be the one passed to BiometricQR.
    request.authValue += EncryptUtils::signature(id + *ZPay::shared()->TENANT_ID).value_or("");
    EXPECT_TRUE(call<ResponseConfirmPasscodeTransaction>(ApiService::BiometricQR(request, id)));
    // Covers both attempts: had the unsigned one been charged too, 40000 would be missing.
    EXPECT_EQ(balance(), before - 20000);
}

// The profile's linkBank flag is checked before each removal, so it must still be set while one
// card is left and drop only after the third.
TEST_F(ServicesTest, UnlinkedCardsAreGone) {
    const auto cards = [&] {
        return call<BaseAPIResponse::ResponseLinkBank>(
            ApiService::GET_LIST_LINK_BANK_CARD(RequestListLinkBankCard{"0", "100"}));
    };
    const auto before = cards();
    ASSERT_EQ(before->cardList.size(), 3);
    for (const auto& card : before->cardList) {
        EXPECT_TRUE(call<ResponseProfile>(ApiService::PROFILE())->linkBank);
        call<qint64>(ApiService::UnlinkBank(RequestUnlinkBank{card.id, card.bankID}));
    }
    EXPECT_FALSE(call<ResponseProfile>(ApiService::PROFILE())->linkBank);
    // An empty list comes as a refusal with 906, not as a list without entries. The next line
    // reads the code that this call left.
    EXPECT_FALSE(cards());
    EXPECT_EQ(code, "906");
}

// Certain amounts make the back end play out a certain ending, and each row follows one from the
// first request to the final balance.
TEST_F(ServicesTest, TheAmountChoosesTheEnd) {
    // With 20001 the first request is refused, so the story is just "028". With 20007 the
    // confirmation reports 900, yet the look-ups say SUCCESS and 4979993 is left: an error code
    // does not prove that nothing was paid. The last amount is 100 more than the wallet's 5000000.
    const struct {
        qint64 amount;
        const char* story; // the codes of the two requests, then three look-ups
        bool isPaid;
    } cases[]{
        {20001, "028", false},
        {20002, "000 028", false},
        {20003, "000 000 FAIL FAIL FAIL", false},
        {20004, "000 000 PENDING PENDING SUCCESS", true},
        {20005, "000 000 PENDING PENDING PENDING", false},
        {20007, "000 900 SUCCESS SUCCESS SUCCESS", true},
        {20008, "000 000 906 SUCCESS SUCCESS", true},
        {5000100, "028", false},
    };
    for (const auto& [amount, expected, isPaid] : cases) {
        // Each row counts on a full wallet and an empty payment list, so nothing may remain from
        // the row before.
        backend().reset();
        const auto first = payFromWallet(amount);
        QStringList story{code};
        if (first) {
            call<ResponseConfirmPasscodeTransaction>(confirm(first->authCode));
            story.append(code);
        }
        // The payments are read from the service itself, because a confirmation that fails may
        // bring no trace number. A row refused with 028 has no payment here, so its story ends
        // without look-ups.
        for (const auto& payment : backend().with<PaymentService>([](auto& service) { return service.payments(); }))
            for (int lookUp = 0; lookUp < 3; ++lookUp) {
                const auto detail = call<ResponseTransactionDetail>(
                    ApiService::TransactionDetails(RequestTransactionDetail{payment.traceNumber}));
                // A look-up can itself be refused, and then its code stands in the story, as the
                // 906 for 20008 does.
                story.append(detail ? detail->status : code);
            }
        EXPECT_EQ(story.join(' '), expected);
        // Read after the look-ups, so a payment that is pending at first, such as 20004, has
        // reached its end by now.
        EXPECT_EQ(balance(), 5000000 - (isPaid ? amount : 0)) << amount;
    }
}

// The confirmation brings no data, but 4979994 is left in the wallet: a missing answer must not be
// taken for a failed payment.
TEST_F(ServicesTest, APaymentWhoseLineBreaksIsPaid) {
    EXPECT_FALSE(call<ResponseConfirmPasscodeTransaction>(confirm(payFromWallet(20006)->authCode)));
    EXPECT_EQ(balance(), 5000000 - 20006);
}

// Two wrong PINs give 910 and the third gives 912. The right PIN comes fourth and gets 912 as
// well, so the authCode is spent for good.
TEST_F(ServicesTest, TheThirdWrongPinEndsAPayment) {
    const auto authCode = payFromWallet(20000)->authCode;
    QStringList codes;
    for (const char* pin : {"000000", "000001", "000002", "123456"}) {
        call<ResponseConfirmPasscodeTransaction>(confirm(authCode, pin));
        codes.append(code);
    }
    EXPECT_EQ(codes.join(' '), "910 910 912 912");
}

TEST_F(ServicesTest, ProfileStatusAndCardsFollowTheUser) {
    // Each text is the KYC status, then the flags in the order in which the loop tests them, then
    // the bank ids in list order. A user missing from this map yields an empty string, so a new
    // entry in allUsers needs a row here.
    const QMap<User, QString> expected{
        {User::Verified, "KYC_OK kyc pin active HDB APB SMB"},
        {User::New, "NEW active"},
        {User::UnderReview, "REVIEW pin active"},
        {User::Rejected, "KYC_FAIL pin active"},
        {User::WithoutBank, "KYC_OK kyc pin active"},
        {User::CardOnly, "KYC_OK kyc pin active APB"},
        {User::WithBonusWallet, "KYC_OK kyc pin active bonus HDB APB SMB"},
        {User::NotActivated, "KYC_OK kyc pin HDB APB SMB"},
        {User::WithoutPin, "KYC_OK kyc active HDB APB SMB"},
    };
    for (const auto& [user, name] : allUsers) {
        backend().setUser(user);
        const auto profile = call<ResponseProfile>(ApiService::PROFILE()).value();
        QStringList facts{getString(call<ResponseKycStatus>(ApiService::KYC_STATUS())->status)};
        if (profile.kyc) facts.append("kyc");
        if (profile.passcode) facts.append("pin");
        if (profile.activeWallet == true) facts.append("active");
        if (profile.subAccountList) facts.append("bonus");
        const auto cards = call<BaseAPIResponse::ResponseLinkBank>(
            ApiService::GET_LIST_LINK_BANK_CARD(RequestListLinkBankCard{"0", "100"}));
        if (cards)
            for (const auto& card : cards->cardList) facts.append(card.bankID);
        EXPECT_EQ(facts.join(' '), expected[user]) << name;
        // The flag and the card list come from different requests and must agree: a user without
        // cards gets a refusal, hence no value.
        EXPECT_EQ(profile.linkBank, cards.has_value()) << name;
    }
}
