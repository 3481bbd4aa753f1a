#include "Platform/Web/WKWebView.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/URLSession.h"
#include "Platform/UIKit/UIWindow.h"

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
    if (hasSandbox && geteuid() == 0) return "a host that runs as root must set QTWEBENGINE_DISABLE_SANDBOX=1";
    return nullptr;
}

// Cookies and caches are shared by all pages while the app runs, and never reach the disk.
QWebEngineProfile* sharedProfile() {
    static auto* profile = new QWebEngineProfile;
    return profile;
}

// At the app's end pages must be gone before their profile, and that before what the engine draws with. What is
// registered last runs first, so this is called when the engine is at work.
void registerEnd() {
    static const bool isRegistered = [] {
        qAddPostRoutine([] {
            UIWindow::setKey(nullptr);
            QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
            delete sharedProfile();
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
    explicit Page(WKWebView& view);

    void open(const URLRequest& request);
    void open(const QString& html, const URL& baseURL);

    WKWebView* view; // none: it has gone, and this page goes with the next events

protected:
    bool acceptNavigationRequest(const QUrl& url, NavigationType type, bool isMainFrame) override;
    void javaScriptConsoleMessage(JavaScriptConsoleMessageLevel, const QString& text, int, const QString&) override;
    void javaScriptAlert(const QUrl&, const QString&) override {}
    bool javaScriptConfirm(const QUrl&, const QString&) override { return false; }
    bool javaScriptPrompt(const QUrl&, const QString&, const QString&, QString*) override { return false; }

private:
    bool canOpen(const URL& url) const;
    void changed(const QWebEngineLoadingInfo& info);
    void start();
    template <class... Details>
    void tell(void (WKNavigationDelegate::*event)(WKWebView*, Details...), Details... details);

    const QString key = QUuid::createUuid().toString();
    QTimer timeout;
    URL baseURL;             // of a page that was handed over as text
    bool isBusy = false;     // as the engine says
    bool isLoading = false;  // the delegate was told of the start
    bool hasContent = false; // of the navigation that is under way
    bool isRefused = false;
    bool hasFailed = false; // for a reason of our own
};

WKWebView::Page::Page(WKWebView& view) : QWebEnginePage(sharedProfile()), view(&view) {
    settings()->setAttribute(QWebEngineSettings::ErrorPageEnabled, false);
    settings()->setUnknownUrlSchemePolicy(QWebEngineSettings::AllowAllUnknownUrlSchemes); // so that we are asked
    QStringList names;
    for (const auto& [name, handler] : view.handlers) names.append(name);
    scripts().insert(script(ownScript.arg(key), QWebEngineScript::ApplicationWorld));
    if (!names.isEmpty())
        scripts().insert(script(pageScript.arg(QString::fromUtf8(JSON::encode(names))), QWebEngineScript::MainWorld));

    connect(this, &QWebEnginePage::loadingChanged, this, &Page::changed);
    connect(this, &QWebEnginePage::certificateError, this, [](QWebEngineCertificateError error) {
        QList<Certificate> chain;
        for (const auto& certificate : error.certificateChain()) chain.append({certificate.toDer()});
        // The web engine knows only the system's roots.
        const bool isTrusted = !ServerTrust::anchors.isEmpty() && ServerTrust(chain).evaluate(error.url().host());
        isTrusted ? error.acceptCertificate() : error.rejectCertificate();
    });
    // It repeats: a busy engine may not have begun the navigation when the time is up.
    connect(&timeout, &QTimer::timeout, this, [this] {
        if (hasContent || !isBusy) return;
        hasFailed = true;
        triggerAction(Stop);
    });
}

void WKWebView::Page::open(const URLRequest& request) {
    timeout.start(int(request.timeoutInterval * 1000));
    load(request.url.qurl());
}

void WKWebView::Page::open(const QString& html, const URL& baseURL) {
    this->baseURL = baseURL;
    setHtml(html, baseURL.qurl());
}

bool WKWebView::Page::canOpen(const URL& url) const {
    static const QStringList inPage{"about", "blob", "data"};
    return URLSession::isSecure(url) || inPage.contains(url.scheme()) ||
           (url.scheme() == "http" && view->allowsPlainHTTP);
}

bool WKWebView::Page::acceptNavigationRequest(const QUrl& address, NavigationType type, bool isMainFrame) {
    if (!view) return false;
    const bool isText = isMainFrame && type == NavigationTypeTyped && address.scheme() == "data";
    const URL url = isText ? baseURL : URL(address);
    const auto keep = shared(view);
    const auto delegate = view->navigationDelegate.lock();
    const bool isAllowed = !delegate || delegate->webViewDecidePolicyFor(view, url) == WKNavigationActionPolicy::Allow;
    const bool isOpened = isAllowed && canOpen(URL(address));
    if (!isMainFrame) return isOpened;
    isRefused = !isOpened;
    hasFailed = isAllowed && !isOpened;
    if (!isOpened) return false;
    hasContent = false;
    if (isBusy) start(); // the engine tells of no second start while it is busy with a refused one
    return true;
}

void WKWebView::Page::changed(const QWebEngineLoadingInfo& info) {
    if (info.status() == QWebEngineLoadingInfo::LoadStartedStatus) {
        registerEnd();
        isBusy = true;
        if (!isRefused) start();
        return;
    }
    isBusy = false;
    const bool wasLoading = std::exchange(isLoading, false);
    const bool isPage = info.errorDomain() == QWebEngineLoadingInfo::HttpStatusCodeDomain; // with any status
    timeout.stop();
    if (isPage && info.errorCode() >= 400) tell(&WKNavigationDelegate::webViewDidReceiveHTTPError, info.errorCode());
    if (info.status() == QWebEngineLoadingInfo::LoadSucceededStatus || isPage)
        tell(&WKNavigationDelegate::webViewDidFinish);
    else if (info.status() == QWebEngineLoadingInfo::LoadFailedStatus)
        tell(hasContent ? &WKNavigationDelegate::webViewDidFail
                        : &WKNavigationDelegate::webViewDidFailProvisionalNavigation);
    else if (std::exchange(hasFailed, false))
        tell(&WKNavigationDelegate::webViewDidFailProvisionalNavigation);
    else if (wasLoading && isRefused && hasContent)
        tell(&WKNavigationDelegate::webViewDidFinish); // the page that wanted to go on stays
}

void WKWebView::Page::start() {
    if (!std::exchange(isLoading, true)) tell(&WKNavigationDelegate::webViewDidStartProvisionalNavigation);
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
    if (text == key) { // a new document has begun
        hasContent = true;
        timeout.stop();
        return;
    }
    const auto message = JSON::decode<WKScriptMessage>(text.mid(key.size()).toUtf8());
    const auto handler = message ? view->handlers.find(message->name) : view->handlers.end();
    if (handler == view->handlers.end()) return;
    const auto keep = shared(view);
    if (const auto receiver = handler->second.lock()) receiver->userContentControllerDidReceive(*message);
}

WKWebView::WKWebView(const QRectF& frame, const WKWebViewConfiguration& configuration)
    : handlers(configuration.userContentController ? configuration.userContentController->handlers
                                                   : decltype(handlers)()),
      allowsPlainHTTP(configuration.allowsPlainHTTP) {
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
            if (delegate) delegate->webViewDidFailProvisionalNavigation(view.get());
        });
        return nullptr;
    }
    page = new Page(*this);
    auto* widget = new QWebEngineView(page, nullptr);
    page->setParent(widget);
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

void WKWebView::evaluateJavaScript(const QString& script) {
    if (page) page->runJavaScript(script);
}
