#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"

#include "Supports/Extensions/String+Encoding.h"
#include "ZuvelaPay.h"

bool ResponseLinkComesticBank::isValidCheckSum() const {
    const auto& profile = ZPay::shared()->userProfile.value();
    const QString fastPay = !isFastPay ? "" : *isFastPay ? "true" : "false";
    const QString signedText = auditNumber.value_or("") + bankId + channelId.value_or("") + htmlForm.value_or("") +
                               fastPay + redirectUrl.value_or("") + traceNumber + transactionId.value_or("") +
                               (profile ? profile->userID : QString());
    return checkSum == sha256(signedText);
}
