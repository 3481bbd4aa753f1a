#include "Features/Bases/Sheets/InfomationModalView.h"

#include "Supports/Texts/String+Texts.h"

static const Registered<InfomationModalView> registered;

void InfomationModalView::initView(const std::optional<QString>& title, const std::optional<QString>& content,
                                   const ImageAsset& image) {
    titleLabel->setText(title.value_or(String::invalidDataTitle()));
    contentLabel->setText(content.value_or(addTextParam(String::invalidDataContent(), "")));
    imageView->setImage(image.image());
}
