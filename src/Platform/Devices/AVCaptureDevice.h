#pragma once

#include <QImage>
#include <functional>
#include <memory>

// A camera.
class AVCaptureDevice {
public:
    enum class Position { Any, Front };

    virtual ~AVCaptureDevice() = default;
    virtual Position position() const { return Position::Any; }
    virtual QSize pictureSize() const = 0;
    // Upright pictures, one after the other on the main thread, until `stop`. Returns at once.
    virtual void start(std::function<void(const QImage&)> take) = 0;
    virtual void stop() = 0;
    // It gives no more pictures: another program holds it, or it was pulled out. Never called from within `start`.
    std::function<void()> didFail;

    // Gives a camera, if there is one. A host or a test may put its own here.
    static std::function<std::shared_ptr<AVCaptureDevice>(Position)> find;
};
