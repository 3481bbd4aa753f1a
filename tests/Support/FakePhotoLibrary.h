/*
 * Swaps the shared photo library for one that answers from the test's own fields, and puts the
 * former one back at the end, so two of these must end in the reverse order of their making.
 */
#pragma once

#include "Platform/Devices/PhotoLibrary.h"

#include <utility>

// While it lives, the user picks `next` whenever asked, and what is saved lands in `saved`.
class FakePhotoLibrary {
public:
    FakePhotoLibrary() : former(std::exchange(PhotoLibrary::shared, std::make_shared<Library>(*this))) {}
    ~FakePhotoLibrary() { PhotoLibrary::shared = former; }

    void willPick(const QColor& color) {
        QImage picture(64, 48, QImage::Format_RGB32);
        picture.fill(color);
        next = UIImage(picture);
    }

    std::optional<UIImage> next;
    QList<UIImage> saved;

private:
    struct Library : PhotoLibrary {
        explicit Library(FakePhotoLibrary& user) : user(user) {}
        // Answers before it returns. With `next` empty, the first member is true and there is no
        // picture.
        void choose(std::function<void(Choice)> answer) override { answer({!user.next, user.next}); }
        void save(const UIImage& image, std::function<void(std::optional<QString>)> answer) override {
            user.saved += image;
            answer(std::nullopt);
        }
        FakePhotoLibrary& user;
    };

    std::shared_ptr<PhotoLibrary> former;
};
