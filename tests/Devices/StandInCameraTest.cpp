#include "Devices/StandInCamera.h"

#include "Platform/Devices/QRCode.h"
#include "Support/TestCase.h"

namespace {

TEST(StandInCameraTest, SeesACodeThatIsHeldUpUntilItStops) {
    StandInCamera camera(AVCaptureDevice::Position::Any);
    QStringList codes;
    const auto read = [&](const QImage& picture) { codes = QRCode::read(picture); };
    camera.start(read);
    camera.holdUp(QRCode::draw("hello")->pixels());
    advance(0.25);
    EXPECT_EQ(codes, QStringList{"hello"});

    camera.stop();
    camera.start(read);
    advance(0.25);
    EXPECT_EQ(codes, QStringList());
}

}
