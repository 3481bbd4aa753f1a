#pragma once

#include "Platform/Foundation/JSON.h"

// A list that arrives as an object with arbitrary keys: the values count, in the document's order. An element that
// needs its key takes it in `setKey`.
// It is written as {"array": [...]}, a form that only other readers take.
template <class T> struct DecodedArray {
    QList<T> array;

    auto begin() const { return array.begin(); }
    auto end() const { return array.end(); }
    qsizetype size() const { return array.size(); }
    bool isEmpty() const { return array.isEmpty(); }
    const T& operator[](qsizetype position) const { return array[position]; }
};

template <class T> bool readJson(const Json& json, DecodedArray<T>& list) {
    const auto members = JSON::members(json);
    if (!members) return false;
    list.array.clear();
    for (const auto& [key, member] : *members) {
        T value{};
        if (!JSON::read(*member, value)) return false;
        if constexpr (requires { value.setKey(key); }) value.setKey(key);
        list.array.append(std::move(value));
    }
    return true;
}

template <class T> void writeJson(Json& json, const DecodedArray<T>& list) {
    JSON::makeObject(json);
    JSON::write(JSON::add(json, "array"), list.array);
}
