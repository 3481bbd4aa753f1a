#include "Features/Bases/Identity/KycNotices.h"

#include "Features/Account/PopupWalletNeedKYCView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sheets/NoticeSheet.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class KycNoticesTest : public FlowTest {
protected:
    const std::shared_ptr<BaseViewController> screen = open(std::make_shared<BaseViewController>());
};

TEST_F(KycNoticesTest, AMessageIsAnsweredWithTheStateAsItIsNow) {
    const std::tuple<bool, std::optional<QString>, QString, QString> cases[] = {
        {true, {}, "KYC_FAIL", "KYC_SUCCESS"},
        {true, {}, "KYC_START", "KYC_SUCCESS"},
        {false, "REVIEW", "KYC_START", "prompt"},
        {false, "REVIEW", "KYC_FAIL", "KYC_PROCESSING"},
        {false, "KYC_FAIL", "KYC_SUCCESS", "KYC_FAIL"},
        {false, {}, "KYC_PROCESSING", "KYC_PROCESSING"},
        {false, {}, "KYC_FAIL", "KYC_FAIL"},
    };
    for (const auto& [isVerified, status, action, expected] : cases) {
        ResponseProfile profile;
        profile.kyc = isVerified;
        profile.kycStatus = status;
        ZPay::shared()->userProfile = profile;
        handleFlowKyc(*screen, WalletViewModel(), action);
        settle();
        ASSERT_TRUE(screen->presentedViewController());
        const auto* state = dynamic_cast<ModalServiceType::fullModal*>(screen->presentedViewController());
        EXPECT_EQ(state ? QString(rawValue(state->childView)) : QString("prompt"), expected) << qPrintable(action);
        EXPECT_EQ(ZPay::shared()->flow->supportRouter, "KYC");
        screen->dismiss(false);
        settle();
    }
}

using KycNoticesLooks = LooksTest<KycNoticesTest>;
IN_BOTH_LANGUAGES(KycNoticesLooks);

TEST_P(KycNoticesLooks, UnderReview) {
    showModalWaitKyc(*screen);
    settle();
    look("identity-wait-sheet");
}

TEST_P(KycNoticesLooks, Needed) {
    window->setFrame({0, 0, 320, 568}); // a sheet takes its height when it opens
    screen->openModal(noticeWith<PopupWalletNeedKYCView>(String::verifyNowTitle()));
    settle();
    const auto& terms = dynamic_cast<LinkTextView&>(*outlet("linkTerms"));
    EXPECT_FALSE(terms.delegate.expired());
    EXPECT_NE(terms.attributedText(), NSAttributedString(terms.text())) << "the link is gone";
    look("identity-need-sheet");
}

}
