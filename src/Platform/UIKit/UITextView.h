#pragma once

#include "Platform/UIKit/UIScrollView.h"
#include "Platform/UIKit/UITextInput.h"

class UITextView;

class UITextViewDelegate {
public:
    virtual ~UITextViewDelegate() = default;

    virtual bool textViewShouldBeginEditing(UITextView*) { return true; }
    // Before every edit by the user, as for a field.
    virtual bool textViewShouldChangeText(UITextView*, const UITextRange&, const QString& /* replacement */) {
        return true;
    }
    virtual void textViewDidChange(UITextView*) {}
    virtual void textViewDidBeginEditing(UITextView*) {}
    virtual void textViewDidEndEditing(UITextView*) {}
    virtual void textViewDidChangeSelection(UITextView*) {}
    // Before a tapped link is opened. False: the delegate has seen to it.
    virtual bool textViewShouldInteractWith(UITextView*, const QString& /* url */) { return true; }
};

// Lines of text, with links, that the user may edit. Unless its height is fixed, it is as high as its text.
class UITextView : public TextInputView<UIScrollView> {
public:
    inline static const QString textDidChangeNotification = "UITextViewTextDidChangeNotification";

    UITextView();

    std::weak_ptr<UITextViewDelegate> delegate;

    const NSAttributedString& attributedText() const { return content; }
    void setAttributedText(const NSAttributedString& text) { write(text); }

    bool isEditable = true;
    bool isSelectable = true; // off: links can't be tapped either
    TextAttributes linkTextAttributes{.color = UIColor::systemBlue};

    bool isTextInput() const override { return isEditable; }
    bool handlesTouches() const override { return isEditable || isSelectable; }
    bool canBecomeFirstResponder() const override;
    void didBecomeFirstResponder() override;
    void didResignFirstResponder() override;
    void touchesEnded(const QPointF& point) override;
    QSizeF contentSize() override;
    void layoutSubviews() override;
    void draw(QPainter& painter, const QRectF&) override { drawText(painter); }
    QSizeF sizeThatFits(const QSizeF& available) override;
    bool setAttribute(const QString& name, const QString& value) override;

protected:
    bool shouldChange(const UITextRange& range, const QString& replacement) override;
    void changed() override;
    void selectionChanged() override;
    void contentChanged() override;
    TextLayout textLayout() const override { return layoutFor(padding().inside(bounds()).width()); }
    QPointF textOrigin() const override { return {padding().left, padding().top}; }

private:
    void revealCaret();
    TextLayout layoutFor(double width) const;
    std::optional<QString> linkAt(const QPointF& point) const;

    bool revealsCaret = false;
};
