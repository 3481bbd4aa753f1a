#pragma once

#include "Platform/UIKit/IndexPath.h"
#include "Platform/UIKit/UIView.h"

// A row of a table or an item of a collection. When it has left the screen it is used again for another one, and then
// keeps everything that filling it does not rewrite.
class ListCell : public UIView {
public:
    UIView* contentView() { return this; }
    virtual void prepareForReuse() {}

    bool isSelected() const { return selected; }
    virtual void setSelected(bool selected, bool /* animated */) { this->selected = selected; }

    // In a list, a tap on it selects it.
    bool handlesTouches() const override;
    void touchesEnded(const QPointF& point) override;

private:
    friend class ListView;
    IndexPath path;
    bool selected = false;
};
