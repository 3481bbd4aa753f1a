#pragma once

#include "Backend/Services/Service.h"

// The orders that a host hands over: a merchant's, an airline's booking, and the page of the web checkout, which has
// the buttons "pay" and "close".
class OrderService : public Service {
public:
    explicit OrderService(Services& services);
};
