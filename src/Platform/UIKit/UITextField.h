#pragma once

#include "Platform/UIKit/UIControl.h"
#include "Platform/UIKit/UITextInput.h"

class UITextField;

class UITextFieldDelegate {
public:
    enum class EndReason { Committed, Cancelled };

    virtual ~UITextFieldDelegate() = default;

    // Before every edit by the user. It may write the text and set the caret itself, and answer false.
    virtual bool textFieldShouldChangeCharacters(UITextField*, const UITextRange&, const QString& /* replacement */) {
        return true;
    }
    virtual bool textFieldShouldClear(UITextField*) { return true; }
    virtual bool textFieldShouldReturn(UITextField*) { return true; }
    virtual void textFieldDidBeginEditing(UITextField*) {}
    virtual void textFieldDidEndEditingWithReason(UITextField*, EndReason) {} // before the one without
    virtual void textFieldDidEndEditing(UITextField*) {}
};

// One line of text that the user edits.
class UITextField : public TextInputView<UIControl> {
public:
    enum class ViewMode { Never, WhileEditing, Always };

    UITextField();

    std::weak_ptr<UITextFieldDelegate> delegate;

    const QString& placeholder() const { return hint.string(); }
    void setPlaceholder(const std::optional<QString>& text); // keeps the colour
    const NSAttributedString& attributedPlaceholder() const { return hint; }
    void setAttributedPlaceholder(const NSAttributedString& text);
    void setPlaceholderColor(const UIColor& color); // only where there is a placeholder

    void setClearButtonMode(ViewMode mode);

    void paste(const QString& text) override; // in one line
    bool canBecomeFirstResponder() const override { return isEnabled(); }
    void didBecomeFirstResponder() override;
    void didResignFirstResponder() override;
    void touchesEnded(const QPointF& point) override;
    void draw(QPainter& painter, const QRectF& bounds) override;
    QSizeF sizeThatFits(const QSizeF& available) override;
    double baseline(const QSizeF& size) override;
    bool setAttribute(const QString& name, const QString& value) override;

protected:
    bool shouldChange(const UITextRange& range, const QString& replacement) override;
    void changed() override { sendActions(EditingChanged); }
    void returnPressed() override;
    void contentChanged() override { invalidateIntrinsicContentSize(); }
    TextLayout textLayout() const override;
    QPointF textOrigin() const override;

private:
    QRectF textRect() const;
    QRectF clearButtonRect() const; // empty when it isn't shown
    void clear();

    NSAttributedString hint;
    ViewMode clearButtonMode = ViewMode::Never;
    double scrolled = 0; // to keep the caret in sight
};
