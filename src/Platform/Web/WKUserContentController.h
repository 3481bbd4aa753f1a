#pragma once

#include "Platform/Foundation/JSONAny.h"

#include <map>
#include <memory>

// What a page sent with window.webkit.messageHandlers.NAME.postMessage(body).
struct WKScriptMessage {
    QString name;
    JSONAny body;
    bool isMainFrame = false;
    QString origin; // of the page that sent it: scheme, host, and the port if it isn't the usual one

    static void fields(auto& json, auto& message) {
        json("name", message.name);
        json("body", message.body);
        json("isMainFrame", message.isMainFrame);
        json("origin", message.origin);
    }
};

class WKScriptMessageHandler {
public:
    virtual ~WKScriptMessageHandler() = default;
    virtual void userContentControllerDidReceive(const WKScriptMessage& message) = 0;
};

// The names under which pages can send messages. Add them before the web view is made.
class WKUserContentController {
public:
    void add(const std::shared_ptr<WKScriptMessageHandler>& handler, const QString& name) { handlers[name] = handler; }

private:
    friend class WKWebView;
    std::map<QString, std::weak_ptr<WKScriptMessageHandler>> handlers;
};
