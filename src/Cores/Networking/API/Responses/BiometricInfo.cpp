/*
 * Counts biometrics as enabled for the phone number of the session alone.
 */
#include "Cores/Networking/API/Responses/BiometricInfo.h"

#include "ZuvelaPay.h"

bool BiometricInfo::enableBiometric() const { return isActived && id == ZPay::shared()->currentSessionPhone; }
