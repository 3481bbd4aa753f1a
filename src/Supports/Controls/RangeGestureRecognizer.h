#pragma once

#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UILabel.h"

// Runs its function for a tap on some words of a label.
class RangeGestureRecognizer : public UITapGestureRecognizer {
public:
    RangeGestureRecognizer(const QString& stringRange, std::function<void()> function);

    const QString stringRange;
    const std::function<void()> function;

    // The one that a label got last, for as long as the label keeps it.
    inline static std::weak_ptr<RangeGestureRecognizer> latest;

private:
    bool isOnRange() const;
};

// Makes the first occurrence of these words tappable, in place of those that the label was given before.
void addRangeGesture(UILabel& label, const QString& stringRange, std::function<void()> function);
