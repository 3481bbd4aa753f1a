#include "Platform/Devices/AVCaptureVideoPreviewLayer.h"

#include <QPainter>

AVCaptureVideoPreviewLayer::AVCaptureVideoPreviewLayer(const std::shared_ptr<AVCaptureSession>& session)
    : session(session) {
    session->preview = this;
    setMasksToBounds(true);
}

void AVCaptureVideoPreviewLayer::show(const QImage& picture) {
    this->picture = picture;
    if (!isHidden()) setNeedsDisplay();
}

bool AVCaptureVideoPreviewLayer::isMirrored() const {
    return session->camera && session->camera->position() == AVCaptureDevice::Position::Front;
}

// The whole picture in this layer's coordinates. It reaches over two of the edges.
QRectF AVCaptureVideoPreviewLayer::pictureRect(const QSizeF& pictureSize) const {
    const QRectF bounds(QPointF(), frame().size());
    QRectF rect(QPointF(), pictureSize.scaled(bounds.size(), Qt::KeepAspectRatioByExpanding));
    rect.moveCenter(bounds.center());
    return rect;
}

QRectF AVCaptureVideoPreviewLayer::metadataOutputRectConverted(const QRectF& rect) const {
    const auto whole = pictureRect(session->camera ? session->camera->pictureSize() : QSize());
    if (whole.isEmpty()) return {0, 0, 1, 1};
    QRectF part((rect.x() - whole.x()) / whole.width(), (rect.y() - whole.y()) / whole.height(),
                rect.width() / whole.width(), rect.height() / whole.height());
    if (isMirrored()) part.moveLeft(1 - part.right());
    return part;
}

void AVCaptureVideoPreviewLayer::draw(QPainter& painter, const QRectF& bounds) const {
    if (picture.isNull()) return;
    painter.save();
    if (isMirrored()) {
        painter.translate(bounds.center().x() * 2, 0);
        painter.scale(-1, 1);
    }
    painter.drawImage(pictureRect(picture.size()), picture);
    painter.restore();
}
