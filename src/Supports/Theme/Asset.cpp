/*
 * Looks a picture up at each call and gives callers an image even when that fails.
 */
#include "Supports/Theme/Asset.h"

#include <cstdio>

UIImage ImageAsset::image() const {
    if (const auto image = UIImage::named(name)) return *image;
    std::fprintf(stderr, "Unable to load image asset named %s.\n", name);
    return UIImage(QImage());
}
