/*
 * Fills the settings from the bundle's settings.json at the first call of shared() and keeps them
 * for the rest of the process. read() starts from the defaults and passes a reader to
 * Settings::fields(), which calls it with each key and its member.
 */
#include "Supports/Configuration/Settings.h"

#include "Platform/Foundation/Bundle.h"
#include "Platform/Foundation/JSON.h"

#include <QFile>

namespace {

// Reads the members that the file has; one of the wrong kind is named and keeps its value.
struct SettingsReader {
    const Json& file;

    void operator()(const char* key, auto& value) const {
        // A missing key is passed over in silence; only a wrong type is logged.
        const auto* json = JSON::member(file, key);
        if (json && !JSON::read(*json, value)) qWarning("settings.json: %s has the wrong type", key);
    }
};

Settings read() {
    Settings settings;
    QFile file(Bundle::path("settings", "json").value_or(QString()));
    // A file that doesn't open gives null, which leads to the warning below and leaves all
    // defaults in place.
    const auto json = file.open(QFile::ReadOnly) ? JSON::parse(file.readAll()) : nullptr;
    if (json && JSON::isObject(*json)) {
        SettingsReader reader{*json};
        Settings::fields(reader, settings);
    } else {
        qWarning("settings.json can't be read");
    }
    return settings;
}

}

Settings& Settings::shared() {
    static Settings settings = read();
    return settings;
}
