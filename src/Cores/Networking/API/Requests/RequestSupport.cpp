#include "Cores/Networking/API/Requests/RequestSupport.h"

#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"

namespace RequestSupport {

namespace {

struct Status {
    const char* color;
    const QString& text;
};

Status look(const QString& status) {
    if (status == "PROCESSING") return {"FDB913", StringVi::processingTitle};
    if (status == "DONE") return {"3DB766", StringVi::done_status_title};
    return {"CACACA", StringVi::pending_status_title};
}

QString shownDate(const QString& date) {
    return reformattedDate(date, "dd/MM/yyyy HH:mm:ss", FORMAT_HH_MM_YYYY_MM_DD_SLASH).value_or(date);
}

}

UIColor SupportTicket::statusBackgournd() const { return hex2UIColor(look(status).color); }
QString SupportTicket::statusText() const { return MultiLangueString::text(look(status).text); }
QString SupportTicket::createDateFormatted() const { return shownDate(createdDate); }

QString Messages::createDateFormatted() const { return shownDate(createdAt); }

}
