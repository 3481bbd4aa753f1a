/*
 * Passes each picture from one camera to the preview and then to the outputs. Starting and
 * stopping keep the outputs' `isRunning` in step with the session.
 */
#include "Platform/Devices/AVCaptureSession.h"

#include "Platform/Devices/AVCaptureVideoPreviewLayer.h"

void AVCaptureSession::addInput(const std::shared_ptr<AVCaptureDevice>& device) {
    if (canAddInput(device)) camera = device;
}

bool AVCaptureSession::canAddOutput(const std::shared_ptr<AVCaptureOutput>& output) const {
    // Refuses null and an output already added, which would otherwise get each picture twice.
    return output && std::find(outputs.begin(), outputs.end(), output) == outputs.end();
}

void AVCaptureSession::addOutput(const std::shared_ptr<AVCaptureOutput>& output) {
    if (!canAddOutput(output)) return;
    outputs.push_back(output);
    // An output added during a run takes part from the next picture.
    output->isRunning = running;
}

void AVCaptureSession::startRunning() {
    if (running || !camera) return;
    running = true;
    // The outputs and the failure handler are ready before the camera starts.
    for (const auto& output : outputs) output->isRunning = true;
    camera->didFail = [this] { stopRunning(); };
    camera->start([this](const QImage& picture) { take(picture); });
}

void AVCaptureSession::stopRunning() {
    // A second stop does nothing, so outputs hear `stopped` once for each run.
    if (!std::exchange(running, false)) return;
    camera->stop();
    camera->didFail = nullptr;
    for (const auto& output : outputs) {
        // Set before `stopped`, so that an output already counts as idle when it winds up.
        output->isRunning = false;
        output->stopped();
    }
}

void AVCaptureSession::take(const QImage& picture) {
    if (preview) preview->show(picture);
    for (const auto& output : outputs) output->take(picture);
}
