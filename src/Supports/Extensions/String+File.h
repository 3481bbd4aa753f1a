#pragma once

#include <QString>
#include <optional>

// What follows the last "." of the last path component.
std::optional<QString> getExtension(const QString& path);

bool isImage(const QString& path);
