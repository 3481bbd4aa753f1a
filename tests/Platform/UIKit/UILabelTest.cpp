/*
 * Checks text from the bottom up: fonts are looked up by name, TextLayout wraps and cuts,
 * NSAttributedString keeps its runs in step with edits, and UILabel puts these to work inside a
 * constraint layout. Expected sizes mostly come from layout(), which measures with the same font()
 * that the labels get, so few numbers depend on the metrics of a font.
 */
#include "Platform/UIKit/UILabel.h"

#include "Support/TestCase.h"

namespace {

// Dereferences the result of parse() unchecked, so the description has to name a font that exists.
UIFont font() { return *UIFont::parse("regular 15"); }

// With the defaults nothing limits the text: any width will do and 0 lines means no limit. A test
// passes just the limit that it is about.
TextLayout layout(const NSAttributedString& text, double width = TextLayout::anyWidth, int lines = 0,
                  NSLineBreakMode mode = NSLineBreakMode::TruncatingTail) {
    return TextLayout(text, {.font = font(), .lineBreakMode = mode, .numberOfLines = lines}, width);
}

const QString sentence = "Tôi đã đọc và đồng ý với các điều khoản sử dụng";

}

TEST(UIFont, FacesAreFoundByPostScriptName) {
    // A family name without a face finds nothing, and a description needs both a known weight and
    // a size.
    EXPECT_FALSE(UIFont::named("KoHo", 14));
    EXPECT_FALSE(UIFont::parse("heavy 14"));
    EXPECT_FALSE(UIFont::parse("bold"));
    for (const char* name : {"KoHo-Bold", "KoHo-SemiBoldItalic", "KoHo-Italic"})
        ASSERT_TRUE(UIFont::named(name, 14)) << name;
    EXPECT_EQ(*UIFont::parse("bold 26"), *UIFont::named(UIFont::KoHo_Bold, 26));
    EXPECT_TRUE(UIFont::systemFont(13, UIFont::Weight::Semibold).fontName().contains("bold", Qt::CaseInsensitive));
    // The same sentence has to grow with the weight. If a name silently fell back to another face,
    // two of these widths would be equal.
    const auto width = [](const char* name) {
        return TextLayout({sentence}, {.font = *UIFont::named(name, 14)}).size().width();
    };
    EXPECT_LT(width("KoHo-Regular"), width("KoHo-Medium"));
    EXPECT_LT(width("KoHo-Medium"), width("KoHo-Bold"));
}

TEST(TextLayout, WrapsAndCutsAtTheLineLimit) {
    // The sentence on one line gives the units for the rest: its width, and the height of a single
    // line.
    const double whole = layout({sentence}).size().width(), line = layout({sentence}).size().height();
    EXPECT_EQ(layout({sentence}, whole).lineCount(), 1);
    // At 1 / 2.5 of the width the text fills two and a half lines, so it needs a third.
    const auto wrapped = layout({sentence}, whole / 2.5);
    EXPECT_EQ(wrapped.lineCount(), 3);
    EXPECT_NEAR(wrapped.size().height(), 3 * line, 0.1);
    EXPECT_LE(wrapped.size().width(), whole / 2.5);

    for (const int lines : {1, 2}) {
        const auto cut = layout({sentence}, whole / 2.5, lines);
        EXPECT_TRUE(cut.isTruncated());
        EXPECT_EQ(cut.lineCount(), lines);
        EXPECT_LE(cut.size().width(), whole / 2.5 + 0.5);
    }
    // A limit that equals the lines needed cuts nothing.
    EXPECT_FALSE(layout({sentence}, whole / 2.5, 3).isTruncated());
    // The width is ample here; the line feed alone makes the second line that the limit cuts.
    EXPECT_TRUE(layout({"một\nhai"}, whole, 1).isTruncated());
    EXPECT_GT(layout({"97041234567890123456"}, 60).lineCount(), 1); // a word that is too long breaks anywhere
}

TEST(TextLayout, BlanksAndLineFeedsHoldTheirHeight) {
    const double line = layout({"x"}).size().height();
    EXPECT_EQ(layout({" "}).size().height(), line);
    // Two line feeds separate three lines, and the empty ones count in full, the last included.
    EXPECT_EQ(layout({"\n\n"}).size().height(), 3 * line);
    // Two lines at 1.5 times the height are as high as three plain ones.
    NSAttributedString high("x\nx", {.lineHeightMultiple = 1.5});
    EXPECT_NEAR(layout(high).size().height(), 3 * line, 0.1);
}

TEST(TextLayout, FindsCaretsAndCharactersInEveryLine) {
    const double width = layout({sentence}).size().width() / 2.5;
    const auto text = layout({sentence}, width);
    for (qsizetype i = 0; i < sentence.size(); ++i) {
        const auto left = text.caretRect(i);
        // A step of 1.5 to the right of the caret lands inside the character that follows it, so
        // both lookups must give i. This also has to hold where a line wraps: the caret before the
        // first character of a line stands on that line.
        const auto middle = left.center() + QPointF(1.5, 0);
        EXPECT_EQ(text.positionAt(left.center()), i);
        EXPECT_EQ(text.characterAt(middle), i);
    }
}

TEST(NSAttributedString, RangesAreClampedAndFollowEdits) {
    NSAttributedString text("abcdef");
    // Arguments are a start and a length. Here 4 + 100 is cut to the end at 6, and below a start
    // of -3 becomes 0 while the length of 2 is kept, which colours "ab".
    text.addAttributes({.underline = true}, 4, 100);
    text.addAttributes({.color = UIColor::systemRed}, -3, 2);
    text.addAttributes({.color = UIColor::white}, 3, 2);
    // Draws the attributes as text: r for red, w for white, a dot for no colour, and an underscore
    // after a character that is underlined.
    const auto look = [&] {
        QString look;
        for (qsizetype i = 0; i < text.length(); ++i) {
            const auto at = text.attributes(i);
            look += !at.color ? '.' : *at.color == UIColor::white ? 'w' : 'r';
            if (at.underline) look += '_';
        }
        return look;
    };
    EXPECT_EQ(look(), "rr.ww_._");
    // Replaces "cd". The new letters look like "d", the last one replaced: white, unlike "c", and
    // not underlined, unlike "e" behind them.
    text.replace(2, 2, "XYZ");
    EXPECT_EQ(text.string(), "abXYZef");
    EXPECT_EQ(look(), "rrwwww_._");
    text.replace(0, 7, "n");
    // No run may reach beyond the text once it has shrunk.
    EXPECT_EQ(text.runs().back().end, 1);
    text.append({"!", {.color = UIColor::white}});
    EXPECT_EQ(text.attributes(1).color, UIColor::white);
    // Appended text brings its own attributes and does not inherit the white before it.
    text.append({"?"});
    EXPECT_FALSE(text.attributes(2).color);
}

TEST(NSAttributedString, ReadsHTML) {
    const auto text = NSAttributedString::fromHTML(
        "<body style=\"font-family:KoHo; color: #333333; font-size: 13px\">\nPhí <b>0đ</b><br/>"
        "<p>Xem <a href='https://host.example/a'>tại đây</a></p><ol><li>Một</li><li>Hai</li></ol>"
        "<img src='file:///etc/hostname'/></body>");
    // List numbers become part of the string, a break followed by a paragraph leaves one blank
    // line, and the image adds no text.
    EXPECT_EQ(text.string().trimmed(), "Phí 0đ\n\nXem tại đây\n1. Một\n2. Hai");
    const auto at = [&](const char* word) { return text.attributes(text.string().indexOf(word)); };
    EXPECT_EQ(at("Phí").font, UIFont::named("KoHo-Regular", 13));
    EXPECT_EQ(at("Phí").color, UIColor::named("#333333"));
    EXPECT_EQ(at("0đ").font, UIFont::named("KoHo-Bold", 13));
    EXPECT_EQ(at("tại").link, "https://host.example/a");
    EXPECT_EQ(NSAttributedString::fromHTML("1 &lt; 2").string(), "1 < 2");
}

TEST(UILabel, TakesTheRoomOfItsText) {
    auto column = std::make_shared<UIView>(QRectF(0, 0, 120, 600));
    const auto label = std::make_shared<UILabel>(), below = std::make_shared<UILabel>();
    for (const auto& view : {label, below}) {
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        view->setFont(font());
        column->addSubview(view);
    }
    below->setText("dưới");
    column->layoutIfNeeded();
    // A label without text takes no height, so the one below starts at the top.
    EXPECT_EQ(below->frame().y(), 0);
    label->setText(sentence);
    column->layoutIfNeeded();
    // One line takes 20, and a label cuts at one line unless told otherwise.
    EXPECT_EQ(below->frame().y(), 20);
    EXPECT_TRUE(label->isTruncated());
    label->setNumberOfLines(0);
    column->layoutIfNeeded();
    // The label's height is the height of its text rounded up to a whole number.
    EXPECT_EQ(below->frame().y(), std::ceil(layout({sentence}, 120).size().height()));
    EXPECT_FALSE(label->isTruncated());
    label->setHeight(45);
    column->layoutIfNeeded();
    EXPECT_TRUE(label->isTruncated()); // two lines fit, the rest is cut
}

TEST(UILabel, StandsOnOneBaselineInsideItsPadding) {
    auto row = std::make_shared<UIView>(QRectF(0, 0, 300, 60));
    row->setAttribute("direction", "row");
    row->setAttribute("align", "baseline");
    std::vector<double> baselines;
    for (const char* font : {"bold 30", "regular 12"}) {
        const auto label = std::make_shared<UILabel>();
        label->setTranslatesAutoresizingMaskIntoConstraints(false);
        label->setAttribute("font", font);
        label->setAttribute("padding", "5");
        label->setText("1.000");
        row->addSubview(label);
    }
    row->layoutIfNeeded();
    // baseline() counts from the top of its label, so the label's y is added before the two are
    // compared.
    for (const auto& label : row->subviews())
        baselines.push_back(label->frame().y() + label->baseline(label->frame().size()));
    EXPECT_NEAR(baselines[0], baselines[1], 0.1);
    const auto& first = *std::dynamic_pointer_cast<UILabel>(row->subviews()[0]);
    EXPECT_FALSE(first.isTruncated());
    // One unit to the right of the padding of 5, which is inside the first digit.
    EXPECT_EQ(first.characterAt({6, 20}), 0);
    // The first label starts at x 0, so columns 0 and 4 lie in its left padding and must stay
    // clear over the full height.
    const auto image = row->image();
    for (int y = 0; y < image.height(); ++y)
        for (const int x : {0, 4}) ASSERT_EQ(image.pixelColor(x, y).alpha(), 0);
}

TEST(UILabel, FindsTheTappedCharacterWhereItIsDrawn) {
    UILabel label;
    label.setFont(font());
    label.setTextAlignment(NSTextAlignment::Center);
    label.setText("Xem điều khoản");
    label.setFrame({0, 0, 300, 100});
    // The text is centred on x 150, so it runs from 150 - width / 2 to 150 + width / 2; 3 units
    // inward from either end hits the first or the last of its 14 characters.
    const double width = layout({label.text()}).size().width();
    EXPECT_EQ(label.characterAt({150 - width / 2 + 3, 50}), 0);
    EXPECT_EQ(label.characterAt({150 + width / 2 - 3, 50}), 13);
    // Beside the text the nearest character counts; without text there is none, hence -1 below.
    EXPECT_EQ(label.characterAt({1, 50}), 0);
    EXPECT_EQ(UILabel().characterAt({0, 0}), -1);
}

TEST(UILabel, AnyAttributeGoesWithThePlainText) {
    UILabel label;
    NSAttributedString text("đỏ");
    text.addAttributes({.color = UIColor::systemRed}, 0, 1);
    label.setAttributedText(text);
    EXPECT_EQ(label.text(), "đỏ");
    // The string is the same as before, yet setting it as plain text must still drop the runs.
    label.setText("đỏ");
    EXPECT_TRUE(label.attributedText().runs().empty());
    label.setText(std::nullopt);
    EXPECT_TRUE(label.text().isNull());
}
