#include "Platform/Foundation/Bundle.h"

#include "Platform/Foundation/JSON.h"

#include <QFile>

namespace {

struct Information {
    std::optional<QString> bundleIdentifier;

    static void fields(auto& json, auto& information) { json("bundleIdentifier", information.bundleIdentifier); }
};

// Some kinds of resources have a folder of their own.
QString folder(const QString& extension) {
    if (extension == "ttf") return "fonts/";
    if (extension == "xml") return "layouts/";
    return {};
}

}

std::optional<QString> Bundle::path(const QString& resource, const QString& extension) {
    const QString path = ":/ZuvelaPaySDK/" + folder(extension) + resource + "." + extension;
    return QFile::exists(path) ? std::optional(path) : std::nullopt;
}

std::optional<QString> Bundle::identifier() {
    static const auto identifier = [] {
        QFile settings(path("settings", "json").value_or(QString()));
        if (!settings.open(QFile::ReadOnly)) return std::optional<QString>();
        const auto information = JSON::decode<Information>(settings.readAll());
        return information ? information->bundleIdentifier : std::nullopt;
    }();
    return identifier;
}
