#pragma once

#include <QString>

class Backend;

// Writes what a kit in another process needs to talk to this back end: FOLDER/root.pem to trust, and then
// FOLDER/settings.json to be built with.
bool describeBackend(const Backend& backend, const QString& folder);
