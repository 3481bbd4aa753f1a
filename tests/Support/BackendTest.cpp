#include "Support/BackendTest.h"

#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/URLSession.h"
#include "Platform/UIKit/ImageDownloader.h"
#include "Supports/Stores/Preferences.h"

Backend& BackendTest::backend() {
    static Backend backend;
    return backend;
}

BackendTest::BackendTest() {
    backend().reset();
    backend().serveKit();
    Reachability::provider = [] { return true; };
    auto& preferences = Preferences::instance();
    preferences.setString(PreferencesKey::BEAR_TOKEN, "token");
    preferences.setString(PreferencesKey::USER_PHONE, "0901234567");
    ZPay::shared()->TENANT_ID = "ZUVELAPAY";
    ZPay::shared()->CLIENT_KEY = Backend::clientKey;
}

BackendTest::~BackendTest() {
    URLSession::dropAll();
    ImageDownloader::shared().clear();
    ServerTrust::anchors.clear();
}
