#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentEwallet.h"

// Pays an airline booking from the wallet, confirmed with Face ID.
struct RequestXQAPaymentBiometric : WithFaceId<RequestXQAPaymentEwallet> {};
