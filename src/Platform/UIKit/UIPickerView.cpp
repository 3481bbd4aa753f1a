#include "Platform/UIKit/UIPickerView.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UILabel.h"

#include <QPainter>

static const Registered<UIPickerView> registered;

static constexpr double rowHeight = 36;
static constexpr double turnTime = 0.25;

UIPickerView::UIPickerView() {
    setFrame({0, 0, 320, 216});
    setClipsToBounds(true);
    placeSubviewsMyself();
    addSubview(wheel);
}

void UIPickerView::setRows(const QStringList& titles) {
    for (const auto& label : labels) label->removeFromSuperview();
    labels.clear();
    for (const auto& title : titles) {
        const auto& label = labels.emplace_back(std::make_shared<UILabel>());
        label->setText(title);
        label->setTextAlignment(NSTextAlignment::Center);
        label->setClipsToBounds(true);
        wheel->addSubview(label);
    }
    selectRow(selected);
}

void UIPickerView::turnTo(double position) {
    this->position = position;
    const double top = (bounds().height() - rowHeight) / 2 - position * rowHeight;
    wheel->setFrame({0, top, bounds().width(), numberOfRows() * rowHeight});
    for (int i = 0; i < numberOfRows(); ++i)
        labels[size_t(i)]->setTextColor(std::abs(i - position) < 0.5 ? UIColor::black : UIColor::darkGray);
}

void UIPickerView::selectRow(int row, bool animated) {
    selected = std::clamp(row, 0, std::max(0, numberOfRows() - 1));
    UIView::animate(animated ? turnTime : 0, [this] { turnTo(selected); });
}

void UIPickerView::choose(double position) {
    selectRow(int(std::lround(position)), true);
    DispatchQueue::main().asyncAfter(turnTime, weakly(this, [this, choice = ++choices] {
                                         if (choice == choices && didSelectRow) didSelectRow(selected);
                                     }));
}

void UIPickerView::layoutSubviews() {
    for (int i = 0; i < numberOfRows(); ++i)
        labels[size_t(i)]->setFrame({0, i * rowHeight, bounds().width(), rowHeight});
    turnTo(position);
}

void UIPickerView::draw(QPainter& painter, const QRectF& bounds) {
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 20));
    painter.drawRoundedRect(QRectF(4, (bounds.height() - rowHeight) / 2, bounds.width() - 8, rowHeight), 8, 8);
}

void UIPickerView::touchesEnded(const QPointF& point) {
    choose(position + (point.y() - bounds().height() / 2) / rowHeight);
}

bool UIPickerView::canDrag(const QPointF& distance) const { return std::abs(distance.y()) > std::abs(distance.x()); }

void UIPickerView::dragBegan() {
    ++choices;
    dragStart = position;
}

void UIPickerView::dragMoved(const QPointF& distance) {
    turnTo(std::clamp(dragStart - distance.y() / rowHeight, -0.5, numberOfRows() - 0.5));
}

void UIPickerView::dragEnded(const QPointF& speed) { choose(position - speed.y() * turnTime / rowHeight); }

bool UIPickerView::scrolledByWheel(const QPointF& distance) {
    wheelRest += distance.y();
    const int rows = int(wheelRest / rowHeight);
    wheelRest -= rows * rowHeight;
    if (rows) choose(selected - rows);
    return true;
}
