/*
 * Loads the bank and recipient cells, fills them with data and checks the texts they show, the
 * taps they report and how they look. Owner is the delegate of the icon row and puts bank names
 * and service codes into one list, so a test can compare which taps arrived and in what order. The
 * fixture makes recipients from a contact or from a bank transfer. Its two services, one active
 * and one in maintenance, serve both the tap test and the picture test.
 */
#include "Features/Bases/Rows/AddLinkCardSearchNotFoundCell.h"
#include "Features/Bases/Rows/CardIconHorizontalCell.h"
#include "Features/Bases/Rows/LatestTransferCell.h"
#include "Features/Bases/Rows/TransferSupportBankCell.h"
#include "Support/LooksTest.h"

namespace {

using Bank = ResponseSupportBankList::BankData;

struct Owner : CardIconHorizontalCellDelegate {
    void onPressIconAddBank(const Bank& bank) override { pressed += bank.bankShortName; }
    void onPressUtilIcon(const ResponseAppConfig::SubService& uti) override { pressed += uti.service; }
    QStringList pressed;
};

class BankAndRecipientRowsTest : public FlowTest {
protected:
    static LastestTransferModel wallet(const ResponseGetContact& contact) { return {contact}; }
    // The card number is fixed, so an account with an empty holder still has "0123456789" to be
    // shown by.
    static LastestTransferModel account(const QString& holder, const Bank& bank = {}) {
        return {{.ibft = TransferIBFTData{.bankInfo = bank, .cardNumber = "0123456789", .cardHolder = holder}},
                LastestTransferType::bank};
    }

    const QList<ResponseAppConfig::SubService> services{
        {.name = "Điện", .nameEn = "Electricity", .service = "BILL_ELECTRIC", .status = "ACTIVE"},
        {.name = "Nước", .nameEn = "Water", .service = "BILL_WATTER", .status = "MAINTAIN"}};
};

using BankAndRecipientRowsLooks = LooksTest<BankAndRecipientRowsTest>;

}

TEST_F(BankAndRecipientRowsTest, DimmedIconsReportAndEmptyOnesDoNot) {
    const auto owner = std::make_shared<Owner>();
    const auto row = show(loadView<CardIconHorizontalCell>());
    row->delegate = owner;
    row->showIconsUtility(services);
    EXPECT_TRUE(shows("Bảo trì"));
    tapAndSettle("Nước");
    row->showIconsUtility(services, false);
    EXPECT_FALSE(shows("Bảo trì"));

    // Two services fill the row again, so that showIcons with a single bank has an old second tile
    // to clear.
    row->showIconsUtility(services);
    row->showIcons({{.bankShortName = "An Phú", .status = "INACTIVE"}});
    EXPECT_EQ(texts(), QStringList("An Phú"));
    // icon2 is empty now and must report nothing. The two taps on the bank follow without any time
    // between them and count as one, which leaves one entry for the bank after "BILL_WATTER".
    tap(outlet("icon2"));
    tap("An Phú");
    tap("An Phú");
    EXPECT_EQ(owner->pressed, QStringList({"BILL_WATTER", "An Phú"}));
}

TEST_F(BankAndRecipientRowsTest, ABankTileForgetsItsFormerBank) {
    signIn();
    const auto tile = show(loadView<TransferSupportBankCell>());
    const auto* logo = dynamic_cast<UIImageView*>(outlet("iconBank"));
    tile->setData(*ZPay::shared()->getHDBank());
    // Without a loaded logo the later check for no image would prove nothing.
    ASSERT_TRUE(waitUntil([&] { return logo->image().has_value(); }));
    // The tile gets its next bank right after the animation starts. A second later neither the old
    // logo nor the response to touches may have come back.
    tile->doTapAnimation();
    tile->setData({.bankShortName = "An Phú"});
    advance(1);
    EXPECT_FALSE(logo->image());
    EXPECT_FALSE(tile->isUserInteractionEnabled());
}

TEST_F(BankAndRecipientRowsTest, ARecipientGoesByTheBestNameThereIs) {
    const auto row = show(loadView<LatestTransferCell>(), {375, 400});
    qsizetype selected = -1;
    row->contactSelected = [&](qsizetype index) { selected = index; };
    // The third member of a contact wins, then the first, then the second: "TRAN THI LAN", "Minh",
    // "0933". An account goes by its holder, or else by its card number.
    row->setupData({wallet({"Lan", "0911", "TRAN THI LAN"}), wallet({"Minh", "0922", ""}), wallet({"", "0933"}),
                    account("LE VAN BA"), account("")});
    EXPECT_EQ(texts(), QStringList({"Giao dịch gần đây", "TRAN THI LAN", "Minh", "0933", "LE VAN BA", "0123456789"}));
    tap("0123456789");
    // The index counts recipients from zero without the heading, so the fifth one is 4.
    EXPECT_EQ(selected, 4);
}

IN_BOTH_LANGUAGES(BankAndRecipientRowsLooks);

TEST_P(BankAndRecipientRowsLooks, BelowEachOther) {
    signIn();
    const auto page = open(std::make_shared<UIViewController>())->view();
    page->setBackgroundColor(UIColor::white);
    const auto add = [&](const auto& row) {
        page->addSubview(row);
        // Otherwise the autoresizing mask would become constraints that compete with the page's
        // own layout.
        row->setTranslatesAutoresizingMaskIntoConstraints(false);
        return row;
    };
    const auto latest = add(loadView<LatestTransferCell>());
    latest->setHeight(LatestTransferCell::height);
    latest->setupData(
        {wallet({.customerName = "NGUYEN THI MINH KHAI"}), account("LE VAN BA", *ZPay::shared()->getHDBank())}, true,
        true);
    add(loadView<CardIconHorizontalCell>())->showIcons(ZPay::shared()->supportBanks());
    add(loadView<CardIconHorizontalCell>())->showIconsUtility(services);
    add(loadView<AddLinkCardSearchNotFoundCell>());
    settle();
    look("rows-banks-and-recipients");
}
