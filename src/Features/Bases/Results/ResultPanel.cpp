/*
 * Finds the screen that a result panel lies on, tells whether the panel still matters, and puts it
 * up. The screen is looked up through the view tree on each call, so nothing has to be stored.
 */
#include "Features/Bases/Results/ResultPanel.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Services/NotificationNames.h"
#include "ZuvelaPay.h"

// Climbs to the nearest view with a controller. Null if there is none, or if it isn't a
// BaseViewController.
BaseViewController* ResultPanel::screenOf(const UIView& panel) {
    const UIView* view = &panel;
    while (view && !view->controller) view = view->superview();
    return view ? dynamic_cast<BaseViewController*>(view->controller) : nullptr;
}

bool ResultPanel::isLive(const UIView& panel) {
    const auto* screen = screenOf(panel);
    // Without a screen to ask, being in a window has to do.
    return screen ? screen->isOpen() : panel.window() != nullptr;
}

void ResultPanel::show(UIView& panel, UIView& parent) {
    parent.endEditing();
    parent.addSubview(shared(&panel));
    // Needs a parent, so it follows addSubview.
    panel.fillSuperview();

    if (Config::merchant() != MERCHANT::ZuvelaPay) return;
    NotificationCenter::defaultCenter().addObserver(
        shared(&panel), [&panel](const Notification&) { panel.removeFromSuperview(); }, NSNotificationName::zpNotify);
}
