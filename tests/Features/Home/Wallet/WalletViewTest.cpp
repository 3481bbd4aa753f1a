/*
 * Plays the owner of a wallet header: a tap on an eye asks for a balance through
 * onHandleUpdateBalance, and the test answers by hand with setBalance or showError. That split
 * lets an answer come late, come for a closed eye or follow an error. The requests are collected
 * in asked, where true stands for the right box.
 */
#include "Features/Home/Wallet/WalletView.h"

#include "Support/ViewsLooksTest.h"

namespace {

using enum WalletView::WALLETTYPE;

class WalletViewTest : public KitScreenTest {
protected:
    void begin(WalletView::WALLETTYPE type) {
        view->initView("Nguyễn Văn An", false, type);
        show(view)->onHandleUpdateBalance = [this](bool isRightBox) { asked += isRightBox; };
    }
    // The 0.4 seconds let the next tap on the same eye count; a second tap without that pause is
    // ignored.
    void tapEye(MaskedBalance& balance) {
        tap(balance.eyeView.get());
        advance(0.4);
    }

    const std::shared_ptr<WalletView> view = loadView<WalletView>();
    QList<bool> asked;
};

TEST_F(WalletViewTest, AnAmountShowsOnlyWhileTheEyeIsOpen) {
    begin(wallet_type_1);
    tapEye(*view->balanceTop);
    EXPECT_TRUE(shows("***đ"));
    view->setBalance(100'000);
    EXPECT_TRUE(shows("100.000đ"));

    tapEye(*view->balanceTop);
    // The eye was closed before this answer came, so the amount must stay masked. Both taps asked
    // for a balance, hence two entries in asked.
    view->setBalance(100'000); // a slow answer
    EXPECT_EQ(texts(), (QStringList{"NA", "Nguyễn Văn An", "Số dư ví", "***đ"}));
    EXPECT_EQ(asked, (QList{false, false}));
}

TEST_F(WalletViewTest, EachBoxHasItsOwnEye) {
    begin(wallet_type_2);
    tap(view->rightWalletBox->eyeView.get());
    // The right box therefore asks once and stays open.
    tapEye(*view->rightWalletBox); // too quick to count
    view->leftWalletBox->setBalance(7);
    view->rightWalletBox->setBalance(0);
    // The left eye is closed, so its 7 stays masked, and the right box keeps its 0đ in spite of
    // the error.
    view->showError();
    EXPECT_EQ(texts().mid(3), (QStringList{"Ví chính", "***đ", "Ví thưởng", "0đ"}));
    tapEye(*view->leftWalletBox);
    EXPECT_EQ(asked, (QList{true, false}));
}

TEST_F(WalletViewTest, ABalanceThatComesAfterAnErrorLooksAsUsual) {
    begin(wallet_type_1);
    tapEye(*view->balanceTop);
    // The label is looked up while it still shows the mask. The pointer is kept because its text
    // changes afterwards and would no longer find it.
    const auto* label = static_cast<UILabel*>(withText("***đ"));
    ASSERT_TRUE(label);
    const auto usual = label->textColor();
    view->showError();
    EXPECT_EQ(label->text(), "Đang cập nhật");
    EXPECT_NE(label->textColor(), usual);
    view->setBalance(100'000);
    EXPECT_EQ(label->textColor(), usual);
}

TEST_F(WalletViewTest, OnlyTheOperatorsAppHasTheBell) {
    QString taps;
    view->onHandleTapAvatar = [&] { taps += "avatar "; };
    view->onHandleTapNotify = [&] { taps += "bell"; };
    begin(wallet_type_1);
    tap(outlet("avatarView"));
    tap(outlet("notifyView"));
    EXPECT_EQ(taps, "avatar bell");
    // The same view is set up anew for each tenant, so a bell left visible by the earlier setup
    // would be noticed.
    for (const auto* tenant : {"ZUVELAJOY", "AELTRO_APP", "PELTOPAY", "OTHER"}) {
        ZPay::shared()->TENANT_ID = tenant;
        view->initView("", false, wallet_type_1);
        EXPECT_TRUE(outlet("notifyView")->isHidden()) << tenant;
    }
}

using WalletViewLooks = ViewsLooksTest;
IN_BOTH_LANGUAGES(WalletViewLooks);

TEST_P(WalletViewLooks, BothArrangements) {
    page->superview()->setBackgroundColor(*UIColor::named("#F5F6F8"));
    const auto single = add<WalletView>(), twin = add<WalletView>();
    single->initView("Nguyễn Văn An", false, wallet_type_1);
    twin->initView("Trần Thị Bích Ngọc", false, wallet_type_2);
    tap(single->balanceTop->eyeView.get());
    tap(twin->leftWalletBox->eyeView.get());
    wait(1);
    single->setBalance(100'000'000);
    // Only the eye of this box was opened in the twin; the right box gets its error with a closed
    // eye.
    twin->leftWalletBox->setBalance(100'000'000);
    twin->rightWalletBox->showError();
    look("home-head", {"#e1484d"});
}

}
