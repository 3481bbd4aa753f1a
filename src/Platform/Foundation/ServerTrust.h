#pragma once

#include <QByteArray>
#include <QList>
#include <QString>

struct Certificate {
    QByteArray der;

    // The key's outer form: for an RSA key the PKCS #1 RSAPublicKey. Empty when there is none.
    QByteArray publicKey() const;
};

// The certificates of a server, as its handshake showed them.
class ServerTrust {
public:
    explicit ServerTrust(QList<Certificate> shown) : chain(std::move(shown)) {}

    // Whether they lead to a trusted root, are valid now and name the host.
    bool evaluate(const QString& host);

    // After a successful evaluation the verified chain: the server's own certificate first, the root last.
    const QList<Certificate>& certificates() const { return chain; }

    // The roots to trust instead of the system's own; none: the system's.
    inline static QList<Certificate> anchors;

private:
    QList<Certificate> chain;
};
