#pragma once

#include "Platform/Devices/AVCaptureDevice.h"

// The device's camera as long as it lives. It sees what a test shows it.
class FakeCamera : public AVCaptureDevice {
public:
    static std::shared_ptr<FakeCamera> plugIn(const QSize& size = {1600, 1200}) {
        const auto camera = std::make_shared<FakeCamera>(size);
        find = [weak = std::weak_ptr(camera)](Position position) {
            const auto camera = weak.lock();
            if (camera) camera->side = position;
            return camera;
        };
        return camera;
    }

    explicit FakeCamera(const QSize& size) : size(size) {}

    Position position() const override { return side; }
    QSize pictureSize() const override { return size; }
    void start(std::function<void(const QImage&)> take) override { show = std::move(take); }
    void stop() override { show = nullptr; }

    std::function<void(const QImage&)> show; // while it runs

private:
    const QSize size;
    Position side = Position::Any;
};
