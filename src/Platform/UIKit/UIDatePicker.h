/*
 * Stores only the limits; the chosen date lives in the rows of the wheels.
 */
#pragma once

#include "Platform/Foundation/Date.h"
#include "Platform/UIKit/UIPickerView.h"

// Wheels for day, month and year. It starts at today.
class UIDatePicker : public UIView {
public:
    UIDatePicker();

    Date date() const;
    void setDate(const Date& date);
    void setMinimumDate(const Date& date);
    void setMaximumDate(const Date& date);

private:
    void showYears();
    int firstYear() const;

    const std::shared_ptr<UIPickerView> day = std::make_shared<UIPickerView>();
    const std::shared_ptr<UIPickerView> month = std::make_shared<UIPickerView>();
    const std::shared_ptr<UIPickerView> year = std::make_shared<UIPickerView>();
    // Both limits can be chosen themselves, and the year of `earliest` is row 0 of the year wheel.
    Date earliest, latest;
};
