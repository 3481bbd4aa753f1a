/*
 * Ties a function to some words inside a label. addRangeGesture puts one recognizer on the label,
 * whose action finds the words in the label's current text at each tap and runs the function if
 * the tapped character is among them.
 */
#include "Supports/Controls/RangeGestureRecognizer.h"

RangeGestureRecognizer::RangeGestureRecognizer(const QString& stringRange, std::function<void()> function)
    : stringRange(stringRange), function(std::move(function)) {
    action = [this] {
        if (this->function && isOnRange()) this->function();
    };
}

bool RangeGestureRecognizer::isOnRange() const {
    const auto* label = static_cast<const UILabel*>(view());
    const qsizetype start = label->text().indexOf(stringRange);
    const qsizetype tapped = label->characterAt(location(label));
    // Words of five letters found at 10 take taps on characters 10 to 14. Without the first check,
    // missing words, with a start of -1, would match taps on 0 to 3.
    return start >= 0 && tapped >= start && tapped < start + stringRange.size();
}

void addRangeGesture(UILabel& label, const QString& stringRange, std::function<void()> function) {
    const auto recognizers = label.gestureRecognizers();
    // The loop runs over a copy of the list, so removing a recognizer does not disturb it.
    for (const auto& recognizer : recognizers)
        if (std::dynamic_pointer_cast<RangeGestureRecognizer>(recognizer)) label.removeGestureRecognizer(recognizer);
    const auto recognizer = std::make_shared<RangeGestureRecognizer>(stringRange, std::move(function));
    RangeGestureRecognizer::latest = recognizer;
    label.addGestureRecognizer(recognizer);
    label.setUserInteractionEnabled(true);
}
