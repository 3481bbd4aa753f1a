#include "Platform/Foundation/JSONAny.h"

#include <benchmark/benchmark.h>

// Whatever its shape, an answer or push of 1 MB is to parse in under 50 ms.
namespace {

constexpr qsizetype megabyte = 1'000'000;

QByteArray listOf(const QByteArray& element) {
    return "[" + (element + ",").repeated(megabyte / (element.size() + 1)) + element + "]";
}

QByteArray manyKeys() {
    QByteArray text = R"({"":0)";
    for (int i = 0; text.size() < megabyte; ++i) text += ",\"" + QByteArray::number(i * 7919ll % 1000003, 36) + "\":0";
    return text + "}";
}

QByteArray nestedObjects() {
    const QByteArray end = R"(,"b":0,"c":0,"d":0,"e":0,"f":0,"g":0,"h":0,"i":0})";
    return QByteArray(R"({"a":)").repeated(500) + listOf("0") + end.repeated(500);
}

void parseJSON(benchmark::State& state, const QByteArray& text) {
    for (auto _ : state)
        if (!JSON::parse(text)) return state.SkipWithError("does not parse");
}
BENCHMARK_CAPTURE(parseJSON, manyKeys, manyKeys())->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(parseJSON, nestedObjects, nestedObjects())->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(parseJSON, smallObjects, listOf(R"({"a":1})"))->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(parseJSON, wholeFractions, listOf("1.0"))->Unit(benchmark::kMillisecond);

// A push has no record: it becomes a dictionary.
void decodeAny(benchmark::State& state, const QByteArray& text) {
    for (auto _ : state)
        if (!JSON::decode<JSONAny>(text)) return state.SkipWithError("does not read");
}
BENCHMARK_CAPTURE(decodeAny, manyKeys, manyKeys())->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(decodeAny, nestedObjects, nestedObjects())->Unit(benchmark::kMillisecond);

}
