#pragma once

#include <QList>
#include <QString>

// A message as the operator would push it to the host app.
struct SamplePush {
    static const QList<SamplePush>& all();

    QString payload() const; // a new message each time

    QString name, category, action, title, body;
    QString extraData = {};
    QString phone = "0901234567";
};
