#pragma once

#include "Platform/UIKit/UIBezierPath.h"
#include "Platform/UIKit/UIView.h"

// These go by the size that the view has now, and don't follow it. In a layout file every view knows the first three as
// attributes, such as circle="true".
void setCircle(UIView& view);
void setShadow(UIView& view); // of a card as wide as the screen without its margins, and as high as the view
void setShadowFullWidth(UIView& view);

// A tenth of that colour, evenly all around. It follows the view's size.
void setFaintShadow(UIView& view, const UIColor& color, double radius);

// Masks the view, with these UIRectCorners rounded.
void customRoundCorners(UIView& view, int corners, double radius);

// Lays a white card with a soft shadow over the subviews, as wide as the screen without its margins. Each call adds
// one; the caller may remove it.
std::shared_ptr<UIView> dropShadow(UIView& view);

// A band of light that sweeps over the view while it is loading. Off takes away any mask.
void setShimmering(UIView& view, bool isShimmering);
