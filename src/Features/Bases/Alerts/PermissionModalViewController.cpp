#include "Features/Bases/Alerts/PermissionModalViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<PermissionModalViewController> registered;

void PermissionModalViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    lblTitle->setText(data.title);
    lblMessage->setText(data.message);
    addButton(*deniedButton, String::de_sau(), &PermissionModalDelegate::onDenied, false);
    addButton(*approveButton, String::confirm_title(), &PermissionModalDelegate::onApprove, true);
}

void PermissionModalViewController::addButton(UIView& box, const QString& title, Answer answer, bool isMain) {
    const auto press = weakly(this, [this, answer] {
        view()->setUserInteractionEnabled(false); // one answer
        dismissViewController(true, [this, answer] {
            if (const auto told = permissionsDelegate.lock()) (told.get()->*answer)();
        });
    });
    loadView<CustomButtonView>()->addToParent(box, title, press,
                                              isMain ? CustomButtonView::type_1 : CustomButtonView::type_2);
}
