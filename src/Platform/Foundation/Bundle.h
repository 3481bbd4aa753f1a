#pragma once

#include <QString>
#include <optional>

// The kit's own resources, compiled into its library.
namespace Bundle {

// Names count exactly. A missing resource gives nothing.
std::optional<QString> path(const QString& resource, const QString& extension);

std::optional<QString> identifier();

}
