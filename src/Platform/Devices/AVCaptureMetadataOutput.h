#pragma once

#include "Platform/Devices/AVCaptureSession.h"

#include <QRectF>
#include <QStringList>

// Reads the QR codes that a camera sees.
class AVCaptureMetadataOutput : public AVCaptureOutput {
public:
    QRectF rectOfInterest{0, 0, 1, 1}; // of the picture; only codes inside are read

    // For each picture with codes, until the session stops.
    std::function<void(const QStringList& codes)> didOutput;

protected:
    void take(const QImage& picture) override;
    void stopped() override { reading.reset(); }

private:
    std::shared_ptr<bool> reading; // one picture at a time; what comes after it is gone counts no more
};
