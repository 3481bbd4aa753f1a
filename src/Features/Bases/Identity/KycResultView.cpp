/*
 * Builds the buttons that the result views of an identity check share. Each button runs one of the
 * public callbacks through `running`, which looks the callback up at the moment of the tap.
 */
#include "Features/Bases/Identity/KycResultView.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIButton.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"

void KycResultView::offerConfirm(UIView& box, const QString& vietnameseTitle) {
    loadView<CustomButtonView>()->addToParent(box, MultiLangueString::text(vietnameseTitle), running(onConfirm));
}

void KycResultView::offerHome(UIView& box, bool isMain) {
    loadView<CustomButtonView>()->addToParent(box, String::trang_chu(), running(onHome),
                                              isMain ? CustomButtonView::type_1 : CustomButtonView::type_2);
}

void KycResultView::offerSupport(UIButton& button) {
    button.setTitleColor(ZPColor::icon.color());
    // The action is added even when the button is hidden, so the setting decides about visibility
    // alone.
    button.setHidden(!Config::showSupportCenter());
    button.addAction(UIControl::TouchUpInside, running(onSupport));
}

// The ways are set after the buttons are made.
std::function<void()> KycResultView::running(const std::function<void()>& way) {
    // Captures a reference, so `way` must be a member of this view and never a temporary. A way
    // that is still empty at the tap is skipped.
    return weakly(this, [&way] {
        if (way) way();
    });
}
