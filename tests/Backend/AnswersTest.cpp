/*
 * Checks that each JSON answer in the backend's folder can be decoded into the record that the kit
 * expects for its operation. The table `records` pairs a decoding function with the operations
 * that share its data type. The test walks through the folder, derives the operation from the file
 * name and runs the function of the matching row. Files without a row go to `readsEnvelope`, so a
 * new operation that carries data needs a row here. Every function takes the raw bytes and returns
 * a bool, which lets one table hold many types.
 */
#include "Backend/Backend.h"
#include "Backend/Services/JsonTools.h"
#include "Cores/Networking/API/Requests/ChangePassword.h"
#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/API/Requests/RequestSupport.h"
#include "Cores/Networking/API/Requests/TransferIBFT.h"
#include "Cores/Networking/API/Responses/GenerateQR.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/ResponseAccountBalance.h"
#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "Cores/Networking/API/Responses/ResponseBiometricRegisterAuth.h"
#include "Cores/Networking/API/Responses/ResponseCaptureID.h"
#include "Cores/Networking/API/Responses/ResponseCardIDDetail.h"
#include "Cores/Networking/API/Responses/ResponseCheckAccount.h"
#include "Cores/Networking/API/Responses/ResponseConfirmPasscodeTransaction.h"
#include "Cores/Networking/API/Responses/ResponseCreateTicket.h"
#include "Cores/Networking/API/Responses/ResponseForgotPasscode.h"
#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Responses/ResponseLinkHDBank.h"
#include "Cores/Networking/API/Responses/ResponseLogin.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Cores/Networking/API/Responses/ResponseProfile.h"
#include "Cores/Networking/API/Responses/ResponseQrCodeCheck.h"
#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"
#include "Cores/Networking/API/Responses/ResponseSearchPhone.h"
#include "Cores/Networking/API/Responses/ResponseTransactionFee.h"
#include "Cores/Networking/API/Responses/ResponseTransactionHistory.h"
#include "Cores/Networking/API/Responses/ResponseUpdateProfile.h"
#include "Cores/Networking/API/Responses/ResponseValidateTenant.h"
#include "Cores/Networking/API/Responses/ResponseXQAPayment.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupVerifyOTP.h"
#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"
#include "Cores/Networking/BaseResponse.h"

#include <QDirIterator>
#include <gtest/gtest.h>

namespace {

// Decodes the envelope and the data in one go, as `BaseResponse<Data>`. Both have to be there: an
// answer that can't be decoded fails, and so does one that decodes but has no `resData`. The check
// for `response` comes first because the data is reached through it.
template <class Data> bool reads(const QByteArray& answer) {
    const auto response = JSON::decode<BaseResponse<Data>>(answer);
    return response && response->resData;
}

// An operation of which the kit reads only the envelope has no row, and no data in its file.
bool readsEnvelope(const QByteArray& answer) {
    // Three conditions, in this order: the bytes are JSON, the envelope decodes as
    // `ErrorResponse`, and `resData` is empty. The last one catches an operation that was left out
    // of the table: its file does carry data, so it fails here instead of passing with that data
    // unread.
    const auto json = JSON::parse(answer);
    return json && JSON::decode<ErrorResponse>(*json) && member(*json, "resData").empty();
}

// One row for each data type, with the operations whose answers have it. Lists are types of their
// own: "BillGet" answers with one `ResponseMyBill`, "BillMySelf" with a list of them. An operation
// belongs in one row only, because the search stops at the first row that contains it. To add an
// operation with a known type, extend that row's list; for a new type, add a row with its own
// `reads` instance.
const struct {
    bool (*reads)(const QByteArray&);
    QStringList operations;
} records[]{
    {reads<ResponseCheckAccount>, {"CHECK_ACCOUNT"}},
    {reads<ResponseLogin>, {"REFRESH_TOKEN", "LOGIN", "LOGIN_CONFIRM_OTP"}},
    {reads<ChangePassword::ResponseCheckPasscode>, {"CHECK_PASSWORD", "VERIFY_CHANGE_PASSWORD"}},
    {reads<ResponseForgotPasscode>, {"FORGOT_PASSCODE", "VERIFY_FORGOT_PASSCODE", "LOGIN_REQUEST_OTP"}},
    {reads<ResponseBiometricRegisterAuth>, {"BiometricRegisterAuth"}},
    {reads<ResponseBiometricVerify>, {"BiometricVerify"}},
    {reads<ResponseProfile>, {"PROFILE"}},
    {reads<ResponseAccountBalance>, {"BALANCE", "SUB_BALANCE"}},
    {reads<ResponseValidateTenant>, {"VALIDATE_TENANT"}},
    {reads<GenerateQR::ResponseGenerateQR>, {"GENERATE_QR"}},
    {reads<ResponseSearchPhone>, {"SEARCH_PHONE"}},
    {reads<QList<ResponseGetContact>>, {"GET_CONTACT"}},
    {reads<ResponseCaptureID>, {"KYC_CAPTURE_ID"}},
    {reads<ResponseCaptureSelfie>, {"KYC_CAPTURE_SELFIE"}},
    {reads<ResponseUpdateProfile>, {"KYC_UPDATE_PROFILE"}},
    {reads<ResponseKycStatus>, {"KYC_STATUS", "KYC_CAPTURE_VISA"}},
    {reads<ResponseAppConfig>, {"APP_CONFIG"}},
    {reads<BaseAPIResponse::ResponseAppConfigTemplate>, {"APP_CONFIG_TEMPLATE"}},
    {reads<ResponseSupportBankList>, {"GET_SUPPORT_BANK_LIST", "transfer_ibft_bank_info"}},
    {reads<BaseAPIResponse::ResponseLinkBank>, {"GET_LIST_LINK_BANK_CARD"}},
    {reads<QList<ListSof::BankData>>, {"ZPAY_LIST_SOF_PAYMENT"}},
    {reads<ResponseCardIDDetail>, {"GET_LINK_BANK_CARD_BY_ID_DETAILS"}},
    {reads<ResponseLinkHDBank>, {"LINK_HD_BANK"}},
    {reads<ResponseTransactionFee>, {"TransactionFee", "GET_PAYMENT_FEE"}},
    {reads<ResponseXQAPayment>,
     {"ZPayTransfer", "BillBonusPayWallet", "BillPayWallet", "MERCHANT_PAYMENT_WITH_BANK",
      "MERCHANT_PAYMENT_WITH_EWALLET", "ORVANE_PAY", "QRPaymentPay93", "QRPaymentPayWithBank", "TopupMobilPay",
      "ZPAY_PAYMENT_EWALLET", "ZPAY_PAYMENT_HDBANK", "ZPAY_TOPUP", "ZPAY_TOPUP_NAPAS", "ZPAY_TOPUP_NAPAS_FASTPAY",
      "ZPAY_TOPUP_WITH_OTP", "ZPayWithdraw", "transfer_ibft"}},
    {reads<BaseAPIResponse::ResponseConfirmPasscodeTransaction>,
     {"CONFIRM_PASSCODE_TRANSACTION", "BillBonusPayWalletBiometric", "BillVerify", "BiometricPayment",
      "BiometricPaymentBank", "BiometricQR", "BiometricQRBank", "BiometricTopup", "BiometricTopupWithOtp",
      "BiometricTransfer", "BiometricWithdraw", "BiometricZJPayment", "BiometricZJPaymentBank", "QRPaymentPayVerify931",
      "TopupMobilVerify"}},
    {reads<ResponseZPayTopupVerifyOTP>,
     {"ZPayTransferConfirmOtp", "BillVerifyOTP", "MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP", "QR_PAYMENT_HDBANK_CONFIRM_OTP",
      "TopupMobilVerifyOTP", "ZPAY_PAYMENT_HDBANK_CONFIRM_OTP", "ZPAY_TOPUP_VERIFY_OTP"}},
    {reads<TransferIBFT::ReponseInquiry>, {"transfer_IBFT_inquiry"}},
    {reads<QList<TransferIBFT::BeneficiaryBank>>, {"Beneficiary_Bank"}},
    {reads<Orvane::ResponseOrvaneExchange>, {"ORVANE_EXCHANGE"}},
    {reads<ResponseQrCodeParse>, {"QRCodeParse91"}},
    {reads<ResponseQrCodeCheck>, {"QRCodeCheck92"}},
    {reads<ResponseTransactionDetail>, {"TransactionDetails"}},
    {reads<ResponseTransactionHistory>, {"TransactionHistory"}},
    {reads<QList<ResponseBillProvider>>, {"BillProvider"}},
    {reads<ResponseMyBill>, {"BillGet"}},
    {reads<QList<ResponseMyBill>>, {"BillMySelf"}},
    {reads<QList<TopupMobileDataProvider::TopupProvider>>, {"TopupMobileProvider"}},
    {reads<RequestSupport::ResponseCreateTicket>, {"CREATE_SUPPORT_TICKET"}},
    {reads<RequestSupport::ResponseListSupportTicket>, {"GET_SUPPORT_TICKETS"}},
    {reads<RequestSupport::SupportTicket>, {"GET_SUPPORT_TICKET_DETAIL"}},
    {reads<ResponseLinkComesticBank>, {"BiometricTopupNapas", "BiometricTopupNapasFastPay", "LinkComesticBank"}},
    {reads<ResponseCreateTicket>, {"CREATE_TICKET"}},
    {reads<ResponseGetTicketDetail>, {"GET_TICKET_DETAIL"}},
    {reads<ResponseGetTicketList>, {"GET_TICKET_LIST"}},
};

}

// One wrong type would lose a whole answer, and with it the screen that waits for it.
TEST(BackendAnswers, ReadAsTheKitsRecords) {
    int files = 0;
    // The iterator stays in this one folder, since it isn't told to go into subfolders. `files`
    // goes up after each pass and serves the check at the end.
    for (QDirIterator entries(Backend::answersFolder(), {"*.json"}); entries.hasNext(); ++files) {
        // `next()` moves the iterator on and has to come before `fileInfo()` below, which
        // describes the entry reached last.
        QFile file(entries.next());
        // A file that can't be opened ends the whole test, whereas a wrong answer further down is
        // noted and the loop goes on. One run therefore names all the answers that don't fit.
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        // The name without its last suffix: "BALANCE-empty.json" would give "BALANCE-empty". The
        // search below uses the part before the first hyphen, here "BALANCE", so one operation can
        // have several files for its different cases. An operation's own name must therefore have
        // no hyphen.
        const auto name = entries.fileInfo().completeBaseName();
        // `contains` compares whole names and minds the case: "transfer_ibft_bank_info" doesn't
        // hit the row of "transfer_ibft", and "transfer_IBFT_inquiry" has to be spelled just so.
        const auto record = std::ranges::find_if(
            records, [&](const auto& record) { return record.operations.contains(name.section('-', 0, 0)); });
        // The end of the table means that no row was found and must not be dereferenced, so it is
        // tested before `reads` is taken from the row. The file's name is added to the message, as
        // the bytes alone wouldn't tell which answer failed.
        EXPECT_TRUE((record == std::end(records) ? readsEnvelope : record->reads)(file.readAll()))
            << name.toStdString();
    }
    // Without a lower bound the test would pass on an empty or wrong folder, where the loop never
    // runs. More files are fine; whoever removes some so that fewer than 117 remain has to lower
    // the number.
    EXPECT_GE(files, 117);
}
