/*
 * Keeps a text and its formatting in step while either is edited, and builds both from HTML. A run
 * stores only its end and starts where the one before ends, so runs stay in ascending order and
 * the last one ends with the text; a text without formatting has none. `addAttributes` cuts runs
 * at the borders of its range before it merges, while `fromHTML` lets Qt parse, appends fragment
 * by fragment and then lays the paragraph attributes over each block.
 */
#include "Platform/UIKit/NSAttributedString.h"

#include <QTextBlock>
#include <QTextDocument>
#include <QTextList>

// A field that isn't listed here is lost from `base` when attributes are merged. An `underline` of
// false counts as present and wins over true in `base`.
TextAttributes TextAttributes::over(const TextAttributes& base) const {
    auto result = *this;
    const auto fill = [&](auto member) {
        if (!(result.*member)) result.*member = base.*member;
    };
    fill(&TextAttributes::font);
    fill(&TextAttributes::color);
    fill(&TextAttributes::underline);
    fill(&TextAttributes::link);
    fill(&TextAttributes::lineHeightMultiple);
    fill(&TextAttributes::paragraphSpacing);
    fill(&TextAttributes::alignment);
    return result;
}

NSAttributedString::NSAttributedString(const QString& string, const TextAttributes& attributes) : text(string) {
    addAttributes(attributes, 0, text.size());
}

TextAttributes NSAttributedString::attributes(qsizetype index) const {
    for (const auto& run : ranges)
        if (index < run.end) return index < 0 ? TextAttributes() : run.attributes;
    return {};
}

// With runs that end at 5 and 10, position 7 makes the ends 5, 7, 10 and returns 2; both halves
// keep their attributes. Position 5 is a border already and returns 1. Position 10 returns 2, the
// count of runs, which serves as an exclusive end.
size_t NSAttributedString::split(qsizetype position) {
    size_t i = 0;
    while (i < ranges.size() && ranges[i].end <= position)
        ++i;
    const qsizetype start = i ? ranges[i - 1].end : 0;
    if (i == ranges.size() || start == position) return i;
    ranges.insert(ranges.begin() + qsizetype(i), {position, ranges[i].attributes});
    return i + 1;
}

void NSAttributedString::addAttributes(const TextAttributes& attributes, qsizetype location, qsizetype length) {
    const qsizetype start = std::clamp<qsizetype>(location, 0, text.size());
    const qsizetype end = std::clamp<qsizetype>(length, 0, text.size() - start) + start;
    if (start == end || attributes == TextAttributes()) return;
    if (ranges.empty()) ranges.push_back({text.size(), {}});
    // The start goes first: a split at the end inserts behind `first` and leaves it valid, whereas
    // the other order could leave `last` one short.
    const size_t first = split(start), last = split(end);
    for (size_t i = first; i < last; ++i)
        ranges[i].attributes = attributes.over(ranges[i].attributes);
}

void NSAttributedString::append(const NSAttributedString& other) {
    const qsizetype start = text.size();
    // Once one side has runs, the joined text needs them throughout, so plain text on either side
    // gets a run without attributes.
    if (ranges.empty() && !other.ranges.empty() && start) ranges.push_back({start, {}});
    text += other.text;
    for (const auto& run : other.ranges)
        ranges.push_back({run.end + start, run.attributes});
    if (!ranges.empty() && other.ranges.empty() && !other.isEmpty()) ranges.push_back({text.size(), {}});
}

void NSAttributedString::replace(qsizetype location, qsizetype length, const QString& replacement) {
    const qsizetype start = std::clamp<qsizetype>(location, 0, text.size());
    const qsizetype end = std::clamp<qsizetype>(length, 0, text.size() - start) + start;
    text.replace(start, end - start, replacement);
    if (ranges.empty()) return;
    const qsizetype growth = replacement.size() - (end - start);
    // With ends 5 and 10, replacing 4 units from 3 by 2 others gives a growth of -2: the end at 5
    // lies inside and falls back to 3, the one at 10 becomes 8. An insertion at 5 stretches the
    // run that ends there.
    for (auto& run : ranges) {
        if (run.end >= end && run.end >= start)
            run.end += growth;
        else if (run.end > start)
            run.end = start;
    }
    qsizetype before = 0;
    // A run that has shrunk to nothing ends no later than the one before it. If the whole text
    // goes, so do all runs.
    std::erase_if(ranges, [&](const Run& run) { return std::exchange(before, std::max(before, run.end)) >= run.end; });
}

// --- HTML

namespace {

class ClosedDocument : public QTextDocument {
    QVariant loadResource(int, const QUrl&) override { return {}; }
};

UIFont fontOf(const QTextCharFormat& format) {
    const auto font = format.font();
    // Points become pixels at 96 per inch: 12 points are 16 pixels.
    const double size = font.pixelSize() > 0 ? font.pixelSize() : font.pointSizeF() * 4 / 3;
    const auto family = font.families().value(0);
    const QString weight = font.weight() > QFont::Medium ? "Bold" : font.weight() == QFont::Medium ? "Medium" : "";
    const QString face = weight + (font.italic() ? "Italic" : weight.isEmpty() ? "Regular" : "");
    if (face == "Regular")
        if (const auto named = UIFont::named(family, size)) return *named;
    // A family `Some-Light` in bold italic is looked up as `Some-BoldItalic`.
    const auto found = UIFont::named(family.section('-', 0, 0) + '-' + face, size);
    return found ? *found : UIFont::named("KoHo-" + face, size).value_or(UIFont::systemFont(size));
}

TextAttributes attributesOf(const QTextCharFormat& format) {
    TextAttributes attributes{.font = fontOf(format)};
    if (format.foreground().style() != Qt::NoBrush) attributes.color = format.foreground().color();
    if (format.fontUnderline()) attributes.underline = true;
    if (format.isAnchor() && !format.anchorHref().isEmpty()) attributes.link = format.anchorHref();
    return attributes;
}

TextAttributes attributesOf(const QTextBlockFormat& format, double spacing) {
    TextAttributes attributes;
    if (spacing > 0) attributes.paragraphSpacing = spacing;
    if (format.lineHeightType() == QTextBlockFormat::ProportionalHeight && format.lineHeight() > 0)
        attributes.lineHeightMultiple = format.lineHeight() / 100;
    if (format.alignment() & Qt::AlignHCenter) attributes.alignment = NSTextAlignment::Center;
    if (format.alignment() & Qt::AlignRight) attributes.alignment = NSTextAlignment::Right;
    return attributes;
}

QString bullet(const QTextBlock& block) {
    const auto* list = block.textList();
    if (!list) return {};
    const auto number = list->itemText(block);
    // Qt's list styles are negative: the disc is -1, decimal is -4, and letters and roman numbers
    // lie below that.
    const bool isNumbered = list->format().style() <= QTextListFormat::ListDecimal;
    return QString(4 * (list->format().indent() - 1), ' ') + (isNumbered ? number : QStringLiteral("•")) + ' ';
}

}

NSAttributedString NSAttributedString::fromHTML(const QString& html, const UIFont& font) {
    ClosedDocument document;
    document.setDefaultFont(font.font());
    document.setHtml(html);
    NSAttributedString result;
    double marginAbove = 0;
    for (auto block = document.begin(); block.isValid(); block = block.next()) {
        // Added before `start` is taken, so the line break stays outside the paragraph's
        // attributes.
        if (block != document.begin()) result.append({"\n", {.font = font}});
        const qsizetype start = result.length();
        if (const auto mark = bullet(block); !mark.isEmpty()) result.append({mark, attributesOf(block.charFormat())});
        for (auto piece = block.begin(); !piece.atEnd(); ++piece) {
            const auto fragment = piece.fragment();
            if (fragment.charFormat().isImageFormat()) continue;
            auto text = fragment.text().replace(QChar::LineSeparator, '\n');
            result.append({text, attributesOf(fragment.charFormat())});
        }
        const auto format = block.blockFormat();
        // Adjoining margins collapse into the larger one: 12 below and 8 above make 12. The length
        // reaches past the block and is clamped.
        result.addAttributes(attributesOf(format, std::max(marginAbove, format.topMargin())), start, result.length());
        marginAbove = format.bottomMargin();
    }
    return result;
}
