#pragma once

#include <QtGlobal>
#include <compare>

// The place of a row in a table: IndexPath{3} is row 3 of the first section.
struct IndexPath {
    qsizetype row = 0;
    qsizetype section = 0;

    auto operator<=>(const IndexPath&) const = default;
};
