#pragma once

#include "Platform/Foundation/URL.h"

#include <functional>
#include <memory>

class UIWindow;

// The app that the kit runs in.
class UIApplication {
public:
    static UIApplication& shared();

    // The window that the kit's screens open in. While none is set, one lies over the host's active window and follows
    // its size; it only shows when something was presented in it. None: the host has no window either.
    std::shared_ptr<UIWindow> keyWindow();

    // The host has closed, hidden or deleted the window that the kit lies over: what shows there is lost to the user.
    inline static const QString windowDidGoNotification = "UIWindowDidGo";

    // Addresses on the web. There is no settings page to open.
    bool canOpenURL(const URL& url) const;
    // Outside the kit. Anything else than an address on the web does nothing; a link in a text may also write a mail or
    // make a call.
    void open(const URL& url);
    void openTextLink(const URL& url);

    // Told of by the system when it suspends the app. A window that lost the focus is not in the background. A host
    // that knows better, or a test, says so itself.
    void enterBackground();
    void enterForeground();
    inline static const QString didEnterBackgroundNotification = "UIApplicationDidEnterBackgroundNotification";
    inline static const QString willEnterForegroundNotification = "UIApplicationWillEnterForegroundNotification";

    // Opens what passed the rules above. A host or a test may put its own here.
    std::function<void(const URL&)> opener;

private:
    UIApplication();

    bool isInBackground = false;
};
