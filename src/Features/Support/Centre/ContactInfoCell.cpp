/*
 * Fills in the operator's contact details from Config and opens the FAQ page when the issue menu
 * is tapped; sendMail needs no cell and builds a mailto link.
 */
#include "Features/Support/Centre/ContactInfoCell.h"

#include "Platform/Foundation/Text.h"
#include "Platform/UIKit/UIApplication.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Router/WireframeService.h"

static const Registered<ContactInfoCell> registered;

void ContactInfoCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    supportEmail->setText(Config::supportEmail());
    supportPhone->setText(Config::hotline());
    registerTapGesture(*issueMenu);
}

void ContactInfoCell::onTapViewHandler(UIView&) {
    WireframeService::openInAppBrowser(Route::SAFARI_SERVICE, Settings::shared().faqPage);
}

// Encoded whole: an "&" in the subject could add a recipient.
void ContactInfoCell::sendMail(const QString& mailAdrr, const QString& subject, const QString& body) {
    // The "@" stays readable in the address. In the subject and body "&" becomes "%26" and so
    // remains text.
    UIApplication::shared().openTextLink(URL("mailto:" + Text::percentEncoded(mailAdrr, "@") + "?subject=" +
                                             Text::percentEncoded(subject) + "&body=" + Text::percentEncoded(body)));
}
