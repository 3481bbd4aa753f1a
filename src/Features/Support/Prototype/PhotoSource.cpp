#include "Features/Support/Prototype/PhotoSource.h"

#include "Features/Support/Texts.h"
#include "Platform/UIKit/UIAlertController.h"
#include "Supports/Texts/String+Texts.h"

void PhotoSource::pick(UIViewController& screen, std::function<void(const UIImage&)> onPicked) {
    using enum UIImagePickerController::SourceType;
    this->onPicked = std::move(onPicked);
    imagePicker->delegate = shared(this);
    const auto from = [&](UIImagePickerController::SourceType source) {
        return weakly(&screen, [&screen, picker = imagePicker, source] {
            picker->sourceType = source;
            screen.present(picker);
        });
    };
    if (!UIImagePickerController::isSourceTypeAvailable(Camera)) return from(PhotoLibrary)();

    const auto sheet = std::make_shared<UIAlertController>(QString(), QString(), UIAlertController::Style::ActionSheet);
    sheet->addAction({.title = String::them_anh_tu_album(), .handler = from(PhotoLibrary)});
    sheet->addAction({.title = String::chup_anh(), .handler = from(Camera)});
    sheet->addAction({.title = String::dong(), .style = UIAlertAction::Style::Cancel});
    screen.present(sheet);
}

void PhotoSource::imagePickerControllerDidFinishPicking(UIImagePickerController*, const std::optional<UIImage>& image) {
    if (image) imagePicker->dismiss(true, [onPicked = onPicked, image] { onPicked(*image); });
}
