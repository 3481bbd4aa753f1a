/*
 * Checks the capture session against a fake camera that delivers a picture when the test calls
 * show. Inputs and outputs are added to the session, startRunning opens the flow, and photos,
 * codes and the preview come out of the same pictures. Photo answers arrive once advance() has
 * run, and codes are read on worker threads, so the tests have to wait for them.
 */
#include "Platform/Devices/AVCaptureSession.h"

#include "Platform/Devices/AVCaptureMetadataOutput.h"
#include "Platform/Devices/AVCapturePhotoOutput.h"
#include "Platform/Devices/AVCaptureVideoPreviewLayer.h"
#include "Platform/Devices/QRCode.h"
#include "Support/FakeCamera.h"
#include "Support/TestCase.h"

#include <QPainter>
#include <QThreadPool>

namespace {

class Capture : public testing::Test {
protected:
    void open(AVCaptureDevice::Position position = AVCaptureDevice::Position::Any) {
        session->addInput(AVCaptureDevice::find(position));
        session->startRunning();
    }

    std::shared_ptr<FakeCamera> camera = FakeCamera::plugIn();
    std::shared_ptr<AVCaptureSession> session = std::make_shared<AVCaptureSession>();
};

}

TEST_F(Capture, NothingStartsWithoutACamera) {
    camera.reset();
    EXPECT_FALSE(session->canAddInput(AVCaptureDevice::find(AVCaptureDevice::Position::Any)));
    // open() adds the device in spite of the refusal above; the session must still not run.
    open();
    EXPECT_FALSE(session->isRunning());
}

TEST_F(Capture, OnePhotoForEachRequest) {
    const auto output = std::make_shared<AVCapturePhotoOutput>();
    QStringList answers;
    const auto request = [&] {
        output->capturePhoto([&](const auto& file) {
            const auto photo = file ? UIImage::fromData(*file) : std::nullopt;
            answers += photo ? QString::number(photo->size().width()) : "none";
        });
    };
    // No session has this output yet, so the answer is "none", and it comes with advance(), not
    // within the call.
    request();
    EXPECT_TRUE(answers.isEmpty());
    advance();
    EXPECT_EQ(answers.takeFirst(), "none");
    session->addOutput(output);
    open();
    request();
    QImage picture(1600, 1200, QImage::Format_RGB32);
    picture.fill(Qt::green);
    camera->show(picture);
    // One request takes one picture: the second show adds no answer. The request after it gets no
    // picture before the stop and ends with "none".
    camera->show(picture);
    request();
    session->stopRunning();
    advance();
    EXPECT_EQ(answers, (QStringList{"1600", "none"}));
}

TEST_F(Capture, ReadsCodesInsideTheAreaUntilItStops) {
    const auto output = std::make_shared<AVCaptureMetadataOutput>();
    // Fractions of the picture: the left half, so x from 0 to 800 of 1600. The code drawn at 1000
    // lies outside, the one at 100 inside.
    output->rectOfInterest = {0, 0, 0.5, 1};
    QStringList seen;
    output->didOutput = [&](const QStringList& codes) {
        seen += codes;
        session->stopRunning();
    };
    session->addOutput(output);
    open();
    QImage picture(1600, 1200, QImage::Format_RGB32);
    picture.fill(Qt::white);
    QPainter painter(&picture);
    painter.drawImage(1000, 100, QRCode::draw("outside")->pixels());
    camera->show(picture);
    painter.drawImage(100, 100, QRCode::draw("inside")->pixels());
    // The first picture is still being read; the camera goes on.
    EXPECT_TRUE(waitUntil([&] {
        if (camera->show) camera->show(picture);
        return !seen.isEmpty();
    }));
    EXPECT_EQ(seen, QStringList{"inside"});

    session->startRunning();
    camera->show(picture);
    session->stopRunning();
    // First the readers must finish, then advance() runs what they posted; the other way round a
    // late code could go unnoticed.
    QThreadPool::globalInstance()->waitForDone();
    advance();
    EXPECT_EQ(seen.size(), 1);
}

TEST_F(Capture, PreviewFillsItsFrameAndConvertsIt) {
    // 1600 x 1200 pixels in 300 x 400 points: shown at a quarter of its width too much on either side.
    const auto box = std::make_shared<UIView>(QRectF(0, 0, 300, 400));
    const auto preview = std::make_shared<AVCaptureVideoPreviewLayer>(session);
    box->layer().addSublayer(preview);
    preview->setFrame({0, 0, 300, 400});
    open();
    QImage picture(1600, 1200, QImage::Format_RGB32);
    picture.fill(Qt::blue);
    QPainter(&picture).fillRect(800, 0, 800, 1200, Qt::red);
    camera->show(picture);
    // Scaled to a height of 400 the picture is 533.3 points wide, so 116.7 are cut off on either
    // side: 0.21875 of the width, which leaves 0.5625 visible.
    const double side = (1600 / 3.0 - 300) / 2 / (1600 / 3.0);
    const auto whole = preview->metadataOutputRectConverted({0, 0, 300, 400});
    EXPECT_NEAR(whole.x(), side, 1e-9);
    EXPECT_NEAR(whole.width(), 1 - 2 * side, 1e-9);
    EXPECT_EQ(whole.height(), 1);
    EXPECT_NEAR(preview->metadataOutputRectConverted({0, 100, 150, 100}).right(), 0.5, 1e-9);
    EXPECT_NEAR(preview->metadataOutputRectConverted({0, 100, 150, 100}).y(), 0.25, 1e-9);
    EXPECT_EQ(box->image().pixelColor(10, 200), Qt::blue);

    AVCaptureDevice::find(AVCaptureDevice::Position::Front); // from now on it shows as a mirror does
    // Point 10 lies at 126.7 of 533.3, or pixel 380, in the blue half. Mirrored it shows pixel
    // 1220, which is red.
    EXPECT_EQ(box->image().pixelColor(10, 200), Qt::red);
    EXPECT_NEAR(preview->metadataOutputRectConverted({0, 100, 150, 100}).x(), 0.5, 1e-9);
}
