#pragma once

#include "Platform/Foundation/JSON.h"

// What the back end remembers of its user between two calls.
class Account {
public:
    // Brings an operation's usual answer up to date, and remembers what the call changes.
    void update(const QString& operation, const Json& request, const QString& phone, Json& answer);

private:
    qint64 balance = 5000000;
};
