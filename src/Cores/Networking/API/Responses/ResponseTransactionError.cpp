#include "Cores/Networking/API/Responses/ResponseTransactionError.h"

#include "Supports/Extensions/Date+Format.h"

QString ResponseTransactionError::Data::transactionTime() const {
    return getFormattedDate(Date::now(), FORMAT_HH_MM_YYYY_MM_DD_SLASH);
}
