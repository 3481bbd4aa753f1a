#pragma once

#include "Platform/UIKit/UIImage.h"

#include <QStringList>

namespace QRCode {

// The texts of all codes in a picture, in order. Called on any thread. A host or a test may put its own reader here.
extern std::function<QStringList(const QImage&)> read;

// The text as a code of 10 x 10 pixels a module. None: it is too long.
std::optional<UIImage> draw(const QString& text);

}
