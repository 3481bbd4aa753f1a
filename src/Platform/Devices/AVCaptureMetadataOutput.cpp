/*
 * Cuts each picture to the area of interest, reads its codes on a background queue and reports
 * them on the main one. Pictures that arrive during a reading are dropped.
 */
#include "Platform/Devices/AVCaptureMetadataOutput.h"

#include "Platform/Devices/QRCode.h"
#include "Platform/Foundation/DispatchQueue.h"

void AVCaptureMetadataOutput::take(const QImage& picture) {
    if (reading) return;
    reading = std::make_shared<bool>();
    // Scales fractions to pixels: x 0.25 and width 0.5 of a picture 1000 wide give 250 and 500.
    const QRectF area(rectOfInterest.x() * picture.width(), rectOfInterest.y() * picture.height(),
                      rectOfInterest.width() * picture.width(), rectOfInterest.height() * picture.height());
    const auto part = picture.copy(area.toAlignedRect() & picture.rect());
    DispatchQueue::global([this, part, current = std::weak_ptr(reading)] {
        const auto codes = QRCode::read(part);
        DispatchQueue::main().async([this, codes, current] {
            // A stop has dropped the token meanwhile, so this result is discarded, even if a new
            // reading has begun.
            if (current.expired()) return;
            reading.reset();
            if (!codes.isEmpty() && didOutput) didOutput(codes);
        });
    });
}
