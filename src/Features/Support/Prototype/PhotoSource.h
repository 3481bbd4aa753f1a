#pragma once

#include "Platform/Devices/UIImagePickerController.h"

// Gets a photo for a screen: from the library, or by choice from the camera where there is one.
class PhotoSource : public NSObject, public UIImagePickerControllerDelegate {
public:
    // `onPicked` runs when the picker has gone.
    void pick(UIViewController& screen, std::function<void(const UIImage&)> onPicked);

private:
    void imagePickerControllerDidFinishPicking(UIImagePickerController*, const std::optional<UIImage>& image) override;

    const std::shared_ptr<UIImagePickerController> imagePicker = std::make_shared<UIImagePickerController>();
    std::function<void(const UIImage&)> onPicked;
};
