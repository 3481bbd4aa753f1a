/*
 * Rounds, shades, masks and shimmers views by setting properties of their layers, and offers three
 * of the setters to layout files by name. Sizes are read at the call, so the view must be laid out
 * first. Rounded corners and the shimmer share the layer's one mask: the later call replaces the
 * earlier.
 */
#include "Supports/Extensions/UIView+Appearance.h"

#include "Platform/UIKit/CAGradientLayer.h"
#include "Platform/UIKit/CAShapeLayer.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIWindow.h"

// Leaves 16 points on either side: 358 on a screen of 390.
static double cardWidth() { return UIWindow::mainBounds().width() - 32; }

// Makes a circle of a square view only: 40 by 40 gets a radius of 20.
void setCircle(UIView& view) { view.layer().setCornerRadius(view.bounds().width() / 2); }

static void castShadow(UIView& view, double width) {
    auto& layer = view.layer();
    // A layer that clips to its bounds would cut off its own shadow.
    layer.setMasksToBounds(false);
    layer.setShadowColor(UIColor::black);
    layer.setShadowOffset({3, 3});
    layer.setShadowOpacity(0.1f);
    layer.setShadowRadius(5);
    // Takes the corner radius that the layer has now, so round the corners before casting the
    // shadow.
    layer.setShadowPath(UIBezierPath({0, 0, width, view.bounds().height()}, layer.cornerRadius()));
    // The fill moves from the view to its layer. If the view is clear already, the layer keeps the
    // colour it has.
    if (view.backgroundColor().isClear()) return;
    layer.setBackgroundColor(view.backgroundColor());
    view.setBackgroundColor(UIColor::clear);
}

void setShadow(UIView& view) { castShadow(view, cardWidth()); }
void setShadowFullWidth(UIView& view) { castShadow(view, UIWindow::mainBounds().width()); }

// Sets no shadow path; one left by castShadow stays in force.
void setFaintShadow(UIView& view, const UIColor& color, double radius) {
    auto& layer = view.layer();
    layer.setShadowColor(color);
    layer.setShadowOpacity(0.1f);
    layer.setShadowOffset({0, 0});
    layer.setShadowRadius(radius);
}

void customRoundCorners(UIView& view, int corners, double radius) {
    const auto mask = std::make_shared<CAShapeLayer>();
    mask->setPath(UIBezierPath(view.bounds(), radius, corners));
    view.layer().setMask(mask);
}

std::shared_ptr<UIView> dropShadow(UIView& view) {
    const auto card = std::make_shared<UIView>(QRectF(0, 0, cardWidth(), view.bounds().height()));
    // The card lies above the earlier subviews, so it must let touches through to them.
    card->setUserInteractionEnabled(false);
    card->setBackgroundColor(UIColor::white);
    auto& layer = card->layer();
    layer.setCornerRadius(16);
    layer.setShadowColor({0.325f, 0.349f, 0.565f, 0.07f});
    layer.setShadowOpacity(1);
    layer.setShadowRadius(25);
    layer.setShadowOffset({0, 8});
    view.addSubview(card);
    return card;
}

void setShimmering(UIView& view, bool isShimmering) {
    if (!isShimmering) return view.layer().setMask(nullptr);
    const auto size = view.bounds().size();
    const auto dimmed = UIColor::white.withAlphaComponent(0.75f);
    const auto band = std::make_shared<CAGradientLayer>();
    // Three times as wide as the view, which sees the middle third. For a width of 100 the layer
    // spans -100 to 200, and the band runs from about -100..-40 to 140..200, out of sight at both
    // ends.
    band->setFrame({-size.width(), 0, 3 * size.width(), 3 * size.height()});
    band->setColors({dimmed, UIColor::white, dimmed});
    band->setStartPoint({0, 0.4});
    band->setEndPoint({1, 0.6});
    band->animateLocations({0, 0.1, 0.2}, {0.8, 0.9, 1}, 1.25);
    view.layer().setMask(band);
}

static const bool attributesAreKnown = [] {
    LayoutFile::addAttribute("circle", setCircle);
    LayoutFile::addAttribute("shadow", setShadow);
    LayoutFile::addAttribute("shadowFullWidth", setShadowFullWidth);
    return true;
}();
