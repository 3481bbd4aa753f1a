/*
 * Breaks attributed text into lines, cuts what does not fit, and answers drawing, measuring and
 * hit testing from the result. A layout first looks up the lines for unlimited width, and asks for
 * a set at its own width only when those are too wide. Lines sit in a cache, shared by equal keys,
 * and stay constant once built, so alignment and base colour are applied anew on each call.
 * Positions count in the text after cutting, and agree with the caller's text up to the dots.
 */
#include "Platform/UIKit/TextLayout.h"

#include <QCache>
#include <QPainter>
#include <QTextLayout>

namespace {

constexpr double unlimited = 1e6; // wider than any screen, and still exact in the units of the layout engine
// Takes up rounding in measured widths: a line of 100.03 still fits into 100, so a box given just
// the measured width does not wrap its text.
constexpr double tolerance = 0.05;

// What the lines depend on. Alignment and base colour come in when they are drawn.
struct Key {
    NSAttributedString text;
    UIFont font;
    NSLineBreakMode lineBreakMode;
    int numberOfLines;
    double width;
    bool operator==(const Key&) const = default;
};

// Line break mode and line count are left to the comparison. Equal keys still hash alike, which is
// what the table relies on; keys that differ only there merely collide.
size_t qHash(const Key& key, size_t seed = 0) {
    return qHashMulti(seed, key.text.string(), key.font.fontName(), key.font.pointSize(), key.width);
}

}

// An unknown word leaves the member as it was.
template <class T> static bool setWord(T& member, const QHash<QString, T>& words, const QString& word) {
    const auto found = words.find(word);
    if (found != words.end()) member = *found;
    return found != words.end();
}

bool TextStyle::setAttribute(const QString& name, const QString& value) {
    static const QHash<QString, NSTextAlignment> alignments{
        {"left", NSTextAlignment::Left}, {"center", NSTextAlignment::Center}, {"right", NSTextAlignment::Right}};
    static const QHash<QString, NSLineBreakMode> lineBreaks{{"word", NSLineBreakMode::WordWrapping},
                                                            {"character", NSLineBreakMode::CharWrapping},
                                                            {"clip", NSLineBreakMode::Clipping},
                                                            {"tail", NSLineBreakMode::TruncatingTail}};
    if (name == "alignment") return setWord(alignment, alignments, value);
    if (name == "lineBreak") return setWord(lineBreakMode, lineBreaks, value);
    if (name == "font") {
        const auto parsed = UIFont::parse(value);
        if (parsed) font = *parsed;
        return parsed.has_value();
    }
    // Stays false for a name not handled here as well, so one return covers a bad number and an
    // unknown attribute.
    bool isNumber = false;
    if (name == "lines") numberOfLines = value.toInt(&isNumber);
    return isNumber;
}

class TextLayout::Lines {
public:
    explicit Lines(const Key& key) : text(key.text) {
        // A text that is cut is laid out anew, up to where the dots begin.
        const auto cut = layOut(key);
        // Only tail truncation yields a cut; in the other modes the first pass stands.
        if (!cut) return;
        // The line above keeps its end, though the shorter word would now fit into it.
        if (cut->lineStart > 0 && text.string()[cut->lineStart - 1] == ' ')
            text.replace(cut->lineStart - 1, 1, QString(QChar::LineSeparator));
        text.replace(cut->end, text.length() - cut->end, QStringLiteral("…"));
        // One round is enough, so the result is ignored, even where the box is narrower than the
        // dots themselves.
        layOut(key);
    }

    NSAttributedString text;
    QTextLayout layout;
    QSizeF size{0, 0};
    bool truncated = false;

private:
    struct Cut {
        qsizetype lineStart;
        qsizetype end; // so that the dots fit into the last line
    };

    std::optional<Cut> layOut(const Key& key) {
        const auto& string = text.string();
        // The layout engine breaks lines at the separator, not at '\n'. One character replaces
        // one, so positions in the layout and in the text stay the same.
        layout.setText(QString(string).replace('\n', QChar::LineSeparator));
        layout.setFont(key.font.font());
        layout.setFormats(formats());
        layout.setCacheEnabled(true);
        QTextOption option;
        option.setWrapMode(key.lineBreakMode == NSLineBreakMode::CharWrapping
                               ? QTextOption::WrapAnywhere
                               : QTextOption::WrapAtWordBoundaryOrAnywhere);
        // Without this flag spaces at the end would be missing from the natural width, which
        // decides whether the text fits on unbroken lines.
        if (key.width == unlimited) option.setFlags(QTextOption::IncludeTrailingSpaces);
        layout.setTextOption(option);

        const bool cutsLastLine =
            key.lineBreakMode == NSLineBreakMode::TruncatingTail || key.lineBreakMode == NSLineBreakMode::Clipping;
        std::optional<Cut> cut;
        size = {0, 0};
        layout.beginLayout();
        for (int i = 0; !key.numberOfLines || i < key.numberOfLines; ++i) {
            auto line = layout.createLine();
            if (!line.isValid()) break;
            const bool isLast = i + 1 == key.numberOfLines;
            line.setLeadingIncluded(true);
            // The last line takes in the rest of its paragraph, so that its natural width shows
            // whether something sticks out. With two lines at width 100, the second may measure
            // 140 and is then cut; wrapped at 100 it would seem to fit.
            line.setLineWidth(isLast && cutsLastLine ? unlimited : key.width);
            place(line);
            if (!isLast) continue;
            const qsizetype next = line.textStart() + line.textLength();
            // Blank text after the last line does not count as cut: a final newline brings no
            // dots.
            const bool isCut = line.naturalTextWidth() > key.width + tolerance || !string.mid(next).trimmed().isEmpty();
            // Adds up over both passes, since the shortened text of the second one usually fits
            // and would reset the answer.
            truncated |= isCut;
            if (isCut && key.lineBreakMode == NSLineBreakMode::TruncatingTail)
                cut = {line.textStart(), cutEnd(line, key)};
        }
        layout.endLayout();
        return cut;
    }

    void place(QTextLine& line) {
        const qsizetype start = line.textStart();
        // The empty line after a final newline starts at the end of the text, where no character
        // is left, so it takes the attributes of the last one.
        const auto attributes = text.attributes(std::min<qsizetype>(start, text.length() - 1));
        // Looks at the text, not at the layout's copy: a separator that the constructor put in for
        // a space is no '\n' and gets no paragraph spacing.
        const bool beginsParagraph = start > 0 && text.string()[start - 1] == '\n';
        const double height = line.ascent() + line.descent() + std::max(0.0, line.leading());
        const double whole = height * attributes.lineHeightMultiple.value_or(1);
        const double above = beginsParagraph ? attributes.paragraphSpacing.value_or(0) : 0;
        // Extra line height goes above the glyphs, on the first line too. A height of 20 with a
        // multiple of 1.5 makes 30, and the line starts 10 further down.
        line.setPosition({0, size.height() + above + whole - height});
        size = {std::max(size.width(), line.naturalTextWidth()), size.height() + above + whole};
    }

    // Finds the character under the point where the dots must begin and cuts before it: at width
    // 100 with dots of 12, the one at 88 goes. Spaces before the cut go too. If the dots alone are
    // too wide, the whole line gives way to them.
    qsizetype cutEnd(const QTextLine& line, const Key& key) const {
        const double dots = QFontMetricsF(key.font.font()).horizontalAdvance(QStringLiteral("…"));
        qsizetype end = line.xToCursor(std::max(0.0, key.width - dots), QTextLine::CursorOnCharacter);
        while (end > line.textStart() && text.string()[end - 1].isSpace()) --end;
        return end;
    }

    // Runs carry only their ends, so each starts where the one before stopped: ends 5 and 12 give
    // ranges 0 to 5 and 5 to 12. Built anew for each pass, because cutting changes the runs.
    QList<QTextLayout::FormatRange> formats() const {
        QList<QTextLayout::FormatRange> formats;
        int start = 0;
        for (const auto& [end, attributes] : text.runs()) {
            QTextCharFormat format;
            if (attributes.font) format.setFont(attributes.font->font());
            if (attributes.color) format.setForeground(attributes.color->brush());
            if (attributes.underline) format.setFontUnderline(*attributes.underline);
            if (!format.isEmpty()) formats.append({start, int(end) - start, format});
            start = int(end);
        }
        return formats;
    }
};

TextLayout::TextLayout(const NSAttributedString& text, const TextStyle& style, double width)
    : alignment(style.alignment), width(width) {
    // Never freed: what it holds would outlive the application's fonts.
    static auto& cache = *new QCache<Key, std::shared_ptr<const Lines>>(4000);
    const auto find = [&](double width) {
        const Key key{text, style.font, style.lineBreakMode, style.numberOfLines, width};
        if (const auto* known = cache.object(key)) return *known;
        const auto made = std::make_shared<const Lines>(key);
        // The cache owns this handle and deletes it when the entry drops out; layouts that copied
        // the pointer keep the lines alive.
        cache.insert(key, new std::shared_ptr<const Lines>(made));
        return made;
    };
    // A text 120 wide thus shares one entry between boxes of 200 and 300. With anyWidth the test
    // below never holds.
    lines = find(unlimited);
    if (lines->size.width() > width + tolerance) lines = find(std::max(0.0, width));
}

QSizeF TextLayout::size() const { return lines->size; }

double TextLayout::baseline() const {
    const auto line = lines->layout.lineAt(0);
    return line.y() + line.ascent();
}

int TextLayout::lineCount() const { return lines->layout.lineCount(); }

bool TextLayout::isTruncated() const { return lines->truncated; }

// The alignment at the line's first character wins over that of the style. A line of 60 in a width
// of 100 moves by 20 when centred and by 40 at the right. Without a fixed width, the widest line
// sets the room.
double TextLayout::indent(const QTextLine& line) const {
    const auto own = lines->text.attributes(line.textStart()).alignment.value_or(alignment);
    if (own == NSTextAlignment::Left) return 0;
    const double room = width == anyWidth ? lines->size.width() : width;
    return (room - line.naturalTextWidth()) * (own == NSTextAlignment::Center ? 0.5 : 1);
}

void TextLayout::draw(QPainter& painter, const QPointF& origin, const UIColor& color) const {
    // Reaches only runs without a colour; a foreground set in their format wins over the pen.
    painter.setPen(QPen(color.brush(), 0));
    for (int i = 0; i < lineCount(); ++i) {
        const auto line = lines->layout.lineAt(i);
        line.draw(&painter, origin + QPointF(indent(line), 0));
    }
}

// With tops at 0, 24 and 48, a y of 30 finds the second line. Points above the text find the first
// line, points below it the last.
QTextLine TextLayout::lineAt(double y) const {
    int i = 0;
    while (i + 1 < lineCount() && lines->layout.lineAt(i + 1).y() <= y) ++i;
    return lines->layout.lineAt(i);
}

qsizetype TextLayout::characterAt(const QPointF& point) const {
    if (lines->text.isEmpty()) return -1;
    const auto line = lineAt(point.y());
    // A point right of the line would give the position behind it; this holds the answer to the
    // line's own last character.
    const int last = line.textStart() + std::max(0, line.textLength() - 1);
    return std::min(last, line.xToCursor(point.x() - indent(line), QTextLine::CursorOnCharacter));
}

// Unlike characterAt, this finds the nearest gap, so the right half of a character gives the
// position after it.
qsizetype TextLayout::positionAt(const QPointF& point) const {
    const auto line = lineAt(point.y());
    return line.xToCursor(point.x() - indent(line));
}

QRectF TextLayout::caretRect(qsizetype position) const {
    auto line = lines->layout.lineForTextPosition(int(std::clamp<qsizetype>(position, 0, lines->text.length())));
    // Text beyond the permitted number of lines belongs to no line when it was not cut off; its
    // caret goes to the last one.
    if (!line.isValid()) line = lines->layout.lineAt(lineCount() - 1);
    return {line.cursorToX(int(position)) + indent(line), line.y(), 0, line.ascent() + line.descent()};
}

std::vector<QRectF> TextLayout::selectionRects(qsizetype start, qsizetype end) const {
    std::vector<QRectF> rects;
    for (int i = 0; i < lineCount(); ++i) {
        const auto line = lines->layout.lineAt(i);
        const int from = int(std::max<qsizetype>(start, line.textStart()));
        const int to = int(std::min<qsizetype>(end, line.textStart() + line.textLength()));
        if (from >= to) continue;
        const double left = line.cursorToX(from), right = line.cursorToX(to);
        rects.emplace_back(left + indent(line), line.y(), right - left, line.ascent() + line.descent());
    }
    return rects;
}
