#pragma once

#include <QString>

// The unit texts that stand after an amount.
class Currency {
public:
    enum class Unit { vnd, point };

    QString unit(Unit unit = Unit::vnd) const;
};
