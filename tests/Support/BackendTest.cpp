/*
 * Gives each test the same start: one Backend, made on first use and shared by the whole process,
 * is reset, and the kit's preferences and ids are filled in. The destructor clears requests,
 * images and trust anchors, which are shared too.
 */
#include "Support/BackendTest.h"

#include <QCoreApplication>

#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/URLSession.h"
#include "Platform/UIKit/ImageDownloader.h"
#include "Supports/Stores/Preferences.h"

// Its threads use Qt, so it ends with the application.
static std::unique_ptr<Backend> sharedBackend;

Backend& BackendTest::backend() {
    if (!sharedBackend) {
        sharedBackend = std::make_unique<Backend>();
        // Runs when the application object is destroyed. It takes a plain function pointer, so the
        // lambda can't capture anything.
        qAddPostRoutine([] { sharedBackend.reset(); });
    }
    return *sharedBackend;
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
