#pragma once

#include "Cores/Networking/API/Requests/RequestQRPaymentVerifyOtp.h"

// The OTP confirmation of a QR payment that was confirmed with Face ID. No operation sends it yet.
struct RequestQRPaymentVerifyOtpBiometric : WithFaceId<RequestQRPaymentVerifyOtp> {};
