#include "ZuvelaPay.h"

#include "Platform/Devices/LAContext.h"
#include "Platform/Foundation/NSManagedObjectContext.h"
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Stores/Preferences.h"

#include <QStandardPaths>

ZPay::ZPay() : session(std::make_shared<ZuvelaPay>()) {}

ZPay& ZPay::shared() {
    static ZPay& instance = *new ZPay; // lives as long as the process, also while it ends
    instance->loadToken();
    return instance;
}

const QString& ZPay::unit() const { return session->unit; }

ZuvelaPay::ZuvelaPay() {
    userProfile.didSet = [this] { currentSessionPhone = userProfile ? userProfile->userID : QString(); };
}

void ZuvelaPay::loadToken() { BEAR_TOKEN = Preferences::instance().getStringOrEmpty(PreferencesKey::BEAR_TOKEN); }

bool ZuvelaPay::isSupportFaceId() {
    LAContext context;
    if (!context.canEvaluatePolicy()) return false;
    hasTouchId = context.biometryType() != LAContext::BiometryType::faceID;
    return true;
}

QString ZuvelaPay::TempEnterPASSCODE() const {
    return sha256(typedPIN + (userProfile ? getString(userProfile->phone) : QString()));
}

NSManagedObjectContext& ZuvelaPay::persistentContainer() {
    if (!localDatabase) {
        const auto folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation) + "/ZuvelaPaySDK";
        localDatabase = std::make_shared<NSManagedObjectContext>(folder + "/SDKLocalDB.sqlite");
    }
    return *localDatabase;
}
