/*
 * Shows a balance, or the warning icon and a red text in its place while there is none.
 */
#include "Features/Bases/Sources/BalanceLine.h"

#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ColorName.h"

static const Registered<BalanceLine> registered;

void BalanceLine::show(const std::optional<QString>& balance) {
    iconWarning->setHidden(balance.has_value());
    lblBalance->setText(balance.value_or(String::updatingTitle()));
    lblBalance->setTextColor((balance ? ColorName::appNormalTextColor : ColorName::redError).color());
}

bool BalanceLine::setAttribute(const QString& name, const QString& value) {
    // The stack has no text of its own, so a font set on it in a layout goes to the label.
    return name == "font" ? lblBalance->setAttribute(name, value) : UIStackView::setAttribute(name, value);
}
