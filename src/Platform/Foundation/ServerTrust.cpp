/*
 * Judges a server's certificates with OpenSSL. The evaluation parses the chain, looks for a path
 * from its first certificate to a root, checks the host against that certificate and then puts the
 * verified chain in the place of the shown one. The roots are the anchors if there are some,
 * otherwise the system's, whose store is shared between calls.
 */
#include "Platform/Foundation/ServerTrust.h"

#include <QHostAddress>
#include <memory>
#include <openssl/x509_vfy.h>
#include <openssl/x509v3.h>

namespace {

template <auto release> struct Release {
    void operator()(auto* object) const { release(object); }
};
using X509Pointer = std::unique_ptr<X509, Release<X509_free>>;
using Store = std::shared_ptr<X509_STORE>;

X509Pointer parsed(const QByteArray& der) {
    // d2i_X509 moves the pointer that it is given, so it gets a local one. Unreadable DER gives
    // null.
    auto* bytes = reinterpret_cast<const unsigned char*>(der.constData());
    return X509Pointer(d2i_X509(nullptr, &bytes, der.size()));
}

Certificate certificate(X509* x509) {
    // The first call only tells the length. The second writes and moves `bytes` to the end, so
    // `der` is returned instead.
    QByteArray der(i2d_X509(x509, nullptr), '\0');
    auto* bytes = reinterpret_cast<unsigned char*>(der.data());
    i2d_X509(x509, &bytes);
    return {der};
}

// Made once: it takes some 35 ms to read the system's roots.
Store systemStore() {
    static const auto store = [] {
        const Store store(X509_STORE_new(), X509_STORE_free);
        X509_STORE_set_default_paths(store.get());
        return store;
    }();
    return store;
}

Store storeOf(const QList<Certificate>& roots) {
    // The store takes its own reference to each root, so the parsed one may go after its turn.
    // Roots that can't be parsed are left out.
    const Store store(X509_STORE_new(), X509_STORE_free);
    for (const auto& root : roots)
        if (const auto x509 = parsed(root.der)) X509_STORE_add_cert(store.get(), x509.get());
    return store;
}

}

QByteArray Certificate::publicKey() const {
    const auto x509 = parsed(der);
    const auto* bits = x509 ? X509_get0_pubkey_bitstr(x509.get()) : nullptr;
    if (!bits) return {};
    return {reinterpret_cast<const char*>(ASN1_STRING_get0_data(bits)), ASN1_STRING_length(bits)};
}

bool ServerTrust::evaluate(const QString& host) {
    const auto store = anchors.isEmpty() ? systemStore() : storeOf(anchors);
    std::vector<X509Pointer> shown;
    // Frees the stack but not its certificates: those belong to `shown`, which is declared earlier
    // and so outlives it.
    const std::unique_ptr<STACK_OF(X509), void (*)(STACK_OF(X509)*)> others(
        sk_X509_new_null(), [](STACK_OF(X509) * stack) { sk_X509_free(stack); });
    for (const auto& item : chain) {
        auto x509 = parsed(item.der);
        if (!x509) return false;
        // The first certificate is the one to verify; the rest only help to build the path and are
        // not trusted for being here.
        if (!shown.empty()) sk_X509_push(others.get(), x509.get());
        shown.push_back(std::move(x509));
    }
    if (shown.empty()) return false;

    const std::unique_ptr<X509_STORE_CTX, Release<X509_STORE_CTX_free>> context(X509_STORE_CTX_new());
    if (!X509_STORE_CTX_init(context.get(), store.get(), shown.front().get(), others.get())) return false;
    X509_STORE_CTX_set_default(context.get(), "ssl_server");
    auto* rules = X509_STORE_CTX_get0_param(context.get());
    const auto name = host.toUtf8();
    const bool isAddress = !QHostAddress(host).isNull();
    if (name.isEmpty() || !(isAddress ? X509_VERIFY_PARAM_set1_ip_asc(rules, name.constData())
                                      : X509_VERIFY_PARAM_set1_host(rules, name.constData(), size_t(name.size()))))
        return false;
    if (X509_verify_cert(context.get()) != 1) return false;

    // Reached only on success: after a failure the chain stays as the server showed it.
    chain.clear();
    const auto* verified = X509_STORE_CTX_get0_chain(context.get());
    for (int i = 0; i < sk_X509_num(verified); ++i) chain.append(certificate(sk_X509_value(verified, i)));
    return true;
}
