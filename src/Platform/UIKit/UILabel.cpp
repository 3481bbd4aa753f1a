#include "Platform/UIKit/UILabel.h"

#include <QPainter>

static const Registered<UILabel> registered;

static const UIFont& defaultFont() {
    static const auto font = UIFont::systemFont(17);
    return font;
}

UILabel::UILabel()
    : textStyle{.font = defaultFont(), .lineBreakMode = NSLineBreakMode::TruncatingTail, .numberOfLines = 1} {
    setUserInteractionEnabled(false);
    useIntrinsicSize();
}

template <class T> void UILabel::change(T& member, const T& value) {
    if (member == value) return;
    member = value;
    invalidateIntrinsicContentSize();
    setNeedsDisplay();
}

void UILabel::setText(const std::optional<QString>& text) { change(content, {text.value_or(QString())}); }

void UILabel::setAttributedText(const std::optional<NSAttributedString>& text) {
    change(content, text.value_or(NSAttributedString()));
}

void UILabel::setFont(const std::optional<UIFont>& font) { change(textStyle.font, font.value_or(defaultFont())); }
void UILabel::setNumberOfLines(int lines) { change(textStyle.numberOfLines, lines); }

void UILabel::setTextColor(const std::optional<UIColor>& color) {
    this->color = color.value_or(UIColor::black);
    setNeedsDisplay();
}

void UILabel::setTextAlignment(NSTextAlignment alignment) {
    textStyle.alignment = alignment;
    setNeedsDisplay();
}

void UILabel::setLineHeightMultiple(double multiple) {
    if (multiple > 0)
        setAttributedText(
            NSAttributedString(text(), {.lineHeightMultiple = multiple, .alignment = textStyle.alignment}));
}

// In a label that is too low for its text, the last line that fits ends with the dots.
TextLayout UILabel::layout(const QSizeF& size) const {
    const TextLayout whole(content, textStyle, size.width());
    const int fitting = int(whole.lineCount() * (size.height() + 2) / whole.size().height());
    if (whole.lineCount() <= 1 || fitting >= whole.lineCount()) return whole;
    auto cut = textStyle;
    cut.numberOfLines = std::max(1, fitting);
    return TextLayout(content, cut, size.width());
}

QSizeF UILabel::sizeThatFits(const QSizeF& available) {
    if (content.isEmpty()) return {0, 0};
    const auto size =
        TextLayout(content, textStyle, available.width() >= 0 ? available.width() : TextLayout::anyWidth).size();
    return {std::ceil(size.width()), std::ceil(size.height())};
}

static QPointF middle(const TextLayout& text, const QRectF& rect) {
    return rect.topLeft() + QPointF(0, (rect.height() - text.size().height()) / 2);
}

double UILabel::baseline(const QSizeF& size) {
    const auto rect = padding().inside({QPointF(), size});
    const auto text = layout(rect.size());
    return middle(text, rect).y() + text.baseline();
}

void UILabel::draw(QPainter& painter, const QRectF& bounds) {
    if (!content.isEmpty()) drawText(painter, padding().inside(bounds));
}

void UILabel::drawText(QPainter& painter, const QRectF& rect) {
    const auto text = layout(rect.size());
    text.draw(painter, middle(text, rect), color);
}

qsizetype UILabel::characterAt(const QPointF& point) const {
    const auto rect = padding().inside(bounds());
    const auto text = layout(rect.size());
    return text.characterAt(point - middle(text, rect));
}

bool UILabel::isTruncated() const {
    return !content.isEmpty() && layout(padding().inside(bounds()).size()).isTruncated();
}

bool UILabel::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UILabel> attributes{
        {"text", [](auto& label, auto& value) { label.setText(value); }},
        {"color", [](auto& label, auto& value) { label.setTextColor(UIColor::named(value)); }},
        {"lineHeightMultiple", [](auto& label, auto& value) { label.setLineHeightMultiple(value.toDouble()); }},
    };
    auto changed = textStyle;
    if (changed.setAttribute(name, value)) {
        change(textStyle, changed);
        return true;
    }
    return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
}
