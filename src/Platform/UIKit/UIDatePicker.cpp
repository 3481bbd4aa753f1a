/*
 * Lets three wheels choose a date between two limits. The wheels' rows are the only record of the
 * choice: date() turns them into a valid date and setDate() turns them to match one. Year rows
 * count from the year of the earliest date, so changing the limits means refilling that wheel and
 * setting the date again.
 */
#include "Platform/UIKit/UIDatePicker.h"

#include "Platform/Foundation/Calendar.h"

static const Registered<UIDatePicker> registered;

static QStringList numbers(int first, int last) {
    QStringList numbers;
    // Pads to two digits, so 7 becomes "07"; years are long enough already.
    for (int i = first; i <= last; ++i) numbers.append(QString::number(i).rightJustified(2, '0'));
    return numbers;
}

UIDatePicker::UIDatePicker() {
    const auto now = Date::now();
    // The limits come first, because showYears and setDate below depend on them.
    earliest = *Calendar::addingYears(now, -100);
    latest = *Calendar::addingYears(now, 100);
    setFrame({0, 0, 320, 216});
    setAttribute("direction", "row");
    for (const auto& wheel : {day, month, year}) {
        wheel->setStyle("flex", 1);
        // A date that doesn't exist, or is out of range, turns to the nearest.
        wheel->didSelectRow = [this](int) { setDate(date()); };
        addSubview(wheel);
    }
    day->setRows(numbers(1, 31));
    month->setRows(numbers(1, 12));
    showYears();
    setDate(now);
}

int UIDatePicker::firstYear() const { return Calendar::components(earliest).year; }

void UIDatePicker::showYears() { year->setRows(numbers(firstYear(), Calendar::components(latest).year)); }

Date UIDatePicker::date() const {
    DateComponents chosen{firstYear() + year->selectedRow(), month->selectedRow() + 1, day->selectedRow() + 1};
    // With the wheels at 31 February, the day becomes 28, or 29 in a leap year.
    chosen.day = std::min(chosen.day, Calendar::daysInMonth(chosen.year, chosen.month));
    chosen.hour = 12; // exists on every day
    // The result is noon of the chosen day, or the limit itself if noon lies beyond it. std::clamp
    // needs `earliest` to be no later than `latest`.
    return std::clamp(*Calendar::date(chosen), earliest, latest);
}

void UIDatePicker::setDate(const Date& date) {
    const auto shown = Calendar::components(std::clamp(date, earliest, latest));
    year->selectRow(shown.year - firstYear(), true);
    month->selectRow(shown.month - 1, true);
    day->selectRow(shown.day - 1, true);
}

void UIDatePicker::setMinimumDate(const Date& date) {
    // Read before the limit moves: if row 100 means 2025 counted from 1925, it would mean 2100
    // counted from 2000.
    const auto chosen = this->date();
    earliest = date;
    showYears();
    setDate(chosen);
}

void UIDatePicker::setMaximumDate(const Date& date) {
    const auto chosen = this->date();
    latest = date;
    showYears();
    setDate(chosen);
}
