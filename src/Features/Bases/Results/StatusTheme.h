#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"

// The texts of a ticket payment's status screen. They are Vietnamese in both languages.
namespace StringValue {

enum class Key {
    thanh_toan_ve_may_bay,
    thanh_toan_ve_may_bay_thanh_cong,
    giao_dich_that_bai,
    giao_dich_thanh_cong,
    giao_dich_dang_duoc_xu_ly
};

QString value(Key key);

}

// What that screen shows.
struct ShowData {
    QString title;
    qint64 money = 0;
    QString message;
    StringValue::Key statuts = StringValue::Key::giao_dich_dang_duoc_xu_ly;
    QString moneyUnit = "đ";
    QString id; // the trace number
    QString time;
    qint64 fee = 0;
    std::optional<ListSof::BankData> bank;
    QList<ResponseTransactionDetail::Detail> details;
    std::optional<ResponseTransactionDetail> transDetail; // its amount and fee are shown in place of `money` and `fee`
    bool subAccount = false;                              // the bonus wallet has paid a part
};

// What `Route::XQ_PAYMENT_RESULT` is opened with. Each of the makers sets `statuts` to match.
struct StatusTheme {
    static StatusTheme success(ShowData data) { return with(StatusTransaction::SUCCESS, std::move(data)); }
    static StatusTheme fail(ShowData data) { return with(StatusTransaction::FAILED, std::move(data)); }
    static StatusTheme pending(ShowData data) { return with(StatusTransaction::PENDING, std::move(data)); }
    static StatusTheme with(StatusTransaction status, ShowData data);
    static StatusTheme of(const ResponseTransactionDetail& detail);

    // The same, with the general message of a failed or a pending payment where it has none.
    StatusTheme explained() const;

    StatusTransaction status = StatusTransaction::PENDING;
    ShowData data;
};
