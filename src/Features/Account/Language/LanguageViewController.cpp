/*
 * Lets the user pick Vietnamese or English and confirm the choice. A tap changes only
 * currentLanguage and the check marks; the running kit and the stored preference stay untouched
 * until confirm writes both. The submit button starts disabled and follows the comparison between
 * the choice and the stored value.
 */
#include "Features/Account/Language/LanguageViewController.h"

#include "Features/Account/Texts.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Theme/Asset.h"
#include "ZuvelaPay.h"

static const Registered<LanguageViewController> registered;

void LanguageViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(
        *naviBox, NavigationBarView::transparent(String::change_language_title()), shared(this));
    for (auto* mark : {&*viCheckedIcon, &*enCheckedIcon})
        mark->setImage(UIImage::named(Asset::ZPayAsset::iconLanguageCheck.name)->asTemplate());
    registerTapGesture(*viView);
    registerTapGesture(*enView);
    submitButton->addToParent(*submitView, String::change_language_button_title(), weakly(this, [this] { confirm(); }));
    submitButton->disableView();
    currentLanguage = Preferences::instance().getString(PreferencesKey::LANGUAGE, "vi");
    showChoice();
}

void LanguageViewController::onTapViewHandler(UIView& mView) {
    // Just two views are registered for taps, so whatever is not viView counts as English. A third
    // language needs its own case here.
    const QString choice = &mView == &*viView ? "vi" : "en";
    // The exchange stores the new choice and returns the old one, so a second tap on the same
    // language ends here.
    if (std::exchange(currentLanguage, choice) == choice) return;
    showChoice();
    submitButton->disableView(Preferences::instance().getString(PreferencesKey::LANGUAGE) == choice);
}

void LanguageViewController::showChoice() {
    viCheckedIcon->setHidden(currentLanguage != "vi");
    enCheckedIcon->setHidden(currentLanguage != "en");
}

void LanguageViewController::confirm() {
    // The running kit and the stored preference are both set before updateLanguage, so whoever
    // reacts to it finds the new language in either place.
    ZPay::shared()->language = languageOf(currentLanguage);
    Preferences::instance().setString(PreferencesKey::LANGUAGE, currentLanguage);
    updateLanguage();
}
