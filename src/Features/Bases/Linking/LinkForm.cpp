#include "Features/Bases/Linking/LinkForm.h"

#include "Features/Bases/Banks/BankInfo.h"
#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Search.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

QString LinkForm::asOnCard(const QString& name) { return textKhongDau(name).toUpper(); }

QString LinkForm::verifiedName() {
    const auto& profile = ZPay::shared()->userProfile;
    return profile && profile->kycInfo ? asOnCard(getString(profile->kycInfo->fullName)) : QString();
}

void LinkForm::rewrite(InputInfomationView& row, const QString& cleaned) {
    auto& field = *row.contentTextField;
    const qsizetype following = field.text().size() - field.selectedTextRange().end;
    const qsizetype caret = std::max<qsizetype>(cleaned.size() - following, 0);
    row.setValue(cleaned);
    field.setSelectedTextRange({caret, caret});
}

std::optional<QString> LinkForm::checkDate(InputInfomationView& row, const QString& typed) {
    using enum BankInfo::CardDate;
    constexpr qsizetype wholeLength = 5;
    if (typed.size() != wholeLength) return std::nullopt;
    const bool isExpiry = row.inputType() == InputInfomationView::InputType::expired_date;
    const bool isValid = BankInfo::checkBankDateValidation(typed, isExpiry ? expiry : issue);
    row.setErrorMsg(isValid ? QString() : String::invalid_date_card());
    return isValid ? std::optional(QString(typed).remove('/')) : std::nullopt;
}
