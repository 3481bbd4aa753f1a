/*
 * Holds the table of operations, tells which of them a request means, and says what makes that
 * request improper. A row gives a name, a method and a path and, where needed, a second path, the
 * names in the query and the marks that the body must bear. Operation::find picks a row by method,
 * path and body; Operation::fault then checks the query and headers against that row. Finding
 * comes first, as the rules for the query and the content type depend on the operation. The table
 * is constant, so neither step needs a lock.
 */
#include "Backend/Operations.h"

#include <QCryptographicHash>
#include <QRegularExpression>
#include <QUrl>
#include <nlohmann/json.hpp>

namespace {

// Where operations share a path, the one whose marks are all in the body answers; with several, the one with most.
// clang-format off
constexpr Operation operations[] = {
    {"CHECK_ACCOUNT", "GET", "/account/api/v1.1/register/checkAccount", "", "phone"},
    {"REFRESH_TOKEN", "POST", "/auth/api/v1.0/kc/token/refresh"},
    {"LOGIN", "POST", "/account/api/v1.0/login"},
    {"LOGIN_REQUEST_OTP", "POST", "/account/api/v1.0/auth/login"},
    {"LOGIN_CONFIRM_OTP", "POST", "/auth/pl/api/v1/verify"},
    {"REGISTER_REQUEST_OTP", "GET", "/account/api/v1.1/register/otp", "", "phone"},
    {"REGISTER_CONFIRM_OTP_UPDATE_USER_DATA", "POST", "/account/api/v1.4/register/signUpPersonalWithoutZuvelaId"},
    {"REGISTER_WITH_ZID", "POST", "/account/api/v1.0/register/signUpPersonalWithZuvelaId"},
    {"FORGOT_PASS_CONFIRM_OTP", "POST", "/account/api/v1.0/password/confirm_forgot"},
    {"CHANGE_PASS", "POST", "/account/api/v1.0/password/change"},
    {"UPDATE_ACTIVE_WALLET", "POST", "/account/api/v1/profile/partner/update", "", "", "activeWallet"},
    {"UPDATE_ACTIVE_WALLET_ZJOY", "POST", "/account/api/v1.0/zuvelajoy/link", "", "enable"},
    {"UPDATE_LINK_AELTRO", "POST", "/account/api/v1/profile/partner/update", "", "", "linkAeltro"},
    {"UPDATE_MIGRATE_AELTRO", "POST", "/account/api/v1/profile/partner/update", "", "", "migrateAeltro"},
    {"CHECK_PASSWORD", "POST", "/auth/api/v1/reqAuth", "", "", "authMode=PASSWORD"},
    {"VERIFY_CHANGE_PASSWORD", "POST", "/auth/api/v1/verify"},
    {"CHANGE_PASSWORD", "POST", "/account/api/v1.1/password/change"},
    {"KYC_CAPTURE_ID", "POST", "/kyc/api/v2/take_id"},
    {"KYC_CAPTURE_SELFIE", "POST", "/kyc/api/v2/take_selfie"},
    {"KYC_UPDATE_PROFILE", "POST", "/kyc/api/v2/update_profile"},
    {"KYC_CAPTURE_VISA", "POST", "/kyc/api/v3/take_visa"},
    {"CREATE_TICKET", "POST", "/ticket/api/v1/support-ticket"},
    {"GET_TICKET_LIST", "GET", "/ticket/api/v1/support-ticket", "", "page pageSize"},
    {"GET_TICKET_DETAIL", "GET", "/ticket/api/v1/support-ticket/*"},
    {"UPLOAD_CONTACT", "POST", "/account/api/v1.0/contact/upload"},
    {"SEARCH_PHONE", "GET", "/account/api/v1.0/profile/search", "", "phone"},
    {"GET_SUPPORT_BANK_LIST", "GET", "/bank/api/v3/profile/bank-info", "", "size page"},
    {"GET_LIST_LINK_BANK_CARD", "GET", "/bank/api/v1/profile/bank-cards", "", "page size"},
    {"GET_LINK_BANK_CARD_BY_ID_DETAILS", "GET", "/bank/api/v1/profile/bank-card", "", "cardId"},
    {"LINK_HD_BANK", "POST", "/bank/api/v2/link-bank"},
    {"ResendOTPLinkBank", "POST", "/bank/api/v1/link-bank/reotp"},
    {"VerifyLinkBank", "POST", "/bank/api/v1/link-bank/verify"},
    {"LinkComesticBank", "POST", "/transaction/api/v1.0/napas/requestLinkCard", "/transaction/api/v2.0/napas/requestLinkCard"},
    {"UnlinkBank", "POST", "/bank/api/v1/unlink-bank"},
    {"TransactionHistory", "GET", "/report/api/v1/trans_history", "", "size page from to [serviceCode] [type] [search]"},
    {"TransactionDetails", "GET", "/report/api/v1/trans_history_detail", "", "traceId"},
    {"TransactionFee", "GET", "/transaction/api/v1.0/calculateTransactionFee", "", "groupUserCode transactionCode amount"},
    {"CONFIRM_PASSCODE_TRANSACTION", "POST", "/auth/api/v1/verify"},
    {"SETUP_PASSCODE", "POST", "/account/api/v1.0/passcode/create"},
    {"CHANGE_PASSCODE", "POST", "/account/api/v1.1/passcode/change"},
    {"CONFIRM_PASSCODE_FORGOT", "POST", "/account/api/v1.1/passcode/confirm_forgot"},
    {"FORGOT_PASSCODE", "POST", "/auth/api/v1/reqAuth"},
    {"VERIFY_FORGOT_PASSCODE", "POST", "/auth/api/v1/verify"},
    {"ZPAY_TOPUP", "POST", "/transaction/api/v2.0/loadCash"},
    {"ZPAY_TOPUP_WITH_OTP", "POST", "/transaction/api/v1.1/loadCashWithOTP"},
    {"ZPAY_TOPUP_VERIFY_OTP", "POST", "/transaction/api/v2.0/confirmLoadCash"},
    {"ZPAY_TOPUP_NAPAS", "POST", "/transaction/api/v1.1/napas/requestLoadCash"},
    {"ZPAY_TOPUP_NAPAS_FASTPAY", "POST", "/transaction/api/v2.0/napas/requestLoadCash"},
    {"BiometricTopup", "POST", "/transaction/api/v2.0/loadCash", "", "", "authMode"},
    {"ZPAY_PAYMENT_EWALLET", "POST", "/transaction/api/v1.0/merchant/pay", "/transaction/api/v2.0/merchant/pay"},
    {"ZPAY_PAYMENT_HDBANK", "POST", "/transaction/api/v1.0/merchant/pay", "/transaction/api/v2.0/merchant/pay", "", "method.bank"},
    {"ZPAY_LIST_SOF_PAYMENT", "GET", "/bank/api/v3/list_sof", "", "[page] [size] [merchantId] [service] [amount] [tenant]"},
    {"ZPAY_PAYMENT_HDBANK_CONFIRM_OTP", "POST", "/transaction/api/v1.0/merchant/pay_confirm_otp_bank", "/transaction/api/v2.0/merchant/pay_confirm_otp_bank"},
    {"GET_PAYMENT_FEE", "GET", "/transaction/api/v1.0/personal/calculate_fee", "", "serviceCode amount"},
    {"VALIDATE_TENANT", "GET", "/account/api/v1.0/merchant/validate"},
    {"ZPayTransfer", "POST", "/transaction/api/v2.0/transfer", "/transaction/api/v1.1/transfer"},
    {"ZPayTransferConfirmOtp", "POST", "/transaction/api/v2.0/transfer/confirm_otp_bank"},
    {"transfer_IBFT_inquiry", "POST", "/bank/api/v1/ibft/inquiry"},
    {"transfer_ibft", "POST", "/transaction/api/v1.0/ibft/transfer"},
    {"Remove_Beneficiary_Bank", "POST", "/bank/api/v1/ibft/bank", "", "id"},
    {"ibft_bank_linked", "POST", "/bank/api/v1/already-linked"},
    {"ZPayWithdraw", "POST", "/transaction/api/v2.0/withdraw"},
    {"BiometricWithdraw", "POST", "/transaction/api/v2.0/withdraw", "", "", "authMode"},
    {"QRCodeParse91", "POST", "/transaction/api/v1.0/qr/parse"},
    {"QRCodeCheck92", "POST", "/transaction/api/v1.0/qr/check"},
    {"QRPaymentPay93", "POST", "/transaction/api/v1.0/qr/pay", "/transaction/api/v2.0/qr/pay"},
    {"QRPaymentPayWithBank", "POST", "/transaction/api/v1.0/qr/pay", "/transaction/api/v2.0/qr/pay", "", "method.bank"},
    {"QRPaymentPayVerify931", "POST", "/auth/api/v1/verify"},
    {"QR_PAYMENT_HDBANK_CONFIRM_OTP", "POST", "/transaction/api/v1.0/qr/pay_confirm_otp_bank", "/transaction/api/v2.0/qr/pay_confirm_otp_bank"},
    {"MERCHANT_PAYMENT_WITH_EWALLET", "POST", "/transaction/api/v1.1/merchant/pay", "/transaction/api/v2.1/merchant/pay"},
    {"MERCHANT_PAYMENT_WITH_BANK", "POST", "/transaction/api/v1.1/merchant/pay", "/transaction/api/v2.1/merchant/pay", "", "method.bank"},
    {"MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP", "POST", "/transaction/api/v1.1/merchant/pay_confirm_otp_bank", "/transaction/api/v2.1/merchant/pay_confirm_otp_bank"},
    {"ORVANE_EXCHANGE", "POST", "/account/api/v1.0/zuvelajoy/exchange"},
    {"ORVANE_PAY", "POST", "/transaction/api/v1.0/merchant/pay", "", "", "method.point"},
    {"CREATE_SUPPORT_TICKET", "POST", "/st/api/v2.0/support-ticket/create"},
    {"GET_SUPPORT_TICKETS", "GET", "/st/api/v2.0/support-ticket/list", "", "page pageSize"},
    {"GET_SUPPORT_TICKET_DETAIL", "GET", "/st/api/v2.0/support-ticket/*"},
    {"BiometricRegisterAuth", "POST", "/account/api/v1.0/biometric/register/auth"},
    {"BiometricVerify", "POST", "/auth/api/v1/verify"},
    {"BiometricActive", "POST", "/account/api/v1.0/biometric/activate/auth"},
    {"BiometricDeactive", "POST", "/account/api/v1.0/biometric/unregister/auth"},
    {"BiometricTransfer", "POST", "/transaction/api/v2.0/transfer", "/transaction/api/v1.1/transfer", "", "authMode"},
    {"BiometricQR", "POST", "/transaction/api/v1.0/qr/pay", "/transaction/api/v2.0/qr/pay", "", "authMode"},
    {"BiometricQRBank", "POST", "/transaction/api/v1.0/qr/pay", "/transaction/api/v2.0/qr/pay", "", "authMode method.bank"},
    {"BiometricPayment", "POST", "/transaction/api/v1.0/merchant/pay", "/transaction/api/v2.0/merchant/pay", "", "authMode"},
    {"BiometricPaymentBank", "POST", "/transaction/api/v1.0/merchant/pay", "/transaction/api/v2.0/merchant/pay", "", "authMode method.bank"},
    {"BiometricTopupWithOtp", "POST", "/transaction/api/v1.1/loadCashWithOTP", "", "", "authMode"},
    {"BiometricTopupNapas", "POST", "/transaction/api/v1.1/napas/requestLoadCash", "", "", "authMode"},
    {"BiometricTopupNapasFastPay", "POST", "/transaction/api/v2.0/napas/requestLoadCash", "", "", "authMode"},
    {"BiometricZJPayment", "POST", "/transaction/api/v1.1/merchant/pay", "/transaction/api/v2.1/merchant/pay", "", "authMode"},
    {"BiometricZJPaymentBank", "POST", "/transaction/api/v1.1/merchant/pay", "/transaction/api/v2.1/merchant/pay", "", "authMode method.bank"},
    {"BillProvider", "GET", "/billing/api/v1.0/bill/provider", "", "[providerId] [parentId] [name] [service]"},
    {"BillGet", "POST", "/billing/api/v1.0/bill/get"},
    {"BillRemove", "DELETE", "/billing/api/v1.0/bill/user", "", "orderId"},
    {"BillPay", "POST", "/transaction/api/v1.0/bill/pay", "/transaction/api/v2.0/bill/pay"},
    {"BillPayWallet", "POST", "/transaction/api/v1.0/bill/pay", "/transaction/api/v2.0/bill/pay"},
    {"BillBonusPayWallet", "POST", "/transaction/api/v1.0/bill/pay", "/transaction/api/v2.0/bill/pay", "", "method.subAccount"},
    {"BillBonusPayWalletBiometric", "POST", "/transaction/api/v1.0/bill/pay", "/transaction/api/v2.0/bill/pay", "", "authMode method.subAccount"},
    {"BillVerify", "POST", "/auth/api/v1/verify"},
    {"BillVerifyOTP", "POST", "/transaction/api/v1.0/bill/pay_confirm_otp_bank", "/transaction/api/v2.0/bill/pay_confirm_otp_bank"},
    {"TopupMobilPay", "POST", "/transaction/api/v1.0/topup/pay", "/transaction/api/v2.0/topup/pay"},
    {"TopupMobilVerify", "POST", "/auth/api/v1/verify"},
    {"TopupMobilVerifyOTP", "POST", "/transaction/api/v1.0/topup/pay_confirm_otp_bank", "/transaction/api/v2.0/topup/pay_confirm_otp_bank"},
    {"TopupMobileProvider", "GET", "/topup/api/v1.0/topup/provider", "", "service"},
    {"APP_CONFIG", "GET", "/api/v1/config"},
    {"APP_CONFIG_TEMPLATE", "GET", "/api/v1/config/template"},
    {"BALANCE", "GET", "/account/api/v1.0/balance"},
    {"SUB_BALANCE", "GET", "/account/api/v1.1/sub_balance"},
    {"PROFILE", "GET", "/account/api/v1.2/profile"},
    {"REGISTER_FORGOT", "GET", "/account/api/v1.1/password/request_forgot"},
    {"GENERATE_QR", "GET", "/account/api/v1.0/profile/genqr"},
    {"KYC_STATUS", "GET", "/kyc/api/v1/status"},
    {"GET_SUPPORT_TICKET", "GET", "/ticket/api/v1/support-type"},
    {"GET_CONTACT", "GET", "/account/api/v1.0/contact/download"},
    {"Beneficiary_Bank", "GET", "/bank/api/v1/ibft/bank"},
    {"transfer_ibft_bank_info", "GET", "/bank/api/v1/ibft/bank-info"},
    {"BillMySelf", "GET", "/billing/api/v1.0/bill/user"},
};
// clang-format on

// All steps that confirm a code have one path. The code says for which of them it was issued.
constexpr char verifyPath[] = "/auth/api/v1/verify";

bool matches(const QString& path, const char* pattern) {
    const QString text = pattern;
    if (!text.endsWith('*')) return path == text;
    // The pattern's size counts the star, so the path must have at least one character after the
    // prefix.
    return path.startsWith(text.chopped(1)) && path.size() >= text.size() && !path.mid(text.size()).contains('/');
}

// A mark names a member by its path, with dots between the levels, and may ask for a value after
// an equals sign. For "method.bank" the body needs an object "method" with a member "bank",
// whatever its value, even null. For "authMode=PASSWORD" the member must also be that very string.
bool isMarked(const Json& body, const QString& mark) {
    const auto* value = &body;
    for (const auto& name : mark.section('=', 0, 0).split('.')) {
        const auto member = value->find(name.toStdString());
        // A value that is no object has no members to go into, so the body {"method": "x"} just
        // lacks the mark "method.bank".
        if (!value->is_object() || member == value->end()) return false;
        value = &*member;
    }
    // The value is compared as a JSON string, so a number doesn't equal a mark with the same
    // digits.
    return !mark.contains('=') || *value == mark.section('=', 1).toStdString();
}

// Compares the names in a query with the expected ones, in order; the values play no part. Names
// in brackets may be absent. With "size page from to [serviceCode] [type] [search]" expected,
// "size=10&page=1&from=a&to=b&type=c" passes: four names fit, serviceCode is skipped, type fits as
// the fifth, search is skipped, and all 5 sent names are used up. A query that begins with
// "page=1&size=10" fails at the first name.
bool hasQuery(const QString& query, const QString& names) {
    QStringList sent;
    for (const auto& item : query.split('&', Qt::SkipEmptyParts)) sent.append(item.section('=', 0, 0));
    qsizetype at = 0;
    for (const auto& name : names.split(' ', Qt::SkipEmptyParts)) {
        const bool isOptional = name.startsWith('[');
        // Past the last sent name this gives an empty string and no error, so a required name that
        // is absent ends in false.
        if (sent.value(at) == (isOptional ? name.mid(1).chopped(1) : name))
            ++at;
        else if (!isOptional)
            return false;
    }
    // Names left over were not expected, came out of order or came twice. An operation without
    // expected names thus accepts no items at all.
    return at == sent.size();
}

}

// Returns the row that fits best, or null if none does, which answerTo answers with the status
// 404. The pointer leads into the constant table, so it stays valid and must not be freed.
const Operation* Operation::find(const QString& method, const QString& path, const Json& body) {
    const Operation* found = nullptr;
    // Starts at the rank of a row with a star, so that such a row is taken when nothing better
    // fits.
    qsizetype most = -1;
    for (const auto& operation : operations) {
        if (method != operation.method || !(matches(path, operation.path) || matches(path, operation.otherPath)))
            continue;
        if (path == verifyPath) {
            // Without an object as body, or without a code in it, the code is empty and no row
            // fits.
            const auto code = body.is_object() ? body.value("authCode", std::string()) : std::string();
            // The dash closes the name: "BillVerify-123" belongs to BillVerify, and a longer name
            // that merely begins the same way wouldn't be taken for it.
            if (code.starts_with(std::string(operation.name) + '-')) return &operation;
            continue;
        }
        const auto marks = QString(operation.marks).split(' ', Qt::SkipEmptyParts);
        const bool isMeant =
            std::all_of(marks.begin(), marks.end(), [&](const auto& mark) { return isMarked(body, mark); });
        // An exact path ranks by its number of marks, a star below them all.
        // "/st/api/v2.0/support-ticket/list" fits GET_SUPPORT_TICKETS with 0 and also
        // GET_SUPPORT_TICKET_DETAIL with -1, so the list is found although the other row comes
        // later.
        const auto fit = path == operation.path || path == operation.otherPath ? marks.size() : -1;
        // Of equal rows the later one wins, so the table's order matters: BillPayWallet answers
        // and not BillPay, which has the same paths and no marks either. For
        // "/transaction/api/v1.0/merchant/pay" with "authMode" and "method.bank" in the body,
        // ZPAY_PAYMENT_EWALLET has 0, ZPAY_PAYMENT_HDBANK and BiometricPayment have 1, and
        // BiometricPaymentBank wins with 2.
        if (!isMeant || fit < most) continue;
        most = fit;
        found = &operation;
    }
    return found;
}

// Returns the first thing found wrong, or an empty string for a proper request. The caller puts
// the text into its refusal and keeps it with the request, so it names the header or the query at
// fault. Both keys must be the ones that the client signed with.
QString Operation::fault(const QString& query, const HTTPHeaders& headers, const QString& clientKey,
                         const QString& sdkKey) const {
    // An absent header reads as an empty one, so the checks below don't tell the two apart.
    const auto header = [&](const char* name) { return headers.value(name).value_or(QString()); };
    // The pattern must fit the whole value, so anything before or after it is a fault. An empty
    // pattern asks for an absent or empty header.
    const auto is = [&](const char* name, const char* pattern) {
        return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(header(name)).hasMatch();
    };
    const QString name = this->name;
    if (!hasQuery(query, this->query)) return "query " + query;
    // Takes digits and small letters only, so an ID written in capitals is turned down.
    if (!is("X-Request-ID", "[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}")) return "X-Request-ID";
    // The fraction is required: "1700000000.25" passes and "1700000000" doesn't.
    if (!is("X-Request-Time", "\\d+\\.\\d+")) return "X-Request-Time";
    for (const char* present : {"X-SDK-version", "X-Tenant", "X-OS-Version", "X-Device-ID", "X-Device-Model"})
        if (header(present).isEmpty()) return present;
    if (header("X-OS") != "ios") return "X-OS";
    // The two headers must agree. The answer is translated by "language" alone.
    if (!is("language", "vi|en") || header("Accept-Language") != header("language")) return "language";
    // A request may come without a token, but one that sends the header has to use the bearer
    // form, the same form that expire() stores.
    if (headers.value("Authorization") && !is("Authorization", "Bearer .+")) return "Authorization";

    // The type goes by the operation and not by the method, so a GET has to name JSON as well.
    // REGISTER_REQUEST_OTP is the exception and must send no type.
    const char* type = name == "LOGIN"                                            ? "application/x-www-form-urlencoded"
                       : name == "REGISTER_REQUEST_OTP"                           ? ""
                       : name == "KYC_CAPTURE_ID" || name == "KYC_CAPTURE_SELFIE" ? "multipart/form-data; boundary=.+"
                                                                                  : "application/json";
    // As the whole value must fit, "application/json; charset=utf-8" is turned down too.
    if (!is("Content-Type", type)) return "Content-Type " + header("Content-Type");

    // This one is signed over an ID that it doesn't send.
    const auto signedText = header("X-Request-Time") + clientKey + sdkKey + header("X-Request-ID") + header("X-Phone");
    // The text joins time, client key, SDK key, request ID and phone in this order with nothing
    // between them, and a client has to do the same. Without X-Phone the text simply ends with the
    // ID. The digest is compared as hex in small letters.
    const auto signature = QCryptographicHash::hash(signedText.toUtf8(), QCryptographicHash::Sha256).toHex();
    // Checked last, when the time and the ID are known to have the right form, so a fault here
    // points to the keys, the phone or the way the text was joined.
    if (name != "LOGIN_CONFIRM_OTP" && header("X-Tenant-Signature") != signature) return "X-Tenant-Signature";
    return {};
}
