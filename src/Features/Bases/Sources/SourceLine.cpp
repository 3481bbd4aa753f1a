/*
 * Draws the chosen source as a logo and a line of text, and dims it with a reason when it can't
 * pay. SourceChoice holds the state; this view reads it at each show and keeps none of its own.
 * Bank and points go through the private show, while the wallet sets its parts itself because its
 * balance may be missing.
 */
#include "Features/Bases/Sources/SourceLine.h"

#include "Balances.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Texts/Currency.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "Supports/Theme/TenantImages.h"
#include "ZuvelaPay.h"

static const Registered<SourceLine> registered;

// The wallet's logo stands in until the first choice is shown.
void SourceLine::awakeFromNib() { show(getIconWalletByPartner().image(), ""); }

void SourceLine::show(const SourceChoice& choice) {
    // At most one of these three applies. If none does, the former logo and name stay and only the
    // obstacle is updated.
    if (choice.selectedCard) showBank(*choice.selectedCard, choice.showZPWallet);
    if (choice.selectedSubBalance) showPoints(*choice.selectedSubBalance);
    if (choice.isWalletChosen()) showWallet(heldBalance());
    const auto obstacle = choice.obstacle();
    dimView->setHidden(!obstacle);
    sofStatusLabel->setText(obstacle);
    sofStatusLabel->setHidden(!obstacle);
}

void SourceLine::show(const std::optional<UIImage>& logo, const QString& name) {
    bankIcon->setImage(logo);
    balanceStackView->show(name);
}

void SourceLine::showWallet(std::optional<qint64> balance) {
    bankIcon->setImage(getIconWalletByPartner().image());
    // The logo is already set, so only the text waits for the balance.
    if (!balance) return balanceStackView->show(std::nullopt);
    balanceStackView->show(String::vi_zuvela_pay() + ": " + money(*balance));
}

// With digits the text reads like "name: **** 1234"; without them the name follows the title for a
// bank account.
void SourceLine::showBank(const ListSof::BankData& bank, bool withDigits) {
    const auto supported = bank.supportBank();
    const auto name = supported ? supported->bankShortName : bank.bankShortName.value_or("");
    // A supported bank starts with an empty logo, so the former source's picture doesn't linger
    // while its own loads. Others get the wallet's logo.
    show(supported ? std::nullopt : std::optional(getIconWalletByPartner().image()),
         withDigits ? name + ": **** " + bank.last4Digits() : String::bank_account_title() + ": " + name);
    // After show, which would otherwise overwrite the loaded logo.
    if (supported) loadUrl(*bankIcon, supported->icon);
}

void SourceLine::showPoints(const PointsPrice::Quote& quote) {
    const auto points = quote.availablePoint ? delimiter(*quote.availablePoint) + " " +
                                                   GlobalServices::currency().unit(Currency::Unit::point)
                                             : "--";
    show(Asset::Logo::logoZJoy.image(), String::orvane_balance_title() + ": " + points);
}
