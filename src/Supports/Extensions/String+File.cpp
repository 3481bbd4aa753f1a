/*
 * Works on the path as text alone, without looking at the disk.
 */
#include "Supports/Extensions/String+File.h"

#include <QStringList>

std::optional<QString> getExtension(const QString& path) {
    const auto name = path.section('/', -1, -1, QString::SectionSkipEmpty);
    const auto dot = name.lastIndexOf('.');
    // Names such as ".png" and "photo." have no extension, nor has a name without a dot, where the
    // index is -1.
    if (dot < 1 || dot + 1 == name.size()) return std::nullopt;
    return name.mid(dot + 1);
}

bool isImage(const QString& path) {
    static const QStringList images{"jpg", "jpeg", "png", "gif"};
    return images.contains(getExtension(path).value_or(QString()));
}
