/*
 * Keeps headers in a short list that is searched from the front, ignoring case.
 */
#include "Platform/Foundation/URLRequest.h"

void HTTPHeaders::add(const QString& name, QString value) {
    value.removeIf([](QChar c) { return c == '\r' || c == '\n' || c.isNull(); });
    for (auto& header : list) {
        if (header.name.compare(name, Qt::CaseInsensitive) != 0) continue;
        // The place and the first spelling of the name stay: adding "accept" after "Accept"
        // changes the value only.
        header.value = value;
        return;
    }
    list.append({name, value});
}

std::optional<QString> HTTPHeaders::value(const QString& name) const {
    for (const auto& header : list)
        if (header.name.compare(name, Qt::CaseInsensitive) == 0) return header.value;
    return std::nullopt;
}

void HTTPHeaders::remove(const QString& name) {
    list.removeIf([&](const Header& header) { return header.name.compare(name, Qt::CaseInsensitive) == 0; });
}
