#pragma once

#include <QString>

// What one part of the kit tells all others through the notification centre.
namespace NSNotificationName {

inline const QString error400 = QStringLiteral("on-error-400");
inline const QString tokenExpire = QStringLiteral("token-expire");
inline const QString network = QStringLiteral("network");
inline const QString zpNotify = QStringLiteral("zp-notify");
inline const QString errorSSLPinning = QStringLiteral("ssl-pinning");
inline const QString resultNapas = QStringLiteral("resultNapas");

}
