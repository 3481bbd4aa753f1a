#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"

#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

namespace {

// In the order of StatusTransaction.
const struct {
    QString (*color)();
    QString (*title)();
    QString (*cell)();
} appearances[] = {
    {[] { return QString("4DD077"); }, String::giao_dich_thanh_cong, String::thanh_cong},
    {[] { return ZPay::shared()->primaryThemeColor; }, String::giao_dich_that_bai, String::that_bai},
    {[] { return QString("FDB441"); }, String::giao_dich_dang_duoc_xu_ly, String::dang_xu_ly},
};

const auto& appearance(const ResponseTransactionDetail& transaction) {
    return appearances[int(transaction.statusTransaction())];
}

}

StatusTransaction ResponseTransactionDetail::statusTransaction() const {
    if (status == "SUCCESS") return StatusTransaction::SUCCESS;
    if (status == "FAIL") return StatusTransaction::FAILED;
    return StatusTransaction::PENDING;
}

QString ResponseTransactionDetail::titleStatusColor() const { return appearance(*this).color(); }
QString ResponseTransactionDetail::titleMessage() const { return appearance(*this).title(); }
QString ResponseTransactionDetail::cellStatusMessage() const { return appearance(*this).cell(); }

QString ResponseTransactionDetail::month() const {
    // The server writes 14h05.
    const auto time = QString(date).replace("h", ":", Qt::CaseInsensitive);
    return reformattedDate(time, FORMAT_HH_MM_YYYY_MM_DD_SLASH, "MM/yyyy").value_or("");
}

QString ResponseTransactionDetail::fee() const { return apiFee == u"0\u00A0₫" ? String::mien_phi() : apiFee; }

QString ResponseTransactionDetail::source() const { return apiSource == " " ? "" : getString(apiSource); }
