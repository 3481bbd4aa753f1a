/*
 * Paints a linear gradient and, once `animateLocations` has set a sweep, works out the locations
 * from the main queue's clock at each painting.
 */
#include "Platform/UIKit/CAGradientLayer.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QPainter>

void CAGradientLayer::animateLocations(const std::vector<double>& from, const std::vector<double>& to, double seconds) {
    sweep = Sweep{from, to, seconds, DispatchQueue::main().now()};
    setNeedsDisplay();
}

std::vector<double> CAGradientLayer::currentLocations() const {
    if (!sweep) return places;
    const double seconds = double(DispatchQueue::main().now() - sweep->began) / 1e9;
    // The sweep starts over after its length: 5 seconds into one of 2 seconds, the remainder 1
    // gives progress 0.5.
    const double progress = std::fmod(seconds, sweep->seconds) / sweep->seconds;
    auto locations = sweep->from;
    for (size_t i = 0; i < locations.size() && i < sweep->to.size(); ++i)
        locations[i] += (sweep->to[i] - locations[i]) * progress;
    return locations;
}

void CAGradientLayer::draw(QPainter& painter, const QRectF& bounds) const {
    if (stops.empty()) return;
    const auto point = [&](const QPointF& unit) {
        return bounds.topLeft() + QPointF(unit.x() * bounds.width(), unit.y() * bounds.height());
    };
    QLinearGradient gradient(point(start), point(end));
    const auto locations = currentLocations();
    for (size_t i = 0; i < stops.size(); ++i) {
        // A colour without a location gets its even place: for three colours these are 0, 0.5 and
        // 1. A single one sits at 0, which avoids dividing by zero.
        const double even = stops.size() > 1 ? double(i) / double(stops.size() - 1) : 0;
        gradient.setColorAt(std::clamp(i < locations.size() ? locations[i] : even, 0.0, 1.0), stops[i].color());
    }
    painter.fillPath(outline(bounds), gradient);
    // Asked for while painting, so a layer that is no longer painted stops asking.
    if (sweep) UIView::requestNextFrame();
}
