#pragma once

#include "Platform/UIKit/UITextView.h"

// A text to read, in which some words are links.
class LinkTextView : public UITextView {
public:
    LinkTextView();

    // Addresses by the words that lead to them. Only their first occurrence becomes a link.
    void addLinks(const QMap<QString, QString>& links);
};
