/*
 * Sets up the session that credential tests share and the means to open a sheet, wait for the
 * backend and note what happens. The constructor fills profile, configuration and sensor before a
 * test can open anything. Reports come in two ways, from the sheet through Opener and from its
 * child through callbacks made by hears(), and both end in told by way of hear(). The sensor is
 * static, so the destructor takes it away again.
 */
#pragma once

#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/Devices/LAContext.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/UIKit/UITextField.h"
#include "Support/ScreenTest.h"
#include "Supports/Stores/Preferences.h"

// A signed-in user in front of a bottom sheet. What the sheet and its child report is noted in order, and with "!" if
// the sheet wasn't gone by then.
class CredentialsTest : public KitScreenTest {
protected:
    // Replies with success at once, within the call, and reports the same enrolment each time, so
    // the faces on the device seem unchanged.
    struct FaceSensor : LAContext::Sensor {
        LAContext::BiometryType type() const override { return LAContext::BiometryType::faceID; }
        QByteArray enrolmentState() const override { return "faces"; }
        void ask(const QString&, const QString&, LAContext::Reply reply) override { reply(LAContext::success); }
    };
    struct Opener : NSObject, ModalDelegate {
        void onModalClose() override { hear("closed"); }
        void onModalSubmit() override { hear("submitted"); }
        // Must be set before the sheet reports anything, as calling an empty std::function throws.
        std::function<void(const QString&)> hear;
    };

    CredentialsTest() {
        LAContext::sensor = std::make_shared<FaceSensor>();
        ResponseProfile profile;
        profile.userID = "0901234567";
        profile.phone = "0901234567";
        profile.passcode = true;
        profile.enableBiometric = true;
        kit->userProfile = profile;
        kit->APP_CONFIG = JSON::decode<ResponseAppConfig>(
            QString(R"({"features": {}, "image": {"topBanner": [], "centerBanner": [], "tenants": {"DEFAULT":
            {"tenantColor": "A31F12", "btMainBg": "A31F12", "btMainText": "FFFFFF"}}}})"));
        opener->hear = [this](const QString& what) { hear(what); };
    }
    ~CredentialsTest() override { LAContext::sensor = nullptr; }

    void openSheet(const ModalData& data) {
        WireframeService::openModal(ModalServiceType::commonPopup{data, opener});
        advance(1);
    }
    bool isOpen() const { return window->rootViewController()->presentedViewController(); }
    void hear(const QString& what) { told += isOpen() ? what + "!" : what; }
    // A callback given false adds " no" to the name, so a failure reads "made no", or "made no!"
    // with the sheet still open.
    std::function<void(bool)> hears(const QString& what) {
        return [this, what](bool isDone) { hear(what + (isDone ? "" : " no")); };
    }
    // Waits for the cover over the screen to go. It returns at once if there is none, so the
    // request must have been started before.
    void waitForAnswer() {
        EXPECT_TRUE(waitUntil([this] { return !isCovered(); }));
    }
    void paste(const char* field, const QString& text) {
        auto* input = dynamic_cast<UITextField*>(outlet(field));
        // Stops here if the outlet isn't a text field, before the null pointer is used.
        ASSERT_TRUE(input);
        input->paste(text);
        advance();
    }
    // The title's label may not take taps itself, so this climbs to the nearest view with a
    // gesture recognizer and asks that one. Without such a view the button counts as disabled.
    bool isEnabled(const QString& button) const {
        const auto* view = withText(button);
        while (view && view->gestureRecognizers().empty()) view = view->superview();
        return view && view->isUserInteractionEnabled();
    }

    ZuvelaPay* const kit = ZPay::shared().operator->();
    Preferences& preferences = Preferences::instance();
    const std::shared_ptr<Opener> opener = std::make_shared<Opener>();
    QStringList told;
};
