/*
 * Wires the buttons of a view shown while a check is processed. Both handlers test their callback
 * first, so a tap before the owner has set it does nothing. The configuration decides whether the
 * support button appears.
 */
#include "Features/Identity/KycProcessingView.h"

#include "Features/Bases/Views/CustomButtonView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<KycProcessingView> registered;

void KycProcessingView::awakeFromNib() {
    loadView<CustomButtonView>()->addToParent(*btnSubmit, MultiLangueString::text(StringVi::homeTitle), [this] {
        if (onHome) onHome();
    });
    btnSupport->setTitleColor(ZPColor::icon.color());
    btnSupport->setHidden(!Config::showSupportCenter());
    btnSupport->addAction(UIControl::TouchUpInside, [this] {
        if (onSupport) onSupport();
    });
}
