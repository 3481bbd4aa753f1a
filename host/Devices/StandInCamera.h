#pragma once

#include "Platform/Devices/AVCaptureDevice.h"

class Timer;

// A camera for a machine that has none. From the front it sees a face; else a specimen document, or what is held up to
// it. Each picture carries a running number.
class StandInCamera : public AVCaptureDevice {
public:
    // From now on the kit gets this camera whenever the system has none.
    static void plugIn();

    // Hears of the camera when it starts, and of none when it has stopped.
    inline static std::function<void(StandInCamera*)> onRunning;

    static constexpr QPointF scanFrame{0.5, 0.48}; // the place that the QR scanner reads

    explicit StandInCamera(Position position) : side(position) {}
    ~StandInCamera() override { StandInCamera::stop(); }

    // In place of the document, until the camera stops. The place is that of its middle, from 0 to 1.
    void holdUp(const QImage& picture, const QPointF& place = {0.5, 0.5});

    Position position() const override { return side; }
    QSize pictureSize() const override { return {1080, 1920}; }
    void start(std::function<void(const QImage&)> take) override;
    void stop() override;

private:
    QImage nextPicture() const;

    const Position side;
    std::shared_ptr<Timer> timer;
    QImage held;
    QPointF heldAt;
};
