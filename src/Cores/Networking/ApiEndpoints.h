#pragma once

#include "Supports/Configuration/Config.h"

#include <QImage>
#include <optional>

class ApiService;

// A row of the endpoint table. In a path, "{page}" stands for a member of the sent record, by its JSON name; "{&page=}"
// for "&page=" and the value, or for nothing where the record has none. The other path holds while its switch is on.
struct ApiRow {
    constexpr ApiRow(const char* method, const char* path, bool (*isOther)() = nullptr, const char* otherPath = nullptr)
        : method(method), path(path), isOther(isOther), otherPath(otherPath) {}

    const char* method;
    const char* path;
    bool (*isOther)();
    const char* otherPath;
};

// A row with what its operation sends. Called with just that, it gives the call to make:
//
//     ApiService::SEARCH_PHONE(RequestSearchPhone{phone}).request(callback);
template <class... Values> struct ApiCase : ApiRow {
    using ApiRow::ApiRow;

    // A request ID of the caller's own takes the place of a new one.
    ApiService operator()(const Values&... values, const std::optional<QString>& requestID = {}) const;
};

// The table only names the records: a caller includes those that it sends.
// clang-format off
namespace ChangePassword { struct RequestChangePassword; struct RequestCheckPassword; struct RequestVerifyChangePassword; }
namespace ListSof { struct Request; }
namespace MerchantPayment { struct RequestHDWithOTP; struct RequestPaymentBankBiometric; struct RequestPaymentBiometric; struct RequestPaymentWithBank; struct RequestPaymentWithEwallet; }
namespace Orvane { struct RequestOrvaneExchange; struct RequestOrvaneTransfer; }
namespace RequestSupport { struct RequestCreateTicket; struct RequestListSupportTicket; struct RequestSupportTicket; }
namespace TopupMobileDataProvider { struct Request; }
namespace TopupMobilePay { struct Request; struct Verify; }
namespace TopupNapas { struct RequestBiometricFastPay; struct RequestConfirmDirectBankOTP; struct RequestDirectBank; struct RequestNapas; struct RequestNapasFastPay; }
namespace TransferIBFT { struct RequestAlreadyLinked; struct RequestIBFTTransfer; struct RequestInquiry; struct RequestRemoveBeneficiaryBank; }
namespace TransferWallet { struct RequestHDWithOTP; struct RequestZpayTransfer; }
// clang-format on

// The operations of the back end.
struct ApiEndpoints {
    // clang-format off
    static constexpr ApiCase<QString> CHECK_ACCOUNT{"GET", "/account/api/v1.1/register/checkAccount?phone={}"};
    static constexpr ApiCase<struct RequestRefreshToken> REFRESH_TOKEN{"POST", "/auth/api/v1.0/kc/token/refresh"};
    static constexpr ApiCase<struct RequestLogin> LOGIN{"POST", "/account/api/v1.0/login"};
    static constexpr ApiCase<struct RequestRegisterOTP> LOGIN_REQUEST_OTP{"POST", "/account/api/v1.0/auth/login"};
    static constexpr ApiCase<struct RequestConfirmPasscode> LOGIN_CONFIRM_OTP{"POST", "/auth/pl/api/v1/verify"};
    static constexpr ApiCase<struct RequestRegisterOTP> REGISTER_REQUEST_OTP{"GET", "/account/api/v1.1/register/otp?phone={phone}"};
    static constexpr ApiCase<struct RequestSignUpPersonalWithoutZuvelaId> REGISTER_CONFIRM_OTP_UPDATE_USER_DATA{"POST", "/account/api/v1.4/register/signUpPersonalWithoutZuvelaId"};
    static constexpr ApiCase<struct RequestSignUpPersonalWithZuvelaId> REGISTER_WITH_ZID{"POST", "/account/api/v1.0/register/signUpPersonalWithZuvelaId"};
    static constexpr ApiCase<struct RequestSignUpPersonalWithZuvelaId> FORGOT_PASS_CONFIRM_OTP{"POST", "/account/api/v1.0/password/confirm_forgot"};
    static constexpr ApiCase<struct RequestChangePass> CHANGE_PASS{"POST", "/account/api/v1.0/password/change"};
    static constexpr ApiCase<struct RequestUpdateActiveWallet> UPDATE_ACTIVE_WALLET{"POST", "/account/api/v1/profile/partner/update"};
    static constexpr ApiCase<struct RequestUpdateActiveWalletMerchant> UPDATE_ACTIVE_WALLET_ZJOY{"POST", "/account/api/v1.0/zuvelajoy/link?enable={enable}"};
    static constexpr ApiCase<struct RequestUpdateLinkAeltro> UPDATE_LINK_AELTRO{"POST", "/account/api/v1/profile/partner/update"};
    static constexpr ApiCase<struct RequestUpdateMigrateAeltro> UPDATE_MIGRATE_AELTRO{"POST", "/account/api/v1/profile/partner/update"};
    static constexpr ApiCase<ChangePassword::RequestCheckPassword> CHECK_PASSWORD{"POST", "/auth/api/v1/reqAuth"};
    static constexpr ApiCase<ChangePassword::RequestVerifyChangePassword> VERIFY_CHANGE_PASSWORD{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase<ChangePassword::RequestChangePassword> CHANGE_PASSWORD{"POST", "/account/api/v1.1/password/change"};
    static constexpr ApiCase<QImage, QImage, struct RequestCaptureID> KYC_CAPTURE_ID{"POST", "/kyc/api/v2/take_id"};
    static constexpr ApiCase<QImage, std::optional<struct RequestCaptureSelfie>> KYC_CAPTURE_SELFIE{"POST", "/kyc/api/v2/take_selfie"};
    static constexpr ApiCase<struct RequestUpdateProfile> KYC_UPDATE_PROFILE{"POST", "/kyc/api/v2/update_profile"};
    static constexpr ApiCase<QMap<QString, QString>> KYC_CAPTURE_VISA{"POST", "/kyc/api/v3/take_visa"};
    static constexpr ApiCase<QImage, QImage, struct RequestCreateTicket> CREATE_TICKET{"POST", "/ticket/api/v1/support-ticket"};
    static constexpr ApiCase<struct RequestGetTicketList> GET_TICKET_LIST{"GET", "/ticket/api/v1/support-ticket?page=0&pageSize=10"};
    static constexpr ApiCase<struct RequestGetTicketDetail> GET_TICKET_DETAIL{"GET", "/ticket/api/v1/support-ticket/{id}"};
    static constexpr ApiCase<QList<struct RequestContactUpload>> UPLOAD_CONTACT{"POST", "/account/api/v1.0/contact/upload"};
    static constexpr ApiCase<struct RequestSearchPhone> SEARCH_PHONE{"GET", "/account/api/v1.0/profile/search?phone={phone}"};
    static constexpr ApiCase<struct RequestSupportBankList> GET_SUPPORT_BANK_LIST{"GET", "/bank/api/v3/profile/bank-info?size={size}&page={page}"};
    static constexpr ApiCase<struct RequestListLinkBankCard> GET_LIST_LINK_BANK_CARD{"GET", "/bank/api/v1/profile/bank-cards?page={page}&size={size}"};
    static constexpr ApiCase<struct RequestLinkBankCardByIDDetails> GET_LINK_BANK_CARD_BY_ID_DETAILS{"GET", "/bank/api/v1/profile/bank-card?cardId={cardId}"};
    static constexpr ApiCase<struct RequestLinkHDBank> LINK_HD_BANK{"POST", "/bank/api/v2/link-bank"};
    static constexpr ApiCase<struct RequestResendOTPLinkBank> ResendOTPLinkBank{"POST", "/bank/api/v1/link-bank/reotp"};
    static constexpr ApiCase<struct RequestVerifyLinkBank> VerifyLinkBank{"POST", "/bank/api/v1/link-bank/verify"};
    static constexpr ApiCase<struct RequestLinkComesticBank> LinkComesticBank{"POST", "/transaction/api/v1.0/napas/requestLinkCard", Config::isMerchantHostedNapas, "/transaction/api/v2.0/napas/requestLinkCard"};
    static constexpr ApiCase<struct RequestUnlinkBank> UnlinkBank{"POST", "/bank/api/v1/unlink-bank"};
    static constexpr ApiCase<struct RequestTransactionHistory> TransactionHistory{"GET", "/report/api/v1/trans_history?size={size}&page={page}&from={from}&to={to}{&serviceCode=}{&type=}{&search=}"};
    static constexpr ApiCase<struct RequestTransactionDetail> TransactionDetails{"GET", "/report/api/v1/trans_history_detail?traceId={traceId}"};
    static constexpr ApiCase<struct RequestTransactionFee> TransactionFee{"GET", "/transaction/api/v1.0/calculateTransactionFee?groupUserCode={groupUserCode}&transactionCode={transactionCode}&amount={amount}"};
    static constexpr ApiCase<struct RequestConfirmPasscodeTransaction> CONFIRM_PASSCODE_TRANSACTION{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase<struct RequestSetupPasscode> SETUP_PASSCODE{"POST", "/account/api/v1.0/passcode/create"};
    static constexpr ApiCase<struct ResponseChangePasscode> CHANGE_PASSCODE{"POST", "/account/api/v1.1/passcode/change"};
    static constexpr ApiCase<struct RequestChangePasscode> CONFIRM_PASSCODE_FORGOT{"POST", "/account/api/v1.1/passcode/confirm_forgot"};
    static constexpr ApiCase<struct RequestForgotPasscode> FORGOT_PASSCODE{"POST", "/auth/api/v1/reqAuth"};
    static constexpr ApiCase<struct RequestConfirmPasscode> VERIFY_FORGOT_PASSCODE{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase<TopupNapas::RequestDirectBank> ZPAY_TOPUP{"POST", "/transaction/api/v2.0/loadCash"};
    static constexpr ApiCase<struct RequestZPayTopupWithOTP> ZPAY_TOPUP_WITH_OTP{"POST", "/transaction/api/v1.1/loadCashWithOTP"};
    static constexpr ApiCase<TopupNapas::RequestConfirmDirectBankOTP> ZPAY_TOPUP_VERIFY_OTP{"POST", "/transaction/api/v2.0/confirmLoadCash"};
    static constexpr ApiCase<TopupNapas::RequestNapas> ZPAY_TOPUP_NAPAS{"POST", "/transaction/api/v1.1/napas/requestLoadCash"};
    static constexpr ApiCase<TopupNapas::RequestNapasFastPay> ZPAY_TOPUP_NAPAS_FASTPAY{"POST", "/transaction/api/v2.0/napas/requestLoadCash"};
    static constexpr ApiCase<TopupNapas::RequestDirectBank> BiometricTopup{"POST", "/transaction/api/v2.0/loadCash"};
    static constexpr ApiCase<struct RequestXQAPaymentEwallet> ZPAY_PAYMENT_EWALLET{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase<struct RequestXQAPaymentBank> ZPAY_PAYMENT_HDBANK{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase<ListSof::Request> ZPAY_LIST_SOF_PAYMENT{"GET", "/bank/api/v3/list_sof?{page=}{&size=}{&merchantId=}{&service=}{&amount=}{&tenant=}"};
    static constexpr ApiCase<struct RequestZPayPaymentVerifyOTP> ZPAY_PAYMENT_HDBANK_CONFIRM_OTP{"POST", "/transaction/api/v1.0/merchant/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/merchant/pay_confirm_otp_bank"};
    static constexpr ApiCase<struct RequestTransactionFee> GET_PAYMENT_FEE{"GET", "/transaction/api/v1.0/personal/calculate_fee?serviceCode={transactionCode}&amount={amount}"};
    static constexpr ApiCase<QString> VALIDATE_TENANT{"GET", "/account/api/v1.0/merchant/validate"};
    static constexpr ApiCase<TransferWallet::RequestZpayTransfer> ZPayTransfer{"POST", "/transaction/api/v2.0/transfer", Config::onlyTransferWallet, "/transaction/api/v1.1/transfer"};
    static constexpr ApiCase<TransferWallet::RequestHDWithOTP> ZPayTransferConfirmOtp{"POST", "/transaction/api/v2.0/transfer/confirm_otp_bank"};
    static constexpr ApiCase<TransferIBFT::RequestInquiry> transfer_IBFT_inquiry{"POST", "/bank/api/v1/ibft/inquiry"};
    static constexpr ApiCase<TransferIBFT::RequestIBFTTransfer> transfer_ibft{"POST", "/transaction/api/v1.0/ibft/transfer"};
    static constexpr ApiCase<TransferIBFT::RequestRemoveBeneficiaryBank> Remove_Beneficiary_Bank{"POST", "/bank/api/v1/ibft/bank?id={id}"};
    static constexpr ApiCase<TransferIBFT::RequestAlreadyLinked> ibft_bank_linked{"POST", "/bank/api/v1/already-linked"};
    static constexpr ApiCase<TopupNapas::RequestDirectBank> ZPayWithdraw{"POST", "/transaction/api/v2.0/withdraw"};
    static constexpr ApiCase<TopupNapas::RequestDirectBank> BiometricWithdraw{"POST", "/transaction/api/v2.0/withdraw"};
    static constexpr ApiCase<struct RequestQrCodeParse> QRCodeParse91{"POST", "/transaction/api/v1.0/qr/parse"};
    static constexpr ApiCase<struct RequestQrCodeCheck> QRCodeCheck92{"POST", "/transaction/api/v1.0/qr/check"};
    static constexpr ApiCase<struct RequestQRPay> QRPaymentPay93{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase<struct RequestQRPaymentBank> QRPaymentPayWithBank{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase<struct RequestQRPayVerify> QRPaymentPayVerify931{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase<struct RequestQRPaymentVerifyOtp> QR_PAYMENT_HDBANK_CONFIRM_OTP{"POST", "/transaction/api/v1.0/qr/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/qr/pay_confirm_otp_bank"};
    static constexpr ApiCase<MerchantPayment::RequestPaymentWithEwallet> MERCHANT_PAYMENT_WITH_EWALLET{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase<MerchantPayment::RequestPaymentWithBank> MERCHANT_PAYMENT_WITH_BANK{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase<MerchantPayment::RequestHDWithOTP> MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP{"POST", "/transaction/api/v1.1/merchant/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.1/merchant/pay_confirm_otp_bank"};
    static constexpr ApiCase<Orvane::RequestOrvaneExchange> ORVANE_EXCHANGE{"POST", "/account/api/v1.0/zuvelajoy/exchange"};
    static constexpr ApiCase<Orvane::RequestOrvaneTransfer> ORVANE_PAY{"POST", "/transaction/api/v1.0/merchant/pay"};
    static constexpr ApiCase<RequestSupport::RequestCreateTicket> CREATE_SUPPORT_TICKET{"POST", "/st/api/v2.0/support-ticket/create"};
    static constexpr ApiCase<RequestSupport::RequestListSupportTicket> GET_SUPPORT_TICKETS{"GET", "/st/api/v2.0/support-ticket/list?page={page}&pageSize={pageSize}"};
    static constexpr ApiCase<RequestSupport::RequestSupportTicket> GET_SUPPORT_TICKET_DETAIL{"GET", "/st/api/v2.0/support-ticket/{ticketId}"};
    static constexpr ApiCase<struct RequestBiometricRegisterAuth> BiometricRegisterAuth{"POST", "/account/api/v1.0/biometric/register/auth"};
    static constexpr ApiCase<struct RequestBiometricVerify> BiometricVerify{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase<struct RequestBiometricActive> BiometricActive{"POST", "/account/api/v1.0/biometric/activate/auth"};
    static constexpr ApiCase<struct RequestBiometricDeactive> BiometricDeactive{"POST", "/account/api/v1.0/biometric/unregister/auth"};
    static constexpr ApiCase<TransferWallet::RequestZpayTransfer> BiometricTransfer{"POST", "/transaction/api/v2.0/transfer", Config::onlyTransferWallet, "/transaction/api/v1.1/transfer"};
    static constexpr ApiCase<struct RequestQRPayBiometric> BiometricQR{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase<struct RequestQRPaymentBankBiometric> BiometricQRBank{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase<struct RequestXQAPaymentBiometric> BiometricPayment{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase<struct RequestXQAPaymentBankBiometric> BiometricPaymentBank{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase<struct RequestZPayTopupWithOTPBiometric> BiometricTopupWithOtp{"POST", "/transaction/api/v1.1/loadCashWithOTP"};
    static constexpr ApiCase<struct RequestTopupNapasBiometric> BiometricTopupNapas{"POST", "/transaction/api/v1.1/napas/requestLoadCash"};
    static constexpr ApiCase<TopupNapas::RequestBiometricFastPay> BiometricTopupNapasFastPay{"POST", "/transaction/api/v2.0/napas/requestLoadCash"};
    static constexpr ApiCase<MerchantPayment::RequestPaymentBiometric> BiometricZJPayment{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase<MerchantPayment::RequestPaymentBankBiometric> BiometricZJPaymentBank{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase<struct RequestBillProvider> BillProvider{"GET", "/billing/api/v1.0/bill/provider?{providerId=&}{parentId=&}{name=&}{service=&}"};
    static constexpr ApiCase<struct RequestBillGet> BillGet{"POST", "/billing/api/v1.0/bill/get"};
    static constexpr ApiCase<struct RequestBillRemove> BillRemove{"DELETE", "/billing/api/v1.0/bill/user?orderId={orderId}"};
    static constexpr ApiCase<struct RequestBillPay> BillPay{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase<struct RequestBillPay> BillPayWallet{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase<struct RequestBillPay> BillBonusPayWallet{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase<struct RequestBillPay> BillBonusPayWalletBiometric{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase<struct RequestBillPayVerify> BillVerify{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase<struct RequestBillPay> BillVerifyOTP{"POST", "/transaction/api/v1.0/bill/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/bill/pay_confirm_otp_bank"};
    static constexpr ApiCase<TopupMobilePay::Request> TopupMobilPay{"POST", "/transaction/api/v1.0/topup/pay", Config::isFastPay, "/transaction/api/v2.0/topup/pay"};
    static constexpr ApiCase<TopupMobilePay::Verify> TopupMobilVerify{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase<TopupMobilePay::Request> TopupMobilVerifyOTP{"POST", "/transaction/api/v1.0/topup/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/topup/pay_confirm_otp_bank"};
    static constexpr ApiCase<TopupMobileDataProvider::Request> TopupMobileProvider{"GET", "/topup/api/v1.0/topup/provider?service={service}"};
    static constexpr ApiCase<> APP_CONFIG{"GET", "/api/v1/config"};
    static constexpr ApiCase<> APP_CONFIG_TEMPLATE{"GET", "/api/v1/config/template"};
    static constexpr ApiCase<> BALANCE{"GET", "/account/api/v1.0/balance"};
    static constexpr ApiCase<> SUB_BALANCE{"GET", "/account/api/v1.1/sub_balance"};
    static constexpr ApiCase<> PROFILE{"GET", "/account/api/v1.2/profile"};
    static constexpr ApiCase<> REGISTER_FORGOT{"GET", "/account/api/v1.1/password/request_forgot"};
    static constexpr ApiCase<> GENERATE_QR{"GET", "/account/api/v1.0/profile/genqr"};
    static constexpr ApiCase<> KYC_STATUS{"GET", "/kyc/api/v1/status"};
    static constexpr ApiCase<> GET_SUPPORT_TICKET{"GET", "/ticket/api/v1/support-type"};
    static constexpr ApiCase<> GET_CONTACT{"GET", "/account/api/v1.0/contact/download"};
    static constexpr ApiCase<> Beneficiary_Bank{"GET", "/bank/api/v1/ibft/bank"};
    static constexpr ApiCase<> transfer_ibft_bank_info{"GET", "/bank/api/v1/ibft/bank-info"};
    static constexpr ApiCase<> BillMySelf{"GET", "/billing/api/v1.0/bill/user"};
    // clang-format on
};
