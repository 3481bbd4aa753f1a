#pragma once

#include <QColor>
#include <functional>

class Phone;

// Opens a web page in a real window, since it paints in no other, and draws NAME.png and NAME-small.png. The page is
// known to be painted by something of that colour that is 48 points high and ends at a right margin of 16.
void drawWebPage(Phone& phone, const QString& name, const QColor& mark, const std::function<void()>& open);
