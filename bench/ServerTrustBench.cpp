#include "Platform/Foundation/ServerTrust.h"

#include <QSslConfiguration>
#include <benchmark/benchmark.h>

// Each handshake is checked on the main thread: under 3 ms after the first. No server of ours leads to a root of the
// system's, so one of these roots is shown, which is looked up and then refused for its name.
static void evaluateWithTheSystemsRoots(benchmark::State& state) {
    const auto roots = QSslConfiguration::systemCaCertificates();
    if (roots.isEmpty()) return state.SkipWithError("the system has no roots");
    ServerTrust trust({{roots.first().toDer()}});
    trust.evaluate("host.example");
    for (auto _ : state) benchmark::DoNotOptimize(trust.evaluate("host.example"));
}
BENCHMARK(evaluateWithTheSystemsRoots)->Unit(benchmark::kMillisecond);
