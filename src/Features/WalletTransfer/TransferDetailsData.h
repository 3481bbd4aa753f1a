#pragma once

#include "Cores/Networking/API/Responses/ResponseGetContact.h"

// A transfer as the user has entered it, with the fee that the back end asks.
struct TransferDetailsData {
    qint64 amount = 0;
    qint64 fee = 0;
    QString content;
    ResponseGetContact contact;
};
