/*
 * Lets a layout file set a menu row's icon, caption and arrow through a table of setters that is
 * built once, on first use.
 */
#include "Features/Account/AccountMenuRow.h"

static const Registered<AccountMenuRow> registered;

bool AccountMenuRow::setAttribute(const QString& name, const QString& text) {
    static const Attributes<AccountMenuRow> attributes{
        {"icon", [](auto& row, auto& name) { row.icon->setImage(UIImage::named(name)); }},
        {"caption", [](auto& row, auto& text) { row.setCaption(text); }},
        {"arrow",
         [](auto& row, auto& shows) {
             // Just the text "false" takes the arrow away; other values leave it.
             if (shows == "false") row.arrow->removeFromSuperview();
         }},
    };
    return attributes.set(*this, name, text) || UIView::setAttribute(name, text);
}
