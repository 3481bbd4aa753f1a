#include "Features/Bases/Sources/SourceLine.h"

#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/TenantImages.h"
#include "ZuvelaPay.h"

static const Registered<SourceLine> registered;

static QString shortName(const ListSof::BankData& bank) {
    const auto supported = bank.supportBank();
    return supported ? supported->bankShortName : bank.bankShortName.value_or("");
}

void SourceLine::awakeFromNib() { show(getIconWalletByPartner().image(), ""); }

void SourceLine::show(const UIImage& logo, const QString& name) {
    bankIcon->setImage(logo);
    balanceStackView->show(name);
}

void SourceLine::showWallet(std::optional<qint64> balance) {
    bankIcon->setImage(getIconWalletByPartner().image());
    if (!balance) return balanceStackView->show(std::nullopt);
    balanceStackView->show(String::vi_zuvela_pay() + ": " + money(*balance));
}

void SourceLine::showBank(const ListSof::BankData& bank) {
    showLogo(bank);
    balanceStackView->show(shortName(bank) + ": **** " + bank.last4Digits());
}

void SourceLine::showLinkedAccount(const ListSof::BankData& bank) {
    showLogo(bank);
    balanceStackView->show(String::bank_account_title() + ": " + shortName(bank));
}

void SourceLine::showLogo(const ListSof::BankData& bank) {
    const auto supported = bank.supportBank();
    bankIcon->setImage(supported ? std::nullopt : std::optional(getIconWalletByPartner().image()));
    if (supported) loadUrl(*bankIcon, supported->icon);
}

void SourceLine::showObstacle(const std::optional<QString>& reason) {
    dimView->setHidden(!reason);
    sofStatusLabel->setText(reason);
    sofStatusLabel->setHidden(!reason);
}
