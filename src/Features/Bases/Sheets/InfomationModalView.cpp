#include "Features/Bases/Sheets/InfomationModalView.h"

#include "Supports/Texts/String+Texts.h"

static const Registered<InfomationModalView> registered;

void InfomationModalView::initView(const std::optional<QString>& title, const std::optional<QString>& content,
                                   const ImageAsset& image) {
    using MultiLangueString::text;
    titleLabel->setText(title.value_or(text(StringVi::invalidDataTitle)));
    contentLabel->setText(content.value_or(addTextParam(text(StringVi::invalidDataContent), "")));
    imageView->setImage(image.image());
}
