#include "Support/SessionTest.h"

#include "Supports/Configuration/Settings.h"

static Settings settingsBefore;

SessionTest::SessionTest() {
    settingsBefore = Settings::shared();
    qputenv("XDG_DATA_HOME", folder.path().toLocal8Bit());
    UserDefaults::standard() = UserDefaults(folder.filePath("defaults"));
    Keychain::standard() = Keychain(folder.path());
    ZPay::shared() = ZPay();
}

SessionTest::~SessionTest() {
    Settings::shared() = settingsBefore;
    ZPay::shared() = ZPay(); // a test without a session must not speak the last one's language
    DispatchQueue::main().clear();
}
