#pragma once

#include <QByteArray>
#include <functional>

class Reachability {
public:
    // Whether a network can be reached as things stand. When that can't be read, the answer is no.
    static bool isConnectedToNetwork() { return provider(); }

    // A host or a test may put its own here. The default looks for a default route of either address family.
    static std::function<bool()> provider;

    // Takes the system's tables of routes, as in /proc/net/route and /proc/net/ipv6_route.
    static bool hasDefaultRoute(const QByteArray& ipv4, const QByteArray& ipv6);
};
