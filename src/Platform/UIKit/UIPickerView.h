#pragma once

#include "Platform/UIKit/UIView.h"

class UILabel;

// A wheel of texts, one of which is chosen.
class UIPickerView : public UIView {
public:
    UIPickerView();

    void setRows(const QStringList& titles);
    int numberOfRows() const { return int(labels.size()); }
    int selectedRow() const { return selected; }
    void selectRow(int row, bool animated = false);

    // For a user's choice only, when the wheel has come to rest.
    std::function<void(int row)> didSelectRow;

    void layoutSubviews() override;
    void draw(QPainter& painter, const QRectF& bounds) override;
    bool handlesTouches() const override { return true; }
    void touchesEnded(const QPointF& point) override;
    bool canDrag(const QPointF& distance) const override;
    void dragBegan() override;
    void dragMoved(const QPointF& distance) override;
    void dragEnded(const QPointF& speed) override;
    bool scrolledByWheel(const QPointF& distance) override;

private:
    void turnTo(double position);
    void choose(double position); // the nearest row

    const std::shared_ptr<UIView> wheel = std::make_shared<UIView>();
    std::vector<std::shared_ptr<UILabel>> labels;
    int selected = 0;
    int choices = 0;
    double position = 0; // the row in the middle, or between two
    double dragStart = 0;
    double wheelRest = 0;
};
