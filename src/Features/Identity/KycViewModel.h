#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/Identity/KycSubmitState.h"
#include "Features/Identity/LivenessResult.h"
#include "Platform/UIKit/UIImage.h"

// Sends the steps of an identity check, and turns each answer into a state. `onComplete` runs before the callback. An
// answer that announces the document's data without bringing it calls nobody back.
class KycViewModel : public BaseViewModel {
public:
    using StateCallback = std::function<void(const KycSubmitState& state, const std::optional<AppError>& error)>;

    // A passport has no back.
    void doTakeId(const UIImage& idFront, const std::optional<UIImage>& idBack, StateCallback callback,
                  Hook onComplete = {});
    void doTakeSelfie(const UIImage& selfie, StateCallback callback, Hook onComplete = {});
    void getKycStatus(StateCallback callback, Hook onComplete = {});
    void doUpdateProfile(const KycInformationData& data, StateCallback callback, Hook onComplete = {});
    // Pictures as Base64, by their file names.
    void doUploadVisa(const QMap<QString, QString>& visas, StateCallback callback, Hook onComplete = {});

    // The picture that the liveness check has left, if any. Its details then go with the selfie.
    std::optional<UIImage> parseLivenessData();

    LivenessResult liveness;
    std::optional<QString> passportUrl; // where the back end keeps the document's picture

private:
    QString livenessData;
};
