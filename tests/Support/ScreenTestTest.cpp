#include "Support/ScreenTest.h"

#include "Platform/UIKit/UIButton.h"

// What the check of screens finds, and what it lets pass.
TEST_F(ScreenTest, ComplainsOfWhatAUserWouldTripOver) {
    const auto label = [&](const QRectF& frame, const QString& text, const UIColor& color) {
        const auto label = std::make_shared<UILabel>();
        label->setFrame(frame);
        label->setText(text);
        label->setTextColor(color);
        window->addSubview(label);
        return label;
    };
    label({10, 10, 200, 30}, "Số dư", UIColor::black);
    EXPECT_EQ(complaints().join('\n').toStdString(), "");

    label({10, 60, 40, 30}, "Lịch sử giao dịch", UIColor::black);
    label({300, 100, 200, 30}, "Ngoài", UIColor::black);
    label({10, 150, 200, 30}, "Mờ", UIColor::lightGray);
    label({10, 200, 200, 30}, "Trên", UIColor::black);
    label({10, 210, 200, 30}, "Dưới", UIColor::black);
    const auto button = std::make_shared<UIButton>();
    button->setFrame({10, 300, 30, 30});
    window->addSubview(button);
    const auto found = complaints().join('\n');
    for (const char* complaint : {"\"Lịch sử giao dịch\" is cut", "\"Ngoài\" leaves the window", "has weak contrast",
                                  "\"Trên\" and UILabel \"Dưới\" overlap", "UIButton is hard to hit: 30 x 30"})
        EXPECT_TRUE(found.contains(complaint)) << complaint << " in\n" << found.toStdString();
    EXPECT_EQ(complaints().size(), 5);
}
