#pragma once

#include "Platform/Devices/AVCaptureSession.h"

#include <QByteArray>
#include <optional>

class Timer;

// Takes photos.
class AVCapturePhotoOutput : public AVCaptureOutput {
public:
    using Answer = std::function<void(std::optional<QByteArray> file)>;

    // One answer, in a later turn: the photo as a file's content, or none when no camera runs or no picture comes.
    void capturePhoto(Answer answer);

protected:
    void take(const QImage& picture) override;
    void stopped() override { answer(std::nullopt); }

private:
    void answer(const std::optional<QByteArray>& file);

    std::vector<Answer> waiting;
    std::shared_ptr<Timer> patience; // while somebody waits
};
