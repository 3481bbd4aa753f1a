#include "Features/Bases/Alerts/ConfirmPopupViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/MultiLangueString.h"

static const Registered<ConfirmPopupViewController> registered;

void ConfirmPopupViewController::viewDidLoad() {
    using MultiLangueString::text;
    titleLabel->setText(text(StringVi::log_out_title));
    contentLabel->setText(text(StringVi::log_out_content));
    const auto cancel = weakly(this, [this] { close(false); });
    const auto confirm = weakly(this, [this] {
        if (const auto run = handleConfirm) run();
    });
    loadView<CustomButtonView>()->addToParent(*cancelLogoutButton, text(StringVi::closeTitle), cancel,
                                              CustomButtonView::type_2);
    loadView<CustomButtonView>()->addToParent(*confirmLogoutButton, text(StringVi::confirm_title), confirm);
}
