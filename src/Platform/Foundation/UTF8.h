#pragma once

#include <QStringDecoder>

namespace UTF8 {

// Every character, also a U+FEFF at the start, which `QString::fromUtf8` drops.
inline QString text(QByteArrayView bytes) {
    if (!bytes.startsWith("\xEF\xBB\xBF")) return QString::fromUtf8(bytes);
    using enum QStringDecoder::Flag;
    return QStringDecoder(QStringDecoder::Utf8, ConvertInitialBom | Stateless).decode(bytes);
}

}
