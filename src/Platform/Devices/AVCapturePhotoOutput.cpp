#include "Platform/Devices/AVCapturePhotoOutput.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UIImage.h"

void AVCapturePhotoOutput::capturePhoto(Answer answer) {
    waiting.push_back(std::move(answer));
    if (!isRunning) this->answer(std::nullopt);
}

void AVCapturePhotoOutput::take(const QImage& picture) {
    if (!waiting.empty()) answer(UIImage(picture).jpegData(0.95));
}

void AVCapturePhotoOutput::answer(const std::optional<QByteArray>& file) {
    for (const auto& answer : std::exchange(waiting, {})) DispatchQueue::main().async([answer, file] { answer(file); });
}
