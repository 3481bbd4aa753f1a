#include "Cores/Networking/ApiService.h"

#include "Cores/Networking/API/Requests/ChangePassword.h"
#include "Cores/Networking/API/Requests/MerchantPayment.h"
#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/API/Requests/RequestBillGet.h"
#include "Cores/Networking/API/Requests/RequestBillPay.h"
#include "Cores/Networking/API/Requests/RequestBillProvider.h"
#include "Cores/Networking/API/Requests/RequestBillRemove.h"
#include "Cores/Networking/API/Requests/RequestBiometricRegisterAuth.h"
#include "Cores/Networking/API/Requests/RequestCaptureID.h"
#include "Cores/Networking/API/Requests/RequestChangePass.h"
#include "Cores/Networking/API/Requests/RequestChangePasscode.h"
#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/API/Requests/RequestContactUpload.h"
#include "Cores/Networking/API/Requests/RequestCreateTicket.h"
#include "Cores/Networking/API/Requests/RequestForgotPasscode.h"
#include "Cores/Networking/API/Requests/RequestLinkComesticBank.h"
#include "Cores/Networking/API/Requests/RequestLinkHDBank.h"
#include "Cores/Networking/API/Requests/RequestListLinkBankCard.h"
#include "Cores/Networking/API/Requests/RequestLogin.h"
#include "Cores/Networking/API/Requests/RequestQRPay.h"
#include "Cores/Networking/API/Requests/RequestQRPayBiometric.h"
#include "Cores/Networking/API/Requests/RequestQRPayVerify.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBank.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentVerifyOtp.h"
#include "Cores/Networking/API/Requests/RequestQrCodeCheck.h"
#include "Cores/Networking/API/Requests/RequestQrCodeParse.h"
#include "Cores/Networking/API/Requests/RequestRegisterOTP.h"
#include "Cores/Networking/API/Requests/RequestSearchPhone.h"
#include "Cores/Networking/API/Requests/RequestSetupPasscode.h"
#include "Cores/Networking/API/Requests/RequestSignUpPersonalWithZuvelaId.h"
#include "Cores/Networking/API/Requests/RequestSupport.h"
#include "Cores/Networking/API/Requests/RequestSupportBankList.h"
#include "Cores/Networking/API/Requests/RequestTopupNapas.h"
#include "Cores/Networking/API/Requests/RequestTransactionDetail.h"
#include "Cores/Networking/API/Requests/RequestTransactionFee.h"
#include "Cores/Networking/API/Requests/RequestTransactionHistory.h"
#include "Cores/Networking/API/Requests/RequestUpdateActiveWallet.h"
#include "Cores/Networking/API/Requests/RequestUpdateProfile.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBank.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBiometric.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentEwallet.h"
#include "Cores/Networking/API/Requests/RequestZPayPaymentVerifyOTP.h"
#include "Cores/Networking/API/Requests/RequestZPayTopupWithOTP.h"
#include "Cores/Networking/API/Requests/TopupMobilePay.h"
#include "Cores/Networking/API/Requests/TopupNapas.h"
#include "Cores/Networking/API/Requests/TransferIBFT.h"
#include "Cores/Networking/API/Requests/TransferWallet.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Support/BackendTest.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/StringError.h"

namespace {

const QString ID = "0f8fad5b-d9cb-469f-a165-70867728950e";

template <class Request> Request biometric(Request request) {
    request.authMode = "BIOMETRIC";
    return request;
}

struct Call {
    QString name;
    ApiService service;

    void send(const ApiService::Callback& callback) const {
        if (name == "KYC_CAPTURE_ID") return service.uploadTakeId(callback);
        if (name == "KYC_CAPTURE_SELFIE") return service.uploadTakeSelfie(callback);
        const bool isForm = service.method() == "GET" || name == "LOGIN" || name == "KYC_CAPTURE_VISA";
        isForm ? service.request(callback) : service.requestRawBody(callback);
    }
};

QList<Call> allCalls() {
#define CALL(name, ...) {#name, ApiService::name(__VA_ARGS__)}
    QImage picture(8, 8, QImage::Format_RGB32);
    picture.fill(Qt::red);
    const RequestBillPay withBonus{.method = RequestBillPay::Method{.subAccount = true}};
    // clang-format off
    return {
        CALL(CHECK_ACCOUNT, QString("0901234567")),
        CALL(REFRESH_TOKEN, RequestRefreshToken{}),
        CALL(LOGIN, RequestLogin{}),
        CALL(LOGIN_REQUEST_OTP, RequestRegisterOTP{}),
        CALL(LOGIN_CONFIRM_OTP, RequestConfirmPasscode{}, ID),
        CALL(REGISTER_REQUEST_OTP, RequestRegisterOTP{}),
        CALL(REGISTER_CONFIRM_OTP_UPDATE_USER_DATA, RequestSignUpPersonalWithoutZuvelaId{}),
        CALL(REGISTER_WITH_ZID, RequestSignUpPersonalWithZuvelaId{}),
        CALL(FORGOT_PASS_CONFIRM_OTP, RequestSignUpPersonalWithZuvelaId{}),
        CALL(CHANGE_PASS, RequestChangePass{}),
        CALL(UPDATE_ACTIVE_WALLET, RequestUpdateActiveWallet{}),
        CALL(UPDATE_ACTIVE_WALLET_ZJOY, RequestUpdateActiveWalletMerchant{}),
        CALL(UPDATE_LINK_AELTRO, RequestUpdateLinkAeltro{}),
        CALL(UPDATE_MIGRATE_AELTRO, RequestUpdateMigrateAeltro{}),
        CALL(CHECK_PASSWORD, ChangePassword::RequestCheckPassword{"PASSWORD"}),
        CALL(VERIFY_CHANGE_PASSWORD, ChangePassword::RequestVerifyChangePassword{"VERIFY_CHANGE_PASSWORD-1", {}}),
        CALL(CHANGE_PASSWORD, ChangePassword::RequestChangePassword{}),
        CALL(KYC_CAPTURE_ID, picture, picture, RequestCaptureID{}),
        CALL(KYC_CAPTURE_SELFIE, picture, std::optional<RequestCaptureSelfie>()),
        CALL(KYC_UPDATE_PROFILE, RequestUpdateProfile{}),
        CALL(KYC_CAPTURE_VISA, QMap<QString, QString>{{"a", "b"}}),
        CALL(CREATE_TICKET, picture, picture, RequestCreateTicket{}),
        CALL(GET_TICKET_LIST, RequestGetTicketList{}),
        CALL(GET_TICKET_DETAIL, RequestGetTicketDetail{"1/2?3"}),
        CALL(UPLOAD_CONTACT, QList<RequestContactUpload>{{}}),
        CALL(SEARCH_PHONE, RequestSearchPhone{}),
        CALL(GET_SUPPORT_BANK_LIST, RequestSupportBankList{}),
        CALL(GET_LIST_LINK_BANK_CARD, RequestListLinkBankCard{}),
        CALL(GET_LINK_BANK_CARD_BY_ID_DETAILS, RequestLinkBankCardByIDDetails{}),
        CALL(LINK_HD_BANK, RequestLinkHDBank{}),
        CALL(ResendOTPLinkBank, RequestResendOTPLinkBank{}),
        CALL(VerifyLinkBank, RequestVerifyLinkBank{}),
        CALL(LinkComesticBank, RequestLinkComesticBank{}),
        CALL(UnlinkBank, RequestUnlinkBank{}),
        CALL(TransactionHistory, RequestTransactionHistory{}),
        CALL(TransactionDetails, RequestTransactionDetail{}),
        CALL(TransactionFee, RequestTransactionFee{}),
        CALL(CONFIRM_PASSCODE_TRANSACTION, RequestConfirmPasscodeTransaction{"CONFIRM_PASSCODE_TRANSACTION-1", {}}),
        CALL(SETUP_PASSCODE, RequestSetupPasscode{}),
        CALL(CHANGE_PASSCODE, ResponseChangePasscode{}),
        CALL(CONFIRM_PASSCODE_FORGOT, RequestChangePasscode{}),
        CALL(FORGOT_PASSCODE, RequestForgotPasscode{}),
        CALL(VERIFY_FORGOT_PASSCODE, RequestConfirmPasscode{"VERIFY_FORGOT_PASSCODE-1", {}}, ID),
        CALL(ZPAY_TOPUP, TopupNapas::RequestDirectBank{}),
        CALL(ZPAY_TOPUP_WITH_OTP, RequestZPayTopupWithOTP{}),
        CALL(ZPAY_TOPUP_VERIFY_OTP, TopupNapas::RequestConfirmDirectBankOTP{}),
        CALL(ZPAY_TOPUP_NAPAS, TopupNapas::RequestNapas{}),
        CALL(ZPAY_TOPUP_NAPAS_FASTPAY, TopupNapas::RequestNapasFastPay{}),
        CALL(BiometricTopup, biometric(TopupNapas::RequestDirectBank{}), ID),
        CALL(ZPAY_PAYMENT_EWALLET, RequestXQAPaymentEwallet{}),
        CALL(ZPAY_PAYMENT_HDBANK, RequestXQAPaymentBank{}),
        CALL(ZPAY_LIST_SOF_PAYMENT, ListSof::Request{}),
        CALL(ZPAY_PAYMENT_HDBANK_CONFIRM_OTP, RequestZPayPaymentVerifyOTP{}),
        CALL(GET_PAYMENT_FEE, RequestTransactionFee{}),
        CALL(VALIDATE_TENANT, QString("T")),
        CALL(ZPayTransfer, TransferWallet::RequestZpayTransfer{}),
        CALL(ZPayTransferConfirmOtp, TransferWallet::RequestHDWithOTP{}),
        CALL(transfer_IBFT_inquiry, TransferIBFT::RequestInquiry{}),
        CALL(transfer_ibft, TransferIBFT::RequestIBFTTransfer{}, ID),
        CALL(Remove_Beneficiary_Bank, TransferIBFT::RequestRemoveBeneficiaryBank{}),
        CALL(ibft_bank_linked, TransferIBFT::RequestAlreadyLinked{}),
        CALL(ZPayWithdraw, TopupNapas::RequestDirectBank{}),
        CALL(BiometricWithdraw, biometric(TopupNapas::RequestDirectBank{}), ID),
        CALL(QRCodeParse91, RequestQrCodeParse{}),
        CALL(QRCodeCheck92, RequestQrCodeCheck{}),
        CALL(QRPaymentPay93, RequestQRPay{}),
        CALL(QRPaymentPayWithBank, RequestQRPaymentBank{}),
        CALL(QRPaymentPayVerify931, RequestQRPayVerify{"QRPaymentPayVerify931-1", {}}),
        CALL(QR_PAYMENT_HDBANK_CONFIRM_OTP, RequestQRPaymentVerifyOtp{}),
        CALL(MERCHANT_PAYMENT_WITH_EWALLET, MerchantPayment::RequestPaymentWithEwallet{}),
        CALL(MERCHANT_PAYMENT_WITH_BANK, MerchantPayment::RequestPaymentWithBank{}),
        CALL(MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP, MerchantPayment::RequestHDWithOTP{}),
        CALL(ORVANE_EXCHANGE, Orvane::RequestOrvaneExchange{}),
        CALL(ORVANE_PAY, Orvane::RequestOrvaneTransfer{.method = Orvane::RequestOrvaneTransfer::Method{}}, ID),
        CALL(CREATE_SUPPORT_TICKET, RequestSupport::RequestCreateTicket{}),
        CALL(GET_SUPPORT_TICKETS, RequestSupport::RequestListSupportTicket{}),
        CALL(GET_SUPPORT_TICKET_DETAIL, RequestSupport::RequestSupportTicket{"1/2?3"}),
        CALL(BiometricRegisterAuth, RequestBiometricRegisterAuth{}),
        CALL(BiometricVerify, RequestBiometricVerify{"BiometricVerify-1", {}}),
        CALL(BiometricActive, RequestBiometricActive{}),
        CALL(BiometricDeactive, RequestBiometricDeactive{}),
        CALL(BiometricTransfer, biometric(TransferWallet::RequestZpayTransfer{}), ID),
        CALL(BiometricQR, RequestQRPayBiometric{}, ID),
        CALL(BiometricQRBank, RequestQRPaymentBankBiometric{}, ID),
        CALL(BiometricPayment, RequestXQAPaymentBiometric{}, ID),
        CALL(BiometricPaymentBank, RequestXQAPaymentBankBiometric{}, ID),
        CALL(BiometricTopupWithOtp, biometric(RequestZPayTopupWithOTPBiometric{})),
        CALL(BiometricTopupNapas, RequestTopupNapasBiometric{}, ID),
        CALL(BiometricTopupNapasFastPay, TopupNapas::RequestBiometricFastPay{}, ID),
        CALL(BiometricZJPayment, MerchantPayment::RequestPaymentBiometric{}, ID),
        CALL(BiometricZJPaymentBank, MerchantPayment::RequestPaymentBankBiometric{}, ID),
        CALL(BillProvider, RequestBillProvider{}),
        CALL(BillGet, RequestBillGet{}),
        CALL(BillRemove, RequestBillRemove{}),
        CALL(BillPay, RequestBillPay{}),
        CALL(BillPayWallet, RequestBillPay{}, ID),
        CALL(BillBonusPayWallet, withBonus),
        CALL(BillBonusPayWalletBiometric, biometric(withBonus)),
        CALL(BillVerify, RequestBillPayVerify{"BillVerify-1", {}}),
        CALL(BillVerifyOTP, RequestBillPay{}),
        CALL(TopupMobilPay, TopupMobilePay::Request{}, ID),
        CALL(TopupMobilVerify, TopupMobilePay::Verify{"TopupMobilVerify-1", {}}),
        CALL(TopupMobilVerifyOTP, TopupMobilePay::Request{}),
        CALL(TopupMobileProvider, TopupMobileDataProvider::Request{}),
        CALL(APP_CONFIG),
        CALL(APP_CONFIG_TEMPLATE),
        CALL(BALANCE),
        CALL(SUB_BALANCE),
        CALL(PROFILE),
        CALL(REGISTER_FORGOT),
        CALL(GENERATE_QR),
        CALL(KYC_STATUS),
        CALL(GET_SUPPORT_TICKET),
        CALL(GET_CONTACT),
        CALL(Beneficiary_Bank),
        CALL(transfer_ibft_bank_info),
        CALL(BillMySelf),
    };
    // clang-format on
#undef CALL
}

class ApiServiceTest : public BackendTest {
protected:
    // Sends with a few lines open at once; the answers' order is nobody's business.
    void sendAll(const QList<Call>& calls) {
        int answers = 0;
        for (int sent = 0; sent < calls.size(); ++sent) {
            calls[sent].send([&](const auto& body, const auto& error) {
                ++answers;
                EXPECT_TRUE(body || error);
            });
            ASSERT_TRUE(waitUntil([&] { return sent - answers < 6; }));
        }
        ASSERT_TRUE(waitUntil([&] { return answers == calls.size(); }));
    }
};

}

TEST_F(ApiServiceTest, TheBackEndKnowsEveryOperation) {
    auto calls = allCalls();
    EXPECT_EQ(calls.size(), 117);
    sendAll(calls);

    QStringList known;
    for (const auto& request : backend().requests()) {
        EXPECT_EQ(request.fault.toStdString(), "") << request.path.toStdString();
        EXPECT_NE(request.operation.toStdString(), "") << request.path.toStdString();
        known.append(request.operation);
    }
    // These two send the same.
    known.replace(known.indexOf("BillPayWallet"), "BillPay");
    for (const auto& call : calls) EXPECT_EQ(known.count(call.name), 1) << call.name.toStdString();
}

TEST_F(ApiServiceTest, PathsFollowTheRecordAndTheSwitches) {
    const RequestTransactionHistory history{.size = "10", .page = "0", .from = "1", .to = "2"};
    auto byType = history;
    byType.type = "PAYMENT";
    auto bySearch = history;
    bySearch.search = "";
    const RequestTransactionFee fee{.groupUserCode = "G", .transactionCode = "a b&c=d/é", .amount = -5};
    const struct {
        ApiService service;
        const char* path;
    } cases[] = {
        {ApiService::UPDATE_ACTIVE_WALLET_ZJOY(RequestUpdateActiveWalletMerchant{false}),
         "/account/api/v1.0/zuvelajoy/link?enable=false"},
        {ApiService::UPDATE_ACTIVE_WALLET_ZJOY(RequestUpdateActiveWalletMerchant{true}),
         "/account/api/v1.0/zuvelajoy/link?enable=true"},
        {ApiService::TransactionHistory(byType),
         "/report/api/v1/trans_history?size=10&page=0&from=1&to=2&type=PAYMENT"},
        {ApiService::TransactionHistory(bySearch), "/report/api/v1/trans_history?size=10&page=0&from=1&to=2&search="},
        {ApiService::ZPAY_LIST_SOF_PAYMENT(ListSof::Request{.service = "S", .tenant = "T", .amount = "1"}),
         "/bank/api/v3/list_sof?&service=S&amount=1&tenant=T"},
        {ApiService::ZPAY_LIST_SOF_PAYMENT(ListSof::Request{.page = "0", .size = "9"}),
         "/bank/api/v3/list_sof?page=0&size=9"},
        {ApiService::BillProvider(RequestBillProvider{.service = "S"}), "/billing/api/v1.0/bill/provider?service=S"},
        {ApiService::BillProvider(RequestBillProvider{.providerId = "P", .service = "S"}),
         "/billing/api/v1.0/bill/provider?providerId=P&service=S"},
        {ApiService::GET_PAYMENT_FEE(fee),
         "/transaction/api/v1.0/personal/calculate_fee?serviceCode=a%20b%26c%3Dd%2F%C3%A9&amount=-5"},
        {ApiService::GET_TICKET_LIST(RequestGetTicketList{"7", "8"}),
         "/ticket/api/v1/support-ticket?page=0&pageSize=10"},
        {ApiService::BillRemove(RequestBillRemove{}), "/billing/api/v1.0/bill/user?orderId="},
        {ApiService::ZPayTransfer(TransferWallet::RequestZpayTransfer{}), "/transaction/api/v2.0/transfer"},
        {ApiService::QRPaymentPay93(RequestQRPay{}), "/transaction/api/v1.0/qr/pay"},
        {ApiService::LinkComesticBank(RequestLinkComesticBank{}), "/transaction/api/v1.0/napas/requestLinkCard"},
    };
    for (const auto& test : cases) EXPECT_EQ(test.service.path().toStdString(), test.path);

    // The switches count when the path is asked for.
    Settings::shared().onlyTransferWallet = true;
    ZPay::shared()->APP_CONFIG =
        JSON::decode<ResponseAppConfig>(QByteArray(R"({"features":{"ZUVELAPAY":{"ekycLiveness":"","IBFT":"",)"
                                                   R"("merchantHosted":"ACTIVE","fastpay":"ACTIVE"}}})"));
    EXPECT_EQ(cases[11].service.path(), "/transaction/api/v1.1/transfer");
    EXPECT_EQ(cases[12].service.path(), "/transaction/api/v2.0/qr/pay");
    EXPECT_EQ(cases[13].service.path(), "/transaction/api/v2.0/napas/requestLinkCard");
    Settings::shared().onlyTransferWallet = false;
    ZPay::shared()->APP_CONFIG = std::nullopt;
}

TEST_F(ApiServiceTest, HeadersComeInOrder) {
    const auto names = [](const ApiService& service) {
        QStringList names;
        for (const auto& header : service.headers()) names.append(header.name);
        return names.join(' ').toStdString();
    };
    const std::string common = "X-Request-ID X-Request-Time X-SDK-version X-Tenant X-Tenant-Signature X-Phone X-OS "
                               "X-OS-Version X-Device-ID X-Device-Model Accept-Language language";
    EXPECT_EQ(names(ApiService::PROFILE()), common + " X-App-version Authorization Content-Type");
    EXPECT_EQ(names(ApiService::BiometricQR(RequestQRPayBiometric{}, ID)),
              common + " X-App-version Authorization Content-Type");
    EXPECT_EQ(names(ApiService::VALIDATE_TENANT("T")), common + " X-App-version Authorization Content-Type");
    EXPECT_EQ(ApiService::VALIDATE_TENANT("T").headers().value("X-Tenant"), "T");
    EXPECT_EQ(names(ApiService::REGISTER_REQUEST_OTP(RequestRegisterOTP{})), common + " X-App-version Authorization");

    ZPay::shared()->TENANT_ID = "AELTRO_APP";
    ZPay::shared()->language = Language::en;
    Preferences::instance().clear(PreferencesKey::BEAR_TOKEN);
    EXPECT_EQ(names(ApiService::PROFILE()), common + " Content-Type");
    EXPECT_EQ(ApiService::PROFILE().headers().value("language"), "en");
    ZPay::shared()->language = Language::vi;

    const auto one = ApiService::PROFILE().headers(), other = ApiService::PROFILE().headers();
    EXPECT_EQ(one.value("X-Request-Time"), other.value("X-Request-Time"));
    EXPECT_NE(one.value("X-Request-ID"), other.value("X-Request-ID"));
    EXPECT_NE(one.value("X-Tenant-Signature"), other.value("X-Tenant-Signature"));
    EXPECT_EQ(ApiService::LOGIN_CONFIRM_OTP(RequestConfirmPasscode{}, ID).headers().value("X-Request-ID"), ID);
}

// What the host hands over can't start a header of its own, and is signed as it is sent.
TEST_F(ApiServiceTest, LineBreaksInTheSessionStayOut) {
    Preferences::instance().setString(PreferencesKey::USER_PHONE, "090\r\nX-Evil: 1");
    sendAll({{"PROFILE", ApiService::PROFILE()}});
    const auto request = backend().requests("PROFILE").value(0);
    EXPECT_EQ(request.fault.toStdString(), "");
    EXPECT_EQ(request.headers.value("X-Phone"), "090X-Evil: 1");
    EXPECT_FALSE(request.headers.value("X-Evil"));
}

TEST_F(ApiServiceTest, BodiesAreFormsOrJson) {
    const RequestLogin login{.username = "a=b&c", .password = "d é"};
    sendAll({{"LOGIN", ApiService::LOGIN(login)},
             {"KYC_CAPTURE_VISA", ApiService::KYC_CAPTURE_VISA(QMap<QString, QString>{{"a", "b"}})},
             {"BillRemove", ApiService::BillRemove(RequestBillRemove{"1"})},
             {"SEARCH_PHONE", ApiService::SEARCH_PHONE(RequestSearchPhone{"1"})}});
    const auto body = [](const char* operation) { return backend().requests(operation).value(0).body.toStdString(); };
    EXPECT_EQ(body("LOGIN"), "password=d%20%C3%A9&username=a%3Db%26c");
    EXPECT_EQ(body("KYC_CAPTURE_VISA"), "{\n  \"a\": \"b\"\n}");
    EXPECT_EQ(body("BillRemove"), R"({"orderId":"1"})");
    EXPECT_EQ(body("SEARCH_PHONE"), "");
}

TEST_F(ApiServiceTest, WithoutNetworkNothingIsSent) {
    QStringList events;
    const auto observer = std::make_shared<int>();
    NotificationCenter::defaultCenter().addObserver(
        observer, [&](const auto& event) { events.append(event.name); }, NSNotificationName::network);
    const ApiService::Callback callback = [&](const auto& body, const auto& error) {
        events.append(body || error ? "answer" : "nothing");
    };
    const auto start = [&] { events.append("start"); };
    const auto complete = [&] { events.append("complete"); };

    Reachability::provider = [] { return false; };
    ApiService::PROFILE().request(callback, start, complete);
    advance();
    EXPECT_EQ(events, (QStringList{"start", "nothing", "complete", "network"}));
    events.clear();
    ApiService::KYC_CAPTURE_ID(QImage(), QImage(), RequestCaptureID{}).uploadTakeId(callback, start, complete);
    advance();
    EXPECT_EQ(events, (QStringList{"start", "nothing", "complete", "network"}));
    events.clear();

    Reachability::provider = [] { return true; };
    Settings::shared().apiBase = "https://no host";
    ApiService::PROFILE().requestRawBody(callback, start, complete);
    EXPECT_EQ(events, (QStringList{"start", "nothing", "complete"}));
    EXPECT_TRUE(backend().requests().isEmpty());
}

TEST_F(ApiServiceTest, IdentifiersOfDotsAreNotSent) {
    for (const char* id : {".", ".."}) {
        bool isAnswered = false;
        ApiService::GET_SUPPORT_TICKET_DETAIL(RequestSupport::RequestSupportTicket{id})
            .request([&](const auto& body, const auto& error) { isAnswered = !body && !error; });
        EXPECT_TRUE(isAnswered) << id;
    }
    sendAll({{"", ApiService::GET_SUPPORT_TICKET_DETAIL(RequestSupport::RequestSupportTicket{"1..2"})}});
    EXPECT_EQ(backend().requests().size(), 1);
}

TEST_F(ApiServiceTest, UploadsSendTheirParts) {
    QImage picture(8, 8, QImage::Format_RGB32);
    picture.fill(Qt::red);
    const auto parts = [&](const ApiService& service,
                           void (ApiService::*upload)(const ApiService::Callback&, const ApiService::Hook&,
                                                      const ApiService::Hook&) const) {
        backend().reset();
        bool isAnswered = false;
        (service.*upload)([&](const auto& body, const auto&) { isAnswered = body.has_value(); }, {}, {});
        EXPECT_TRUE(waitUntil([&] { return isAnswered; }));
        return backend().requests().value(0).parts;
    };
    const auto one =
        parts(ApiService::KYC_CAPTURE_ID(picture, picture, RequestCaptureID{"PASSPORT"}), &ApiService::uploadTakeId);
    EXPECT_EQ(one.keys(), (QStringList{"idFront", "idType"}));
    EXPECT_EQ(one["idType"].data, "PASSPORT");
    EXPECT_TRUE(QRegularExpression("^ios_id_front_\\d+\\.\\d+\\.jpeg$").match(one["idFront"].fileName).hasMatch());
    EXPECT_EQ(QImage::fromData(one["idFront"].data, "JPEG").size(), picture.size());
    const auto two =
        parts(ApiService::KYC_CAPTURE_ID(picture, picture, RequestCaptureID{"CCCD_CMND"}), &ApiService::uploadTakeId);
    EXPECT_EQ(two.keys(), (QStringList{"idBack", "idFront", "idType"}));

    const auto selfie = ApiService::KYC_CAPTURE_SELFIE(picture, std::optional<RequestCaptureSelfie>());
    EXPECT_EQ(parts(selfie, &ApiService::uploadTakeSelfie).keys(), QStringList{"selfie"});
    ZPay::shared()->isUsingLivenessCheck = true;
    EXPECT_EQ(parts(selfie, &ApiService::uploadTakeSelfie).keys(), (QStringList{"data", "selfie", "transactionId"}));
    ZPay::shared()->isUsingLivenessCheck = false;
}

// The two uploads tell the same failures in different words.
TEST_F(ApiServiceTest, UploadErrors) {
    const auto message = StringError::code("400", StringError::TypeError::resCode);
    const struct {
        Backend::Answer answer;
        AppError id;
        bool isPosted;
        AppError selfie;
    } cases[] = {
        {{.isCut = true}, {"400", message, "*"}, true, {"network", {}, "*"}},
        {{.body = "<html>"}, {"400", message, "*"}, true, {"network", {}, "*"}},
        {{.body = "[]"}, {"400", message, ""}, false, {"unknow", {}, {}}},
        {{.body = "null"}, {"400", message, "null"}, true, {"400", {}, ""}},
        {{.body = R"({"resCode":"7","errMessage":"m"})", .status = 500},
         {"7", "m", R"({"resCode":"7","errMessage":"m"})"},
         false,
         {"7", "m", R"({"resCode":"7","errMessage":"m"})"}},
        {{.body = "{}"}, {"400", message, "{}"}, false, {"unknow", {}, "{}"}},
    };
    int posted = 0;
    const auto observer = std::make_shared<int>();
    NotificationCenter::defaultCenter().addObserver(
        observer, [&](const auto&) { ++posted; }, NSNotificationName::error400);
    const auto id = ApiService::KYC_CAPTURE_ID(QImage(), QImage(), RequestCaptureID{});
    const auto selfie = ApiService::KYC_CAPTURE_SELFIE(QImage(), std::optional<RequestCaptureSelfie>());
    for (const auto& test : cases) {
        for (const bool isId : {true, false}) {
            posted = 0;
            backend().answer(isId ? "KYC_CAPTURE_ID" : "KYC_CAPTURE_SELFIE", test.answer);
            std::optional<AppError> error;
            const ApiService::Callback callback = [&](const auto&, const auto& given) { error = given; };
            isId ? id.uploadTakeId(callback) : selfie.uploadTakeSelfie(callback);
            ASSERT_TRUE(waitUntil([&] { return error.has_value(); }));
            const auto& expected = isId ? test.id : test.selfie;
            EXPECT_EQ(error->errorCode, expected.errorCode) << test.answer.body.toStdString();
            EXPECT_EQ(error->errMessage, expected.errMessage) << test.answer.body.toStdString();
            if (expected.rawResponse == "*")
                EXPECT_FALSE(error->rawResponse->isEmpty());
            else
                EXPECT_EQ(error->rawResponse, expected.rawResponse) << test.answer.body.toStdString();
            EXPECT_EQ(posted, isId && test.isPosted) << test.answer.body.toStdString();
        }
    }
}

// An operation takes its own record and no other.
static_assert(std::invocable<decltype(ApiService::ZPayTransfer), TransferWallet::RequestZpayTransfer>);
static_assert(!std::invocable<decltype(ApiService::ZPayTransfer), RequestLogin>);
static_assert(!std::invocable<decltype(ApiService::ZPayTransfer)>);
static_assert(!std::invocable<decltype(ApiService::SEARCH_PHONE), QString>);
