/*
 * Feeds made-up IPv4 and IPv6 routing tables, as Linux prints them, to the check for a default
 * route; a usable one in either table is enough.
 */
#include "Platform/Devices/Reachability.h"

#include <gtest/gtest.h>

TEST(Reachability, NeedsADefaultRouteOfEitherFamily) {
    const QByteArray header = "Iface\tDestination\tGateway \tFlags\tRefCnt\tUse\tMetric\tMask\t\tMTU\tWindow\tIRTT\n";
    const QByteArray local = header + "eth0\t000200C0\t00000000\t0001\t0\t0\t0\t00FFFFFF\t0\t0\t0\n";
    const QByteArray zeros(32, '0');
    // Both destination and prefix length are zero, as in a default route; only flags and device
    // vary.
    const auto ipv6 = [&](const QByteArray& flags, const QByteArray& device) {
        return zeros + " 00 " + zeros + " 00 " + zeros + " 00000400 00000002 00000000 " + flags + " " + device + "\n";
    };
    // A local network alone isn't enough. Zero destination and mask count even without a gateway
    // (ppp0), but not with the flags of the "*" line.
    const struct {
        QByteArray ipv4;
        QByteArray ipv6;
        bool reachable;
    } cases[] = {
        {"", "", false},
        {local, ipv6("00200200", "lo"), false},
        {local + "eth0\t00000000\t010200C0\t0003\t0\t0\t0\t00000000\t0\t0\t0\n", "", true},
        {local + "ppp0\t00000000\t00000000\t0001\t0\t0\t0\t00000000\t0\t0\t0\n", "", true},
        {local + "*\t00000000\t00000000\t0200\t0\t0\t0\t00000000\t0\t0\t0\n", "", false},
        {local, ipv6("00000003", "eth0"), true},
    };
    for (const auto& test : cases)
        EXPECT_EQ(Reachability::hasDefaultRoute(test.ipv4, test.ipv6), test.reachable)
            << test.ipv4.data() << test.ipv6.data();
}
