#include "Platform/Web/WKWebView.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/URLSession.h"
#include "Platform/UIKit/UIApplication.h"

#include <QChildEvent>
#include <QCoreApplication>
#include <QTimer>
#include <QUuid>
#include <QWebEngineCertificateError>
#include <QWebEngineLoadingInfo>
#include <QWebEnginePage>
#include <QWebEngineProfile>
#include <QWebEngineScript>
#include <QWebEngineScriptCollection>
#include <QWebEngineSettings>
#include <QWebEngineView>
#include <unistd.h>

namespace {

// What the host has left undone, so that the web engine would end its process at the first page.
const char* missingSetting() {
    // The engine sets this by itself when it is loaded before the application is made.
    if (!QCoreApplication::testAttribute(Qt::AA_ShareOpenGLContexts))
        return "a host that loads the kit late must set Qt::AA_ShareOpenGLContexts before it makes its QApplication";
    const auto flags = qEnvironmentVariable("QTWEBENGINE_CHROMIUM_FLAGS").split(' ') + QCoreApplication::arguments();
    const bool hasSandbox =
        !qEnvironmentVariableIsSet("QTWEBENGINE_DISABLE_SANDBOX") && !flags.contains("--no-sandbox");
    if (hasSandbox && geteuid() == 0) return "a host must not run as root, or for a test with QTWEBENGINE_DISABLE_SANDBOX=1";
    return nullptr;
}

// What pages store is shared by all for the same user, and never reaches the disk.
using Store = std::shared_ptr<QWebEngineProfile>;
struct Stores {
    Store kit, browser;
};
Stores& stores() {
    static auto& stores = *new Stores;
    return stores;
}

Store openStore(bool isBrowser) {
    auto& store = isBrowser ? stores().browser : stores().kit;
    if (!store) store = std::make_shared<QWebEngineProfile>();
    return store;
}

// All pages go with it.
QObject*& lifetime() {
    static auto* lifetime = new QObject;
    return lifetime;
}

// At the app's end pages must be gone before their stores, and those before what the engine draws with. What is
// registered last runs first, so this is called when the engine has begun to load.
void registerEnd() {
    static const bool isRegistered = [] {
        qAddPostRoutine([] {
            delete std::exchange(lifetime(), new QObject);
            stores() = {};
        });
        return true;
    }();
    Q_UNUSED(isRegistered);
}

// What pages see. It can't say where a message comes from: a page could say what it likes.
const QString pageScript = R"((names => {
    const handlers = {};
    for (const name of names)
        handlers[name] = {postMessage(body) {
            const detail = JSON.stringify({name, body: body === undefined ? null : body});
            document.dispatchEvent(new CustomEvent('webkit-message', {detail}));
        }};
    window.webkit = {messageHandlers: handlers};
})(%1))";

// Runs beside the page's scripts, out of their reach, and adds what is true of the page. The console is the way out of
// there; a page can write to it too, but doesn't know the key. A page that asks whether to leave it would keep the
// user, as nobody answers.
const QString ownScript = R"(
    if (window === top) console.debug('%1');
    document.addEventListener('webkit-message', event => {
        const {name, body} = JSON.parse(event.detail);
        console.debug('%1' + JSON.stringify({name, body, isMainFrame: window === top, origin}));
    });
    window.addEventListener('beforeunload', event => event.stopImmediatePropagation(), true);
)";

QWebEngineScript script(const QString& source, QWebEngineScript::ScriptWorldId world) {
    QWebEngineScript script;
    script.setSourceCode(source);
    script.setWorldId(world);
    script.setInjectionPoint(QWebEngineScript::DocumentCreation);
    script.setRunsOnSubFrames(true);
    return script;
}

}

class WKWebView::Page : public QWebEnginePage {
public:
    Page(WKWebView& view, const Store& store);

    void open(const URLRequest& request);
    void open(const QString& html, const URL& baseURL);
    bool isLoading() const { return state == Asked || state == Arriving || state == GoingOn; }

    WKWebView* view; // none: it has gone, and this page goes with the next events
    bool hasBeenUsed = false;

protected:
    bool acceptNavigationRequest(const QUrl& url, NavigationType type, bool isMainFrame) override;
    void javaScriptConsoleMessage(JavaScriptConsoleMessageLevel, const QString& text, int, const QString&) override;
    void javaScriptAlert(const QUrl&, const QString&) override {}
    bool javaScriptConfirm(const QUrl&, const QString&) override { return false; }
    bool javaScriptPrompt(const QUrl&, const QString&, const QString&, QString*) override { return false; }
    bool eventFilter(QObject* widget, QEvent* event) override;

private:
    // What shows since the latest `open`, and what is on its way.
    enum State {
        Blank,    // nothing shows yet
        Asked,    // the first page has been asked for
        Arriving, // a page comes in; it may lead on to the next before it has loaded
        Shown,
        GoingOn, // the page that shows has asked for the next
    } state = Blank;
    void setState(State next);
    void startOver(const URL& baseURL);
    void goOn();
    void arrive();
    void end(const QWebEngineLoadingInfo& info);

    bool canOpen(const URL& url) const;
    template <class... Details>
    void tell(void (WKNavigationDelegate::*event)(WKWebView*, Details...), Details... details);

    const QString key = QUuid::createUuid().toString();
    QTimer timeout;
    URL baseURL; // of a page that was handed over as text
    QUrl next;   // asked for last
};

WKWebView::Page::Page(WKWebView& view, const Store& store) : QWebEnginePage(store.get()), view(&view) {
    connect(this, &QObject::destroyed, [store] {}); // it must outlive the page
    settings()->setAttribute(QWebEngineSettings::ErrorPageEnabled, false);
    settings()->setAttribute(QWebEngineSettings::AutoLoadIconsForPage, false); // nobody shows them
    settings()->setUnknownUrlSchemePolicy(QWebEngineSettings::AllowAllUnknownUrlSchemes); // so that we are asked
    QStringList names;
    for (const auto& [name, handler] : view.handlers) names.append(name);
    scripts().insert(script(ownScript.arg(key), QWebEngineScript::ApplicationWorld));
    if (!names.isEmpty())
        scripts().insert(script(pageScript.arg(QString::fromUtf8(JSON::encode(names))), QWebEngineScript::MainWorld));

    connect(this, &QWebEnginePage::loadingChanged, this, &Page::end);
    connect(this, &QWebEnginePage::urlChanged, this, [this] { tell(&WKNavigationDelegate::webViewDidChangeURL); });
    connect(this, &QWebEnginePage::certificateError, this, [](QWebEngineCertificateError error) {
        QList<Certificate> chain;
        for (const auto& certificate : error.certificateChain()) chain.append({certificate.toDer()});
        // The web engine knows only the system's roots.
        const bool isTrusted = !ServerTrust::anchors.isEmpty() && ServerTrust(chain).evaluate(error.url().host());
        isTrusted ? error.acceptCertificate() : error.rejectCertificate();
    });
    // It repeats: a busy engine may not have begun the navigation when the time is up.
    connect(&timeout, &QTimer::timeout, this, [this] {
        if (state == Asked) triggerAction(Stop);
    });
}

void WKWebView::Page::open(const URLRequest& request) {
    startOver(URL());
    timeout.start(int(request.timeoutInterval * 1000));
    load(request.url.qurl());
    registerEnd();
}

void WKWebView::Page::open(const QString& html, const URL& baseURL) {
    startOver(baseURL);
    setHtml(html, baseURL.qurl());
    registerEnd();
}

// --- The course of a navigation

void WKWebView::Page::startOver(const URL& baseURL) {
    this->baseURL = baseURL;
    hasBeenUsed = false;
    setState(Blank);
}

void WKWebView::Page::setState(State next) {
    const bool wasLoading = isLoading();
    state = next;
    if (isLoading() != wasLoading) tell(&WKNavigationDelegate::webViewDidChangeLoading);
}

void WKWebView::Page::goOn() {
    if (state == Shown && url() != baseURL.qurl()) hasBeenUsed = true; // a text of ours may lead on by itself
    if (state == Blank) setState(Asked);
    if (state == Shown) setState(GoingOn);
}

void WKWebView::Page::arrive() {
    if (isLoading()) setState(Arriving);
}

void WKWebView::Page::end(const QWebEngineLoadingInfo& info) {
    using enum QWebEngineLoadingInfo::LoadStatus;
    if (info.status() == LoadStartedStatus) {
        // Known, or no page's address. But the page that has asked for it may have been on its way then, and show now.
        if (state == Shown && info.url() == next) setState(GoingOn);
        return;
    }
    const bool isPage = info.errorDomain() == QWebEngineLoadingInfo::HttpStatusCodeDomain; // with any status
    const bool hasLoaded = isPage || info.status() == LoadSucceededStatus;
    constexpr int formIsNeededAgain = -400; // on the way back to the page that it brought: the engine doesn't send it
    const bool isNoPage = info.status() == LoadStoppedStatus || info.errorCode() == formIsNeededAgain;
    const bool stays = isNoPage && state != Blank && state != Asked;
    const bool hasFinished = hasLoaded || (stays && state == Arriving);
    if (isPage && info.errorCode() >= 400) tell(&WKNavigationDelegate::webViewDidReceiveHTTPError, info.errorCode());
    setState(hasLoaded || stays ? Shown : Blank);
    if (hasFinished) tell(&WKNavigationDelegate::webViewDidFinish);
    if (!hasLoaded && !stays) tell(&WKNavigationDelegate::webViewDidFail);
}

bool WKWebView::Page::canOpen(const URL& url) const {
    static const QStringList inPage{"about", "blob", "data"};
    return URLSession::isSecure(url) || inPage.contains(url.scheme()) || (url.scheme() == "http" && view->isBrowser);
}

bool WKWebView::Page::acceptNavigationRequest(const QUrl& address, NavigationType type, bool isMainFrame) {
    if (!view) return false;
    const bool isText = isMainFrame && type == NavigationTypeTyped && address.scheme() == "data";
    const URL url = isText ? baseURL : URL(address);
    const auto keep = shared(view);
    const auto delegate = view->navigationDelegate.lock();
    if (delegate && delegate->webViewDecidePolicyFor(view, url) == WKNavigationActionPolicy::Cancel) return false;
    if (canOpen(URL(address))) {
        if (isMainFrame) {
            next = address;
            goOn();
        }
        return true;
    }
    if (url.scheme() == "tel" || url.scheme() == "mailto") UIApplication::shared().openTextLink(url);
    if (isMainFrame && url.isOnWeb() && state == Arriving) setState(Asked); // that page was only the way to this one
    return false;
}

// Its widget gets its child when it first loads, and that has the events.
bool WKWebView::Page::eventFilter(QObject* widget, QEvent* event) {
    const auto type = event->type();
    if (type == QEvent::ChildAdded) static_cast<QChildEvent*>(event)->child()->installEventFilter(this);
    if (type == QEvent::MouseButtonPress || type == QEvent::TouchBegin || type == QEvent::KeyPress) hasBeenUsed = true;
    return QWebEnginePage::eventFilter(widget, event);
}

template <class... Details>
void WKWebView::Page::tell(void (WKNavigationDelegate::*event)(WKWebView*, Details...), Details... details) {
    if (!view) return;
    const auto keep = shared(view);
    if (const auto delegate = view->navigationDelegate.lock()) (delegate.get()->*event)(view, details...);
}

void WKWebView::Page::javaScriptConsoleMessage(JavaScriptConsoleMessageLevel, const QString& text, int,
                                               const QString&) {
    if (!view || !text.startsWith(key)) return;
    if (text == key) return arrive();
    const auto message = JSON::decode<WKScriptMessage>(text.mid(key.size()).toUtf8());
    const auto handler = message ? view->handlers.find(message->name) : view->handlers.end();
    if (handler == view->handlers.end()) return;
    const auto keep = shared(view);
    if (const auto receiver = handler->second.lock()) receiver->userContentControllerDidReceive(*message);
}

WKWebView::WKWebView(const QRectF& frame, const WKWebViewConfiguration& configuration)
    : handlers(configuration.userContentController ? configuration.userContentController->handlers
                                                   : decltype(handlers)()),
      isBrowser(configuration.isBrowser) {
    setFrame(frame);
}

WKWebView::~WKWebView() {
    if (page) page->view = nullptr; // it goes with its widget
}

WKWebView::Page* WKWebView::openPage() {
    if (page) return page;
    if (const auto* missing = missingSetting()) {
        qWarning("Web pages can't be shown: %s.", missing);
        DispatchQueue::main().async([weak = std::weak_ptr(shared(this))] {
            const auto view = weak.lock();
            const auto delegate = view ? view->navigationDelegate.lock() : nullptr;
            if (delegate) delegate->webViewDidFail(view.get());
        });
        return nullptr;
    }
    page = new Page(*this, openStore(isBrowser));
    auto* widget = new QWebEngineView(page, nullptr);
    widget->installEventFilter(page);
    page->setParent(widget);
    QObject::connect(lifetime(), &QObject::destroyed, widget, [widget] { delete widget; });
    widget->setContextMenuPolicy(Qt::NoContextMenu);
    setWidget(widget);
    return page;
}

void WKWebView::load(const URLRequest& request) {
    if (request.url && openPage()) page->open(request);
}

void WKWebView::loadHTMLString(const QString& html, const URL& baseURL) {
    if (openPage()) page->open(html, baseURL);
}

URL WKWebView::url() const { return page ? URL(page->url()) : URL(); }

bool WKWebView::isLoading() const { return page && page->isLoading(); }

bool WKWebView::hasBeenUsed() const { return page && page->hasBeenUsed; }

void WKWebView::forgetUser() { stores() = {}; }

void WKWebView::evaluateJavaScript(const QString& script) {
    if (page) page->runJavaScript(script);
}
