#include "SamplePush.h"

#include "Platform/Foundation/JSON.h"
#include "Supports/Configuration/Settings.h"

#include <QDateTime>
#include <QUuid>

const QList<SamplePush>& SamplePush::all() {
    static const QList<SamplePush> all{
        {"a transaction", "TRANSACTION", "TRANS_DETAIL", "Giao dịch thành công", "Bạn vừa có một giao dịch mới.",
         R"({"traceId": "900005"})"},
        {"a support ticket", "SUPPORT", "SUPPORT_DETAILS", "Yêu cầu đã có phản hồi", "Xem phản hồi của chúng tôi.",
         R"({"ticketID": "TK0001"})"},
        {"the identity state", "PERSONAL", "KYC_PROCESSING", "Định danh tài khoản", "Xem trạng thái hồ sơ của bạn."},
        {"my QR code", "PROMOTION", "MY_QR", "Nhận tiền bằng mã QR", "Chia sẻ mã của bạn để nhận tiền ngay."},
        {"another phone's", "SYSTEM", "MY_QR", "Xin chào", "Tin này gửi tới số điện thoại khác.", {}, "0909999999"},
    };
    return all;
}

QString SamplePush::payload() const {
    return JSON::encode(
        QMap<QString, QString>{{"id", QUuid::createUuid().toString(QUuid::WithoutBraces)},
                               {"time", QDateTime::currentDateTime().toString("yyyyMMddHHmmss")},
                               {"icon", Settings::shared().apiBase + "/images/96x96/3F7FD9/" + category},
                               {"isStorage", "true"},
                               {"phone", phone},
                               {"category", category},
                               {"action", action},
                               {"extra_data", extraData},
                               {"title", title},
                               {"subTitle", title},
                               {"body", body}});
}
