/*
 * Sends a rotated image through Base64 and back, and feeds the decoder texts that hold no image.
 */
#include "Support/TestCase.h"
#include "Supports/Extensions/UIImage+Base64.h"

TEST(Photos, TravelAsLinesOfBase64) {
    QImage pixels(30, 20, QImage::Format_RGB32);
    pixels.fill(Qt::red);
    const auto text = convertImageToBase64(UIImage(pixels, 1, QImageIOHandler::TransformationRotate90));
    const auto lines = text.split('\n');
    ASSERT_GT(lines.size(), 2);
    for (const auto& line : lines.first(lines.size() - 1)) EXPECT_EQ(line.size(), 64);
    // The quarter turn swaps the sides: 30 x 20 stored pixels come back as 20 x 30.
    EXPECT_EQ(convertBase64ToImage(text)->size(), QSizeF(20, 30));
    for (const char* broken : {"", "không phải ảnh", "AAAA"}) EXPECT_FALSE(convertBase64ToImage(broken)) << broken;
}
