#pragma once

#include "Platform/UIKit/UIColor.h"
#include "Platform/UIKit/UIFont.h"

#include <vector>

enum class NSTextAlignment { Left, Center, Right };

// How a range of a text differs from the rest; what is absent follows the view that shows it.
struct TextAttributes {
    std::optional<UIFont> font;
    std::optional<UIColor> color;
    std::optional<bool> underline;
    std::optional<QString> link;
    std::optional<double> lineHeightMultiple;
    std::optional<double> paragraphSpacing; // above each paragraph but the first
    std::optional<NSTextAlignment> alignment;

    TextAttributes over(const TextAttributes& base) const; // these, and those of `base` where they are absent
    bool operator==(const TextAttributes&) const = default;
};

// A text with attributes by range. Ranges count UTF-16 units and are clamped to the text.
class NSAttributedString {
public:
    struct Run {
        qsizetype end;
        TextAttributes attributes;
        bool operator==(const Run&) const = default;
    };

    NSAttributedString() = default;
    NSAttributedString(const QString& string, const TextAttributes& attributes = {});

    // Text is in that font where the HTML doesn't say otherwise. Nothing that the HTML names is loaded.
    static NSAttributedString fromHTML(const QString& html, const UIFont& font = UIFont::systemFont(12));

    const QString& string() const { return text; }
    qsizetype length() const { return text.size(); }
    bool isEmpty() const { return text.isEmpty(); }
    TextAttributes attributes(qsizetype index) const;
    void addAttributes(const TextAttributes& attributes, qsizetype location, qsizetype length);
    void append(const NSAttributedString& other);

    // What is put in looks like what it replaces, or else like the text before it.
    void replace(qsizetype location, qsizetype length, const QString& replacement);

    // One after another; none for a text without attributes.
    const std::vector<Run>& runs() const { return ranges; }
    bool operator==(const NSAttributedString&) const = default;

private:
    size_t split(qsizetype position); // the run that begins there

    QString text;
    std::vector<Run> ranges;
};
