#pragma once

#include "Platform/Foundation/Keychain.h"
#include "Platform/Foundation/UserDefaults.h"
#include "Support/TestCase.h"
#include "Supports/Configuration/Settings.h"
#include "ZuvelaPay.h"

#include <QTemporaryDir>

// A fresh session with empty stores for every test.
class SessionTest : public testing::Test {
protected:
    SessionTest() {
        qputenv("XDG_DATA_HOME", folder.path().toLocal8Bit());
        UserDefaults::standard() = UserDefaults(folder.filePath("defaults"));
        Keychain::standard() = Keychain(folder.path());
        ZPay::shared() = ZPay();
    }
    ~SessionTest() override {
        Settings::shared() = settings;
        DispatchQueue::main().clear();
    }

    const QTemporaryDir folder;
    const Settings settings = Settings::shared();
};
