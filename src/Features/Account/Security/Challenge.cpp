/*
 * Requests a challenge and sorts the answer into a lock, a success or a failure.
 */
#include "Features/Account/Security/Challenge.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Texts/String+Texts.h"

void askForChallenge(BaseViewController& screen, const QString& authMode, std::function<void()> goOn, bool tellsAll) {
    screen.showLoading(true);
    const auto answered = [&screen, goOn, tellsAll](const auto& challenge, const std::optional<AppError>& error) {
        screen.showLoading(false);
        // Tested before the success below, because a lock arrives inside a challenge as well.
        if (challenge && challenge->minLock)
            return screen.showAlertTypeSystem(String::vuot_qua_so_lan_nhap_thu_lai_sau(*challenge->minLock));
        if (challenge) return goOn();
        // Without tellsAll, failures that the kit announces itself stay silent here.
        if (tellsAll || !isLeftToTheKit(error)) screen.showAlertTypeSystem(messageOf(error));
    };
    std::make_shared<BaseViewModel>()->requestForgotPIN(authMode, screen.whileOpen(answered));
}
