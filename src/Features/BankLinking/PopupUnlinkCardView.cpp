/*
 * Fills the two buttons of an unlink question and passes the choice on. Both go through closeWith,
 * which dismisses the sheet and hands it a callback that calls the chosen method on the sheet's
 * delegate.
 */
#include "Features/BankLinking/PopupUnlinkCardView.h"

#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Sheets/ModalViewController.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<PopupUnlinkCardView> registered;

void PopupUnlinkCardView::awakeFromNib() {
    const auto submit = weakly(this, [this] { closeWith(&ModalDelegate::onModalSubmit); });
    const auto cancel = weakly(this, [this] { closeWith(&ModalDelegate::onModalClose); });
    loadView<CustomButtonView>()->addToParent(*submitBox, String::huy_lien_ket(), submit);
    loadView<CustomButtonView>()->addToParent(*cancelBox, String::dong(), cancel, CustomButtonView::type_2);
}

void PopupUnlinkCardView::closeWith(void (ModalDelegate::*answer)()) {
    const auto sheet = parentVC.lock();
    if (!sheet) return;
    // The callback holds its own weak copy of the delegate, so it needs neither the sheet nor this
    // view once closed.
    sheet->dismissModal([delegate = sheet->delegate, answer] {
        if (const auto listener = delegate.lock()) std::invoke(answer, *listener);
    });
}
