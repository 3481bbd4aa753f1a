#include "Backend/Services/SupportService.h"

#include <QDateTime>

static const Service::Registered<SupportService> registered;

static QString stamp(const QDateTime& time) { return time.toString("dd/MM/yyyy HH:mm:ss"); }

static Json newTicket(const QString& code, const Json& request, const char* status, const QDateTime& time) {
    return {{"id", code},
            {"ticketId", code},
            {"topic", text(request, "topic")},
            {"issue", member(request, "issue")},
            {"description", text(request, "description")},
            {"status", status},
            {"createdDate", stamp(time)},
            {"lastModifiedDate", stamp(time)},
            {"messages", Json::array()}};
}

static Json sampleTickets() {
    const Json requests[]{
        {{"topic", "Giao dịch"},
         {"issue", "Đã trừ tiền nhưng chưa nhận"},
         {"description", "Tôi đã bị trừ tiền nhưng ví chưa nhận được."}},
        {{"topic", "Liên kết ngân hàng"}, {"description", "Tôi không nhận được mã OTP khi liên kết thẻ."}},
        {{"topic", "Hỗ trợ khác"}, {"description", "Tôi muốn đổi số điện thoại của tài khoản."}}};
    const char* states[]{"PROCESSING", "DONE", "PENDING"};
    const auto now = QDateTime::currentDateTime();
    auto tickets = Json::array();
    for (int i = 0; i < 34; ++i)
        tickets.push_back(newTicket(QString("TK%1").arg(i + 1, 4, 10, QChar('0')), requests[i % 3], states[i % 3],
                                    now.addDays(-1 - i * 2)));
    tickets[0]["messages"] = {
        {{"type", "S"},
         {"message", "Chúng tôi đang kiểm tra giao dịch. Bạn vui lòng cho biết ngân hàng đã trừ tiền."},
         {"createdAt", stamp(now.addSecs(-7200))}},
        {{"type", "R"}, {"message", "Tôi nạp từ HDBank."}, {"createdAt", stamp(now.addSecs(-3600))}}};
    return tickets;
}

SupportService::SupportService(Services& services) : Service(services), tickets(sampleTickets()) {
    on("CREATE_SUPPORT_TICKET", &SupportService::create);
    on("GET_SUPPORT_TICKETS", &SupportService::list);
    on("GET_SUPPORT_TICKET_DETAIL", &SupportService::detail);
}

void SupportService::create(Call& call) {
    const auto code = text(call.data(), "ticketId");
    tickets.insert(tickets.begin(), newTicket(code, call.request, "PENDING", QDateTime::currentDateTime()));
}

void SupportService::list(Call& call) {
    const size_t size = qMax(call.query["pageSize"].toUInt(), 1u), first = call.query["page"].toUInt() * size;
    auto page = Json::array();
    for (auto i = first; i < qMin(first + size, tickets.size()); ++i) page.push_back(tickets[i]);
    call.data() = {{"totalElements", tickets.size()},
                   {"totalPages", (tickets.size() + size - 1) / size},
                   {"supportTicketList", page}};
}

void SupportService::detail(Call& call) {
    const auto ticket = itemWith(tickets, "ticketId", call.path.section('/', -1));
    if (ticket.is_null()) return call.refuse("906", "Không tìm thấy yêu cầu hỗ trợ");
    call.data() = ticket;
}
