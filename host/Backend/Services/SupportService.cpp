#include "Backend/Services/SupportService.h"

static const Service::Registered<SupportService> registered;

SupportService::SupportService(Services& services) : Service(services) {
    on("GET_SUPPORT_TICKET_DETAIL", &SupportService::detail);
}

void SupportService::detail(Call& call) { call.data()["ticketId"] = call.path.section('/', -1); }
