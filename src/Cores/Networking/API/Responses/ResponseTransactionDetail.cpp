#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"

#include "ZuvelaPay.h"

StatusTransaction ResponseTransactionDetail::statusTransaction() const {
    if (status == "SUCCESS") return StatusTransaction::SUCCESS;
    if (status == "FAIL") return StatusTransaction::FAILED;
    return StatusTransaction::PENDING;
}

QString ResponseTransactionDetail::titleStatusColor() const {
    switch (statusTransaction()) {
    case StatusTransaction::SUCCESS:
        return "4DD077";
    case StatusTransaction::FAILED:
        return ZPay::shared()->primaryThemeColor;
    case StatusTransaction::PENDING:
        break;
    }
    return "FDB441";
}

QString ResponseTransactionDetail::source() const {
    return apiSource == " " ? QString() : apiSource.value_or(QString());
}
