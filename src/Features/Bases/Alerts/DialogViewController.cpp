#include "Features/Bases/Alerts/DialogViewController.h"

#include "Features/Bases/Screens/CloseController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Services/NotificationNames.h"

void DialogViewController::viewWillAppear() {
    if (Config::merchant() != MERCHANT::ZuvelaPay) return;
    NotificationCenter::defaultCenter().addObserver(
        shared(this),
        [this](const Notification& event) {
            handlerReceiveNotification(value<QString>(event.userInfo, "payload").value_or(""));
        },
        NSNotificationName::zpNotify);
}

void DialogViewController::viewWillDisappear() {
    NotificationCenter::defaultCenter().removeObserver(shared(this), NSNotificationName::zpNotify);
}

void DialogViewController::close(bool animated, Action callback) {
    if (!std::exchange(isClosing, true)) closeController(*this, animated, std::move(callback));
}
