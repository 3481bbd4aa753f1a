#pragma once

#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITextView.h"

class MultilineInputView;

class MultilineInputDelegate {
public:
    virtual ~MultilineInputDelegate() = default;

    // After each change by the user.
    virtual void inputViewDidChanged(MultilineInputView*, const QString& /* value */) {}
};

// A note with a title, a counter and a button that empties it. Characters are counted as the user sees them.
class MultilineInputView : public UIView, public UITextViewDelegate {
public:
    static std::shared_ptr<MultilineInputView> getView() { return loadView<MultilineInputView>(); }

    // Without a placeholder it asks for a message.
    void initView(const std::optional<QString>& title, const std::optional<QString>& defaultValue,
                  const std::optional<QString>& placeHolder, qint64 total);

    const std::optional<QString>& value() const { return note; } // none until there has been one
    void setValue(const std::optional<QString>& value);

    std::weak_ptr<MultilineInputDelegate> delegate;
    bool allowVi = true; // off: accents are taken from the letters
    // These two judge single keys; a paste passes.
    bool allowNewlines = false;
    bool allowSpecialCharacterWithSpace = false;
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UITextView> noteInput{this, "noteInput"};

    void awakeFromNib() override;
    void onTapViewHandler(UIView& clearIcon);

private:
    bool textViewShouldChangeText(UITextView*, const UITextRange&, const QString& replacement) override;
    void textViewDidChange(UITextView*) override;
    void removeAccents();
    void showCount();

    std::optional<QString> note;
    qint64 inputTotalCount = 100;

    Outlet<UIView> clearIcon{this, "clearIcon"};
    Outlet<UILabel> placeHolderLabel{this, "placeHolderLabel"};
    Outlet<UILabel> noteInputCount{this, "noteInputCount"};
    Outlet<UILabel> noteInputTotal{this, "noteInputTotal"};
};
