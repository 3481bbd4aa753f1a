#pragma once

#include <QByteArray>
#include <QString>
#include <optional>

// Small files that only their owner can read. A write replaces the whole file at once: a reader, also after a crash,
// finds the old content or the new, never a part.
namespace PrivateFile {

// Empty when there is no file; nothing when it can't be read.
std::optional<QByteArray> read(const QString& path);
bool write(const QString& path, const QByteArray& content);

}
