#pragma once

#include "Backend/SampleCodes.h"
#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"
#include "Devices/StandInCamera.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/Devices/CameraPermission.h"
#include "Platform/Devices/PhotoLibrary.h"
#include "Platform/Devices/QRCode.h"
#include "Support/PayingTest.h"
#include "Supports/Texts/String+Texts.h"

// A phone with the host app's stand-in camera, and one photo.
class QRTest : public PayingTest {
protected:
    using Code = ResponseQrCodeParse;
    using enum SampleCode::Kind;

    struct Photos : PhotoLibrary {
        void choose(std::function<void(Choice)> answer) override { answer(choice); }
        void save(const UIImage&, std::function<void(std::optional<QString>)>) override {}
        Choice choice;
    };

    // Gives pictures only while a test waits for one: screens that are fed all the time never stand still.
    struct Camera : StandInCamera {
        using StandInCamera::StandInCamera;
        void start(std::function<void(const QImage&)> take) override {
            StandInCamera::start([take](const QImage& picture) {
                if (isLooking) take(picture);
            });
        }
        inline static bool isLooking = false;
    };

    QRTest() {
        AVCaptureDevice::find = [](auto position) { return std::make_shared<Camera>(position); };
        StandInCamera::onRunning = [this](StandInCamera* running) { camera = running; };
        PhotoLibrary::shared = photos;
    }

    ~QRTest() override {
        AVCaptureDevice::find = formerFind;
        StandInCamera::onRunning = nullptr;
        PhotoLibrary::shared = formerPhotos;
        CameraPermission::status = formerPermission;
    }

    static QString textOf(SampleCode::Kind kind) { return sampleCodes("0901234567")[kind].text; }

    static Code codeOf(const QString& type, std::optional<qint64> amount) {
        return {.issuer = "ZUVELAPAY",
                .merchantAccountInfo = Code::MerchantAccountInformation{.merchantID = "M002"},
                .type = type,
                .merchantName = "Cà phê Sáng",
                .transactionAmount = amount ? std::optional(QString::number(*amount)) : std::nullopt,
                .qrInfo = textOf(Shop)};
    }

    // Until the camera has read it. The back end hasn't answered yet.
    void holdUp(const QString& text) {
        ASSERT_TRUE(camera) << "the camera doesn't run";
        camera->holdUp(QRCode::draw(text)->pixels(), StandInCamera::scanFrame);
        lookUntil([&] { return !camera; });
    }

    static void lookUntil(const std::function<bool()>& condition) {
        Camera::isLooking = true;
        EXPECT_TRUE(waitUntil([&] {
            advance(0.05);
            return condition();
        }));
        Camera::isLooking = false;
    }

    void scan(const QString& text) {
        holdUp(text);
        settle();
    }
    void scan(SampleCode::Kind kind) { scan(textOf(kind)); }

    void pickPhoto(const PhotoLibrary::Choice& choice) {
        photos->choice = choice;
        tap(outlet("buttonUserImage"));
        settle();
        ASSERT_TRUE(waitUntil([&] {
            advance(0.1);
            return topScreen() != "UIImagePickerController";
        }));
        settle();
    }

    void enterAmount(qint64 amount) {
        tap(outlet("amountField"));
        type(QString::number(amount));
        tapAndSettle(String::tiep_tuc());
    }

    void reach(qint64 amount, Source source) override {
        start(RouteExport::QR_PAYMENT);
        scan(Shop);
        enterAmount(amount);
        if (source != Wallet) choose(source);
    }

    void choosePoints() {
        tapAndSettle(MultiLangueString::text("Thay đổi"));
        tapAndSettle(String::orvane_account_title());
    }

    bool canGoOn() const { return outlet("boxButtonNext")->subviews().front()->isUserInteractionEnabled(); }

    inline static const QString nothingDone = "false, 2, false, false, false, false";
    StandInCamera* camera = nullptr; // while it runs

private:
    const std::shared_ptr<Photos> photos = std::make_shared<Photos>();
    const decltype(AVCaptureDevice::find) formerFind = AVCaptureDevice::find;
    const std::shared_ptr<PhotoLibrary> formerPhotos = PhotoLibrary::shared;
    const decltype(CameraPermission::status) formerPermission = CameraPermission::status;
};
