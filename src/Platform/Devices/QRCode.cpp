#include "Platform/Devices/QRCode.h"

#include "Platform/UIKit/BlankImage.h"

#define ZX_USE_UTF8
#include <ZXing/BitMatrix.h>
#include <ZXing/MultiFormatWriter.h>
#include <ZXing/ReadBarcode.h>

// A text is written as its bytes, without a mark of their encoding, which some readers don't know, and read as it
// stands. The library of Debian 13 must be told so; its only character set without a mark leaves the bytes as they are.
#if __has_include(<ZXing/ReaderOptions.h>)
static auto readerOptions() { return ZXing::ReaderOptions().setTextMode(ZXing::TextMode::Plain); }
static constexpr auto unmarkedBytes = ZXing::CharacterSet::EUC_JP;
#else
static auto readerOptions() { return ZXing::DecodeHints(); }
static constexpr auto unmarkedBytes = ZXing::CharacterSet::Unknown;
#endif

static constexpr int moduleSize = 10;
static constexpr int quietZone = 4;             // modules around the code that readers need
static constexpr int mediumErrorCorrection = 4; // restores 15 percent

std::function<QStringList(const QImage&)> QRCode::read = [](const QImage& image) {
    QStringList texts;
    if (image.isNull()) return texts;
    const auto gray = onWhite(image).convertToFormat(QImage::Format_Grayscale8);
    const ZXing::ImageView view(gray.constBits(), gray.width(), gray.height(), ZXing::ImageFormat::Lum,
                                int(gray.bytesPerLine()));
    const auto options = readerOptions().setFormats(ZXing::BarcodeFormat::QRCode).setTryHarder(true);
    for (const auto& code : ZXing::ReadBarcodes(view, options)) texts.append(QString::fromStdString(code.text()));
    return texts;
};

std::optional<UIImage> QRCode::draw(const QString& text) {
    if (text.isEmpty()) return std::nullopt;
    const auto bytes = QString::fromLatin1(text.toUtf8()).toStdWString();
    try {
        auto writer = ZXing::MultiFormatWriter(ZXing::BarcodeFormat::QRCode)
                          .setEncoding(unmarkedBytes)
                          .setEccLevel(mediumErrorCorrection)
                          .setMargin(quietZone);
        const auto code = writer.encode(bytes, 0, 0);
        QImage image(code.width(), code.height(), QImage::Format_Grayscale8);
        for (int y = 0; y < code.height(); ++y)
            for (int x = 0; x < code.width(); ++x) image.scanLine(y)[x] = code.get(x, y) ? 0 : 255;
        return UIImage(image.scaled(image.size() * moduleSize));
    } catch (const std::exception&) {
        return std::nullopt;
    }
}
