/*
 * Fills rows of bank and service icons and a bank tile, then checks what they show and what they
 * report. Owner notes presses in one list, a bank by its short name and a service by its code, so
 * the order across both kinds can be compared. Views are filled more than once, since content from
 * an earlier call must not shine through.
 */
#include "Features/Bases/Banks/AddLinkCardSearchNotFoundCell.h"
#include "Features/Bases/Banks/CardIconHorizontalCell.h"
#include "Features/Bases/Banks/TransferSupportBankCell.h"
#include "Support/LooksTest.h"

namespace {

using Bank = ResponseSupportBankList::BankData;

struct Owner : CardIconHorizontalCellDelegate {
    void onPressIconAddBank(const Bank& bank) override { pressed += bank.bankShortName; }
    void onPressUtilIcon(const ResponseAppConfig::SubService& uti) override { pressed += uti.service; }
    QStringList pressed;
};

class BankRowsTest : public FlowTest {
protected:
    // One service is active and one under maintenance, so the maintenance label can come from the
    // second alone.
    const QList<ResponseAppConfig::SubService> services{
        {.name = "Điện", .nameEn = "Electricity", .service = "BILL_ELECTRIC", .status = "ACTIVE"},
        {.name = "Nước", .nameEn = "Water", .service = "BILL_WATTER", .status = "MAINTAIN"}};
};

using BankRowsLooks = LooksTest<BankRowsTest>;

}

TEST_F(BankRowsTest, DimmedIconsReportAndEmptyOnesDoNot) {
    const auto owner = std::make_shared<Owner>();
    const auto row = show(loadView<CardIconHorizontalCell>());
    row->delegate = owner;
    row->showIconsUtility(services);
    EXPECT_TRUE(shows("Bảo trì"));
    // A service under maintenance still reports its tap, which is why BILL_WATTER heads the list
    // at the end.
    tapAndSettle("Nước");
    // With false as second argument the same services are shown without the maintenance label.
    row->showIconsUtility(services, false);
    EXPECT_FALSE(shows("Bảo trì"));

    row->showIconsUtility(services);
    row->showIcons({{.bankShortName = "An Phú", .status = "INACTIVE"}});
    EXPECT_EQ(texts(), QStringList("An Phú"));
    // The row now holds a single bank, so this icon is empty and its tap must add nothing, not
    // even the service it showed before.
    tap(outlet("icon2"));
    tap("An Phú");
    // No time passes between the two taps on the bank, and they count as one.
    tap("An Phú");
    EXPECT_EQ(owner->pressed, QStringList({"BILL_WATTER", "An Phú"}));
}

TEST_F(BankRowsTest, ABankTileForgetsItsFormerBank) {
    signIn();
    const auto tile = show(loadView<TransferSupportBankCell>());
    const auto* logo = dynamic_cast<UIImageView*>(outlet("iconBank"));
    tile->setData(*ZPay::shared()->getHDBank());
    // The logo arrives later. Without this wait it would be missing anyway, and the check for its
    // removal would prove nothing.
    ASSERT_TRUE(waitUntil([&] { return logo->image().has_value(); }));
    tile->doTapAnimation();
    // The bank changes while the tap animation is under way. A second later the tile must still be
    // disabled and without the former logo.
    tile->setData({.bankShortName = "An Phú"});
    advance(1);
    EXPECT_FALSE(logo->image());
    EXPECT_FALSE(tile->isUserInteractionEnabled());
}

IN_BOTH_LANGUAGES(BankRowsLooks);

TEST_P(BankRowsLooks, BelowEachOther) {
    signIn();
    const auto page = open(std::make_shared<UIViewController>())->view();
    page->setBackgroundColor(UIColor::white);
    // Returns the row so that it can be filled in the same statement, once it is on the page.
    const auto add = [&](const auto& row) {
        page->addSubview(row);
        row->setTranslatesAutoresizingMaskIntoConstraints(false);
        return row;
    };
    add(loadView<CardIconHorizontalCell>())->showIcons(ZPay::shared()->supportBanks());
    add(loadView<CardIconHorizontalCell>())->showIconsUtility(services);
    add(loadView<AddLinkCardSearchNotFoundCell>());
    settle();
    look("banks-rows");
}
