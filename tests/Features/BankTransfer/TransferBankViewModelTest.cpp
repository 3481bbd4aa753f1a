/*
 * Tests the logic behind the bank screens without a screen: searching and filtering banks,
 * ordering the sources of money and building two requests. Results come either directly or through
 * a callback, and for the latter a test waits before it looks at the outcome. Lists are compared
 * by their IDs, order included.
 */
#include "Features/BankTransfer/TransferBankViewModel.h"

#include "Support/ViewModelTest.h"

namespace {

class TransferBankViewModelTest : public ViewModelTest {
protected:
    static QStringList idsOf(const QList<TransferBankViewModel::Bank>& banks) {
        QStringList ids;
        for (const auto& bank : banks) ids += bank.bankID;
        return ids;
    }

    const std::shared_ptr<TransferBankViewModel> model = std::make_shared<TransferBankViewModel>();
};

TEST_F(TransferBankViewModelTest, FindsBanksByAnyOfTheirNames) {
    // Nothing has been loaded yet, so even a common letter finds no bank.
    EXPECT_TRUE(model->doSearchBank("a").isEmpty());
    ASSERT_EQ(ended([&] { model->refreshBanks(done); }), "value");
    // Case, accents and outer spaces do not matter, and one key may find several banks. A key of
    // blanks finds none, not the whole list.
    const std::pair<QString, QStringList> cases[] = {
        {" BIEN dong ", {"BDB"}}, {"nhsm", {"SMB"}}, {"tsb", {"TSB"}}, {"long bank", {"HLB", "CLB"}}, {"  ", {}}};
    for (const auto& [key, found] : cases) EXPECT_EQ(idsOf(model->doSearchBank(key)), found) << qPrintable(key);
}

TEST_F(TransferBankViewModelTest, DirectBanksAreExactlyThoseButThePartner) {
    // The partner is left out although its type is "DIRECT", and "direct" does not count because
    // the case has to match.
    kit->SUPPORT_BANK = ResponseSupportBankList{.bankList = {{.bankID = kit->HDBankID, .connectType = "DIRECT"},
                                                             {.bankID = "A", .connectType = "direct"},
                                                             {.bankID = "B", .connectType = "DIRECT"}}};
    EXPECT_EQ(idsOf(model->directLinkBank()), QStringList{"B"});
}

TEST_F(TransferBankViewModelTest, SourcesComeWithoutTheWalletAndActiveOnesFirst) {
    // The first two differ in channel and state but share ID and type. The one of the wallet's own
    // channel is dropped, while the inactive one stays and moves behind the card.
    backend().change("ZPAY_LIST_SOF_PAYMENT", R"({"resData": [
        {"id": "WALLET", "cardType": "WALLET", "channelId": "ZUVELAPAY", "active": true},
        {"id": "WALLET", "cardType": "WALLET", "channelId": "OTHER", "active": false},
        {"id": "C1", "cardType": "CARD", "channelId": "HDB", "active": true}]})");
    QStringList ids;
    model->getListSof([&](const auto& sources, const auto&) {
        for (const auto& source : sources.value()) ids += source.id;
    });
    // The callback writes into a local list, so the test must not end before it has run.
    ASSERT_TRUE(waitUntil([&] { return !ids.isEmpty(); }));
    EXPECT_EQ(ids, (QStringList{"C1", "WALLET"}));
}

TEST_F(TransferBankViewModelTest, ALongNumberIsMaskedForTheCheckOfItsLink) {
    // Nine digits go out unchanged. From ten on, the first six and the last four are kept around
    // six x, so 1234567890 becomes 123456xxxxxx7890.
    for (const auto& [number, sent] : {std::pair{"123456789", "123456789"}, {"1234567890", "123456xxxxxx7890"}}) {
        EXPECT_EQ(ended([&, number = number] { model->checkAlreadyLink({.cardNumber = number}, done); }), "015");
        EXPECT_EQ(member("ibft_bank_linked", "cardNumber"), sent);
    }
}

TEST_F(TransferBankViewModelTest, AChosenBankTravelsAsTheMethod) {
    // The recipient's bank and the paying bank differ, so the check shows which of them ends up in
    // the method. The channel is unset and is sent as an empty text.
    const TransferIBFTData transfer{.bankCode = "970401", .cardNumber = "0123456789", .amount = 50'000};
    const ListSof::BankData bank{.bankId = "BIDV", .cardNumber = "1", .bankToken = "T"};
    EXPECT_EQ(ended([&] { model->doRequestIBFTTransferWithPIN(transfer, bank, done); }), "code");
    const auto sent = request("transfer_ibft")["method"]["bank"];
    EXPECT_EQ(sent["bankId"], "BIDV");
    EXPECT_EQ(sent["token"], "T");
    EXPECT_EQ(sent["channelId"], "");
}

}
