# Turns a table of texts into a C++ header with their names, or with -v definitions=1 all tables into the texts.
#
# A row holds a name, the Vietnamese text and the English one, written as C++ writes them, and what code calls it if that
# isn't the name. A column without quotes names the row whose text it borrows. "-" stands for no translation, or in the
# last column for no accessor.

BEGIN { FS = "\t" }

function text(name, value) {
    # Before all other initialisers, since tables elsewhere hold these texts.
    return definitions ? "[[gnu::init_priority(101)]] const QString " name " = u" value "_s;\n" : "extern const QString " name ";\n"
}

FNR == 1 {
    header = FILENAME
    sub(/.*\/src\//, "", header)
    sub(/tsv$/, "h", header)
    headers = headers "#include \"" header "\"\n"
}

{
    vi = $1; en = $1
    if ($2 ~ /^"/) viTexts = viTexts text($1, $2); else vi = $2
    if ($3 ~ /^"/) enTexts = enTexts text($1, $3); else en = $3
    if (vi != $1) toVietnamese = toVietnamese "    {StringEn::" en ", StringVi::" vi "},\n"
    else if (en != "-") toEnglish = toEnglish "    {StringVi::" vi ", StringEn::" en "},\n"
    if (vi == $1 && $4 != "-")
        accessors = accessors "inline QString " ($4 ? $4 : $1) "() { return MultiLangueString::text(StringVi::" $1 "); }\n"
}

END {
    if (definitions) print headers "#include \"Supports/Texts/Translation.h\"\n\nusing namespace Qt::StringLiterals;"
    else print "#pragma once\n\n#include \"Supports/Texts/MultiLangueString.h\""
    print "\nnamespace StringVi {\n" viTexts "}\n\nnamespace StringEn {\n" enTexts "}"
    if (!definitions) {
        print "\n// Each in the language of the moment.\nnamespace String {\n" accessors "}"
        exit
    }
    print "\nstatic constexpr Translation english[] = {\n" toEnglish "};"
    print "static constexpr Translation vietnamese[] = {\n" toVietnamese "};"
    print "constinit const std::span<const Translation> Translation::toEnglish = english, Translation::toVietnamese = vietnamese;"
}
