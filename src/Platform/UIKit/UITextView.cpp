/*
 * Shows and edits text of many lines in a scrolling view, and opens links where the text can't be
 * edited. The delegate is asked before editing begins and before each user edit. A moved caret
 * only leaves a request in revealsCaret; the next layoutSubviews() carries it out by scrolling,
 * once the text has its new layout.
 */
#include "Platform/UIKit/UITextView.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIApplication.h"

static const Registered<UITextView> registered;

UITextView::UITextView() { useIntrinsicSize(); }

// --- Layout

TextLayout UITextView::layoutFor(double width) const {
    const auto shown = shownText();
    auto text = shown;
    qsizetype start = 0;
    // Goes through the untouched copy while changing the other, so the runs stay as they were. A
    // run gives only its end, so start is carried along: ends of 5 and 9 make the second run 5 to
    // 9.
    for (const auto& run : shown.runs()) {
        if (run.attributes.link) text.addAttributes(linkTextAttributes, start, run.end - start);
        start = run.end;
    }
    return TextLayout(text, textStyle, width);
}

QSizeF UITextView::sizeThatFits(const QSizeF& available) {
    // A negative width means that there is no limit. Rounding up keeps a fraction from being cut
    // off.
    const auto size = layoutFor(available.width() >= 0 ? available.width() : TextLayout::anyWidth).size();
    return {std::ceil(size.width()), std::ceil(size.height())};
}

QSizeF UITextView::contentSize() {
    return {bounds().width(), textLayout().size().height() + padding().top + padding().bottom};
}

void UITextView::contentChanged() {
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void UITextView::layoutSubviews() {
    TextInputView::layoutSubviews();
    // The request is used up even without focus, so a later layout pass doesn't pull back a view
    // that the user has scrolled.
    if (!std::exchange(revealsCaret, false) || !isFirstResponder()) return;
    const auto caret = caretRect(), shown = bounds();
    // Scrolls as little as possible: with a height of 100, an offset of 0 and a caret from 130 to
    // 150, the result is 50. The maximum keeps the limits in order when the caret is taller than
    // the view.
    const double y = std::clamp(shown.top(), caret.bottom() - shown.height(),
                                std::max(caret.top(), caret.bottom() - shown.height()));
    if (y != shown.top()) setContentOffset({0, y});
}

// --- Editing

bool UITextView::canBecomeFirstResponder() const {
    const auto asked = delegate.lock();
    return isEditable && (!asked || asked->textViewShouldBeginEditing(const_cast<UITextView*>(this)));
}

bool UITextView::shouldChange(const UITextRange& range, const QString& replacement) {
    const auto asked = delegate.lock();
    return isEditable && (!asked || asked->textViewShouldChangeText(this, range, replacement));
}

void UITextView::changed() {
    if (const auto told = delegate.lock()) told->textViewDidChange(this);
    NotificationCenter::defaultCenter().post(textDidChangeNotification, shared_from_this());
}

void UITextView::revealCaret() {
    revealsCaret = true;
    setNeedsLayout();
}

void UITextView::selectionChanged() {
    revealCaret();
    // During an edit this comes before changed(), so the delegate hears of the selection first and
    // of the text afterwards.
    if (const auto told = delegate.lock()) told->textViewDidChangeSelection(this);
}

void UITextView::didBecomeFirstResponder() {
    beganEditing();
    revealCaret();
    if (const auto told = delegate.lock()) told->textViewDidBeginEditing(this);
}

void UITextView::didResignFirstResponder() {
    endedEditing();
    if (const auto told = delegate.lock()) told->textViewDidEndEditing(this);
}

// --- Links

std::optional<QString> UITextView::linkAt(const QPointF& point) const {
    const auto layout = textLayout();
    const auto index = layout.characterAt(point);
    for (const auto& rect : layout.selectionRects(index, index + 1))
        if (rect.contains(point)) return content.attributes(index).link;
    return std::nullopt;
}

void UITextView::touchesEnded(const QPointF& point) {
    // In an editable text a touch on a link places the caret instead.
    const auto link = isEditable || !isSelectable ? std::nullopt : linkAt(point);
    if (!link) return TextInputView::touchesEnded(point);
    const auto asked = delegate.lock();
    // A refused link ends the touch as well: the view takes no focus from it.
    if (!asked || asked->textViewShouldInteractWith(this, *link)) UIApplication::shared().openTextLink(URL(*link));
}

bool UITextView::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UITextView> attributes{
        {"editable", [](auto& view, auto& value) { view.isEditable = value == "true"; }},
        {"selectable", [](auto& view, auto& value) { view.isSelectable = value == "true"; }},
    };
    // The first table that knows the name wins, and the scroll view gets what is left.
    return setTextAttribute(name, value) || attributes.set(*this, name, value) ||
           UIScrollView::setAttribute(name, value);
}
