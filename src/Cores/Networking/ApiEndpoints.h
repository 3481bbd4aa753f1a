#pragma once

#include "Supports/Configuration/Config.h"

#include <QImage>
#include <optional>

class ApiService;

template <class T>
concept ApiRecord = !std::convertible_to<const T&, QString>;

// A row of the endpoint table. Called with what the operation sends, it gives the call to make:
//
//     ApiService::SEARCH_PHONE(RequestSearchPhone{phone}).request(callback);
//
// In a path, "{page}" stands for a member of the sent record, by its JSON name; "{&page=}" for "&page=" and the value,
// or for nothing where the record has none. The other path holds while its switch is on.
struct ApiCase {
    const char* method;
    const char* path;
    bool (*isOther)() = nullptr;
    const char* otherPath = nullptr;

    ApiService operator()() const;
    // A phone or a tenant, where that is all.
    ApiService operator()(const QString& text) const;

    // A request ID of the caller's own takes the place of a new one.
    template <ApiRecord Record>
    ApiService operator()(const Record& request, const std::optional<QString>& requestID = {}) const;
    template <ApiRecord Record>
    ApiService operator()(const QImage& front, const QImage& back, const Record& request) const;
    template <ApiRecord Record> ApiService operator()(const QImage& selfie, const std::optional<Record>& request) const;
};

// The operations of the back end.
struct ApiEndpoints {
    // clang-format off
    static constexpr ApiCase CHECK_ACCOUNT{"GET", "/account/api/v1.1/register/checkAccount?phone={}"};
    static constexpr ApiCase REFRESH_TOKEN{"POST", "/auth/api/v1.0/kc/token/refresh"};
    static constexpr ApiCase LOGIN{"POST", "/account/api/v1.0/login"};
    static constexpr ApiCase LOGIN_REQUEST_OTP{"POST", "/account/api/v1.0/auth/login"};
    static constexpr ApiCase LOGIN_CONFIRM_OTP{"POST", "/auth/pl/api/v1/verify"};
    static constexpr ApiCase REGISTER_REQUEST_OTP{"GET", "/account/api/v1.1/register/otp?phone={phone}"};
    static constexpr ApiCase REGISTER_CONFIRM_OTP_UPDATE_USER_DATA{"POST", "/account/api/v1.4/register/signUpPersonalWithoutZuvelaId"};
    static constexpr ApiCase REGISTER_WITH_ZID{"POST", "/account/api/v1.0/register/signUpPersonalWithZuvelaId"};
    static constexpr ApiCase FORGOT_PASS_CONFIRM_OTP{"POST", "/account/api/v1.0/password/confirm_forgot"};
    static constexpr ApiCase CHANGE_PASS{"POST", "/account/api/v1.0/password/change"};
    static constexpr ApiCase UPDATE_ACTIVE_WALLET{"POST", "/account/api/v1/profile/partner/update"};
    static constexpr ApiCase UPDATE_ACTIVE_WALLET_ZJOY{"POST", "/account/api/v1.0/zuvelajoy/link?enable={enable}"};
    static constexpr ApiCase UPDATE_LINK_AELTRO{"POST", "/account/api/v1/profile/partner/update"};
    static constexpr ApiCase UPDATE_MIGRATE_AELTRO{"POST", "/account/api/v1/profile/partner/update"};
    static constexpr ApiCase CHECK_PASSWORD{"POST", "/auth/api/v1/reqAuth"};
    static constexpr ApiCase VERIFY_CHANGE_PASSWORD{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase CHANGE_PASSWORD{"POST", "/account/api/v1.1/password/change"};
    static constexpr ApiCase KYC_CAPTURE_ID{"POST", "/kyc/api/v2/take_id"};
    static constexpr ApiCase KYC_CAPTURE_SELFIE{"POST", "/kyc/api/v2/take_selfie"};
    static constexpr ApiCase KYC_UPDATE_PROFILE{"POST", "/kyc/api/v2/update_profile"};
    static constexpr ApiCase KYC_CAPTURE_VISA{"POST", "/kyc/api/v3/take_visa"};
    static constexpr ApiCase CREATE_TICKET{"POST", "/ticket/api/v1/support-ticket"};
    static constexpr ApiCase GET_TICKET_LIST{"GET", "/ticket/api/v1/support-ticket?page=0&pageSize=10"};
    static constexpr ApiCase GET_TICKET_DETAIL{"GET", "/ticket/api/v1/support-ticket/{id}"};
    static constexpr ApiCase UPLOAD_CONTACT{"POST", "/account/api/v1.0/contact/upload"};
    static constexpr ApiCase SEARCH_PHONE{"GET", "/account/api/v1.0/profile/search?phone={phone}"};
    static constexpr ApiCase GET_SUPPORT_BANK_LIST{"GET", "/bank/api/v3/profile/bank-info?size={size}&page={page}"};
    static constexpr ApiCase GET_LIST_LINK_BANK_CARD{"GET", "/bank/api/v1/profile/bank-cards?page={page}&size={size}"};
    static constexpr ApiCase GET_LINK_BANK_CARD_BY_ID_DETAILS{"GET", "/bank/api/v1/profile/bank-card?cardId={cardId}"};
    static constexpr ApiCase LINK_HD_BANK{"POST", "/bank/api/v2/link-bank"};
    static constexpr ApiCase ResendOTPLinkBank{"POST", "/bank/api/v1/link-bank/reotp"};
    static constexpr ApiCase VerifyLinkBank{"POST", "/bank/api/v1/link-bank/verify"};
    static constexpr ApiCase LinkComesticBank{"POST", "/transaction/api/v1.0/napas/requestLinkCard", Config::isMerchantHostedNapas, "/transaction/api/v2.0/napas/requestLinkCard"};
    static constexpr ApiCase UnlinkBank{"POST", "/bank/api/v1/unlink-bank"};
    static constexpr ApiCase TransactionHistory{"GET", "/report/api/v1/trans_history?size={size}&page={page}&from={from}&to={to}{&serviceCode=}{&type=}{&search=}"};
    static constexpr ApiCase TransactionDetails{"GET", "/report/api/v1/trans_history_detail?traceId={traceId}"};
    static constexpr ApiCase TransactionFee{"GET", "/transaction/api/v1.0/calculateTransactionFee?groupUserCode={groupUserCode}&transactionCode={transactionCode}&amount={amount}"};
    static constexpr ApiCase CONFIRM_PASSCODE_TRANSACTION{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase SETUP_PASSCODE{"POST", "/account/api/v1.0/passcode/create"};
    static constexpr ApiCase CHANGE_PASSCODE{"POST", "/account/api/v1.1/passcode/change"};
    static constexpr ApiCase CONFIRM_PASSCODE_FORGOT{"POST", "/account/api/v1.1/passcode/confirm_forgot"};
    static constexpr ApiCase FORGOT_PASSCODE{"POST", "/auth/api/v1/reqAuth"};
    static constexpr ApiCase VERIFY_FORGOT_PASSCODE{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase ZPAY_TOPUP{"POST", "/transaction/api/v2.0/loadCash"};
    static constexpr ApiCase ZPAY_TOPUP_WITH_OTP{"POST", "/transaction/api/v1.1/loadCashWithOTP"};
    static constexpr ApiCase ZPAY_TOPUP_VERIFY_OTP{"POST", "/transaction/api/v2.0/confirmLoadCash"};
    static constexpr ApiCase ZPAY_TOPUP_NAPAS{"POST", "/transaction/api/v1.1/napas/requestLoadCash"};
    static constexpr ApiCase ZPAY_TOPUP_NAPAS_FASTPAY{"POST", "/transaction/api/v2.0/napas/requestLoadCash"};
    static constexpr ApiCase BiometricTopup{"POST", "/transaction/api/v2.0/loadCash"};
    static constexpr ApiCase ZPAY_PAYMENT_EWALLET{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase ZPAY_PAYMENT_HDBANK{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase ZPAY_LIST_SOF_PAYMENT{"GET", "/bank/api/v3/list_sof?{page=}{&size=}{&merchantId=}{&service=}{&amount=}{&tenant=}"};
    static constexpr ApiCase ZPAY_PAYMENT_HDBANK_CONFIRM_OTP{"POST", "/transaction/api/v1.0/merchant/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/merchant/pay_confirm_otp_bank"};
    static constexpr ApiCase GET_PAYMENT_FEE{"GET", "/transaction/api/v1.0/personal/calculate_fee?serviceCode={transactionCode}&amount={amount}"};
    static constexpr ApiCase VALIDATE_TENANT{"GET", "/account/api/v1.0/merchant/validate"};
    static constexpr ApiCase ZPayTransfer{"POST", "/transaction/api/v2.0/transfer", Config::onlyTransferWallet, "/transaction/api/v1.1/transfer"};
    static constexpr ApiCase ZPayTransferConfirmOtp{"POST", "/transaction/api/v2.0/transfer/confirm_otp_bank"};
    static constexpr ApiCase transfer_IBFT_inquiry{"POST", "/bank/api/v1/ibft/inquiry"};
    static constexpr ApiCase transfer_ibft{"POST", "/transaction/api/v1.0/ibft/transfer"};
    static constexpr ApiCase Remove_Beneficiary_Bank{"POST", "/bank/api/v1/ibft/bank?id={id}"};
    static constexpr ApiCase ibft_bank_linked{"POST", "/bank/api/v1/already-linked"};
    static constexpr ApiCase ZPayWithdraw{"POST", "/transaction/api/v2.0/withdraw"};
    static constexpr ApiCase BiometricWithdraw{"POST", "/transaction/api/v2.0/withdraw"};
    static constexpr ApiCase QRCodeParse91{"POST", "/transaction/api/v1.0/qr/parse"};
    static constexpr ApiCase QRCodeCheck92{"POST", "/transaction/api/v1.0/qr/check"};
    static constexpr ApiCase QRPaymentPay93{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase QRPaymentPayWithBank{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase QRPaymentPayVerify931{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase QR_PAYMENT_HDBANK_CONFIRM_OTP{"POST", "/transaction/api/v1.0/qr/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/qr/pay_confirm_otp_bank"};
    static constexpr ApiCase MERCHANT_PAYMENT_WITH_EWALLET{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase MERCHANT_PAYMENT_WITH_BANK{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP{"POST", "/transaction/api/v1.1/merchant/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.1/merchant/pay_confirm_otp_bank"};
    static constexpr ApiCase ORVANE_EXCHANGE{"POST", "/account/api/v1.0/zuvelajoy/exchange"};
    static constexpr ApiCase ORVANE_PAY{"POST", "/transaction/api/v1.0/merchant/pay"};
    static constexpr ApiCase CREATE_SUPPORT_TICKET{"POST", "/st/api/v2.0/support-ticket/create"};
    static constexpr ApiCase GET_SUPPORT_TICKETS{"GET", "/st/api/v2.0/support-ticket/list?page={page}&pageSize={pageSize}"};
    static constexpr ApiCase GET_SUPPORT_TICKET_DETAIL{"GET", "/st/api/v2.0/support-ticket/{ticketId}"};
    static constexpr ApiCase BiometricRegisterAuth{"POST", "/account/api/v1.0/biometric/register/auth"};
    static constexpr ApiCase BiometricVerify{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase BiometricActive{"POST", "/account/api/v1.0/biometric/activate/auth"};
    static constexpr ApiCase BiometricDeactive{"POST", "/account/api/v1.0/biometric/unregister/auth"};
    static constexpr ApiCase BiometricTransfer{"POST", "/transaction/api/v2.0/transfer", Config::onlyTransferWallet, "/transaction/api/v1.1/transfer"};
    static constexpr ApiCase BiometricQR{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase BiometricQRBank{"POST", "/transaction/api/v1.0/qr/pay", Config::isFastPay, "/transaction/api/v2.0/qr/pay"};
    static constexpr ApiCase BiometricPayment{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase BiometricPaymentBank{"POST", "/transaction/api/v1.0/merchant/pay", Config::isFastPay, "/transaction/api/v2.0/merchant/pay"};
    static constexpr ApiCase BiometricTopupWithOtp{"POST", "/transaction/api/v1.1/loadCashWithOTP"};
    static constexpr ApiCase BiometricTopupNapas{"POST", "/transaction/api/v1.1/napas/requestLoadCash"};
    static constexpr ApiCase BiometricTopupNapasFastPay{"POST", "/transaction/api/v2.0/napas/requestLoadCash"};
    static constexpr ApiCase BiometricZJPayment{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase BiometricZJPaymentBank{"POST", "/transaction/api/v1.1/merchant/pay", Config::isFastPay, "/transaction/api/v2.1/merchant/pay"};
    static constexpr ApiCase BillProvider{"GET", "/billing/api/v1.0/bill/provider?{providerId=&}{parentId=&}{name=&}{service=&}"};
    static constexpr ApiCase BillGet{"POST", "/billing/api/v1.0/bill/get"};
    static constexpr ApiCase BillRemove{"DELETE", "/billing/api/v1.0/bill/user?orderId={orderId}"};
    static constexpr ApiCase BillPay{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase BillPayWallet{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase BillBonusPayWallet{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase BillBonusPayWalletBiometric{"POST", "/transaction/api/v1.0/bill/pay", Config::isFastPay, "/transaction/api/v2.0/bill/pay"};
    static constexpr ApiCase BillVerify{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase BillVerifyOTP{"POST", "/transaction/api/v1.0/bill/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/bill/pay_confirm_otp_bank"};
    static constexpr ApiCase TopupMobilPay{"POST", "/transaction/api/v1.0/topup/pay", Config::isFastPay, "/transaction/api/v2.0/topup/pay"};
    static constexpr ApiCase TopupMobilVerify{"POST", "/auth/api/v1/verify"};
    static constexpr ApiCase TopupMobilVerifyOTP{"POST", "/transaction/api/v1.0/topup/pay_confirm_otp_bank", Config::isFastPay, "/transaction/api/v2.0/topup/pay_confirm_otp_bank"};
    static constexpr ApiCase TopupMobileProvider{"GET", "/topup/api/v1.0/topup/provider?service={service}"};
    static constexpr ApiCase APP_CONFIG{"GET", "/api/v1/config"};
    static constexpr ApiCase APP_CONFIG_TEMPLATE{"GET", "/api/v1/config/template"};
    static constexpr ApiCase BALANCE{"GET", "/account/api/v1.0/balance"};
    static constexpr ApiCase SUB_BALANCE{"GET", "/account/api/v1.1/sub_balance"};
    static constexpr ApiCase PROFILE{"GET", "/account/api/v1.2/profile"};
    static constexpr ApiCase REGISTER_FORGOT{"GET", "/account/api/v1.1/password/request_forgot"};
    static constexpr ApiCase GENERATE_QR{"GET", "/account/api/v1.0/profile/genqr"};
    static constexpr ApiCase KYC_STATUS{"GET", "/kyc/api/v1/status"};
    static constexpr ApiCase GET_SUPPORT_TICKET{"GET", "/ticket/api/v1/support-type"};
    static constexpr ApiCase GET_CONTACT{"GET", "/account/api/v1.0/contact/download"};
    static constexpr ApiCase Beneficiary_Bank{"GET", "/bank/api/v1/ibft/bank"};
    static constexpr ApiCase transfer_ibft_bank_info{"GET", "/bank/api/v1/ibft/bank-info"};
    static constexpr ApiCase BillMySelf{"GET", "/billing/api/v1.0/bill/user"};
    // clang-format on
};
