/*
 * Checks what the wallet allows for a given profile, how the identity check's state is put
 * together, and what two requests carry. The tests change the shared kit's profile in place and
 * ask the same model again, so its answers have to follow the current profile.
 */
#include "Features/Bases/ViewModels/WalletViewModel.h"

#include "Support/ViewModelTest.h"

namespace {

class WalletViewModelTest : public ViewModelTest {
protected:
    const std::shared_ptr<WalletViewModel> model = std::make_shared<WalletViewModel>();
};

}

TEST_F(WalletViewModelTest, WhatTheWalletMayDoFollowsTheProfile) {
    kit->userProfile.edit([](auto& profile) { profile->linkBank = profile->kyc = true; });
    EXPECT_TRUE(model->coTheNapTien() && model->coTheChuyenTien() && model->coTheThanhToan());
    EXPECT_FALSE(model->coTheRutTien());
    // Withdrawing needs a linked card as well; the profile's flags alone are not enough.
    kit->LINKED_BANK = {.cardList = {{.bankID = "hdb"}}};
    EXPECT_TRUE(model->coTheRutTien());
    // Each flag is cleared alone and set again, so that a failing pass is down to one flag.
    for (const auto member : {&ResponseProfile::passcode, &ResponseProfile::linkBank, &ResponseProfile::kyc}) {
        kit->userProfile.edit([&](auto& profile) { (*profile).*member = false; });
        EXPECT_FALSE(model->coTheNapTien() || model->coTheRutTien());
        kit->userProfile.edit([&](auto& profile) { (*profile).*member = true; });
    }
    kit->userProfile = std::nullopt;
    EXPECT_TRUE(model->missingUserInfo());
    EXPECT_FALSE(model->coTheNapTien() || model->coTheRutTien() || model->kycSuccess());
}

TEST_F(WalletViewModelTest, TheIdentityChecksStateComesFromTheProfileFirst) {
    const auto state = [&] {
        // Several parts can hold at once, and all but "none" end in a space, hence the trailing
        // one in "waiting review ".
        return QString(model->kycWaiting() ? "waiting " : "") + (model->kycReview() ? "review " : "") +
               (model->kycReject() ? "reject " : "") + (model->kycNone() ? "none" : "");
    };
    const auto load = [&](const QByteArray& answer) {
        backend().answer("KYC_STATUS", {.body = answer});
        return ended([&] { model->kycStatus(done); });
    };
    EXPECT_EQ(state(), "none");
    EXPECT_EQ(load(R"({"resCode":"000","resData":{"status":"WAITING_EXTRAC_DATA"}})"), "value");
    // The answer's status counts as waiting while the profile itself still has none.
    EXPECT_EQ(state(), "waiting none");
    kit->userProfile.edit([](auto& profile) { profile->kycStatus = "REVIEW"; });
    EXPECT_EQ(state(), "waiting review ");
    // Despite the code 999 the status is written into the profile, over the REVIEW set above.
    load(R"({"resCode":"999","resData":{"status":"KYC_FAIL"}})");
    EXPECT_EQ(kit->userProfile->kycStatus, "KYC_FAIL");
    load(R"({"resCode":"999"})");
    EXPECT_EQ(state(), "reject none");
}

TEST_F(WalletViewModelTest, TokensAreRefreshedWithTheStoredOne) {
    preferences.setString(PreferencesKey::REFRESH_TOKEN, "old");
    EXPECT_EQ(ended([&] { model->refreshToken(done); }), "value");
    EXPECT_EQ(member("REFRESH_TOKEN", "refreshToken"), "old");
    EXPECT_EQ(ended([&] { model->getListBankSofPayment("M", done); }), "value");
    EXPECT_EQ(backend().requests("ZPAY_LIST_SOF_PAYMENT").last().path,
              "/bank/api/v3/list_sof?page=0&size=100&merchantId=M");
}
