#include "Platform/Devices/UIActivityViewController.h"

#include "Platform/Devices/PhotoLibrary.h"
#include "Platform/Devices/UIPasteboard.h"
#include "Platform/Foundation/DispatchQueue.h"

static const Registered<UIActivityViewController> registered;

std::function<void(const UIActivityViewController::Item&, std::function<void(bool)>)> UIActivityViewController::share;

UIActivityViewController::UIActivityViewController(Item item) : item(std::move(item)) {
    modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
}

void UIActivityViewController::viewDidLoad() {
    panelView->setHidden(bool(share));
    const auto* picture = std::get_if<UIImage>(&item);
    linkLabel->setHidden(picture);
    pictureView->setHidden(!picture);
    saveButton->setHidden(!picture);
    if (picture)
        pictureView->setImage(*picture);
    else
        linkLabel->setText(std::get<URL>(item).absoluteString());
    copyButton->addTarget(this, &UIActivityViewController::copy, UIControl::TouchUpInside);
    saveButton->addTarget(this, &UIActivityViewController::save, UIControl::TouchUpInside);
    cancelButton->addAction(UIControl::TouchUpInside, [this] { finish(false); });
}

void UIActivityViewController::viewDidAppear() {
    if (!share) return;
    share(item,
          [keep = shared(this)](bool completed) { DispatchQueue::main().async([=] { keep->finish(completed); }); });
}

void UIActivityViewController::copy() {
    if (const auto* picture = std::get_if<UIImage>(&item))
        UIPasteboard::setImage(*picture);
    else
        UIPasteboard::setString(std::get<URL>(item).absoluteString());
    finish(true);
}

void UIActivityViewController::save() {
    UIImageWriteToSavedPhotosAlbum(std::get<UIImage>(item),
                                   [keep = shared(this)](const auto& error) { keep->finish(!error); });
}

void UIActivityViewController::finish(bool completed) {
    dismiss(true, [handler = std::exchange(completionWithItemsHandler, nullptr), completed] {
        if (handler) handler(completed);
    });
}
