/*
 * Drives the bank list, the saved recipients and the information page by taps and typing, and
 * checks the rows shown, the requests sent and the reports returned to the opener. The back end's
 * counters and the list of reports run on through a test, so expected counts include earlier
 * steps. Searches and deletions work on whatever screen is on top, which makes the order of
 * opening and going back matter.
 */
#include "BankTransferTest.h"
#include "Supports/Extensions/Dictionary+Value.h"

namespace {

class TransferBankViewControllerTest : public BankTransferTest {};

TEST_F(TransferBankViewControllerTest, FetchesTheBanksOnlyWhenTheirVersionHasChanged) {
    // The numbers are running totals: the first opening fetches, the second finds the same version
    // and adds nothing, and the third follows the change to "2" and brings the total to 2.
    for (const int fetches : {1, 1, 2}) {
        if (fetches == 2)
            ZPay::shared()->userProfile.edit([](auto& user) { user->masterData->bankIbft->version = "2"; });
        openRoute(Route::TRANSFER_BANK);
        EXPECT_TRUE(shows("Cửu Long"));
        EXPECT_EQ(requests("transfer_ibft_bank_info"), fetches);
        back();
    }
}

TEST_F(TransferBankViewControllerTest, ASearchReplacesBothRowsUntilItIsCleared) {
    openRoute(Route::TRANSFER_BANK);
    tap(outlet("txtSearch"));
    type("sao");
    EXPECT_TRUE(shows("Sao Mai"));
    EXPECT_FALSE(shows("HDBank") || shows("Danh bạ người nhận"));
    // Typing goes on after the earlier text, so the search is now for "saox", which no bank
    // matches.
    type("x");
    EXPECT_TRUE(shows("Không tìm thấy kết quả"));
    tap(outlet("searchIconView"));
    EXPECT_TRUE(shows("HDBank") && shows("Danh bạ người nhận"));
}

TEST_F(TransferBankViewControllerTest, AsAPickerItHandsBackAnActiveBank) {
    openRoute(Route::TRANSFER_BANK, Dictionary{{"hideTranslate", true}});
    EXPECT_FALSE(shows("Danh bạ người nhận"));
    // This tap must neither close the picker nor report. The single report counted below therefore
    // comes from the second tap.
    tapAndSettle("Biển Đông");
    tapAndSettle("Sao Mai");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<ResponseSupportBankList::BankData>(reports[0], "bankSelected").value().bankID, "SMB");
    EXPECT_EQ(topScreen(), "");
}

class BeneficiaryDirectoryTest : public BankTransferTest {
protected:
    void openDirectory() { openForm("Danh bạ người nhận"); }
    void removeLast() {
        tap(outlet("removeView"));
        settle();
        tapAndSettle("Đồng ý");
    }
};

TEST_F(BeneficiaryDirectoryTest, AFoundBeneficiaryIsPaidAndHomeClosesEverything) {
    openDirectory();
    tap(outlet("txtSearch"));
    type("ltc");
    EXPECT_FALSE(shows("Chị Bình"));
    tapAndSettle("****0016");
    EXPECT_EQ(numberField().text(), "9704 0200 0000 0016");
    enterAmount(50'000);
    // The first press leaves the form, the second one the confirmation, whose button has the same
    // label.
    pressTransfer();
    pressTransfer();
    enterPin();
    EXPECT_EQ(sent("transfer_ibft", "/paymentNo"), "9704020000000016");
    // A saved recipient brings the holder's name along, so the form has nothing to ask.
    EXPECT_EQ(requests("transfer_IBFT_inquiry"), 0);
    tapAndSettle("Trang chủ");
    EXPECT_EQ(topScreen(), "");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_TRUE(reports[0].contains("popTopHome"));

    openDirectory();
    EXPECT_EQ(texts().filter("****"), (QStringList{"****6789", "****0016"})) << "saved a second time";
}

TEST_F(BeneficiaryDirectoryTest, ARowGoesOnlyWhenTheBackEndHasDeletedIt) {
    openDirectory();
    // Without a network the deletion fails after it was confirmed. Both rows must stay, and no
    // overlay may be left behind to block the second attempt.
    setOnline(false);
    removeLast();
    tapAndSettle("Đóng");
    EXPECT_EQ(texts().filter("****").size(), 2);
    EXPECT_FALSE(isCovered() || shows("Đóng"));

    setOnline(true);
    removeLast();
    EXPECT_EQ(texts().filter("****").size(), 1);
}

TEST_F(BeneficiaryDirectoryTest, OneOfAnUnknownBankIsOnlyFoundAndThenRefused) {
    openRoute(Route::BENEFICIARY_DIRECTORY); // no bank is known yet
    EXPECT_FALSE(shows("****"));
    tap(outlet("txtSearch"));
    type("binh");
    tapAndSettle("Chị Bình");
    EXPECT_TRUE(shows("Ngân hàng không hỗ trợ"));
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "");
}

TEST_F(BankTransferTest, TheInformationPageHasRoomForAllBanksAndItsFeeInBold) {
    openRoute(Route::TRANSFER_BANK);
    openRoute(Route::IBFT_INFO_SERVICE);
    EXPECT_EQ(outlet("supportBankCollectionView")->frame().height(), 180);
    const auto& fee = static_cast<UILabel*>(outlet("introFeeContent"))->attributedText();
    EXPECT_FALSE(fee.attributes(0).font);
    // The text starts without a font of its own, so finding one here shows that the emphasis
    // begins at the fee.
    EXPECT_TRUE(fee.attributes(fee.string().indexOf("1.000đ + 0,55%")).font);
}

}
