/*
 * Shows a text that can't be edited and turns given words in it into links.
 */
#include "Supports/Controls/LinkTextView.h"

static const Registered<LinkTextView> registered;

LinkTextView::LinkTextView() {
    isEditable = false;
    isScrollEnabled = false;
}

void LinkTextView::addLinks(const QMap<QString, QString>& links) {
    // Links go on the text as it is now, so set it before the call. Words that it lacks are
    // skipped.
    auto text = attributedText();
    for (const auto& [words, address] : links.asKeyValueRange())
        if (const auto start = text.string().indexOf(words); start >= 0)
            text.addAttributes({.underline = true, .link = address}, start, words.size());
    setAttributedText(text);
}
