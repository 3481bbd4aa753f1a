#pragma once

#include "Cores/Networking/API/Requests/RequestSupport.h"
#include "Cores/Networking/API/Requests/SupportTicketValue.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// The user's support tickets: page by page, one with its messages, and a new one.
class RequestSupportViewModel : public BaseViewModel {
public:
    using Ticket = RequestSupport::SupportTicket;
    using Photos = QList<RequestSupport::RequestCreateTicket::Images>;

    // Asks for the next page, or the first again, and answers with all pages so far. A call after the last page or
    // during a request isn't answered, and neither is the request before a restart.
    void fetchRequestTickets(bool isRefresh, Callback<QList<Ticket>> callback, const QString& pageSize = "15");
    bool canLoadMore() const { return paging.pageno < paging.totalPage; }
    qint64 totalItems() const { return paging.totalItems; }

    void fetchSupportTicket(const QString& ticketId, Callback<Ticket> callback);
    void createSupportTicket(const SupportTicketValue& data, const std::optional<Photos>& photos,
                             Callback<RequestSupport::ResponseCreateTicket> callback);

private:
    struct Paging {
        qint64 pageno = 0; // the next one
        qint64 totalPage = 0;
        qint64 totalItems = 0;
        QList<Ticket> lstRequestSupport;
        bool isLoading = false;
    };

    Paging paging;
    int restarts = 0;
};
