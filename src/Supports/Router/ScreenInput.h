#pragma once

#include "Supports/Router/ViewControllerStateProtocol.h"

// What a screen is opened with. A screen's class derives from this, and so can be opened by its name alone.
struct ScreenInput {
    std::any inputData;
    std::weak_ptr<ViewControllerStateProtocol> delegate; // who opened it, and hears how it ended
    // The same, if it has closed itself for this screen: nothing else keeps it then.
    std::shared_ptr<ViewControllerStateProtocol> closedOpener = nullptr;
};

// What the kit's web screens have beside that.
struct WebPageInput {
    QString url;
};
