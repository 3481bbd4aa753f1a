#pragma once

#include "Platform/Devices/AVCaptureDevice.h"

#include <vector>

class AVCaptureSession;
class AVCaptureVideoPreviewLayer;

// Where the pictures of a session go.
class AVCaptureOutput {
public:
    virtual ~AVCaptureOutput() = default;

protected:
    friend class AVCaptureSession;
    virtual void take(const QImage& picture) = 0;
    virtual void stopped() {}

    bool isRunning = false; // its session is
};

// Takes pictures with a camera while it runs.
class AVCaptureSession {
public:
    AVCaptureSession() = default;
    AVCaptureSession(const AVCaptureSession&) = delete;
    AVCaptureSession& operator=(const AVCaptureSession&) = delete;
    ~AVCaptureSession() { stopRunning(); }

    bool canAddInput(const std::shared_ptr<AVCaptureDevice>& device) const { return device && !camera; }
    void addInput(const std::shared_ptr<AVCaptureDevice>& device);
    bool canAddOutput(const std::shared_ptr<AVCaptureOutput>& output) const;
    void addOutput(const std::shared_ptr<AVCaptureOutput>& output);

    void startRunning(); // does nothing without an input; a camera that fails stops it
    void stopRunning();
    bool isRunning() const { return running; }

private:
    friend class AVCaptureVideoPreviewLayer;
    void take(const QImage& picture);

    std::shared_ptr<AVCaptureDevice> camera;
    std::vector<std::shared_ptr<AVCaptureOutput>> outputs;
    AVCaptureVideoPreviewLayer* preview = nullptr;
    bool running = false;
};
