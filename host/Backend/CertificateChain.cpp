/*
 * Makes the certificates that the server shows and the root that a client is to trust. The
 * constructor signs from the root downwards, as each certificate takes its issuer's name and key;
 * install then loads the result into a TLS context, while root and publicKeyPin give the client
 * its side. The keys are shared by all chains of the process, so the pin stays the same from one
 * chain to the next, though the certificates differ.
 */
#include "Backend/CertificateChain.h"

#include <QCryptographicHash>
#include <openssl/x509v3.h>

namespace {

// Kept for the whole process: making them takes longer than all else here.
EVP_PKEY* rootKey() {
    static EVP_PKEY* key = EVP_RSA_gen(2048);
    return key;
}
EVP_PKEY* otherKey() {
    static EVP_PKEY* key = EVP_EC_gen("P-256");
    return key;
}

constexpr long day = 24 * 60 * 60;

struct Subject {
    const char* name;
    EVP_PKEY* key;
    const char* hosts = nullptr; // none: an authority
    bool isExpired = false;
};

// Without an issuer the certificate names itself as issuer and is signed with the root's key,
// which makes it a root. It is valid from 30 days ago until 30 days ahead, or until yesterday if
// it is to be expired.
std::shared_ptr<X509> certificate(const Subject& subject, X509* issuer = nullptr, EVP_PKEY* issuerKey = rootKey()) {
    static long serial = 0;
    std::shared_ptr<X509> made(X509_new(), X509_free);
    X509_set_version(made.get(), X509_VERSION_3);
    ASN1_INTEGER_set(X509_get_serialNumber(made.get()), ++serial);
    X509_gmtime_adj(X509_getm_notBefore(made.get()), -30 * day);
    X509_gmtime_adj(X509_getm_notAfter(made.get()), subject.isExpired ? -day : 30 * day);
    X509_set_pubkey(made.get(), subject.key);
    auto* name = X509_get_subject_name(made.get());
    X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_UTF8, reinterpret_cast<const unsigned char*>(subject.name), -1, -1,
                               0);
    X509_set_issuer_name(made.get(), issuer ? X509_get_subject_name(issuer) : name);

    const auto extend = [&](int kind, const char* value) {
        auto* extension = X509V3_EXT_conf_nid(nullptr, nullptr, kind, value);
        X509_add_ext(made.get(), extension, -1);
        X509_EXTENSION_free(extension);
    };
    // The hosts decide the role: a subject with hosts may not sign others, one without is an
    // authority.
    extend(NID_basic_constraints, subject.hosts ? "critical,CA:FALSE" : "critical,CA:TRUE");
    if (subject.hosts) extend(NID_subject_alt_name, subject.hosts);
    X509_sign(made.get(), issuerKey, EVP_sha256());
    return made;
}

// The first call only measures. The second moves the pointer it is given to the end of what it
// wrote, so it gets a copy.
QByteArray der(int (*write)(const X509*, unsigned char**), const X509* x509) {
    QByteArray bytes(write(x509, nullptr), '\0');
    auto* end = reinterpret_cast<unsigned char*>(bytes.data());
    write(x509, &end);
    return bytes;
}

}

CertificateChain::CertificateChain(Flaw flaw) : rootCertificate(certificate({"Stand-in root", rootKey()})) {
    const char* hosts = flaw == OtherHost ? "DNS:elsewhere.example" : "DNS:localhost,IP:127.0.0.1";
    const Subject subject{"Stand-in back end", otherKey(), hosts, flaw == Expired};
    if (flaw == WithoutIntermediate) {
        // Signed by the root directly, with the root's key as the default.
        server = certificate(subject, rootCertificate.get());
        return;
    }
    intermediate = certificate({"Stand-in intermediate", otherKey()}, rootCertificate.get());
    server = certificate(subject, intermediate.get(), otherKey());
}

bool CertificateChain::install(SSL_CTX& context) const {
    if (SSL_CTX_use_certificate(&context, server.get()) != 1 || SSL_CTX_use_PrivateKey(&context, otherKey()) != 1)
        return false;
    // With the root, as an impostor would send the certificate that is pinned.
    return !intermediate || (SSL_CTX_add1_chain_cert(&context, intermediate.get()) == 1 &&
                             SSL_CTX_add1_chain_cert(&context, rootCertificate.get()) == 1);
}

Certificate CertificateChain::root() const { return {der(i2d_X509, rootCertificate.get())}; }

QString CertificateChain::publicKeyPin() const {
    auto* info = X509_get_X509_PUBKEY(rootCertificate.get());
    unsigned char* bytes = nullptr;
    const int length = i2d_X509_PUBKEY(info, &bytes);
    const QByteArray keyInfo(reinterpret_cast<const char*>(bytes), length);
    // OpenSSL allocated these bytes, and the array above holds a copy.
    OPENSSL_free(bytes);
    return QCryptographicHash::hash(keyInfo, QCryptographicHash::Sha256).toBase64();
}
