#include "Features/Bases/Alerts/ConfirmPopupViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<ConfirmPopupViewController> registered;

void ConfirmPopupViewController::viewDidLoad() {
    titleLabel->setText(String::log_out_title());
    contentLabel->setText(String::log_out_content());
    const auto cancel = weakly(this, [this] { close(false); });
    const auto confirm = weakly(this, [this] {
        if (const auto run = handleConfirm) run();
    });
    loadView<CustomButtonView>()->addToParent(*cancelLogoutButton, String::dong(), cancel, CustomButtonView::type_2);
    loadView<CustomButtonView>()->addToParent(*confirmLogoutButton, String::confirm_title(), confirm);
}
