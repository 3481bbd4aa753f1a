/*
 * Draws and edits one line of text on top of the shared text input, which calls back into
 * shouldChange(), textLayout() and textOrigin(). Drawing settles the horizontal offset in scrolled
 * and textOrigin() subtracts it, so that text, caret and touches agree. The weakly held delegate
 * is asked before user edits, clearing and the return action, and a missing one counts as consent.
 */
#include "Platform/UIKit/UITextField.h"

#include <QPainter>

static const Registered<UITextField> registered;

static const UIColor placeholderGray{0.6f, 0.6f, 0.63f};
static constexpr double clearButtonWidth = 28;

UITextField::UITextField() {
    textStyle.numberOfLines = 1;
    textStyle.lineBreakMode = NSLineBreakMode::TruncatingTail;
    setClipsToBounds(true);
    useIntrinsicSize();
}

// --- Placeholder and clear button

void UITextField::setPlaceholder(const std::optional<QString>& text) {
    setAttributedPlaceholder({text.value_or(""), hint.attributes(0)});
}

void UITextField::setAttributedPlaceholder(const NSAttributedString& text) {
    if (hint == text) return;
    hint = text;
    contentChanged();
    setNeedsDisplay();
}

void UITextField::setPlaceholderColor(const UIColor& color) {
    setAttributedPlaceholder({hint.string(), {.color = color}});
}

void UITextField::setClearButtonMode(ViewMode mode) {
    clearButtonMode = mode;
    setNeedsDisplay();
}

// An empty rectangle stands for a hidden button: it takes no width from the text, contains no
// point and stops the drawing. In bounds 200 wide, a shown button starts at 172.
QRectF UITextField::clearButtonRect() const {
    const bool isShown =
        clearButtonMode == ViewMode::Always || (clearButtonMode == ViewMode::WhileEditing && isFirstResponder());
    if (!isShown || text().isEmpty()) return {};
    return {bounds().width() - clearButtonWidth, 0, clearButtonWidth, bounds().height()};
}

QRectF UITextField::textRect() const {
    return padding().inside(bounds()).adjusted(0, 0, -clearButtonRect().width(), 0);
}

// --- Text

// Being edited, a long text scrolls instead of ending in dots.
TextLayout UITextField::textLayout() const {
    const double room = textRect().width();
    if (!isFirstResponder()) return TextLayout(shownText(), textStyle, room);
    // The layout is at least as wide as the whole text, so nothing is cut while editing, and at
    // least as wide as the room, so alignment still works for a short text.
    return TextLayout(shownText(), textStyle, std::max(room, TextLayout(shownText(), textStyle).size().width()));
}

QPointF UITextField::textOrigin() const {
    const auto rect = textRect();
    return {rect.left() - scrolled, rect.center().y() - textStyle.font.lineHeight() / 2};
}

double UITextField::baseline(const QSizeF& size) {
    return (size.height() - textStyle.font.lineHeight()) / 2 + TextLayout(content, textStyle).baseline();
}

QSizeF UITextField::sizeThatFits(const QSizeF&) {
    // The wider of text and placeholder counts, so the field doesn't shrink when a short text
    // takes the placeholder's place.
    const double width =
        std::max(TextLayout(content, textStyle).size().width(), TextLayout(hint, textStyle).size().width());
    return {std::ceil(width), std::ceil(textStyle.font.lineHeight())};
}

void UITextField::draw(QPainter& painter, const QRectF&) {
    const auto rect = textRect();
    // caretRect() already contains the old offset, so adding it back gives the caret's place
    // within the text. This has to come before scrolled changes.
    const double caret = caretRect().x() - rect.left() + scrolled;
    const double room = rect.width() - 2, width = TextLayout(content, textStyle).size().width();
    scrolled = std::min(scrolled, std::max(0.0, width - room)); // a text that has become shorter comes back
    // Moves only as far as the caret needs: with room 100 and offset 0, a caret at 180 gives 80,
    // and going back to 30 then gives 30. Without focus the text shows its beginning.
    scrolled = isFirstResponder() ? std::clamp(scrolled, std::max(0.0, caret - room), std::max(0.0, caret)) : 0;

    painter.save();
    painter.setClipRect(rect, Qt::IntersectClip);
    if (text().isEmpty()) TextLayout(hint, textStyle, rect.width()).draw(painter, textOrigin(), placeholderGray);
    drawText(painter);
    painter.restore();

    const auto button = clearButtonRect();
    if (button.isEmpty()) return;
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0xC4, 0xC4, 0xC8));
    painter.drawEllipse(button.center(), 8, 8);
    painter.setPen(QPen(Qt::white, 1.5, Qt::SolidLine, Qt::RoundCap));
    for (const double side : {-3, 3})
        painter.drawLine(button.center() + QPointF(-3, side), button.center() + QPointF(3, -side));
}

// --- Editing

bool UITextField::shouldChange(const UITextRange& range, const QString& replacement) {
    const auto asked = delegate.lock();
    return !asked || asked->textFieldShouldChangeCharacters(this, range, replacement);
}

void UITextField::paste(const QString& text) {
    // Breaks at the end go first, or they would turn into a trailing space: "one\r\ntwo\n" becomes
    // "one two".
    static const QRegularExpression lastBreak("[\r\n]+$"), breaks("[\r\n]+");
    TextInputView::paste(QString(text).remove(lastBreak).replace(breaks, " "));
}

void UITextField::returnPressed() {
    const auto asked = delegate.lock();
    if (!asked || asked->textFieldShouldReturn(this)) sendActions(EditingDidEndOnExit);
}

void UITextField::clear() {
    if (!becomeFirstResponder()) return;
    const auto asked = delegate.lock();
    if (asked && !asked->textFieldShouldClear(this)) return;
    // setText() neither asks nor reports, hence the separate question above and the event sent by
    // hand below.
    setText("");
    sendActions(EditingChanged);
}

void UITextField::touchesEnded(const QPointF& point) {
    if (clearButtonRect().contains(point)) return clear();
    TextInputView::touchesEnded(point);
}

void UITextField::didBecomeFirstResponder() {
    beganEditing();
    if (const auto told = delegate.lock()) told->textFieldDidBeginEditing(this);
    sendActions(EditingDidBegin);
}

void UITextField::didResignFirstResponder() {
    // Composing ends first, so a delegate that writes the text here doesn't meet a word still
    // under way.
    endedEditing();
    if (const auto told = delegate.lock()) {
        told->textFieldDidEndEditingWithReason(this, UITextFieldDelegate::EndReason::Committed);
        told->textFieldDidEndEditing(this);
    }
    sendActions(EditingDidEnd);
}

bool UITextField::setAttribute(const QString& name, const QString& value) {
    // A value missing from this table gives Never, the zero value of the enum.
    static const QHash<QString, ViewMode> modes{
        {"never", ViewMode::Never}, {"whileEditing", ViewMode::WhileEditing}, {"always", ViewMode::Always}};
    static const Attributes<UITextField> attributes{
        {"placeholder", [](auto& field, auto& value) { field.setPlaceholder(value); }},
        {"placeholderColor",
         [](auto& field, auto& value) { field.setPlaceholderColor(UIColor::named(value).value_or(UIColor::clear)); }},
        {"clearButton", [](auto& field, auto& value) { field.setClearButtonMode(modes.value(value)); }},
    };
    return setTextAttribute(name, value) || attributes.set(*this, name, value) || UIControl::setAttribute(name, value);
}
