/*
 * Makes the record that a payment's result shows. A detail from the back end is passed on
 * unchanged; otherwise one is built from the outcome and the texts of what was paid. The presence
 * of a trace number alone chooses between pending and failed.
 */
#include "Features/Bases/Payment/PaymentOutcome.h"

#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"

namespace {

// The non-breaking space keeps the amount and its currency sign on one line.
QString inDong(qint64 amount) { return delimiter(amount) + "\u00a0₫"; }

// An error's own message may say "try again" about a payment that has gone through.
QString messageOf(const PaymentOutcome& outcome) {
    if (outcome.traceNumber) return String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut();
    const auto told = outcome.error ? outcome.error->errMessage : std::nullopt;
    return told.value_or(String::da_co_loi_xay_ra_vui_long_thu_lai_sau());
}

}

ResponseTransactionDetail recordOf(const PaymentOutcome& outcome, const RecordTexts& texts) {
    if (outcome.detail) return *outcome.detail;
    // The placeholder noTraceNumber counts as present too, so a payment without a known number can
    // be pending.
    const bool isPending = outcome.traceNumber.has_value();
    // An error "050" with a trace number gives "PENDING" and resCode "050"; the same error without
    // one gives "FAIL" and "-1".
    return {
        .traceID = outcome.traceNumber.value_or(noTraceNumber),
        .resCode = isPending && outcome.error ? outcome.error->errorCode : "-1",
        .apiFee = inDong(0),
        .date = getFormattedDate(Date::now(), FORMAT_HH_MM_YYYY_MM_DD_SLASH),
        .status = isPending ? "PENDING" : "FAIL",
        .serviceCode = texts.serviceCode,
        .type = texts.isIncoming ? "IN" : "OUT",
        .title = texts.title,
        .amt = (texts.isIncoming ? '+' : '-') + inDong(texts.amount),
        .apiSource = texts.source,
        .errMessage = messageOf(outcome),
        .detail = QList<ResponseTransactionDetail::Detail>(),
    };
}
