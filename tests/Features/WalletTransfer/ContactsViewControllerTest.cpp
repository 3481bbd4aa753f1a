#include "Features/WalletTransfer/Contacts/AddressBook.h"
#include "Features/WalletTransfer/Contacts/ContactsViewModel.h"
#include "Features/WalletTransfer/WalletTransferTest.h"
#include "Platform/Devices/UIActivityViewController.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/Dictionary+Value.h"

namespace {

class ContactsViewControllerTest : public WalletTransferTest {
protected:
    ~ContactsViewControllerTest() override { UIActivityViewController::share = nullptr; }

    void searchFor(const QString& key) {
        tap(outlet("searchIconView"));
        tap(outlet("txtSearch"));
        type(key);
        settle();
    }
    QString listedNumbers() const { return texts().filter(QRegularExpression("^\\d{10}$")).join(' '); }
};

}

TEST_F(ContactsViewControllerTest, ListsTheNationalNumbersOfTheAddressBookWithoutTheUser) {
    remember({account, {binh}});
    openRoute(Route::TRANSFER_WALLET);
    EXPECT_TRUE(shows("TRẦN THỊ BÌNH"));
    EXPECT_FALSE(shows("LE VAN BA"));
    EXPECT_TRUE(backend().requests("UPLOAD_CONTACT").isEmpty());
    allowContacts();
    EXPECT_EQ(listedNumbers(), "0912345678 0987654321 0935550123 0977000111 0868246802");
    EXPECT_TRUE(shows("Lê Thị Chi"));
    EXPECT_FALSE(backend().requests("UPLOAD_CONTACT").value(0).body.contains("Mark"));

    back();
    backend().refuse("UPLOAD_CONTACT", "028");
    openRoute(Route::TRANSFER_WALLET);
    wait(1);
    EXPECT_TRUE(shows("Lê Thị Chi")) << "access is remembered, and a refused upload stops nothing";
}

TEST_F(ContactsViewControllerTest, KeepsTheOrderOfTheAddressBook) {
    const auto merged = AddressBook::merge({{"b", "2"}, {"a", "1"}, {"b again", "2"}, {"c", "3"}},
                                           {{"first", "1"}, {"second", "1"}, {"two", "2"}, {"stranger", "4"}, {}});
    QStringList names;
    for (const auto& contact : merged) names += *contact.contactName;
    EXPECT_EQ(names, QStringList({"two", "first", "two"}));
}

TEST_F(ContactsViewControllerTest, FindsContactsByNameInitialsOrDigits) {
    openRoute(Route::TRANSFER_WALLET);
    allowContacts();
    const std::pair<const char*, const char*> cases[]{
        {" DUC ", "0977000111"}, {"ttb", "0912345678"}, {"123", "0912345678 0935550123"}, {"  ", ""}, {"090988877", ""},
    };
    for (const auto& [key, found] : cases) {
        searchFor(key);
        EXPECT_EQ(listedNumbers(), found) << key;
    }
    EXPECT_TRUE(backend().requests("SEARCH_PHONE").isEmpty());
}

TEST_F(ContactsViewControllerTest, AsksForAWholeNumberThatIsNotTheUsersOwn) {
    openRoute(Route::TRANSFER_WALLET);
    searchFor("0901234567");
    EXPECT_TRUE(shows("Bạn không thể chuyển tiền cho chính mình"));
    EXPECT_TRUE(backend().requests("SEARCH_PHONE").isEmpty());
    tapAndSettle("Đóng");
    searchFor("0909888777");
    tapAndSettle("ĐỖ THU GIANG");
    EXPECT_EQ(topScreen(), "TransferInputInfoViewController");
}

TEST_F(ContactsViewControllerTest, ALateAnswerCountsOnlyForTheNumberInTheField) {
    openRoute(Route::TRANSFER_WALLET);
    tap(outlet("txtSearch"));
    type("0909888777");
    press(Qt::Key_Backspace);
    settle();
    EXPECT_FALSE(shows("ĐỖ THU GIANG"));
    type("7");
    press(Qt::Key_Backspace);
    type("7");
    settle();
    EXPECT_EQ(texts().count("ĐỖ THU GIANG"), 1);
}

TEST_F(ContactsViewControllerTest, InvitesWhoHasNoWallet) {
    Settings::shared().storePage = "https://store.example/wallet";
    QStringList shared;
    bool completes = false;
    UIActivityViewController::share = [&](const auto& item, const auto& answer) {
        shared += std::get<URL>(item).absoluteString();
        answer(completes);
    };
    openRoute(Route::TRANSFER_WALLET);
    allowContacts();
    for (const bool isCompleted : {false, true}) {
        completes = isCompleted;
        tapAndSettle("Phạm Dũng");
        EXPECT_TRUE(shows("Số điện thoại chưa đăng kí tài khoản với Zuvela Pay. Bạn có muốn gửi lời mời đăng kí?"));
        tapAndSettle("Gửi lời mời");
        wait(0.8);
        EXPECT_EQ(shows("Gửi lời mời thành công"), isCompleted);
        settle();
    }
    EXPECT_EQ(shared, QStringList(2, "https://store.example/wallet"));
}

TEST_F(ContactsViewControllerTest, AsAPhoneBookItHandsAnyContactBack) {
    remember({{binh}});
    openRoute(Route::TRANSFER_WALLET, Dictionary{{"TOPUP_MOBILE", false}, {"TOPUP_DATA", true}});
    EXPECT_FALSE(shows("TRẦN THỊ BÌNH"));
    allowContacts();
    tapAndSettle("Phạm Dũng");
    EXPECT_EQ(topScreen(), "");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<QString>(reports[0], "BACK_FROM"), "ContactsViewController");
    EXPECT_EQ(value<ResponseGetContact>(reports[0], "contact").value().phoneNumber, "0935550123");

    openRoute(Route::TRANSFER_WALLET, Dictionary{{"TOPUP_MOBILE", false}});
    EXPECT_TRUE(shows("Chuyển tiền qua Ví"));
}

TEST_F(ContactsViewControllerTest, WithoutANetworkNothingWasUploaded) {
    setOnline(false);
    std::optional<bool> isDone;
    ContactsViewModel().uploadContacts({}, [&](bool done, const auto&) { isDone = done; });
    settle();
    EXPECT_EQ(isDone, false);
}
