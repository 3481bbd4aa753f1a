#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NSObject.h"

#include <chrono>

using namespace std::chrono_literals;

// Both run the closure on a later turn of the main queue, never at once, and may be called from any thread. Until then
// the closure keeps its view or screen alive.
template <class Owner, class Work> void runOnUIThread(Owner* owner, Work work) {
    DispatchQueue::main().async(retained(owner, std::move(work)));
}

// delay(this, 300ms, [this] { ... });
template <class Owner, class Work> void delay(Owner* owner, std::chrono::milliseconds time, Work work) {
    DispatchQueue::main().asyncAfter(std::chrono::duration<double>(time).count(), retained(owner, std::move(work)));
}
