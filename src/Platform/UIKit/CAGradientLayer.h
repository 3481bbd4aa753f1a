#pragma once

#include "Platform/UIKit/CALayer.h"

// A linear gradient between two points, which count from 0 to 1 over the layer's width and height.
class CAGradientLayer : public CALayer {
public:
    const std::vector<UIColor>& colors() const { return stops; }
    void setColors(const std::vector<UIColor>& colors) { change(stops, colors); }
    const std::vector<double>& locations() const { return places; } // empty: spread evenly
    void setLocations(const std::vector<double>& locations) { change(places, locations); }
    QPointF startPoint() const { return start; }
    void setStartPoint(const QPointF& point) { change(start, point); }
    QPointF endPoint() const { return end; }
    void setEndPoint(const QPointF& point) { change(end, point); }

    // Moves the locations from these to those, again and again, for as long as the layer shows.
    void animateLocations(const std::vector<double>& from, const std::vector<double>& to, double seconds);

protected:
    void draw(QPainter& painter, const QRectF& bounds) const override;

private:
    std::vector<double> currentLocations() const;

    struct Sweep {
        std::vector<double> from, to;
        double seconds;
        qint64 began;
    };

    std::vector<UIColor> stops;
    std::vector<double> places;
    QPointF start{0.5, 0}, end{0.5, 1};
    std::optional<Sweep> sweep;
};
