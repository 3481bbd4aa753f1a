/*
 * Gives a view class a gradient layer and keeps the gradient's colours, locations and direction in
 * fields. Each setter stores its value through set() and then sends the whole group it belongs to,
 * colours, locations or points, to the layer; setAttribute() leads the names in a layout file to
 * the same setters. Construction sends nothing, so a group reaches the layer only with its first
 * setter, or when a subclass calls updateColors().
 */
#pragma once

#include "Platform/UIKit/CAGradientLayer.h"
#include "Supports/Theme/GradientPoints.h"

// A view of that class, filled with a linear gradient between two colours.
template <class View> class GradientFilled : public View {
public:
    void setStartColor(const UIColor& color) { set(startColor, color, &GradientFilled::updateColors); }
    void setEndColor(const UIColor& color) { set(endColor, color, &GradientFilled::updateColors); }
    void setStartLocation(double location) { set(startLocation, location, &GradientFilled::updateLocations); }
    void setEndLocation(double location) { set(endLocation, location, &GradientFilled::updateLocations); }
    // Downwards, unless a mode or an angle says otherwise. With an angle the modes don't count.
    void setHorizontalMode(bool isOn) { set(horizontalMode, isOn, &GradientFilled::updatePoints); }
    void setDiagonalMode(bool isOn) { set(diagonalMode, isOn, &GradientFilled::updatePoints); }
    // 0 stands for no angle and gives the direction back to the modes.
    void setAngleInDegs(int angle) { set(angleInDegs, angle, &GradientFilled::updatePoints); }

    bool setAttribute(const QString& name, const QString& value) override {
        // Static, so that the lambdas in the table can use it without a capture. An unknown colour
        // name gives clear.
        static const auto color = [](const QString& value) { return UIColor::named(value).value_or(UIColor::clear); };
        static const Attributes<GradientFilled> attributes{
            {"startColor", [](auto& view, auto& value) { view.setStartColor(color(value)); }},
            {"endColor", [](auto& view, auto& value) { view.setEndColor(color(value)); }},
            {"startLocation", [](auto& view, auto& value) { view.setStartLocation(value.toDouble()); }},
            {"endLocation", [](auto& view, auto& value) { view.setEndLocation(value.toDouble()); }},
            {"horizontalMode", [](auto& view, auto& value) { view.setHorizontalMode(value == "true"); }},
            {"diagonalMode", [](auto& view, auto& value) { view.setDiagonalMode(value == "true"); }},
            {"angleInDegs", [](auto& view, auto& value) { view.setAngleInDegs(value.toInt()); }},
        };
        return attributes.set(*this, name, value) || View::setAttribute(name, value);
    }

protected:
    // gradientLayer() casts without a check, so an override must return a CAGradientLayer too.
    std::shared_ptr<CALayer> makeLayer() override { return std::make_shared<CAGradientLayer>(); }
    // Both colours go together: setting only the start to red gives red to white.
    void updateColors() { gradientLayer().setColors({startColor, endColor}); }

private:
    // The member is assigned first, since the update reads it from the view.
    template <class T> void set(T& member, const T& value, void (GradientFilled::*update)()) {
        member = value;
        (this->*update)();
    }
    CAGradientLayer& gradientLayer() { return static_cast<CAGradientLayer&>(this->layer()); }
    void updateLocations() { gradientLayer().setLocations({startLocation, endLocation}); }
    void updatePoints() {
        // Indexed by horizontal, then diagonal: down from the top middle, from the top left
        // corner, rightwards from the left middle, from the top right corner.
        static constexpr QPointF starts[2][2] = {{{0.5, 0}, {0, 0}}, {{0, 0.5}, {1, 0}}};
        const auto start =
            angleInDegs ? startAndEndPointsFrom(angleInDegs).first : starts[horizontalMode][diagonalMode];
        gradientLayer().setStartPoint(start);
        // The end is the start mirrored through the centre (0.5, 0.5): (0.5, 0) leads to (0.5, 1),
        // and (1, 0) to (0, 1). So only the first point of an angle's pair is needed.
        gradientLayer().setEndPoint(QPointF(1, 1) - start);
    }

    UIColor startColor = UIColor::black, endColor = UIColor::white;
    // Sent as a pair as well: setting only the start to 0.2 makes the layer's locations 0.2 and
    // 0.95.
    double startLocation = 0.05, endLocation = 0.95;
    bool horizontalMode = false, diagonalMode = false;
    int angleInDegs = 0;
};
