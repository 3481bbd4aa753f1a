#pragma once

#include <QByteArray>
#include <QString>

// One part of a form with several.
struct FormPart {
    QString fileName;
    QByteArray data;
};
