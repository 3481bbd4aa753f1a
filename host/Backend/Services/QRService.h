#pragma once

#include "Backend/Services/Service.h"

// Knows the sample codes, and no others.
class QRService : public Service {
public:
    explicit QRService(Services& services);
};
