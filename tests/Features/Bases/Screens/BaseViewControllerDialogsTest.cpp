#include "Features/Bases/Payment/NapasNote.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Support/ScreenTest.h"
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
    explicit DialogsTest(const QSizeF& size = {375, 812}) : KitScreenTest(size) {
        ZPay::shared()->TENANT_ID = "ZUVELAJOY"; // whose colours can be read
        ZPColor::forgetTenant();
    }
    ~DialogsTest() override { ZPColor::forgetTenant(); }

    const std::shared_ptr<Screen> screen = open(std::make_shared<Screen>());
};

class DialogsOnASmallPhone : public DialogsTest {
protected:
    DialogsOnASmallPhone() : DialogsTest({320, 568}) {}
};

using Dialog = void (*)(Screen&);
const std::pair<const char*, Dialog> dialogs[]{
    {"invalid", [](auto& screen) { screen.handlerSSLPinning(); }},
    {"maintenance", [](auto& screen) { screen.showMaintenanceServiceModal(); }},
    {"development", [](auto& screen) { screen.showModalFuncBeingDev(); }},
    {"napas", [](auto& screen) { screen.showModalNotedNapas({5000}, {}); }},
    {"document", [](auto& screen) { screen.showFlowKyc(); }},
    {"balance", [](auto& screen) { screen.showModalBalanceUpdating(); }},
};

void showAll(Phone& phone, Screen& screen, const QString& size) {
    for (const auto language : {Language::vi, Language::en})
        for (const auto& [name, dialog] : dialogs) {
            SCOPED_TRACE(name);
            ZPay::shared()->language = language;
            dialog(screen);
            advance(1);
            phone.draw("dialog-" + size + name + (language == Language::en ? "-en" : ""));
            EXPECT_EQ(phone.complaints().join('\n').toStdString(), "");
            screen.dismiss(false);
            advance(1);
        }
}

}

TEST_F(DialogsTest, AreFitToRead) { showAll(*this, *screen, ""); }
TEST_F(DialogsOnASmallPhone, AreFitToRead) { showAll(*this, *screen, "small-"); }

TEST_F(DialogsTest, TellWhenTheyAreGone) {
    screen->showMaintenanceServiceModal();
    advance(1);
    tap("Trang chủ");
    advance(1);
    EXPECT_EQ(screen->told, QStringList("submitted"));
    EXPECT_EQ(screen->modalFrom, ModalType::maintenaceService);

    int continued = 0;
    screen->showModalNotedNapas({5000}, [&] {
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
    EXPECT_EQ(std::any_cast<KycCameraScreenViewCameraType>(opened->inputData), KycCameraScreenViewCameraType::PASSPORT);
}

TEST_F(DialogsTest, AScreenWithoutItsDataSaysSoAndCloses) {
    screen->closeVCMissingRequiredData();
    EXPECT_TRUE(shows("Lỗi dữ liệu đầu vào"));
    advance(2.9);
    EXPECT_TRUE(screen->presentingViewController());
    advance(1);
    EXPECT_FALSE(screen->presentingViewController());
}
