#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QString>
#include <functional>
#include <gtest/gtest.h>

// The main queue's clock stands still in all tests: `advance` moves it.
inline void advance(double seconds = 0) { DispatchQueue::main().advance(seconds); }

// Lets real answers (sockets, worker threads) arrive until the condition holds; false after twenty real seconds, which
// begin once the work that is under way on other threads has ended.
bool waitUntil(const std::function<bool()>& condition);
