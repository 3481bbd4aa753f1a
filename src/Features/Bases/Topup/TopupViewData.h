#pragma once

#include <QtGlobal>

// What the top-up screen is opened with.
struct TopupViewData {
    qint64 amount = 0;
    bool isPopHome = false;          // the way back leads to the home screen
    bool isNotiTopupSuccess = false; // the opener waits for the outcome, which the screen then doesn't show itself
};
