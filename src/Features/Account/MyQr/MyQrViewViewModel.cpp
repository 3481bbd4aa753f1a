/*
 * Sends the request for a new code, hands the decoded answer to the callback and passes the
 * optional hooks along.
 */
#include "Features/Account/MyQr/MyQrViewViewModel.h"

#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"

void MyQrViewViewModel::generateQR(Callback<GenerateQR::ResponseGenerateQR> callback, Hook onStart, Hook onComplete) {
    ApiService::GENERATE_QR().request(
        after(std::move(onComplete), dataFor<GenerateQR::ResponseGenerateQR>(std::move(callback))), onStart);
}
