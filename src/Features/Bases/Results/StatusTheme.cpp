/*
 * Builds what a payment's status screen shows. The makers all end in with, which pairs the status
 * with its text, and explained adds a general message to a copy where one is missing.
 */
#include "Features/Bases/Results/StatusTheme.h"

#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"

QString StringValue::value(Key key) {
    // Indexed by the key's number, so a new key needs its text at the same position.
    static constexpr const char* texts[] = {"Thanh toán vé máy bay", "Thanh toán vé máy bay thành công",
                                            "Giao dịch thất bại", "Giao dịch thành công", "Giao dịch đang được xử lý"};
    return texts[int(key)];
}

StatusTheme StatusTheme::with(StatusTransaction status, ShowData data) {
    using enum StringValue::Key;
    // Indexed by the status's number, so the order here has to follow that of StatusTransaction.
    static constexpr StringValue::Key keys[] = {giao_dich_thanh_cong, giao_dich_that_bai, giao_dich_dang_duoc_xu_ly};
    // Replaces any text the caller has set, which keeps it in step with the status.
    data.statuts = keys[int(status)];
    return {status, std::move(data)};
}

StatusTheme StatusTheme::of(const ResponseTransactionDetail& detail) {
    // Money and fee stay 0 here, as the attached detail's own amounts are shown instead.
    return with(detail.statusTransaction(),
                {.title = detail.title,
                 .message = getString(detail.errMessage),
                 .id = detail.traceID,
                 .time = detail.date,
                 .details = detail.detail.value_or(QList<ResponseTransactionDetail::Detail>()),
                 .transDetail = detail});
}

StatusTheme StatusTheme::explained() const {
    // A message that came with the payment is kept, and a success needs none.
    if (status == StatusTransaction::SUCCESS || !data.message.isEmpty()) return *this;
    auto theme = *this;
    theme.data.message = status == StatusTransaction::PENDING
                             ? String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut()
                             : String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
    return theme;
}
