#pragma once

#include "Platform/UIKit/UIImage.h"

// A photo as the back end takes it: JPEG, upright, with a line feed after every 64 characters. Empty if it can't be
// written.
QString convertImageToBase64(const UIImage& image);

// None for a text that is no Base64, or no picture. Characters outside the alphabet don't count.
std::optional<UIImage> convertBase64ToImage(const QString& text);
