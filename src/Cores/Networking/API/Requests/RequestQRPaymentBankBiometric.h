#pragma once

#include "Cores/Networking/API/Requests/RequestQRPaymentBank.h"

// Pays a QR code from a linked bank account or card, confirmed with Face ID.
struct RequestQRPaymentBankBiometric : WithFaceId<RequestQRPaymentBank> {};
