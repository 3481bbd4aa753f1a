/*
 * Fetches pictures by address and caches them decoded. The first request for an address starts the
 * load, later ones join its list, and `finish` answers them together.
 */
#include "Platform/UIKit/ImageDownloader.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/URLSession.h"

ImageDownloader& ImageDownloader::shared() {
    static ImageDownloader downloader;
    return downloader;
}

std::optional<UIImage> ImageDownloader::cached(const URL& url) const {
    const auto* image = cache.object(url.qurl());
    return image ? std::optional(*image) : std::nullopt;
}

void ImageDownloader::load(const URL& url, Completion completion) {
    auto& waiting = loading[url.qurl()];
    waiting.push_back(std::move(completion));
    if (waiting.size() > 1) return;
    const auto received = [this, url](const std::optional<QByteArray>& data,
                                      const std::optional<HTTPURLResponse>& response, const std::optional<URLError>&) {
        // Data may come with an error status: 404 / 100 is 4, so an error page counts as a failure
        // and is not decoded.
        if (!data || response->statusCode / 100 != 2) return finish(url, std::nullopt);
        DispatchQueue::global([this, url, data = *data] {
            const auto image = UIImage::fromData(data);
            // Decoding runs off the main queue, but the result goes back there, since the cache
            // and the waiting lists have no lock.
            DispatchQueue::main().async([this, url, image] { finish(url, image); });
        });
    };
    URLSession().dataTask({.url = url}, received)->resume();
}

void ImageDownloader::clear() {
    cache.clear();
    // Whoever still waits is dropped without a call, though a load under way goes on.
    loading.clear();
}

void ImageDownloader::finish(const URL& url, const std::optional<UIImage>& image) {
    if (image) {
        const auto size = image->pixels().sizeInBytes();
        cache.insert(url.qurl(), new UIImage(*image), int(size / 1024) + 1);
    }
    // `take` removes the list before the completions run, so one that asks for the same address
    // again starts a new load.
    for (const auto& completion : loading.take(url.qurl())) completion(image);
}
