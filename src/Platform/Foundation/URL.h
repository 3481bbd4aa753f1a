#pragma once

#include <QUrl>

// An address. It may be relative; text that can't be read as one gives an invalid URL.
class URL {
public:
    URL() = default;
    explicit URL(const QString& text) : url(text, QUrl::StrictMode) {}
    explicit URL(const QUrl& url) : url(url) {}

    explicit operator bool() const { return url.isValid() && !url.isEmpty(); }
    QString absoluteString() const { return url.toString(QUrl::FullyEncoded); }
    QString scheme() const { return url.scheme(); }
    QString host() const { return url.host(); }
    bool isOnWeb() const { return (scheme() == "https" || scheme() == "http") && !host().isEmpty(); }
    const QUrl& qurl() const { return url; }

    bool operator==(const URL&) const = default;

private:
    QUrl url;
};
