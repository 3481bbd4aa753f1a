#pragma once

#include "Features/Bases/Views/PressFeedback.h"
#include "Features/Bases/Views/ThemedTexts.h"

// What the cells of tables and of collections share: texts that follow the theme and the language, and views to tap.
template <class Cell> class BaseCell : public Cell {
public:
    void awakeFromNib() override { applyThemedTexts(*this->contentView()); }

    void registerTapGesture(UIView& mView, bool enable = true) { ::registerTapGesture(this, mView, enable); }
    virtual void onTapViewHandler(UIView& /* mView */) {}
};
