#pragma once

#include "Platform/UIKit/UIViewController.h"
#include "Supports/Router/Route.h"
#include "Supports/Router/ScreenInput.h"

// Opens the kit's screens over whatever the host or the kit shows. Screens are made by the name of their class, so that
// no feature includes another. The modals are in Features/Bases/Sheets/ModalServiceType.h.
//
// Nothing opens for a flow that has ended, or for a delegate whose screen has closed, so no caller has to check. A
// screen that closes itself to make way for the next one names itself as `closedOpener` in the ScreenInput.
namespace WireframeService {

using Completion = std::function<void()>; // never runs when nothing was shown
using Delegate = std::weak_ptr<ViewControllerStateProtocol>;

void open(Route route, std::any data, Delegate delegate, bool animation = true, Completion completion = {});
void open(Route route, ScreenInput input, bool animation = true, Completion completion = {});
// By the code of a service in the remote configuration, a banner or a push message.
void open(const QString& serviceCode, std::any data, Delegate delegate, bool animation = true,
          Completion completion = {});
// For a screen without a route.
void openScreen(const QString& className, std::any data, Delegate delegate, bool animation = true,
                Completion completion = {});

// A page in the kit's web screen (WEBVIEW_SERVICE), or in the browser (SAFARI_SERVICE) if its address is on the web.
void openInAppBrowser(Route route, const QString& link, Completion completion = {});
// In a web screen of that class.
void openInAppBrowser(const QString& className, const QString& link, std::any data, Completion completion = {});

// The class of the screen that a route opens; none for the routes without a screen.
QString screenName(Route route);

// --- The steps that these are made of

// When there is no such class: none, and one line on standard error.
std::shared_ptr<UIViewController> make(const QString& className);

// Gives a controller what it is opened with, if its class derives from that.
template <class Input> bool give(UIViewController& controller, Input input) {
    auto* given = dynamic_cast<Input*>(&controller);
    if (given) *given = std::move(input);
    return given;
}

// The screen that a delegate is, or lies in. None for the facade.
template <class T> UIViewController* screenOf(const std::weak_ptr<T>& delegate) {
    const auto held = delegate.lock();
    const auto* view = dynamic_cast<UIView*>(held.get());
    return view ? view->viewController() : dynamic_cast<UIViewController*>(held.get());
}

// On a later turn, when nothing moves any more. Never, if by then the flow has ended or the opener, if any, has closed.
void withTopScreen(UIViewController* opener, std::function<void(UIViewController& top)> show);
// Onto the navigation stack on top, else full screen.
void present(const std::shared_ptr<UIViewController>& controller, bool animation = true, Completion completion = {});
// Over the current screen, never onto a stack.
void presentModal(const std::shared_ptr<UIViewController>& controller, Completion completion = {},
                  UIViewController* opener = nullptr);

}
