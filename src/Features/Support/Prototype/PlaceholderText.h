#pragma once

#include "Platform/UIKit/UITextView.h"

// Keeps a pale prompt in a text view while nothing is written there.
class PlaceholderText : public NSObject, public UITextViewDelegate {
public:
    PlaceholderText(const QString& prompt, const QString& textColor) : prompt(prompt), textColor(textColor) {}

    void attach(UITextView& view);
    void clear(UITextView& view);
    QString written(const UITextView& view) const; // trimmed, and never the prompt

private:
    void textViewDidBeginEditing(UITextView* view) override;
    void textViewDidEndEditing(UITextView* view) override;

    const QString prompt, textColor;
};
