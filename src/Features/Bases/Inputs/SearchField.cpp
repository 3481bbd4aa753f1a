#include "Features/Bases/Inputs/SearchField.h"

static const Registered<SearchField> registered;

void SearchField::awakeFromNib() {
    txtSearch->addTarget(this, &SearchField::changed, UIControl::EditingChanged);
    searchIconView->addTarget(this, &SearchField::onClearSearch, UIControl::TouchUpInside);
}

bool SearchField::setAttribute(const QString& name, const QString& value) {
    return name == "placeholder" ? txtSearch->setAttribute(name, value) : UIView::setAttribute(name, value);
}

void SearchField::changed() {
    imageSearchIcon->setHighlighted(isSearching());
    if (onSearchChange) onSearchChange();
}

void SearchField::onClearSearch() {
    if (onPressIcon) onPressIcon();
    if (!isSearching()) return;
    txtSearch->setText("");
    changed();
}
