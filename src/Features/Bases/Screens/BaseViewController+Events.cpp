#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Texts/StringError.h"
#include "ZuvelaPay.h"

using MultiLangueString::text;

using Handler = void (*)(BaseViewController&, const Notification&);
static const std::pair<const QString&, Handler> events[]{
    {NSNotificationName::error400, [](auto& screen, auto&) { screen.handlerError400(); }},
    {NSNotificationName::tokenExpire, [](auto& screen, auto&) { screen.handlerTokenExpire(); }},
    {NSNotificationName::network, [](auto& screen, auto&) { screen.handlerNotConnection(); }},
    {NSNotificationName::errorSSLPinning, [](auto& screen, auto&) { screen.handlerSSLPinning(); }},
    {NSNotificationName::zpNotify,
     [](auto& screen, auto& event) {
         screen.handlerReceiveNotification(value<QString>(event.userInfo, "payload").value_or(""));
     }},
};

void BaseViewController::observeEvents() {
    stopObservingEvents();
    for (const auto& [name, handler] : events) {
        if (name == NSNotificationName::zpNotify && Config::merchant() != MERCHANT::ZuvelaPay) continue;
        const auto handle = [this, handler](const Notification& event) {
            runOnUIThread(this, [this, handler, event] {
                if (isOpen()) handler(*this, event);
            });
        };
        NotificationCenter::defaultCenter().addObserver(shared_from_this(), handle, name);
    }
}

void BaseViewController::stopObservingEvents() {
    for (const auto& [name, handler] : events)
        NotificationCenter::defaultCenter().removeObserver(shared_from_this(), name);
}

void BaseViewController::handlerNotConnection() {
    showLoading(false);
    showAlertTypeSystem(text(StringError::code("0", StringError::TypeError::network)));
}

void BaseViewController::handlerError400() {
    showAlertTypeSystem(text(StringError::code("400", StringError::TypeError::resCode)));
}

// Several requests may fail at once.
void BaseViewController::handlerSSLPinning() {
    if (!pinningNotice.expired()) return;
    pinningNotice = showModalInvalidData({}, addTextParam(String::invalidDataContent(), " (SSL Pinning)"));
}

// --- Pushed messages

static bool isHomeFlow() {
    const auto flow = ZPay::shared()->flow->exportRouter;
    return flow == RouteExport::HOME || flow == RouteExport::ZP_HOME;
}

void BaseViewController::handlerReceiveNotification(const QString& payload) {
    if (!isHomeFlow()) {
        ++signalNoti;
        ZPay::shared()->flow->isEndFlowForNoti = true;
        return exitSDK();
    }
    if (role() != Role::StartUp) ++signalNoti;
    navigateToNotification(payload);
}

void BaseViewController::handOnNotification(const QString& payload) {
    if (auto* screen = dynamic_cast<BaseViewController*>(getTopViewController()))
        screen->handlerReceiveNotification(payload);
}

void BaseViewController::navigateToNotification(const QString& payload) {
    if (role() == Role::Home) return;
    if (role() == Role::StartUp) {
        ZPay::shared()->flow->notiPayloadFromAppInit = payload;
        return;
    }
    dismissViewController(false, [this, payload] {
        delay(this, 3ms,
              [this, payload] { sendToDelegate({{Report::popTopHome, true}, {Report::goToNotification, payload}}); });
    });
}

// A pushed message leads back to the home, which itself stays, as does the root of any tab.
void BaseViewController::onModalClose() {
    const bool isRoot = navigationController() && navigationController()->children().front().get() == this;
    const bool isPushed = signalNoti > 0 && isHomeFlow() && role() != Role::Home && !isRoot;
    if (isPushed && modalFrom == ModalType::unknow) dismissViewController(false);
    leaveAfterLastNotice();
}
