/*
 * Gives the middle button a shadow and passes its taps to `didTapMenu`, if that is set.
 */
#include "Features/Home/Tabs/CustomTabBar.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIGestureRecognizer.h"

static const Registered<CustomTabBar> registered;

void CustomTabBar::awakeFromNib() {
    auto& layer = middleMenu->layer();
    layer.setShadowColor(UIColor::black);
    layer.setShadowOpacity(0.2f);
    layer.setShadowOffset({0, 0});
    layer.setShadowRadius(4);
    middleMenu->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] {
        if (didTapMenu) didTapMenu();
    })));
}

bool CustomTabBar::pointInside(const QPointF& point) const {
    // The button reaches beyond the bar's bounds. Without its frame here, a tap on that part would
    // miss the bar.
    return UITabBar::pointInside(point) || middleMenu->frame().contains(point);
}
