#pragma once

#include "Platform/UIKit/NSAttributedString.h"

#include <QRectF>
#include <limits>

class QPainter;
class QTextLine;

enum class NSLineBreakMode { WordWrapping, CharWrapping, Clipping, TruncatingTail };

// What holds for a text as a whole.
struct TextStyle {
    UIFont font = UIFont::systemFont(17);
    NSTextAlignment alignment = NSTextAlignment::Left;
    NSLineBreakMode lineBreakMode = NSLineBreakMode::WordWrapping;
    int numberOfLines = 0; // 0: any number

    // The attributes "font", "alignment", "lines" and "lineBreak" of layout files. False: unknown, or a bad value.
    bool setAttribute(const QString& name, const QString& value);
    bool operator==(const TextStyle&) const = default;
};

// A text laid out in lines of some width: the one engine that draws, measures and finds the tapped character. Equal
// texts in equal fonts share their lines, so making a layout again costs next to nothing.
class TextLayout {
public:
    static constexpr double anyWidth = std::numeric_limits<double>::infinity();

    TextLayout(const NSAttributedString& text, const TextStyle& style, double width = anyWidth);

    QSizeF size() const; // of the text alone, not rounded
    double baseline() const; // of the first line
    int lineCount() const;
    bool isTruncated() const;

    // Points and rectangles count from the top left corner of the box as wide as the layout.
    void draw(QPainter& painter, const QPointF& origin, const UIColor& color) const;
    qsizetype characterAt(const QPointF& point) const; // the nearest; -1 in an empty text
    qsizetype positionAt(const QPointF& point) const;  // where a caret put there stands
    QRectF caretRect(qsizetype position) const;
    std::vector<QRectF> selectionRects(qsizetype start, qsizetype end) const;

private:
    class Lines;
    double indent(const QTextLine& line) const;
    QTextLine lineAt(double y) const;

    std::shared_ptr<const Lines> lines;
    NSTextAlignment alignment;
    double width;
};
