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

double UIPickerView::topFor(int row) const { return (bounds().height() - rowHeight) / 2 - row * rowHeight; }

int UIPickerView::rowFor(double top) const {
    return std::clamp(int(std::lround((topFor(0) - top) / rowHeight)), 0, std::max(0, numberOfRows() - 1));
}

void UIPickerView::moveTo(double top) {
    wheel->setFrame({0, top, bounds().width(), numberOfRows() * rowHeight});
    const int middle = rowFor(top);
    for (int i = 0; i < numberOfRows(); ++i)
        labels[size_t(i)]->setTextColor(i == middle ? UIColor::black : UIColor::lightGray);
}

void UIPickerView::selectRow(int row, bool animated) {
    selected = std::clamp(row, 0, std::max(0, numberOfRows() - 1));
    UIView::animate(animated ? turnTime : 0, [this] { moveTo(topFor(selected)); });
}

void UIPickerView::choose(int row) {
    selectRow(row, true);
    DispatchQueue::main().asyncAfter(turnTime, weakly(this, [this, choice = ++choices] {
                                         if (choice == choices && didSelectRow) didSelectRow(selected);
                                     }));
}

void UIPickerView::layoutSubviews() {
    for (int i = 0; i < numberOfRows(); ++i)
        labels[size_t(i)]->setFrame({0, i * rowHeight, bounds().width(), rowHeight});
    moveTo(topFor(selected));
}

void UIPickerView::draw(QPainter& painter, const QRectF& bounds) {
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0, 0, 0, 20));
    painter.drawRoundedRect(QRectF(4, topFor(0), bounds.width() - 8, rowHeight), 8, 8);
}

void UIPickerView::touchesEnded(const QPointF& point) {
    choose(rowFor(wheel->frame().y() - point.y() + bounds().height() / 2));
}

bool UIPickerView::canDrag(const QPointF& distance) const { return std::abs(distance.y()) > std::abs(distance.x()); }

void UIPickerView::dragBegan() {
    ++choices;
    dragStart = wheel->frame().y();
}

void UIPickerView::dragMoved(const QPointF& distance) {
    moveTo(std::clamp(dragStart + distance.y(), topFor(numberOfRows()), topFor(-1)));
}

void UIPickerView::dragEnded(const QPointF& speed) { choose(rowFor(wheel->frame().y() + speed.y() * turnTime)); }

bool UIPickerView::scrolledByWheel(const QPointF& distance) {
    wheelRest += distance.y();
    const int rows = int(wheelRest / rowHeight);
    wheelRest -= rows * rowHeight;
    if (rows) choose(selected - rows);
    return true;
}
