#pragma once

#include "Platform/Foundation/Text.h"
#include "Platform/UIKit/UIImageView.h"

// Loads a picture from an address that may hold any characters. All of them are escaped that no query may hold, "%"
// included.
inline void loadUrl(UIImageView& view, const QString& address, UIImageView::Completion completion = nullptr) {
    view.setImage(URL(Text::percentEncoded(address, Text::urlQueryAllowed)), std::move(completion));
}
