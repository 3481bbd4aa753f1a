#pragma once

#include "Platform/Foundation/ServerTrust.h"

#include <memory>
#include <openssl/ssl.h>

// A root with an RSA key of 2048 bits, an intermediate and a server certificate for this machine, made anew.
class CertificateChain {
public:
    enum Flaw { None, Expired, OtherHost, WithoutIntermediate };

    explicit CertificateChain(Flaw flaw = None);

    // The server sends what a good server sends: all but the root.
    bool install(SSL_CTX& context) const;

    Certificate root() const;
    // Base64 of the SHA-256 digest of the root's public key info.
    QString publicKeyPin() const;

private:
    std::shared_ptr<X509> rootCertificate;
    std::shared_ptr<X509> intermediate;
    std::shared_ptr<X509> server;
};
