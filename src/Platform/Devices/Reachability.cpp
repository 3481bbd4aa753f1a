#include "Platform/Devices/Reachability.h"

#include <QFile>
#include <algorithm>

namespace {

constexpr uint up = 0x1;
constexpr uint reject = 0x200;

QByteArray content(const QString& path) {
    QFile file(path);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

// A route to everywhere has only zeros as destination and as mask or prefix length.
bool hasDefaultRoute(const QByteArray& table, int destination, int mask, int flags) {
    const auto isZero = [](const QByteArray& field) { return !field.isEmpty() && field.count('0') == field.size(); };
    const auto lines = table.split('\n');
    return std::any_of(lines.begin(), lines.end(), [&](const QByteArray& line) {
        const auto fields = line.simplified().split(' ');
        return isZero(fields.value(destination)) && isZero(fields.value(mask)) &&
               (fields.value(flags).toUInt(nullptr, 16) & (up | reject)) == up;
    });
}

}

std::function<bool()> Reachability::provider = [] {
    return hasDefaultRoute(content("/proc/net/route"), content("/proc/net/ipv6_route"));
};

bool Reachability::hasDefaultRoute(const QByteArray& ipv4, const QByteArray& ipv6) {
    return ::hasDefaultRoute(ipv4, 1, 7, 3) || ::hasDefaultRoute(ipv6, 0, 1, 8);
}
