/*
 * A tap that ends inside a cell selects it through its list; outside a list, cells take no
 * touches.
 */
#include "Platform/UIKit/ListCell.h"

#include "Platform/UIKit/ListView.h"

bool ListCell::handlesTouches() const { return dynamic_cast<const ListView*>(superview()); }

void ListCell::touchesEnded(const QPointF& point) {
    auto* list = dynamic_cast<ListView*>(superview());
    if (list && pointInside(point)) list->select(*this);
}
