#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"

#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/String+Number.h"

namespace {

QString expiry(const std::optional<QString>& text, const QString& format) {
    return reformattedDate(getString(text), format, "dd/MM/yyyy - HH:mm").value_or("");
}

}

qint64 ResponseQrCodeParse::transactionAmountValue() const { return getInt(transactionAmount); }

QString ResponseQrCodeParse::convertExpiredTime() const {
    return additional ? expiry(additional->expire, "yyMMddHHmm") : "";
}

QString ResponseQrCodeParse::convertPaymentExpiredTime() const {
    return additional ? expiry(additional->referenceLabel, "yyyyMMddHHmmss") : "";
}
