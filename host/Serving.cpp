#include "Serving.h"

#include "Backend/Backend.h"
#include "Supports/Configuration/Settings.h"

#include <QSaveFile>
#include <QSslCertificate>

static bool write(const QString& path, const QByteArray& content) {
    QSaveFile file(path);
    return file.open(QIODevice::WriteOnly) && file.write(content) == content.size() && file.commit();
}

bool describeBackend(const Backend& backend, const QString& folder) {
    return write(folder + "/root.pem", QSslCertificate(backend.certificates().root().der, QSsl::Der).toPem()) &&
           write(folder + "/settings.json", JSON::encode(Settings::shared()));
}
