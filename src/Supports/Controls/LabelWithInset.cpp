/*
 * Shrinks the rectangle in which a label draws its text by two margins, which a layout file can
 * set.
 */
#include "Supports/Controls/LabelWithInset.h"

static const Registered<LabelWithInset> registered;

void LabelWithInset::drawText(QPainter& painter, const QRectF& rect) {
    // adjusted() adds to each edge, hence the minus signs: margins of 8 across and 4 down turn 100
    // by 20 into 84 by 12, starting at (8, 4).
    UILabel::drawText(painter, rect.adjusted(insetHorizontal, insetVerical, -insetHorizontal, -insetVerical));
}

bool LabelWithInset::setAttribute(const QString& name, const QString& value) {
    static const Attributes<LabelWithInset> attributes{
        {"insetVerical", [](auto& label, auto& value) { label.insetVerical = value.toDouble(); }},
        {"insetHorizontal", [](auto& label, auto& value) { label.insetHorizontal = value.toDouble(); }},
    };
    return attributes.set(*this, name, value) || UILabel::setAttribute(name, value);
}
