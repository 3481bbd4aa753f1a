#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

#include <benchmark/benchmark.h>

// Every screen reaches the session many times for each view that it lays out.
static void accessToTheSession(benchmark::State& state) {
    Preferences::instance().setString(PreferencesKey::BEAR_TOKEN, QString(1000, 'x'));
    for (auto _ : state) benchmark::DoNotOptimize(ZPay::shared()->language);
}
BENCHMARK(accessToTheSession);
