/*
 * Chooses between face and PIN at each request, and carries a refused face over into the next one.
 * ignoresFaceId lasts for one PIN round, as ask clears it when it opens the sheet.
 */
#include "Features/Bases/Payment/Authorisation.h"

#include "Features/Bases/Screens/BaseViewController.h"

bool Authorisation::isByFaceId() const { return !ignoresFaceId && screen.checkEnableBiometricPayment(); }

void Authorisation::ask(const QString& errorMessage, const Next& next) {
    if (isByFaceId()) {
        screen.requestFaceAuthPayment([this, next](bool success, bool cancelled) {
            if (success) return next.onFaceId();
            // Both are set before onStartOver, which may lead to the next ask.
            insistOnPin();
            faceIdError = cancelled ? QString() : String::sai_khuon_mat_qua_so_lan_payment();
            next.onStartOver();
        });
        return;
    }
    ignoresFaceId = false;
    // Emptied as it is read, so the message about the face shows once; it goes before the
    // caller's.
    const auto ownMessage = std::exchange(faceIdError, {});
    screen.verifyPinModal(true, ownMessage.isEmpty() ? errorMessage : ownMessage,
                          [next](const auto& proof) { proof ? next.onPin(*proof) : next.onForgotPin(); });
}
