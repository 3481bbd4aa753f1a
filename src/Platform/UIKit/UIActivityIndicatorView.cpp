/*
 * Draws a spinning wheel whose position comes from the main queue's clock, so its speed does not
 * depend on the frame rate. Starting and stopping switch the spinning and the visibility together,
 * and while it spins each drawn frame asks for the next.
 */
#include "Platform/UIKit/UIActivityIndicatorView.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QPainter>

static const Registered<UIActivityIndicatorView> registered;

UIActivityIndicatorView::UIActivityIndicatorView() {
    useIntrinsicSize();
    setHidden(true);
}

void UIActivityIndicatorView::awakeFromNib() {
    spins = true;
    // Replaces the hiding done by the constructor, so the file's attributes must have been read by
    // now.
    setHidden(hiddenInFile);
}

void UIActivityIndicatorView::startAnimating() {
    spins = true;
    setHidden(false);
}

void UIActivityIndicatorView::stopAnimating() {
    spins = false;
    setHidden(true);
}

void UIActivityIndicatorView::setColor(const UIColor& color) {
    tint = color;
    setNeedsDisplay();
}

// Eight spokes; the darkest moves on eight times a second.
void UIActivityIndicatorView::draw(QPainter& painter, const QRectF& bounds) {
    constexpr int spokes = 8;
    const double radius = std::min(bounds.width(), bounds.height()) / 2;
    const double width = radius * 0.22;
    // At 1.3 seconds this is 10 % 8 = 2: spoke 2 has age 0 and full colour, spoke 3 has age 7 and
    // 0.23 of it.
    const qint64 step = spins ? DispatchQueue::main().now() / (1'000'000'000 / spokes) % spokes : 0;
    painter.save();
    painter.translate(bounds.center());
    for (int spoke = 0; spoke < spokes; ++spoke) {
        const auto age = (step - spoke + spokes) % spokes;
        const auto color = tint.withAlphaComponent(tint.alpha * float(1 - 0.11 * double(age)));
        painter.setPen(QPen(color.color(), width, Qt::SolidLine, Qt::RoundCap));
        // The round cap adds half the width, so the tip ends exactly at the radius.
        painter.drawLine(QPointF(0, -radius * 0.5), QPointF(0, width / 2 - radius));
        painter.rotate(360.0 / spokes);
    }
    painter.restore();
    if (spins) requestNextFrame();
}

bool UIActivityIndicatorView::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UIActivityIndicatorView> attributes{
        {"color", [](auto& view, auto& value) { view.setColor(UIColor::named(value).value_or(view.tint)); }},
        {"hidden", [](auto& view, auto& value) { view.hiddenInFile = value == "true"; }},
    };
    // Names handled above do not reach the base class, so "hidden" is only noted until
    // awakeFromNib.
    return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
}
