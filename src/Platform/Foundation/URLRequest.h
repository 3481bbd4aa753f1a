#pragma once

#include "Platform/Foundation/URL.h"

#include <QByteArray>
#include <QList>
#include <optional>

// Headers in their order. A name is unique, without regard to case: adding it again replaces the value in its place.
class HTTPHeaders {
public:
    struct Header {
        QString name;
        QString value;
    };

    // CR, LF and NUL are dropped from the value: one of them would start another header.
    void add(const QString& name, QString value);
    std::optional<QString> value(const QString& name) const;
    void remove(const QString& name);

    auto begin() const { return list.begin(); }
    auto end() const { return list.end(); }
    qsizetype size() const { return list.size(); }

private:
    QList<Header> list;
};

struct URLRequest {
    URL url{};
    QString method = "GET";
    HTTPHeaders headers{};
    std::optional<QByteArray> body{};
    double timeoutInterval = 60; // seconds without any data
};
