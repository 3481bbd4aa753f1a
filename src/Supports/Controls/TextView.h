#pragma once

#include "Platform/UIKit/UITextView.h"

// Tells one handler of every edit by the user, before and after it.
class TextView : public UITextView {
public:
    std::function<void()> textDidChangeHandler;

protected:
    bool shouldChange(const UITextRange& range, const QString& replacement) override;
    void changed() override;
};
