#pragma once

#include "Cores/Networking/API/Requests/RequestXQAPaymentBank.h"

// Pays an airline booking from a linked bank account or card, confirmed with Face ID.
struct RequestXQAPaymentBankBiometric : WithFaceId<RequestXQAPaymentBank> {};
