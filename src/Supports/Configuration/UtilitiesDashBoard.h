#pragma once

#include "Supports/Router/Route.h"

#include <QStringList>

// A service of bills or of mobile top-up: all that sets it apart from the others. A new one is a new row in the .cpp.
struct UtilitiesDashBoard {
    const char* code = "";                 // the remote configuration's and the back end's
    std::optional<Route> route = {};       // what the code opens
    const char* title = "Chọn tỉnh thành"; // of the list of its providers, in Vietnamese as in a layout file
    bool isTopup = false;

    // --- How the screens of a bill treat its provider
    bool isProviderBold = false;
    bool canChangeProvider = false; // while the customer code is typed
    bool canChangeBranch = false;   // the same, where the provider has several

    static constexpr auto TOPUP_MOBILE = "TOPUP_MOBILE", TOPUP_DATA = "TOPUP_DATA";

    static UtilitiesDashBoard of(const QString& code); // for an unknown code, one that opens nothing
    static QStringList statusList();                   // all codes, in the order in which saved bills are listed
};
