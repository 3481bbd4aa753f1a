/*
 * Sends the ticket requests and passes their answers to the callbacks. Only the list keeps state:
 * paging holds the next page number, the totals and the tickets so far, and each page that arrives
 * moves it on. A restart replaces that state and makes answers to older requests void.
 */
#include "Features/Support/RequestSupportViewModel.h"

#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Supports/Extensions/String+Number.h"

void RequestSupportViewModel::fetchRequestTickets(bool isRefresh, Callback<QList<Ticket>> callback,
                                                  const QString& pageSize) {
    // A new Paging also clears isLoading, so a refresh gets past the check below while an older
    // request is still out.
    if (isRefresh) {
        paging = {};
        ++restarts;
    }
    // Before the first answer totalPage is 0 and canLoadMore() is false, hence the test of pageno.
    // With two pages, 0 and 1 are fetched and pageno 2 ends it.
    if (paging.isLoading || (paging.pageno > 0 && !canLoadMore())) return;
    paging.isLoading = true;
    const auto received = [this, callback, restart = restarts](const auto& page, const auto& error) {
        // Comes before isLoading is cleared, because after a restart that flag belongs to the
        // newer request.
        if (restart != restarts) return;
        paging.isLoading = false;
        // pageno stays as it was, so the next call asks for the same page again.
        if (!page) return callback(std::nullopt, error);
        paging.lstRequestSupport += page->supportTicketList;
        paging.totalPage = page->totalPages;
        paging.totalItems = page->totalElements;
        ++paging.pageno;
        callback(paging.lstRequestSupport, std::nullopt);
    };
    ApiService::GET_SUPPORT_TICKETS({QString::number(paging.pageno), pageSize})
        .request(dataFor<RequestSupport::ResponseListSupportTicket>(weakly(this, received)));
}

void RequestSupportViewModel::fetchSupportTicket(const QString& ticketId, Callback<Ticket> callback) {
    ApiService::GET_SUPPORT_TICKET_DETAIL({ticketId}).request(dataFor<Ticket>(std::move(callback)));
}

void RequestSupportViewModel::createSupportTicket(const SupportTicketValue& data, const std::optional<Photos>& photos,
                                                  Callback<RequestSupport::ResponseCreateTicket> callback) {
    const RequestSupport::RequestCreateTicket::Details details{
        getString(data.amount),      getString(data.traceNumber), data.service,
        getString(data.transTitle),  getString(data.transDate),   getString(data.source),
        getString(data.transMessage)};
    ApiService::CREATE_SUPPORT_TICKET({data.topic, data.issue, data.desctiption, photos, details})
        .requestRawBody(dataFor<RequestSupport::ResponseCreateTicket>(std::move(callback)));
}
