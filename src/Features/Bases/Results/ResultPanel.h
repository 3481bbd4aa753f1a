#pragma once

class BaseViewController;
class UIView;

// What the views have in common that lay a result over a screen.
namespace ResultPanel {

// Also while another screen covers it.
BaseViewController* screenOf(const UIView& panel);
// Neither has it been taken down nor has its screen closed.
bool isLive(const UIView& panel);

// Lays it over all of its parent. In the operator's app a pushed message takes it down; the screen deals with that.
void show(UIView& panel, UIView& parent);

}
