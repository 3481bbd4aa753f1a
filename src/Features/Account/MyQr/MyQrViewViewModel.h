/*
 * Declares the one request of the code screen; both hooks may be left out.
 */
#pragma once

#include "Cores/Networking/API/Responses/GenerateQR.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

class MyQrViewViewModel : public BaseViewModel {
public:
    void generateQR(Callback<GenerateQR::ResponseGenerateQR> callback, Hook onStart = {}, Hook onComplete = {});
};
