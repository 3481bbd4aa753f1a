#pragma once

#include <QImage>

// A see-through picture of that many pixels to paint on; null for an empty size.
QImage blankImage(const QSize& pixels, double pixelsPerPoint = 1);

// A picture without its see-through parts, which would come out black where only colours are kept.
QImage onWhite(const QImage& picture);
