#include "Backend/Backend.h"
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
#include "Cores/Networking/API/Responses/ResponseForgotPasscode.h"
#include "Cores/Networking/API/Responses/ResponseGetContact.h"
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

template <class Data> bool reads(const QByteArray& answer) {
    const auto response = JSON::decode<BaseResponse<Data>>(answer);
    return response && response->resData;
}

bool readsFrame(const QByteArray& answer) { return JSON::decode<ErrorResponse>(answer).has_value(); }

}

// One wrong type would lose a whole answer, and with it the screen that waits for it.
TEST(BackendAnswers, ReadAsTheKitsRecords) {
    const QMap<QString, bool (*)(const QByteArray&)> records{
        {"CHECK_ACCOUNT", reads<ResponseCheckAccount>},
        {"REFRESH_TOKEN", reads<ResponseLogin>},
        {"LOGIN", reads<ResponseLogin>},
        {"LOGIN_CONFIRM_OTP", reads<ResponseLogin>},
        {"CHECK_PASSWORD", reads<ChangePassword::ResponseCheckPasscode>},
        {"VERIFY_CHANGE_PASSWORD", reads<ChangePassword::ResponseCheckPasscode>},
        {"FORGOT_PASSCODE", reads<ResponseForgotPasscode>},
        {"VERIFY_FORGOT_PASSCODE", reads<ResponseForgotPasscode>},
        {"BiometricRegisterAuth", reads<ResponseBiometricRegisterAuth>},
        {"BiometricVerify", reads<ResponseBiometricVerify>},
        {"PROFILE", reads<ResponseProfile>},
        {"BALANCE", reads<ResponseAccountBalance>},
        {"SUB_BALANCE", reads<ResponseAccountBalance>},
        {"VALIDATE_TENANT", reads<ResponseValidateTenant>},
        {"GENERATE_QR", reads<GenerateQR::ResponseGenerateQR>},
        {"SEARCH_PHONE", reads<ResponseSearchPhone>},
        {"GET_CONTACT", reads<QList<ResponseGetContact>>},
        {"KYC_CAPTURE_ID", reads<ResponseCaptureID>},
        {"KYC_CAPTURE_SELFIE", reads<ResponseCaptureSelfie>},
        {"KYC_UPDATE_PROFILE", reads<ResponseUpdateProfile>},
        {"KYC_STATUS", reads<ResponseKycStatus>},
        {"APP_CONFIG", reads<ResponseAppConfig>},
        {"APP_CONFIG_TEMPLATE", reads<BaseAPIResponse::ResponseAppConfigTemplate>},
        {"GET_SUPPORT_BANK_LIST", reads<ResponseSupportBankList>},
        {"transfer_ibft_bank_info", reads<ResponseSupportBankList>},
        {"GET_LIST_LINK_BANK_CARD", reads<BaseAPIResponse::ResponseLinkBank>},
        {"ZPAY_LIST_SOF_PAYMENT", reads<QList<ListSof::BankData>>},
        {"GET_LINK_BANK_CARD_BY_ID_DETAILS", reads<ResponseCardIDDetail>},
        {"LINK_HD_BANK", reads<ResponseLinkHDBank>},
        {"TransactionFee", reads<ResponseTransactionFee>},
        {"GET_PAYMENT_FEE", reads<ResponseTransactionFee>},
        {"ZPayTransfer", reads<ResponseXQAPayment>},
        {"CONFIRM_PASSCODE_TRANSACTION", reads<BaseAPIResponse::ResponseConfirmPasscodeTransaction>},
        {"ZPayTransferConfirmOtp", reads<ResponseZPayTopupVerifyOTP>},
        {"transfer_IBFT_inquiry", reads<TransferIBFT::ReponseInquiry>},
        {"Beneficiary_Bank", reads<QList<TransferIBFT::BeneficiaryBank>>},
        {"ORVANE_EXCHANGE", reads<Orvane::ResponseOrvaneExchange>},
        {"QRCodeParse91", reads<ResponseQrCodeParse>},
        {"QRCodeCheck92", reads<ResponseQrCodeCheck>},
        {"TransactionDetails", reads<ResponseTransactionDetail>},
        {"TransactionHistory", reads<ResponseTransactionHistory>},
        {"BillProvider", reads<QList<ResponseBillProvider>>},
        {"BillGet", reads<ResponseMyBill>},
        {"BillMySelf", reads<QList<ResponseMyBill>>},
        {"TopupMobileProvider", reads<QList<TopupMobileDataProvider::TopupProvider>>},
        {"TopupMobileProvider-TOPUP_DATA", reads<QList<TopupMobileDataProvider::TopupProvider>>},
        {"CREATE_SUPPORT_TICKET", reads<RequestSupport::ResponseCreateTicket>},
        {"GET_SUPPORT_TICKETS", reads<RequestSupport::ResponseListSupportTicket>},
        {"GET_SUPPORT_TICKET_DETAIL", reads<RequestSupport::SupportTicket>},
    };
    int files = 0;
    for (QDirIterator entries(Backend::answersFolder(), {"*.json"}); entries.hasNext(); ++files) {
        QFile file(entries.next());
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        const auto name = entries.fileInfo().completeBaseName();
        EXPECT_TRUE(records.value(name, readsFrame)(file.readAll())) << name.toStdString();
    }
    EXPECT_GE(files, 117);
}
