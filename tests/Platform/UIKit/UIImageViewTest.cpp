/*
 * Serves tiny PNGs from a local backend and checks which one an image view ends up showing, which
 * completions run and how many requests go out. A picture is known by its width, so a test reads
 * width() to see what landed. The downloader's cache and the trust anchors are shared by the whole
 * process, so the fixture empties both when a test ends.
 */
#include "Platform/UIKit/UIImageView.h"

#include "Backend/Backend.h"
#include "Platform/UIKit/ImageDownloader.h"
#include "Support/TestCase.h"

#include <QBuffer>

namespace {

QByteArray png(int width) {
    QImage image(width, 1, QImage::Format_RGB32);
    image.fill(Qt::red);
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QBuffer::WriteOnly);
    image.save(&buffer, "png");
    return bytes;
}

class RemotePictures : public ::testing::Test {
protected:
    RemotePictures() { ServerTrust::anchors = {backend.certificates().root()}; }
    ~RemotePictures() override {
        ServerTrust::anchors.clear();
        ImageDownloader::shared().clear();
    }

    URL serve(const QString& path, const QByteArray& body, double delay = 0) {
        backend.answer(path, {.body = body, .delay = delay});
        return URL(backend.url() + path);
    }
    double width() const { return view->image() ? view->image()->size().width() : 0; }
    bool arrives(const URL& url) {
        return waitUntil([&] { return ImageDownloader::shared().cached(url).has_value(); });
    }

    Backend backend;
    std::shared_ptr<UIImageView> view = std::make_shared<UIImageView>();
};

}

TEST_F(RemotePictures, NeverLandLate) {
    const auto slow = serve("/slow", png(1), 0.1), fast = serve("/fast", png(2)),
               slower = serve("/slower", png(3), 0.1);
    view->setImage(slow, [](auto&) { ADD_FAILURE() << "a load that the view gave up"; });
    view->setImage(fast);
    // Waits for the abandoned picture too: its download still reaches the cache, and only then can
    // the view prove that it ignored it.
    ASSERT_TRUE(arrives(slow) && arrives(fast));
    EXPECT_EQ(width(), 2);
    view->setImage(slower);
    // The picture shown stays until its successor has arrived.
    EXPECT_EQ(width(), 2);
    view->setImage(std::nullopt);
    ASSERT_TRUE(arrives(slower));
    EXPECT_EQ(width(), 0);
}

TEST_F(RemotePictures, LoadOnceAndOutliveTheirView) {
    const auto url = serve("/banner", png(5), 0.05);
    int completions = 0;
    // Counts only if the view already shows the picture when its completion runs.
    view->setImage(url, [&](auto& image) { completions += image->size().width() == width(); });
    view->setImage(url, [&](auto&) { ++completions; });
    // This view dies at the end of the statement, with its load still under way.
    std::make_shared<UIImageView>()->setImage(url);
    ASSERT_TRUE(arrives(url));
    EXPECT_EQ(completions, 2);
    view = std::make_shared<UIImageView>();
    // A cached picture is set within the call, so nothing waits here.
    view->setImage(url, [&](auto&) { ++completions; });
    EXPECT_EQ(width(), 5);
    EXPECT_EQ(completions, 3);
    EXPECT_EQ(backend.requests().size(), 1);
}

TEST_F(RemotePictures, FailuresKeepTheOldOne) {
    view->setImage(UIImage(QImage(7, 7, QImage::Format_RGB32)));
    for (const char* address : {"", "file:///etc/hostname", "data:image/png;base64,AAAA", "banner.png", "https://"})
        view->setImage(URL(QString(address)), [](auto&) { ADD_FAILURE(); });
    // A well-formed picture of width 9 that must still count as a failure.
    const QByteArray drawing = "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'/>";
    for (const auto& body : {QByteArray("no picture"), drawing}) {
        bool failed = false;
        view->setImage(serve("/broken", body), [&](auto& image) { failed = !image; });
        EXPECT_TRUE(waitUntil([&] { return failed; }));
    }
    EXPECT_EQ(width(), 7);
}
