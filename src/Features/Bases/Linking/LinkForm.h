#pragma once

#include <QString>
#include <optional>

class InputInfomationView;

// What the forms for a card and for a partner bank's account have in common.
namespace LinkForm {

QString asOnCard(const QString& name); // capitals without accents
QString verifiedName();                // the user's, as on a card; empty when there is none

// Puts a cleaned text in place of the typed one. The caret stays before what followed it.
void rewrite(InputInfomationView& row, const QString& cleaned);

// "MM/YY" as four digits, if a card can bear that as the row's kind of date. A whole date sets the row's message.
std::optional<QString> checkDate(InputInfomationView& row, const QString& typed);

}
