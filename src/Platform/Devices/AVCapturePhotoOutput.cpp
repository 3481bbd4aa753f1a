/*
 * Collects requests for a photo and answers them all with the next picture, as a JPEG. A stopped
 * session or a timeout answers them with none.
 */
#include "Platform/Devices/AVCapturePhotoOutput.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIImage.h"

void AVCapturePhotoOutput::capturePhoto(Answer answer) {
    waiting.push_back(std::move(answer));
    if (!isRunning) return this->answer(std::nullopt);
    constexpr double longestWait = 10; // a camera that another program holds may say nothing at all
    // Later requests share the running timer, so they may wait less than 10 seconds.
    if (!patience) patience = Timer::scheduledTimer(longestWait, false, [this] { this->answer(std::nullopt); });
}

void AVCapturePhotoOutput::take(const QImage& picture) {
    if (!waiting.empty()) answer(UIImage(picture).jpegData(0.95));
}

void AVCapturePhotoOutput::answer(const std::optional<QByteArray>& file) {
    if (patience) std::exchange(patience, nullptr)->invalidate();
    // The list is emptied first, so each request is answered once.
    for (const auto& answer : std::exchange(waiting, {})) DispatchQueue::main().async([answer, file] { answer(file); });
}
