#pragma once

#include <QMap>
#include <QString>
#include <optional>

// What the component behind `ZPay::callLivenessFaceDetect` calls back with.
struct LivenessResult {
    QString status;
    std::optional<QString> transactionId;
    QMap<QString, std::optional<QString>> details; // under the names of `LivenessValues`
};
