#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"
#include "Supports/Controls/LinkTextView.h"
#include "Supports/Controls/RangeGestureRecognizer.h"
#include "Supports/Controls/TapableLabel.h"
#include "Supports/Extensions/String+Size.h"

namespace {

class TappableText : public ::testing::Test {
protected:
    template <class Label> std::shared_ptr<Label> add(const QString& text) {
        const auto label = std::make_shared<Label>();
        label->setFrame({0, 40.0 * double(window->subviews().size()), 300, 40});
        label->setText(text);
        window->addSubview(label);
        return label;
    }
    // Where these words begin in a left-aligned or centred label.
    void tap(const UILabel& label, const QString& words) {
        const auto before = label.text().left(label.text().indexOf(words));
        const double room = label.textAlignment() == NSTextAlignment::Center ? 300 - widthOf(label.text()) : 0;
        tap(label, room / 2 + widthOf(before) + 3);
    }
    void tap(const UILabel& label, double x) {
        const auto point = label.convert({x, 20}, nullptr);
        window->touchBegan(point);
        window->touchEnded(point);
    }
    static double widthOf(const QString& text) { return sizeOf(text, UILabel().font()).width(); }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QSizeF(300, 200));
};

}

TEST_F(TappableText, EachLabelHasItsOwnWordsAndAction) {
    const auto first = add<UILabel>("Đồng ý với điều khoản"), second = add<UILabel>("Quên mật khẩu");
    second->setTextAlignment(NSTextAlignment::Center);
    QStringList runs;
    addRangeGesture(*first, "điều khoản", [&] { runs.append("old"); });
    addRangeGesture(*first, "điều khoản", [&] { runs.append("terms"); });
    addRangeGesture(*second, "mật khẩu", [&] { runs.append("password"); });
    EXPECT_EQ(RangeGestureRecognizer::latest.lock()->stringRange, "mật khẩu");
    tap(*first, "điều");
    tap(*second, "mật");
    EXPECT_EQ(runs, (QStringList{"terms", "password"}));
    tap(*first, "với");
    tap(*second, "Quên");
    tap(*second, 1);
    first->setText("Khác");
    tap(*first, "Khác");
    EXPECT_EQ(runs.size(), 2);
}

TEST_F(TappableText, ASecondTapInAMomentIsLost) {
    const auto label = add<TapableLabel>("Thay đổi");
    int taps = 0;
    label->registerTap([&] { ++taps; });
    tap(*label, "Thay");
    EXPECT_EQ(taps, 1);
    advance(0.29);
    tap(*label, "Thay");
    EXPECT_EQ(taps, 1);
    advance(0.01);
    tap(*label, "Thay");
    EXPECT_EQ(taps, 2);
}

TEST_F(TappableText, OnlyTheFirstOccurrenceIsLinked) {
    LinkTextView view;
    view.addLinks({{"đây", "https://host.example/a"}});
    EXPECT_TRUE(view.text().isEmpty());
    view.setText("Xem tại đây, không phải đây");
    view.addLinks(
        {{"đây", "https://host.example/a"}, {"kia", "https://host.example/b"}, {"", "https://host.example/c"}});
    const auto& text = view.attributedText();
    EXPECT_EQ(text.attributes(8).link, "https://host.example/a");
    for (const int other : {0, 7, 11, 25}) EXPECT_FALSE(text.attributes(other).link) << other;
}
