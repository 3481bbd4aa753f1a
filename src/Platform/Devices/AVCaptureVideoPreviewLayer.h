#pragma once

#include "Platform/Devices/AVCaptureSession.h"
#include "Platform/UIKit/CALayer.h"

// What the camera of a session sees. Fills its frame, cut at the sides. A front camera shows as a mirror does.
class AVCaptureVideoPreviewLayer : public CALayer {
public:
    explicit AVCaptureVideoPreviewLayer(const std::shared_ptr<AVCaptureSession>& session);
    ~AVCaptureVideoPreviewLayer() override {
        if (session->preview == this) session->preview = nullptr; // another one may have taken over
    }

    // A rectangle of this layer as a part of the picture, with values from 0 to 1.
    QRectF metadataOutputRectConverted(const QRectF& rect) const;

protected:
    void draw(QPainter& painter, const QRectF& bounds) const override;

private:
    friend class AVCaptureSession;
    void show(const QImage& picture);
    QRectF pictureRect(const QSizeF& pictureSize) const;
    bool isMirrored() const;

    const std::shared_ptr<AVCaptureSession> session;
    QImage picture;
};
