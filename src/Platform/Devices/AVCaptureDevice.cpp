/*
 * Wraps a Qt camera: a capture session feeds frames to a video sink, which turns them into images
 * for the receiver given to `start`. Errors go to `didFail`. `find` picks the device and wraps it,
 * and can be replaced as a whole.
 */
#include "Platform/Devices/AVCaptureDevice.h"

#include <QCamera>
#include <QMediaCaptureSession>
#include <QMediaDevices>
#include <QVideoFrame>
#include <QVideoSink>

namespace {

class SystemCamera : public AVCaptureDevice {
public:
    SystemCamera(const QCameraDevice& device, Position position) : side(position), camera(device) {
        const auto format = bestFormat(device);
        // If no format fits, the camera keeps its own default, and `size` is that of a null
        // format.
        if (!format.isNull()) camera.setCameraFormat(format);
        size = format.resolution();
        session.setCamera(&camera);
        session.setVideoSink(&sink);
        QObject::connect(&sink, &QVideoSink::videoFrameChanged, &sink, [this](const QVideoFrame& frame) {
            // Frames are converted only while there is a receiver, and those that give no image
            // are dropped.
            const auto image = take ? frame.toImage() : QImage();
            if (!image.isNull()) take(image);
        });
        const auto fail = [this] {
            // Calls a copy, because the handler may clear `didFail` while it runs, as
            // AVCaptureSession does when it stops.
            if (const auto told = didFail) told();
        };
        // Queued, so that an error raised inside `camera.start()` is told only after `start` has
        // returned.
        QObject::connect(&camera, &QCamera::errorOccurred, &camera, fail, Qt::QueuedConnection);
    }

    Position position() const override { return side; }
    QSize pictureSize() const override { return size; }
    void start(std::function<void(const QImage&)> take) override {
        this->take = std::move(take);
        camera.start();
    }
    void stop() override {
        // Cleared before the camera stops, so a frame that still arrives finds no receiver.
        take = nullptr;
        camera.stop();
    }

private:
    // Papers must be legible in its pictures, and the preview smooth.
    static QCameraFormat bestFormat(const QCameraDevice& device) {
        QCameraFormat best;
        const auto pixels = [](const QCameraFormat& format) {
            return format.resolution().width() * format.resolution().height();
        };
        // Takes the most pixels among formats up to 1920 wide that reach 15 frames a second. Of
        // 1280x720 at 30, 1920x1080 at 30 and 3840x2160 at 30, the second wins; 1920x1080 at 5
        // would be passed over. Among equals the first stays.
        for (const auto& format : device.videoFormats())
            if (format.maxFrameRate() >= 15 && format.resolution().width() <= 1920 && pixels(format) > pixels(best))
                best = format;
        return best;
    }

    const Position side;
    QSize size;
    std::function<void(const QImage&)> take;
    // Members are destroyed in reverse order, so the session goes first, while the camera and sink
    // that it points to still exist.
    QCamera camera;
    QVideoSink sink;
    QMediaCaptureSession session;
};

}

std::function<std::shared_ptr<AVCaptureDevice>(AVCaptureDevice::Position)> AVCaptureDevice::find =
    [](Position position) -> std::shared_ptr<AVCaptureDevice> {
    // The default camera stays chosen unless a front one is asked for and a device reports that it
    // faces front.
    auto chosen = QMediaDevices::defaultVideoInput();
    // A computer's camera mostly doesn't say where it looks, and looks at the user.
    for (const auto& device : QMediaDevices::videoInputs())
        if (position == Position::Front && device.position() == QCameraDevice::FrontFace) chosen = device;
    return chosen.isNull() ? nullptr : std::make_shared<SystemCamera>(chosen, position);
};
