/*
 * Checks the row of latest recipients: which name stands for each of them, which index a tap
 * reports, and how a wallet and a bank account look side by side.
 */
#include "Features/Bases/Recipients/LatestTransferCell.h"

#include "Support/ViewsLooksTest.h"

namespace {

LastestTransferModel wallet(const ResponseGetContact& contact) { return {contact}; }
LastestTransferModel account(const QString& holder, const ResponseSupportBankList::BankData& bank = {}) {
    return {{.ibft = TransferIBFTData{.bankInfo = bank, .cardNumber = "0123456789", .cardHolder = holder}},
            LastestTransferType::bank};
}

using LatestTransferCellTest = FlowTest;

TEST_F(LatestTransferCellTest, ARecipientGoesByTheBestNameThereIs) {
    const auto row = show(loadView<LatestTransferCell>(), {375, 400});
    // Not an index, so a tap that reports nothing would be noticed.
    qsizetype selected = -1;
    row->contactSelected = [&](qsizetype index) { selected = index; };
    // A wallet goes by its third field, then by its first, then by its number: the third is empty
    // for Minh, and 0933 has no name at all. An account without a holder goes by its card number;
    // here it is the fifth entry, so the tap reports 4.
    row->setupData({wallet({"Lan", "0911", "TRAN THI LAN"}), wallet({"Minh", "0922", ""}), wallet({"", "0933"}),
                    account("LE VAN BA"), account("")});
    EXPECT_EQ(texts(), QStringList({"Giao dịch gần đây", "TRAN THI LAN", "Minh", "0933", "LE VAN BA", "0123456789"}));
    tap("0123456789");
    EXPECT_EQ(selected, 4);
}

using LatestTransferCellLooks = ViewsLooksTest;
IN_BOTH_LANGUAGES(LatestTransferCellLooks);

TEST_P(LatestTransferCellLooks, AWalletAndAnAccount) {
    const auto latest = add<LatestTransferCell>(0);
    latest->setHeight(LatestTransferCell::height);
    latest->setupData(
        {wallet({.customerName = "NGUYEN THI MINH KHAI"}), account("LE VAN BA", *ZPay::shared()->getHDBank())}, true,
        true);
    settle();
    look("recipients-latest");
}

}
