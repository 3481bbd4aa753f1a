#pragma once

#include "Platform/UIKit/TextLayout.h"
#include "Platform/UIKit/UIView.h"

enum class UIKeyboardType { Default, NumberPad, ASCIICapable };
enum class UITextAutocapitalizationType { None, AllCharacters };

// Positions count UTF-16 units.
struct UITextRange {
    qsizetype start = 0, end = 0;
    qsizetype length() const { return end - start; }
    bool operator==(const UITextRange&) const = default;
};

// What fields and text views share: the text, its caret and selection, and the one way in which a user's edit gets in.
class UITextInput {
public:
    virtual ~UITextInput() = default;

    const QString& text() const { return content.string(); }
    // Puts the caret at the end. Text written by code asks nobody and raises nothing.
    void setText(const std::optional<QString>& text) { write({text.value_or("")}); }
    const UIFont& font() const { return textStyle.font; }
    void setFont(const std::optional<UIFont>& font);
    const UIColor& textColor() const { return color; }
    void setTextColor(const std::optional<UIColor>& color);
    NSTextAlignment textAlignment() const { return textStyle.alignment; }
    void setTextAlignment(NSTextAlignment alignment);

    UITextRange selectedTextRange() const { return {std::min(anchor, caret), std::max(anchor, caret)}; }
    void setSelectedTextRange(const UITextRange& range) { select(range.start, range.end); }
    std::optional<qsizetype> position(qsizetype from, qsizetype offset) const; // none outside the text

    // Edits as a user makes them: the delegate is asked before each.
    void insertText(const QString& typed) { type(selectedTextRange(), typed); }
    void deleteBackward();
    virtual void paste(const QString& text) { edit(selectedTextRange(), text); }

    UIKeyboardType keyboardType = UIKeyboardType::Default;
    UITextAutocapitalizationType autocapitalizationType = UITextAutocapitalizationType::None;
    bool isSecret = false; // input methods neither see nor learn what is typed
    // Shown at the bottom of the window while this has the focus.
    std::shared_ptr<UIView> inputView, inputAccessoryView;

    // As in Qt's own fields, what edits a text is no shortcut of the host's meanwhile.
    static bool comesBeforeShortcuts(const QKeyEvent& event);
    // The word that an input method is composing stays as it is, and the next one begins anew.
    void endComposing();

protected:
    explicit UITextInput(UIView& view) : view(view) {}

    virtual bool shouldChange(const UITextRange& range, const QString& replacement) = 0;
    virtual void changed() = 0; // by a user's edit
    virtual void returnPressed() { insertText("\n"); }
    virtual void selectionChanged() {}
    virtual void contentChanged() {} // by whomever
    // Where the text stands in the view.
    virtual TextLayout textLayout() const = 0;
    virtual QPointF textOrigin() const = 0;

    void write(const NSAttributedString& text);
    void edit(const UITextRange& range, const QString& replacement);
    void select(qsizetype anchor, qsizetype caret);
    NSAttributedString shownText() const; // with a line under what an input method is composing
    QRectF caretRect() const;
    void drawText(QPainter& painter);
    // The attributes that fields and text views have in common.
    bool setTextAttribute(const QString& name, const QString& value);

    bool handleKey(const QKeyEvent& event);
    void handleInputMethod(const QInputMethodEvent& event);
    Qt::InputMethodHints inputMethodHints() const;
    QVariant answerInputMethod(Qt::InputMethodQuery query) const;
    void placeCaret(const QPointF& point, bool extendsSelection);
    void beganEditing();
    void endedEditing();

    NSAttributedString content;
    TextStyle textStyle;
    UIColor color = UIColor::black;

private:
    enum class Step;
    struct Stroke;
    static const Stroke* stroke(const QKeyEvent& event); // none: it types, or does something else
    qsizetype destination(Step step) const;
    void type(const UITextRange& range, const QString& typed);
    void compose(const QString& word);
    void refresh();

    UIView& view;
    qsizetype anchor = 0, caret = 0;
    qsizetype composed = 0; // so much before the caret an input method may still change
};

// Gives a view its text input.
template <class Base> class TextInputView : public Base, public UITextInput {
public:
    TextInputView() : UITextInput(static_cast<UIView&>(*this)) {}

    bool isTextInput() const override { return true; }
    bool keyPressed(const QKeyEvent& event) override { return handleKey(event); }
    void inputMethod(const QInputMethodEvent& event) override { handleInputMethod(event); }
    QVariant inputMethodQuery(Qt::InputMethodQuery query) const override { return answerInputMethod(query); }
    void touchesBegan(const QPointF& point) override {
        Base::touchesBegan(point);
        if (this->isFirstResponder()) placeCaret(point, false);
    }
    void touchesMoved(const QPointF& point) override {
        if (this->isFirstResponder()) placeCaret(point, true);
    }
    void touchesEnded(const QPointF& point) override {
        Base::touchesEnded(point);
        if (this->isFirstResponder() || !this->pointInside(point)) return;
        if (this->becomeFirstResponder()) placeCaret(point, false);
    }
};
