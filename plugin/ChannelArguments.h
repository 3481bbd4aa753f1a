#pragma once

#include "ZuvelaPaySDK/ZPay.h"

#include <QVariant>

// The arguments of a call. They count only as a map of nothing but texts; else every key has its default.
class ChannelArguments {
public:
    explicit ChannelArguments(const QVariant& arguments);

    QString text(const QString& key) const { return texts.value(key); }
    // Digits with an optional sign and nothing else, within 64 bits.
    qint64 integer(const QString& key, qint64 fallback = 0) const;
    // The source that the host has chosen for a payment, if "bankDetail" has all of it.
    std::optional<BaseBankObjectValue> bankDetail() const;

    // The host's session under the facade's keys.
    ZPay::Texts sessionTexts() const;
    ZPay::Dictionary session(ZPay::Dictionary more = {}) const;

private:
    ZPay::Texts texts;
};
