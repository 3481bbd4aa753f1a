/*
 * Checks how the answer to a payment request is read and how an ended payment becomes a record. A
 * code and its data are wrapped in an envelope, handed to readPaymentAnswer as a success or inside
 * an error, and the result is compared by a short word. The same body can mean different things by
 * PIN and by Face ID, so the step goes along with it. The last test tells records that failed from
 * those that may have been paid.
 */
#include "Features/Bases/Payment/PaymentOutcome.h"
#include "Support/ViewModelTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using enum PaymentStep;

const QString record = R"({"transactionId":"T","traceNumber":"1","auditNumber":"A"})";

QString envelope(const QString& code, const QString& data) {
    return QString(R"({"resCode":"%1","resMessage":"","resData":%2})").arg(code, data);
}

// Only 000 travels as a plain body. Another code travels as an AppError whose last field holds the
// whole envelope, so the data of a refusal can still be read.
PaymentAnswer read(PaymentStep step, const QString& code, const QString& data) {
    const auto body = envelope(code, data);
    return code == "000" ? readPaymentAnswer(step, body, {}) : readPaymentAnswer(step, {}, AppError{code, {}, body});
}

class PaymentAnswerTest : public SessionTest {};

}

TEST_F(PaymentAnswerTest, ACodeCountsAlsoInsideARefusal) {
    EXPECT_EQ(std::get<AuthCode>(read(First, "000", R"({"authCode":"A"})")).code, "A");
    EXPECT_EQ(std::get<AuthCode>(read(First, "183", R"({"authCode":"A"})")).code, "A");
    EXPECT_EQ(outcome(read(First, "000", R"({"traceNumber":"1","bankId":"APB","htmlForm":"<p>"})")), "400");
    EXPECT_EQ(outcome(read(First, "900", "null")), "900");
    EXPECT_EQ(outcome(readPaymentAnswer(First, {}, AppError{"400", "", "timed out"})), "400") << "no money has moved";
    EXPECT_EQ(outcome(readPaymentAnswer(First, {}, {})), "nothing");
}

TEST_F(PaymentAnswerTest, ConfirmationsGoByTheirContent) {
    struct Case {
        QString code, data, byPin, byFaceId;
    };
    // With 000 the data decides: a filled htmlForm makes a page, an empty one counts as none.
    // Elsewhere the code can outweigh the data: 047 is a refusal even with a full record, and 100
    // without data is a record by PIN but a refusal by Face ID.
    const Case cases[]{
        {"000", R"({"transactionId":"T","traceNumber":"1","bankId":"APB"})", "record", "record"},
        {"000", R"({"transactionId":"T","traceNumber":"1","bankId":"APB","htmlForm":""})", "record", "record"},
        {"000", R"({"transactionId":"T","traceNumber":"1","bankId":"APB","htmlForm":"<p>"})", "page", "page"},
        {"000", R"({"traceNumber":"1","bankId":"APB"})", "value", "value"},
        {"000", R"({"transactionId":"T"})", "record", "record"},
        {"000", R"({"rrn":"R"})", "unknown", "unknown"},
        {"100", R"({"transactionId":"T"})", "record", "record"},
        {"100", "null", "record", "100"},
        {"910", R"({"transactionId":"T"})", "record", "record"},
        {"910", "null", "910", "910"},
        {"047", record, "047", "047"},
        {"183", R"({"transactionId":"T","rrn":"R"})", "183", "183"},
        {"912", R"({"traceNumber":"1","bankId":"APB","htmlForm":"<p>"})", "912", "912"},
        {"900", record, "value", "value"},
        {"900", "null", "unknown", "unknown"},
        {"049", "null", "unknown", "unknown"},
        {"400", "null", "400", "400"},
        {"500", "null", "500", "500"},
    };
    for (const auto& [code, data, byPin, byFaceId] : cases) {
        SCOPED_TRACE(envelope(code, data).toStdString());
        EXPECT_EQ(outcome(read(Pin, code, data)), byPin);
        EXPECT_EQ(outcome(read(FaceId, code, data)), byFaceId);
    }
}

TEST_F(PaymentAnswerTest, AConfirmationWithoutAnAnswerMayHavePaid) {
    // The last field holds no envelope with a code here, so the 400 doesn't tell whether the PIN
    // was accepted. In the table above the same 400 came inside an envelope and is a plain
    // refusal.
    for (const auto* raw : {"The request timed out.", "nil", "null", R"({"message":"Bad gateway"})"})
        EXPECT_EQ(outcome(readPaymentAnswer(Pin, {}, AppError{"400", "Lỗi", raw})), "unknown") << raw;
    EXPECT_EQ(outcome(readPaymentAnswer(Pin, {}, AppError{"400", "Lỗi (SSL Pinning)", "cancelled"})), "400");
    EXPECT_EQ(outcome(readPaymentAnswer(Pin, {}, {})), "nothing");
}

TEST_F(PaymentAnswerTest, ARecordIsPendingWhenItMayHaveBeenPaid) {
    const auto processing = String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut();
    const AppError plain{"028", "Lý do", envelope("028", "null")}, naming{"057", "Lý do", envelope("057", record)};
    // A trace number makes the record pending and lets the error's code through; without one it
    // fails with -1. Error 028 alone gives FAIL -- -1, and with number 7 it gives PENDING 7 028.
    const std::pair<PaymentOutcome, QString> cases[]{
        {{First}, "FAIL -- -1 " + String::da_co_loi_xay_ra_vui_long_thu_lai_sau()},
        {{.error = plain}, "FAIL -- -1 Lý do"},
        {{.error = plain, .traceNumber = "7"}, "PENDING 7 028 " + processing},
        {{.error = naming, .traceNumber = "1"}, "PENDING 1 057 " + processing},
        {{.traceNumber = "7"}, "PENDING 7 -1 " + processing},
    };
    for (const auto& [end, expected] : cases) {
        const auto made = recordOf(end, {"CASHOUT", "Rút tiền", 1503300});
        EXPECT_EQ(QStringList({made.status, made.traceID, made.resCode, *made.errMessage}).join(' '), expected);
        EXPECT_EQ(made.type + made.amt, "OUT-1.503.300\u00a0₫");
    }
    EXPECT_EQ(transactionNamedBy(naming), "1");
    // 047 is a refusal, so the number in its data names no transaction.
    EXPECT_EQ(transactionNamedBy({"047", {}, envelope("047", record)}), std::nullopt);
}
