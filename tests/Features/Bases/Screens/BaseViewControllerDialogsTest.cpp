/*
 * Opens the dialogs of BaseViewController over a live screen and checks their pictures, what they
 * report when they end and what they open next. Screen writes down the modal callbacks, and Opened
 * takes the place of a screen that a dialog leads to and keeps its input. After an action the
 * tests advance the time, so that sheets can come and go before the next check.
 */
#include "Features/Bases/Payment/NapasNote.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Support/LooksTest.h"
#include "Support/StandIns.h"
#include "Supports/Theme/ZPColor.h"

namespace {

struct Screen : BaseViewController {
    void onModalClose() override { told += "closed"; }
    void onModalSubmit() override { told += "submitted"; }
    QStringList told;
};

struct Opened : UIViewController, ScreenInput {
    QString name;
};

class DialogsTest : public KitScreenTest {
protected:
    DialogsTest() {
        // The member initialiser has already opened the screen when this body runs, so ZPColor has
        // to drop what it knew of the tenant before.
        ZPay::shared()->TENANT_ID = "ZUVELAJOY"; // whose colours can be read
        ZPColor::forgetTenant();
    }
    ~DialogsTest() override { ZPColor::forgetTenant(); }

    const std::shared_ptr<Screen> screen = open(std::make_shared<Screen>());
};

using DialogPictures = DialogsTest;

using Dialog = void (*)(Screen&);
// Lambdas without captures convert to the plain function pointer. The name becomes part of the
// picture's name, as in "dialog-napas-" and the language.
const std::pair<const char*, Dialog> dialogs[]{
    {"invalid", [](auto& screen) { screen.handlerSSLPinning(); }},
    {"maintenance", [](auto& screen) { screen.showMaintenanceServiceModal(); }},
    {"development", [](auto& screen) { screen.showModalFuncBeingDev(); }},
    {"napas", [](auto& screen) { screen.showModalNotedNapas({5000}, {}); }},
    {"document", [](auto& screen) { screen.showFlowKyc(); }},
    {"balance", [](auto& screen) { screen.showModalBalanceUpdating(); }},
};

}

TEST_F(DialogPictures, AreFitToRead) {
    for (const auto language : {Language::vi, Language::en})
        for (const auto& [name, dialog] : dialogs) {
            ZPay::shared()->language = language;
            dialog(*screen);
            advance(1);
            lookAt(*this, QString("dialog-") + name + '-' + rawValue(language), {});
            // The dialog has to be gone before the next one can be presented on the same screen.
            screen->dismiss(false);
            advance(1);
        }
}

TEST_F(DialogsTest, TellWhenTheyAreGone) {
    screen->showMaintenanceServiceModal();
    advance(1);
    tap("Trang chủ");
    advance(1);
    // The full list is compared, so an additional "closed" would fail here.
    EXPECT_EQ(screen->told, QStringList("submitted"));
    EXPECT_EQ(screen->modalFrom, ModalType::maintenaceService);

    int continued = 0;
    screen->showModalNotedNapas({5000}, [&] {
        // The callback may open something itself, so the dialog must have left the screen before
        // it runs.
        EXPECT_FALSE(screen->presentedViewController());
        ++continued;
    });
    advance(1);
    tap("Tiếp tục");
    advance(1);
    EXPECT_EQ(continued, 1);
}

TEST_F(DialogsTest, TheChosenDocumentStartsTheIdentityCheck) {
    const StandIns<Opened> start{{"EkycStartViewController"}};
    screen->showFlowKyc();
    advance(1);
    tap("Hộ chiếu");
    advance(1);
    const auto* opened = dynamic_cast<Opened*>(screen->presentedViewController());
    ASSERT_TRUE(opened);
    // The cast throws if the input holds another type, so this checks the type as well as the
    // value.
    EXPECT_EQ(std::any_cast<KycCameraScreenViewCameraType>(opened->inputData), KycCameraScreenViewCameraType::PASSPORT);
}

TEST_F(DialogsTest, AScreenWithoutItsDataSaysSoAndCloses) {
    screen->closeVCMissingRequiredData();
    EXPECT_TRUE(shows("Lỗi dữ liệu đầu vào"));
    // The notice stays for at least 2.9 seconds, and the screen is gone by 3.9.
    advance(2.9);
    EXPECT_TRUE(screen->presentingViewController());
    advance(1);
    EXPECT_FALSE(screen->presentingViewController());
}
