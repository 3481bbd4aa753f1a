#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"
#include "Platform/UIKit/UIButton.h"

// One picture over a view, until the user closes it. No screen shows it.
class ImagePreviewView : public SharedView<ImagePreviewView, BaseUIView> {
public:
    // The address goes before the image. With neither it closes at once.
    void show(const std::optional<UIImage>& image, const std::optional<QString>& url, UIView& parent,
              std::function<void()> callback);

    void awakeFromNib() override;

private:
    void onPressClose();

    std::function<void()> onCloseCallback;

    Outlet<UIImageView> imageView{this, "imageView"};
    Outlet<UIButton> closeButton{this, "closeButton"};
};
