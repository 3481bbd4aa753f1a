/*
 * Checks pickers driven by touches, wheel and code, together with the toolbar. In a picker view a
 * row is selected as soon as it is tapped, while didSelectRow waits until the movement has ended.
 * A date picker has such picker views among its subviews and keeps its date within its limits.
 */
#include "Platform/UIKit/UIDatePicker.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/UIKit/UIToolbar.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

TEST(UIPickerView, TellsOfTheUsersChoiceWhenItRests) {
    auto window = std::make_shared<UIWindow>(QSizeF(320, 216));
    const auto picker = std::make_shared<UIPickerView>();
    window->addSubview(picker);
    picker->setRows({"", "Nam", "Nữ"});
    QList<int> chosen;
    picker->didSelectRow = [&](int row) { chosen.append(row); };
    // A choice made by code is not reported.
    picker->selectRow(1);
    advance(1);
    EXPECT_TRUE(chosen.isEmpty());

    const auto tap = [&](double y) {
        window->touchBegan({160, y});
        window->touchEnded({160, y});
    };
    tap(108 + 36); // the row below the middle
    EXPECT_EQ(picker->selectedRow(), 2);
    EXPECT_TRUE(chosen.isEmpty());
    advance(1);
    window->wheel({160, 100}, {0, 80});
    // The second turn of the wheel comes while the first still moves, and the two give one report,
    // row 1.
    window->wheel({160, 100}, {0, -50}); // before it has come to rest
    advance(1);
    window->touchBegan({160, 100});
    window->touchMoved({160, 120});
    window->touchMoved({160, 160});
    advance(1);
    window->touchEnded({160, 160});
    advance(1);
    EXPECT_EQ(chosen, (QList<int>{2, 1, 0}));
}

TEST(UIDatePicker, GivesOnlyDatesInRange) {
    const auto day = [](int year, int month, int day) { return *Calendar::date({year, month, day, 12}); };
    UIDatePicker picker;
    EXPECT_EQ(Calendar::components(picker.date()).day, Calendar::components(Date::now()).day);
    picker.setMinimumDate(day(2001, 3, 10));
    picker.setMaximumDate(day(2004, 5, 20));
    for (const auto& [asked, given] : {std::pair{day(2003, 2, 28), day(2003, 2, 28)},
                                       {day(1999, 1, 1), day(2001, 3, 10)},
                                       {day(2004, 5, 21), day(2004, 5, 20)}}) {
        picker.setDate(asked);
        EXPECT_EQ(picker.date(), given);
    }
    picker.setDate(day(2003, 3, 31));
    // The second subview holds the months from row 0, so row 1 is February, and day 31 is brought
    // down to 28.
    const auto month = std::dynamic_pointer_cast<UIPickerView>(picker.subviews()[1]);
    month->selectRow(1);
    EXPECT_EQ(picker.date(), day(2003, 2, 28));
}

TEST(UIToolbar, SpreadsItsItems) {
    auto window = std::make_shared<UIWindow>(QSizeF(320, 44));
    const auto bar = std::make_shared<UIToolbar>();
    window->addSubview(bar);
    QString pressed;
    bar->setItems({{"Xong", [&] { pressed += "done "; }}, {"Huỷ", [&] { pressed += "cancel "; }}});
    // The items sit towards the two ends, and a tap in the middle presses neither.
    for (const double x : {20, 160, 300}) {
        window->touchBegan({x, 20});
        window->touchEnded({x, 20});
    }
    EXPECT_EQ(pressed, "done cancel ");
}
