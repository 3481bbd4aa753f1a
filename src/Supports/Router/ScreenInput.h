#pragma once

#include "Supports/Router/ViewControllerStateProtocol.h"

// What a screen is opened with. A screen's class derives from this, and so can be opened by its name alone.
struct ScreenInput {
    std::any inputData;
    std::weak_ptr<ViewControllerStateProtocol> delegate; // who opened it, and hears how it ended
};

// What the kit's web screens are opened with.
struct WebPageInput {
    QString url;
    std::any inputData;
};
