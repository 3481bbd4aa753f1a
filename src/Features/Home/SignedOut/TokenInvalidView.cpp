#include "Features/Home/SignedOut/TokenInvalidView.h"

#include "Supports/Texts/String+Texts.h"

static const Registered<TokenInvalidView> registered;

void TokenInvalidView::configIfTransaction() {
    using MultiLangueString::text;
    labelTitle->setText(text(StringVi::invalidDataTitle));
    labelMessage->setText(addTextParam(text(StringVi::invalidDataContent), QString()));
}
