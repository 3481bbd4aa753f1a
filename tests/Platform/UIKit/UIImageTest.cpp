/*
 * Checks lookup by name, tinting, orientation, cropping and JPEG reading of images by their pixels
 * and sizes. An image keeps its stored pixels and its orientation apart, and drawing brings them
 * together. For this drawn() paints onto a transparent canvas, and quarters() supplies four
 * different colours so that a rotation shows.
 */
#include "Platform/UIKit/UIImage.h"

#include "Support/TestCase.h"

#include <QBuffer>
#include <QImageWriter>
#include <QPainter>

namespace {

// Red, green
// blue, white
QImage quarters() {
    QImage image(2, 2, QImage::Format_RGB32);
    image.setPixelColor(0, 0, Qt::red);
    image.setPixelColor(1, 0, Qt::green);
    image.setPixelColor(0, 1, Qt::blue);
    image.setPixelColor(1, 1, Qt::white);
    return image;
}

QImage drawn(const UIImage& image, const QSize& size, const UIColor& tint = UIColor::black) {
    QImage canvas(size, QImage::Format_ARGB32_Premultiplied);
    canvas.fill(Qt::transparent);
    QPainter painter(&canvas);
    image.draw(painter, canvas.rect(), tint);
    return canvas;
}

}

TEST(UIImage, NamesCountExactly) {
    EXPECT_TRUE(UIImage::named("fail 64"));
    for (const char* name : {"", "fail_64", "Fail 64", "fail 64.svg", "../settings"})
        EXPECT_FALSE(UIImage::named(name)) << name;
}

TEST(UIImage, OnlyTemplatesTakeTheTint) {
    const QSize size(48, 48);
    const auto arrow = *UIImage::named("ic_back_template_24_24"), mark = *UIImage::named("success 64");
    EXPECT_EQ(arrow.size(), QSizeF(24, 24));
    EXPECT_EQ(drawn(arrow, size, QColor(Qt::red)).pixelColor(20, 24), QColor(Qt::red));
    EXPECT_EQ(drawn(mark, size, QColor(Qt::red)), drawn(mark, size));
    EXPECT_EQ(drawn(mark.asTemplate(), size, QColor(Qt::red)).pixelColor(6, 24), QColor(Qt::red));
    EXPECT_EQ(drawn(mark.asTemplate(), size, UIColor::clear).pixelColor(6, 24).alpha(), 0);
}

TEST(UIImage, IsDrawnUpright) {
    const UIImage turned(quarters(), 1, QImageIOHandler::TransformationRotate90);
    const auto canvas = drawn(turned, {2, 2});
    // A quarter turn clockwise brings the stored left column, red over blue, to the top as blue,
    // red.
    EXPECT_EQ(canvas.pixelColor(0, 0), QColor(Qt::blue));
    EXPECT_EQ(canvas.pixelColor(1, 0), QColor(Qt::red));
    const auto row = *turned.cropped({-5, 1, 20, 20}); // of the stored pixels: blue, white
    EXPECT_EQ(row.imageOrientation(), turned.imageOrientation());
    // The crop is cut to the two stored pixels of the lower row. Turned upright they stand one
    // above the other, hence 1 by 2.
    EXPECT_EQ(row.size(), QSizeF(1, 2));
    EXPECT_EQ(drawn(row, {1, 2}).pixelColor(0, 0), QColor(Qt::blue));
    // Begins at the right edge of an image 2 pixels wide, so nothing is left to cut out.
    EXPECT_FALSE(turned.cropped({2, 0, 5, 5}));
    // Encoding turns the pixels themselves, so the image that is read back needs no orientation.
    EXPECT_EQ(UIImage::fromData(*turned.jpegData(1))->imageOrientation(), UIImage::Up);
    const auto photo = UIImage::fromData(*UIImage::named("success 64")->jpegData(1));
    EXPECT_EQ(photo->pixels().pixelColor(0, 0), QColor(Qt::white)); // what was see-through
}

TEST(UIImage, ALargePhotoIsReadSmaller) {
    // Grayscale keeps 54 million pixels at one byte each. Read back, both sides are halved.
    QImage photo(9000, 6000, QImage::Format_Grayscale8);
    photo.fill(Qt::white);
    QByteArray bytes;
    QBuffer buffer(&bytes);
    ASSERT_TRUE(photo.save(&buffer, "jpeg"));
    const auto read = UIImage::fromData(bytes);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->size(), QSizeF(4500, 3000));
}
