#pragma once

#include "Backend/Services/Service.h"

// The pages of text that the kit links to: the operator's terms and questions, and the partner bank's terms.
class SiteService : public Service {
public:
    explicit SiteService(Services& services);
};
