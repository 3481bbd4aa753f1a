#pragma once

#include <QString>

// The device that the kit runs on, as it tells the back end.
namespace UIDevice {

// An upper-case UUID, the same for ever for each host app. It is no secret and not kept in the keychain.
QString identifierForVendor();

// The phone system whose behaviour this layer follows.
inline const QString systemVersion = "14.0";

// The hardware's own name, as `uname` gives it.
QString machine();

}
