#include "Features/Home/SignedOut/TokenInvalidView.h"

#include "Supports/Texts/String+Texts.h"

// Makes the view available to the layouts.
static const Registered<TokenInvalidView> registered;

void TokenInvalidView::configIfTransaction() {
    labelTitle->setText(String::invalidDataTitle());
    labelMessage->setText(addTextParam(String::invalidDataContent(), QString()));
}
