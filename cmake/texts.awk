# Turns src/Supports/Texts/Texts.tsv into C++: the names of its texts, or with -v definitions=1 the texts themselves.
#
# A row holds a name, the Vietnamese text and the English one, written as C++ writes them. A column without quotes names
# the row whose text it borrows; "-" stands for no translation.

BEGIN { FS = "\t" }

function text(name, value) {
    # Before all other initialisers, since tables elsewhere hold these texts.
    return definitions ? "[[gnu::init_priority(101)]] const QString " name " = u" value "_s;\n" : "extern const QString " name ";\n"
}

{
    vi = $1; en = $1
    if ($2 ~ /^"/) viTexts = viTexts text($1, $2); else vi = $2
    if ($3 ~ /^"/) enTexts = enTexts text($1, $3); else en = $3
    if (vi != $1) toVietnamese = toVietnamese "    {StringEn::" en ", StringVi::" vi "},\n"
    else if (en != "-") toEnglish = toEnglish "    {StringVi::" vi ", StringEn::" en "},\n"
}

END {
    if (definitions) print "#include \"Supports/Texts/Translation.h\"\n\nusing namespace Qt::StringLiterals;"
    else print "#pragma once\n\n#include <QString>"
    print "\nnamespace StringVi {\n" viTexts "}\n\nnamespace StringEn {\n" enTexts "}"
    if (!definitions) exit
    print "\nstatic constexpr Translation english[] = {\n" toEnglish "};"
    print "static constexpr Translation vietnamese[] = {\n" toVietnamese "};"
    print "constinit const std::span<const Translation> Translation::toEnglish = english, Translation::toVietnamese = vietnamese;"
}
