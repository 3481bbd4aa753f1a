#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"

// What the remote configuration says of the bill and top-up services.

using ServiceRow = QList<ResponseAppConfig::SubService>;

QList<ResponseAppConfig::DetailScreen> serviceGroups(); // the bills come first
// The group's active services, as many to a row as a row of icons takes.
QList<ServiceRow> activeServiceRows(const ResponseAppConfig::DetailScreen& group);
// The hub's record of a service as the home's, with what the user has chosen.
ResponseAppConfig::Service asService(const ResponseAppConfig::SubService& sub);
// A group or a service of that code is there, and not active.
bool isSwitchedOff(const QString& service);
