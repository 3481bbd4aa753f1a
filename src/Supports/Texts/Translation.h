#pragma once

#include <QString>
#include <span>

// A row of the text table, whose definitions are made from it.
struct Translation {
    const QString& text;
    const QString& translated;

    static const std::span<const Translation> toEnglish;
    static const std::span<const Translation> toVietnamese;
};
