#pragma once

#include "Platform/Foundation/URL.h"
#include "Platform/UIKit/UIImage.h"

#include <QCache>
#include <vector>

// Loads pictures from addresses and keeps them in memory. Whoever waits for the same one shares a single load.
class ImageDownloader {
public:
    using Completion = std::function<void(const std::optional<UIImage>&)>;

    static ImageDownloader& shared();

    std::optional<UIImage> cached(const URL& url) const;
    // The completion comes in a later turn, with none if the load fails.
    void load(const URL& url, Completion completion);
    void clear();

private:
    void finish(const URL& url, const std::optional<UIImage>& image);

    QCache<QUrl, UIImage> cache{64 * 1024}; // in kilobytes
    QHash<QUrl, std::vector<Completion>> loading;
};
