#pragma once

#include "Platform/Foundation/Keychain.h"
#include "Platform/Foundation/UserDefaults.h"
#include "Support/TestCase.h"
#include "ZuvelaPay.h"

#include <QTemporaryDir>

// A fresh session with empty stores for every test. Settings that a test changes are put back.
class SessionTest : public testing::Test {
protected:
    SessionTest();
    ~SessionTest() override;

    const QTemporaryDir folder;
};
