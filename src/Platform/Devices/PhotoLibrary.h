#pragma once

#include "Platform/UIKit/UIImage.h"

// The device's pictures. A host or a test may put its own behind `shared`; it may answer from any thread.
class PhotoLibrary {
public:
    struct Choice {
        bool isCancelled = false;
        std::optional<UIImage> image = std::nullopt; // none: what was chosen is no picture
    };

    virtual ~PhotoLibrary() = default;

    // Lets the user choose a picture, without blocking.
    virtual void choose(std::function<void(Choice)> answer) = 0;
    virtual void stopChoosing() {} // whoever asked has gone

    virtual void save(const UIImage& image, std::function<void(std::optional<QString> error)> answer) = 0;

    static std::shared_ptr<PhotoLibrary> shared;
};

// The answer comes in a later turn: the text of the error, or none when the picture was saved.
void UIImageWriteToSavedPhotosAlbum(const UIImage& image, std::function<void(std::optional<QString> error)> completion);
