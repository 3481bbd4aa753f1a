#pragma once

#include "Platform/UIKit/UIImage.h"

// The device's clipboard.
namespace UIPasteboard {

std::optional<QString> string();
void setString(const std::optional<QString>& text); // none clears it
void setImage(const UIImage& image);

}
