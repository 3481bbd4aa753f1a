#include "Features/Account/Security/Challenge.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Texts/String+Texts.h"

QString lockText(qint64 minutes) {
    return addTextParam(String::vuot_qua_so_lan_nhap_thu_lai_sau(), QString::number(minutes));
}

void askForChallenge(BaseViewController& screen, const QString& authMode, std::function<void()> goOn, bool tellsAll) {
    screen.showLoading(true);
    const auto answered = [&screen, goOn, tellsAll](const auto& challenge, const std::optional<AppError>& error) {
        screen.showLoading(false);
        if (challenge) return challenge->minLock ? screen.showAlertTypeSystem(lockText(*challenge->minLock)) : goOn();
        if (tellsAll || !isLeftToTheKit(error)) screen.showAlertTypeSystem(messageOf(error));
    };
    std::make_shared<BaseViewModel>()->requestForgotPIN(authMode, screen.whileOpen(answered));
}
