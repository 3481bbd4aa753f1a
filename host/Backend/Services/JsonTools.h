#pragma once

#include "Platform/Foundation/JSON.h"

#include <nlohmann/json.hpp>

// A QString can be put wherever Json takes a text: `data["name"] = name`.
inline void to_json(Json& json, const QString& text) { json = text.toStdString(); }

// These take a name or a path, "method.bank.bankId". What is missing, or of another type, is null, "", 0 or false.
const Json& member(const Json& object, const QString& path);
QString text(const Json& object, const QString& path);
qint64 number(const Json& object, const QString& path);
bool flag(const Json& object, const QString& path);

// The first item of a list that has this text under this name, or null.
Json itemWith(const Json& list, const QString& name, const QString& value);
// Takes out the items that have one of these texts under this name.
void removeItems(Json& list, const QString& name, const QStringList& values);

QString sha256Hex(const QString& text);
// "50.000 ₫"
QString dong(qint64 amount);
