#pragma once

#include <QImage>
#include <functional>

// Pages to look at: every control in its states, the theme's colours and the pictures of each tenant.
struct GalleryPage {
    QString name;
    std::function<QImage()> draw;
};
QList<GalleryPage> galleryPages();
