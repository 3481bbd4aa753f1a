/*
 * Draws QR codes and reads them back, alone, within a photo and on a transparent ground. A second
 * reading by ZXing itself checks the raw bytes and the encoding mark, which QRCode::read doesn't
 * show.
 */
#include "Platform/Devices/QRCode.h"

#include "Support/TestCase.h"

#include <QPainter>
#include <ZXing/ReadBarcode.h>

TEST(QRCode, ReadsWhatItDraws) {
    for (const QString& text : {QString("00020101021138570010A000000727"), QString("Nguyễn Văn An\n100.000đ 🎉"),
                                QString("https://host.example/?a=1&b=2"), QString("1\x1dZ"), QString(500, 'x')}) {
        const auto code = QRCode::draw(text);
        ASSERT_TRUE(code) << text.toStdString();
        EXPECT_EQ(QRCode::read(code->pixels()), QStringList{text});

        const auto gray = code->pixels().convertToFormat(QImage::Format_Grayscale8);
        // bytesPerLine is passed because QImage pads its rows, so a row in memory may be longer
        // than the width.
        const auto content = ZXing::ReadBarcode(
            {gray.constBits(), gray.width(), gray.height(), ZXing::ImageFormat::Lum, int(gray.bytesPerLine())});
        EXPECT_EQ(std::string(content.bytes().begin(), content.bytes().end()), text.toStdString());
        EXPECT_FALSE(content.hasECI()) << "some readers don't know this mark of the encoding";
    }
    // Modules of 10 x 10 pixels with sharp edges: the first one stands behind the white margin.
    const auto pixels = QRCode::draw("a")->pixels();
    // 21 modules plus a margin of 4 on either side make 29, at 10 pixels each 290. The margin
    // takes 40 pixels, so x = 39 is still white and 40 is the first dark one.
    EXPECT_EQ(pixels.width(), (21 + 2 * 4) * 10);
    EXPECT_EQ(pixels.pixelColor(39, 40).name(), "#ffffff");
    EXPECT_EQ(pixels.pixelColor(40, 40).name(), "#000000");
    // 5000 bytes exceed what the largest QR code holds, so there is no picture.
    EXPECT_FALSE(QRCode::draw(QString(5000, 'x')));
    EXPECT_FALSE(QRCode::draw(""));
}

TEST(QRCode, ReadsAllCodesOfAPhoto) {
    QImage photo(1200, 700, QImage::Format_RGB32);
    photo.fill(Qt::gray);
    EXPECT_TRUE(QRCode::read(photo).isEmpty());
    EXPECT_TRUE(QRCode::read({}).isEmpty());
    QPainter painter(&photo);
    painter.drawImage(50, 100, QRCode::draw("first")->pixels());
    // Turns the painter's axes, so the second code is tilted and also shifted from (700, 150).
    painter.rotate(8);
    painter.drawImage(700, 150, QRCode::draw("second")->pixels());
    painter.end();
    auto codes = QRCode::read(photo);
    codes.sort();
    EXPECT_EQ(codes, (QStringList{"first", "second"}));
}

TEST(QRCode, ReadsACodeOnNothing) {
    auto code = QRCode::draw("sticker")->pixels().convertToFormat(QImage::Format_ARGB32);
    // Qt::transparent is black with zero alpha, so a reader that ignored alpha would see nothing
    // but black.
    for (int y = 0; y < code.height(); ++y)
        for (int x = 0; x < code.width(); ++x)
            if (code.pixelColor(x, y) == Qt::white) code.setPixelColor(x, y, Qt::transparent);
    EXPECT_EQ(QRCode::read(code), QStringList{"sticker"});
}
