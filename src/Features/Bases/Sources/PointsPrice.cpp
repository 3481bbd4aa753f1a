/*
 * Asks for a quote 300 ms after the request and stores the answer before telling whoever waits.
 */
#include "Features/Bases/Sources/PointsPrice.h"

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Extensions/MainThread.h"

void PointsPrice::load(qint64 amount) {
    const auto answered = [this](const auto& price, const auto& refusal) {
        isAwaited = false;
        quote = price;
        error = refusal;
        // Called through a copy, because the table reload it leads to can assign onAnswer while it
        // still runs.
        if (const auto tell = onAnswer) tell(); // which may set it anew
    };
    delay(this, 300ms, [=, this] { BaseViewModel().requestOrvaneExchange(amount, retained(this, answered)); });
}
