#include "Features/Bases/Credentials/HDBankOTPInputView.h"

#include "CredentialsTest.h"
#include "Platform/UIKit/UIApplication.h"

namespace {

using enum HDBankOTPInputView::OTPType;

class HDBankOTPInputViewTest : public CredentialsTest {
protected:
    // With all that any kind needs.
    std::shared_ptr<HDBankOTPInputView> inputFor(HDBankOTPInputView::OTPType type) {
        const auto input = loadView<HDBankOTPInputView>();
        input->type = type;
        input->directBank = ResponseSupportBankList::BankData{.bankID = "HDB", .bankShortName = "HDBank"};
        input->cardId = "7";
        input->card = BaseAPIResponse::ResponseLinkBank::CardData{.bankID = "HDB", .bankToken = "token"};
        input->topupViewModelData = TopupViewModelData{.cardData = *input->card};
        input->myBill = ResponseMyBill{};
        input->topupBill = TopupMobileDataProvider::TopupProvider{};
        input->requestPaymentHD = TransferWallet::RequestZpayTransfer{{.amount = 50000}};

        input->onVerified = [this](bool isVerified, const std::any&) { hear(isVerified ? "verified" : "refused"); };
        input->onPaymentAnswer = [this](const PaymentAnswer& answer) {
            const auto* refusal = std::get_if<Refused>(&answer);
            hear(refusal                                    ? "failed " + refusal->error.errorCode
                 : std::holds_alternative<Accepted>(answer) ? "paid"
                                                            : "unknown");
        };
        input->onNextPress = [this] { hear("next"); };
        input->onReSendOTP = [this] { hear("resend"); };
        return input;
    }
    void openCode(HDBankOTPInputView::OTPType type) {
        told.clear();
        kit->TempRequestForgotPasscode = ResponseForgotPasscode{.authCode = "VERIFY_FORGOT_PASSCODE-1"};
        openSheet(inputFor(type)->modalData());
    }
    QString code() const { return dynamic_cast<CodeField&>(*this->outlet("otpInput")).text(); }
    // Types a code and confirms it; tells what has been heard when all has come to rest.
    QString confirm(const QString& otp) {
        type(otp);
        tap("Tiếp tục");
        waitForAnswer();
        advance(1);
        return told.join(' ');
    }
    void expire(double seconds) {
        for (int i = 0; i < seconds; ++i) advance(1);
    }
};

}

TEST_F(HDBankOTPInputViewTest, DigitsComeAndGoAtTheEnd) {
    openCode(Payment);
    type("12x");
    EXPECT_EQ(code(), "12");
    press(Qt::Key_Left);
    press(Qt::Key_Backspace);
    EXPECT_EQ(code(), "1");
    press(Qt::Key_Backspace);
    press(Qt::Key_Backspace);
    EXPECT_EQ(code(), "");
    EXPECT_FALSE(isEnabled("Tiếp tục"));

    paste("otpInput", "mã: 123 456 7");
    EXPECT_EQ(code(), "123456");
    EXPECT_TRUE(isEnabled("Tiếp tục"));
    press(Qt::Key_Backspace); // the keyboard is closed
    EXPECT_EQ(code(), "123456");
    tap(outlet("otpInput"));
    press(Qt::Key_Backspace);
    EXPECT_EQ(code(), "12345");
    EXPECT_FALSE(isEnabled("Tiếp tục"));
}

TEST_F(HDBankOTPInputViewTest, EachKindConfirmsWhatWaitsForIt) {
    const std::tuple<HDBankOTPInputView::OTPType, const char*, const char*> cases[]{
        {HDBank, "VerifyLinkBank", "verified"},
        {ChangePin, "VERIFY_FORGOT_PASSCODE", "verified"},
        {Topup, "ZPAY_TOPUP_VERIFY_OTP", "paid"},
        {SignIn, "LOGIN_CONFIRM_OTP", "verified"},
        {Transfer, "ZPayTransferConfirmOtp", "paid"},
        {Payment, "ZPayTransferConfirmOtp", "paid"},
        {Billing, "BillVerifyOTP", "paid"},
        {TopupMobil, "TopupMobilVerifyOTP", "paid"},
        {PaymentQR, "", "next"},
    };
    for (const auto& [type, operation, outcome] : cases) {
        SCOPED_TRACE(outcome + std::string(" ") + operation);
        backend().reset();
        openCode(type);
        if (type == SignIn) kit->TempRequestForgotPasscode->authCode = "LOGIN_CONFIRM_OTP-1";
        if (type != PaymentQR) {
            EXPECT_EQ(confirm("654321"), "");
            EXPECT_TRUE(shows("Thông tin xác thực không đúng"));
            EXPECT_EQ(code(), "");
        }
        EXPECT_EQ(confirm("123456"), outcome);
        EXPECT_EQ(backend().requests(operation).size(), type == PaymentQR ? 0 : 2);
    }
}

TEST_F(HDBankOTPInputViewTest, ARefusalCanBeTriedAgainOrEndsTheStep) {
    const auto wrong = "", locked = "closed";
    const std::tuple<HDBankOTPInputView::OTPType, const char*, const char*, const char*> cases[]{
        {HDBank, "VerifyLinkBank", "220", wrong},
        {HDBank, "VerifyLinkBank", "057", "refused"},
        {HDBank, "VerifyLinkBank", "912", locked},
        {ChangePin, "VERIFY_FORGOT_PASSCODE", "500", wrong},
        {ChangePin, "VERIFY_FORGOT_PASSCODE", "912", locked},
        {Topup, "ZPAY_TOPUP_VERIFY_OTP", "002", wrong},
        {Topup, "ZPAY_TOPUP_VERIFY_OTP", "057", "failed 057"},
        {Transfer, "ZPayTransferConfirmOtp", "220", wrong},
        {Transfer, "ZPayTransferConfirmOtp", "500", "failed 500"},
        {Transfer, "ZPayTransferConfirmOtp", "900", "unknown"},
        {TopupMobil, "TopupMobilVerifyOTP", "912", locked},
    };
    for (const auto& [type, operation, resCode, outcome] : cases) {
        SCOPED_TRACE(operation + std::string(" ") + resCode);
        openCode(type);
        backend().refuse(operation, resCode, "Lý do");
        if (outcome == locked) {
            EXPECT_EQ(confirm("123456"), "");
            EXPECT_TRUE(shows("Lý do"));
            tap("Đóng");
            EXPECT_FALSE(isEnabled("Tiếp tục"));
            advance(0.9);
            EXPECT_TRUE(isOpen());
            advance(1);
            EXPECT_EQ(told, QStringList(locked));
        } else {
            EXPECT_EQ(confirm("123456"), outcome);
            EXPECT_EQ(isOpen(), outcome == wrong);
            EXPECT_EQ(shows("Lý do"), outcome == wrong);
        }
        window->rootViewController()->dismiss(false);
        advance(1);
    }
}

TEST_F(HDBankOTPInputViewTest, ALockIsToldInMinutes) {
    const char* body = R"({"resCode": "%1", "resData": {"minLock": 5}})";
    for (const auto* resCode : {"000", "500"}) {
        openCode(ChangePin);
        backend().answer("VERIFY_FORGOT_PASSCODE", {.body = QString(body).arg(resCode).toUtf8()});
        EXPECT_EQ(confirm("123456"), "");
        EXPECT_TRUE(shows("Vui lòng thử lại sau 5 phút nữa"));
        tap("Đóng");
        advance(3);
        EXPECT_EQ(told, QStringList("closed"));
    }
}

TEST_F(HDBankOTPInputViewTest, WithoutANetworkTheSheetStaysAndReportsNothing) {
    for (const auto type : {HDBank, ChangePin, Topup, Transfer, Billing, TopupMobil}) {
        Reachability::provider = [] { return false; };
        openCode(type);
        EXPECT_EQ(confirm("123456"), "");
        EXPECT_TRUE(isOpen());
        Reachability::provider = [] { return true; };
        tap("Tiếp tục");
        waitForAnswer();
        advance(1);
        EXPECT_EQ(told.size(), 1);
    }
}

TEST_F(HDBankOTPInputViewTest, WithoutAChallengeThereIsNothingToConfirm) {
    openCode(ChangePin);
    kit->TempRequestForgotPasscode.reset();
    EXPECT_EQ(confirm("123456"), "");
    EXPECT_TRUE(shows("Đã có lỗi xảy ra"));
}

TEST_F(HDBankOTPInputViewTest, ACodeForAForgottenPinExpires) {
    openCode(ChangePin);
    EXPECT_TRUE(shows("03:00s"));
    advance(1);
    EXPECT_TRUE(shows("02:59s"));
    type("123456");
    expire(178);
    EXPECT_TRUE(shows("00:01s"));
    EXPECT_TRUE(isEnabled("Tiếp tục"));
    expire(1);
    EXPECT_TRUE(shows("Mã OTP hết hạn"));
    EXPECT_FALSE(isEnabled("Tiếp tục"));
    tap("Gửi lại mã OTP");
    advance(1);
    EXPECT_EQ(told, QStringList("resend"));
}

TEST_F(HDBankOTPInputViewTest, TimeInTheBackgroundCounts) {
    const auto spendInBackground = [](double seconds) {
        UIApplication::shared().enterBackground();
        advance(seconds);
        UIApplication::shared().enterForeground();
        advance();
    };
    openCode(ChangePin);
    spendInBackground(60);
    EXPECT_TRUE(shows("02:00s"));
    spendInBackground(200);
    EXPECT_TRUE(shows("Mã OTP hết hạn"));
    EXPECT_TRUE(shows("Gửi lại mã OTP"));
}

TEST_F(HDBankOTPInputViewTest, SaysWhoHasSentTheCode) {
    const QString bankText = "Nhập mã OTP theo phương thức xác thực đăng ký với ngân hàng ";
    const auto method = "Phương thức xác thực: HDBank OTP";
    const auto introOf = [&](const std::shared_ptr<HDBankOTPInputView>& input) {
        openSheet(input->modalData());
        const auto intro = dynamic_cast<UILabel*>(outlet("labelIntroModal"))->text();
        const auto shown = shows(method) ? intro + "+" : intro;
        window->rootViewController()->dismiss(false);
        advance(1);
        return shown;
    };
    EXPECT_EQ(introOf(inputFor(HDBank)).toStdString(), (bankText + "HDBank+").toStdString());
    EXPECT_TRUE(introOf(inputFor(ChangePin)).contains("vừa gửi mã OTP cho bạn"));
    const auto nobody = inputFor(HDBank);
    nobody->directBank.reset();
    EXPECT_EQ(introOf(nobody), bankText);
}
