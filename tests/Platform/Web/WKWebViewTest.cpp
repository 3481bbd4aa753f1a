/*
 * Runs a web view against a small HTTP server in the same process and compares, word by word, what
 * the view's delegate is told with what the server was asked. Most tests go through load(), which
 * empties both records, starts a load and waits until the delegate's record ends with a given
 * word. The delegate writes its navigation callbacks into one string, so their order is checked
 * along with their number. Script messages are kept apart, in a list. Plain HTTP on loopback
 * depends on a static flag, which the fixture sets before a test and takes back after it.
 */
#include "Platform/Web/WKWebView.h"

#include "Backend/Backend.h"
#include "Platform/Foundation/URLSession.h"
#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UIWindow.h"
#include "Platform/Web/SFSafariViewController.h"
#include "Support/Phone.h"
#include "Support/TestCase.h"

#include <QApplication>
#include <QMouseEvent>
#include <QTcpServer>
#include <QTcpSocket>
#include <QWebEngineProfile>
#include <QWebEngineView>
#include <QWidget>
#include <unistd.h>

namespace {

// A few pages on the loopback address, over plain http.
class Site : public QTcpServer {
public:
    // No port is given, so the system picks a free one, and url() has to ask for it.
    Site() {
        listen(QHostAddress::LocalHost);
        connect(this, &QTcpServer::newConnection, this, [this] {
            auto* socket = nextPendingConnection();
            connect(socket, &QTcpSocket::readyRead, this, [this, socket] { answer(socket); });
        });
    }

    URL url(const QString& path) const { return URL(QString("http://127.0.0.1:%1%2").arg(serverPort()).arg(path)); }

    QMap<QString, QByteArray> pages;
    QString requests; // "GET /a POST /b "

private:
    // Takes the bytes that have arrived for the whole request. "GET /page HTTP/1.1" split at the
    // spaces gives "GET" and "/page", which go into the record even when no such page exists.
    void answer(QTcpSocket* socket) {
        const auto line = socket->readAll().split(' ');
        const QString path = line.value(1);
        const auto page = pages.value(path);
        requests += line.value(0) + " " + path + " ";
        // A page that begins with "HTTP/" is a whole response and goes out as it stands; other
        // text gets a 200 header. For an unknown path value() gives a null array, so the
        // connection closes without a byte, which is how "/missing" makes a load fail.
        if (page.startsWith("HTTP/"))
            socket->write(page);
        else if (!page.isNull())
            socket->write("HTTP/1.1 200 OK\r\nContent-Type: text/html\r\nCache-Control: no-store\r\n" // as banks do
                          "Connection: close\r\n\r\n" +
                          page);
        // Closing waits for the bytes still to be written. It also marks the end of the pages
        // above, which have no Content-Length. "/cut" promises 9000 bytes and is closed after
        // 3003, so its load fails.
        socket->disconnectFromHost();
    }
};

// Begins with "HTTP/", so answer() sends it unchanged.
QByteArray redirect(const QByteArray& target) {
    return "HTTP/1.1 302 Found\r\nLocation: " + target + "\r\nContent-Length: 0\r\nConnection: close\r\n\r\n";
}

// The script comes after the form, so the form exists when it is submitted, with no user involved.
QByteArray form(const QByteArray& target) {
    return "<form method=post action='" + target + "'></form><script>document.forms[0].submit()</script>";
}

class WebViewTest : public testing::Test {
protected:
    // Every word ends with a space, so a test can wait for a whole word at the end of the record
    // and count words without catching parts of others.
    struct Delegate : WKNavigationDelegate, WKScriptMessageHandler {
        WKNavigationActionPolicy webViewDecidePolicyFor(WKWebView*, const URL& url) override {
            // A URL without a host, such as "tel:113", is recorded whole. Otherwise the path is
            // enough, and it keeps the port, which differs from run to run, out of the expected
            // texts.
            const auto target = url.host().isEmpty() ? url.absoluteString() : url.qurl().path();
            events += target + "? ";
            return target == "/refused" ? WKNavigationActionPolicy::Cancel : WKNavigationActionPolicy::Allow;
        }
        void webViewDidChangeLoading(WKWebView* page) override { events += page->isLoading() ? "started " : "ended "; }
        void webViewDidReceiveHTTPError(WKWebView*, int status) override { events += QString::number(status) + " "; }
        void webViewDidFinish(WKWebView*) override { events += "finished "; }
        void webViewDidFail(WKWebView*) override { events += "failed "; }
        void userContentControllerDidReceive(const WKScriptMessage& message) override { messages.push_back(message); }

        QString events;
        std::vector<WKScriptMessage> messages;
    };

    WebViewTest() {
        URLSession::allowsLoopbackHTTP = true;
        view->navigationDelegate = delegate;
    }
    ~WebViewTest() override { URLSession::allowsLoopbackHTTP = false; }

    // What the delegate heard until then.
    std::string load(const URL& url, const QString& last) {
        // Emptied before the load starts, so that the wait can't be met by the end of an earlier
        // one. What an overtaken load still reports after this point does land in the new record.
        delegate->events.clear();
        site.requests.clear();
        view->load({.url = url});
        // The result of the wait is dropped: a load that ends in another way shows in the returned
        // text, which the caller compares.
        waitUntil([&] { return delegate->events.endsWith(last + " "); });
        return delegate->events.trimmed().toStdString();
    }

    Site site;
    // The order of these members matters: the controller's initializer registers the delegate, and
    // the view's takes the controller.
    std::shared_ptr<Delegate> delegate = std::make_shared<Delegate>();
    std::shared_ptr<WKUserContentController> controller = [this] {
        auto made = std::make_shared<WKUserContentController>();
        made->add(delegate, "onClose");
        return made;
    }();
    std::shared_ptr<WKWebView> view =
        std::make_shared<WKWebView>(QRectF(0, 0, 200, 200), WKWebViewConfiguration{controller});
};

}

// The question for the first URL comes before "started", and redirects, forms and frames each
// bring a question of their own within the same load, so "started" appears once. That a refusal
// holds is seen at the server: "/postAway" leads to "GET /postAway " and no POST.
TEST_F(WebViewTest, AsksBeforeEveryNavigation) {
    site.pages = {{"/page", "<p>page"},
                  {"/redirect", redirect("/page")},
                  {"/post", form("/page")},
                  {"/frame", "<iframe src='/page'></iframe>"},
                  {"/away", redirect("/refused")},
                  {"/postAway", form("/refused")},
                  {"/frameAway", "<iframe src='/refused'></iframe>"},
                  {"/app", "<script>location.href = 'bank-app:pay'</script>"},
                  {"/appRedirect", redirect("bank-app:pay")},
                  {"/stop", "<script>window.stop()</script>"},
                  {"/none", "HTTP/1.1 204 No Content\r\nConnection: close\r\n\r\n"},
                  {"/download", "<script>location.href = '/none'</script>"},
                  {"/404", "HTTP/1.1 404 Not Found\r\nConnection: close\r\n\r\nnone"},
                  {"/500", "HTTP/1.1 500 Oops\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"},
                  {"/cut", "HTTP/1.1 200 OK\r\nContent-Type: text/html\r\nContent-Length: 9000\r\n\r\n<p>" +
                               QByteArray(3000, 'x')}};
    // "/page" and "/cut" stand here twice because a repeated load has to ask the server again and
    // report the same words.
    const struct {
        const char *path, *events, *requests;
    } cases[] = {
        {"/page", "/page? started ended finished", "GET /page "},
        {"/page", "/page? started ended finished", "GET /page "},
        {"/redirect", "/redirect? started /page? ended finished", "GET /redirect GET /page "},
        {"/post", "/post? started /page? ended finished", "GET /post POST /page "},
        {"/frame", "/frame? started /page? ended finished", "GET /frame GET /page "},
        {"/frameAway", "/frameAway? started /refused? ended finished", "GET /frameAway "},
        {"/postAway", "/postAway? started /refused? ended finished", "GET /postAway "},
        {"/404", "/404? started 404 ended finished", "GET /404 "},
        {"/500", "/500? started 500 ended finished", "GET /500 "},
        {"/missing", "/missing? started ended failed", "GET /missing "},
        {"/cut", "/cut? started ended failed", "GET /cut "},
        {"/cut", "/cut? started ended failed", "GET /cut "},
        {"/app", "/app? started bank-app:pay? ended finished", "GET /app "},
        {"/appRedirect", "/appRedirect? started bank-app:pay? ended failed", "GET /appRedirect "},
        {"/stop", "/stop? started ended finished", "GET /stop "},
        {"/none", "/none? started ended failed", "GET /none "},
        {"/download", "/download? started /none? ended finished", "GET /download GET /none "},
        {"/away", "/away? started /refused? ended failed", "GET /away "},
        {"/refused", "/refused? failed", ""},
    };
    for (const auto& [path, events, requests] : cases) {
        // The last word of the expected text is the one to wait for: "/away? started /refused?
        // ended failed" gives "failed".
        EXPECT_EQ(load(site.url(path), QString(events).section(' ', -1)), events);
        // The engine asks again when the line that breaks is one that it had opened ahead.
        while (site.requests.startsWith("GET /missing GET /missing ")) site.requests.remove(0, strlen("GET /missing "));
        EXPECT_EQ(site.requests.toStdString(), requests);
    }
}

TEST_F(WebViewTest, WhatIsNoPageLeavesTheOneThatShows) {
    QStringList outside;
    // The opener belongs to the shared application and the new one refers to a local list, so the
    // old one is kept and put back below.
    const auto opener =
        std::exchange(UIApplication::shared().opener, [&](const URL& url) { outside.append(url.absoluteString()); });
    site.pages = {{"/page", "<p>page"},
                  {"/none", "HTTP/1.1 204 No Content\r\nConnection: close\r\n\r\n"},
                  {"/file", "HTTP/1.1 200 OK\r\nContent-Disposition: attachment\r\nContent-Length: 1\r\n\r\nx"}};
    load(site.url("/page"), "finished");
    const std::pair<const char*, const char*> cases[]{
        {"tel:113", "tel:113? "},           {"mailto:a@bank.example", "mailto:a@bank.example? "},
        {"bank-app:pay", "bank-app:pay? "}, {"http://bank.example/help", "/help? "},
        {"/none", "/none? started ended "}, {"/file", "/file? started ended "}};
    for (const auto& [link, events] : cases) {
        // Checked before the link is followed. It is therefore the load of "/none", one step
        // earlier, that has turned it true, while the four links before that, which started no
        // load, left it false.
        EXPECT_EQ(view->hasBeenUsed(), QString(link) == "/file") << link;
        delegate->events.clear();
        view->evaluateJavaScript(QString("location.href = '%1'").arg(link));
        EXPECT_TRUE(waitUntil([&] { return delegate->events == events; })) << delegate->events.toStdString();
        // Whatever the link was, the view still names the page that it showed before.
        EXPECT_EQ(view->url(), site.url("/page"));
    }
    // The links with "bank-app:" and plain http are asked about like the others, but they are
    // neither loaded nor handed to the opener.
    EXPECT_EQ(outside, (QStringList{"tel:113", "mailto:a@bank.example"}));
    UIApplication::shared().opener = opener;

    // But a form that only leads on to one isn't a page to stay on.
    delegate->events.clear();
    view->loadHTMLString(form("http://bank.example/help"), URL("https://operator.example/"));
    EXPECT_TRUE(waitUntil([&] { return delegate->events == "/? started /help? ended failed "; }));
    EXPECT_FALSE(view->hasBeenUsed());
}

// As on a bank's page for the OTP, whose own "Back" leads to the one for the card. The engine would have to send the
// card's form again.
TEST_F(WebViewTest, TheWayBackToWhatAFormHasBroughtLeavesThePageThatShows) {
    site.pages = {{"/order", form("/card")},
                  {"/card", "<form method=post action='/otp'></form>"},
                  {"/otp", "<form method=post action='/done'></form>"},
                  {"/done", "<p>done"}};
    load(site.url("/order"), "finished");
    // The middle step asks for "/card" and ends without "finished", with "/otp" still showing. The
    // last step then submits the form of "/otp", which works only if that document is still alive.
    const struct {
        const char *script, *events, *shown;
    } steps[]{{"document.forms[0].submit()", "/otp? started ended finished ", "/otp"},
              {"history.back()", "/card? started ended ", "/otp"},
              {"document.forms[0].submit()", "/done? started ended finished ", "/done"}};
    for (const auto& [script, events, shown] : steps) {
        delegate->events.clear();
        view->evaluateJavaScript(script);
        EXPECT_TRUE(waitUntil([&] { return delegate->events == events; })) << delegate->events.toStdString();
        EXPECT_EQ(view->url(), site.url(shown));
    }
    // The record was last emptied by load(), so it covers all the steps. A form sent again would
    // show as a second "POST /card ".
    EXPECT_EQ(site.requests, "GET /order POST /card POST /otp POST /done ");
}

// A busy machine hears that a page has loaded only after that page has asked for the next.
TEST_F(WebViewTest, APageThatLeadsOnIsLoadingUntilTheNextIsThere) {
    struct BusyDelegate : Delegate {
        // Blocks the thread that the delegate is called on for 0.2 seconds, which gives the page
        // time to submit its form before the news of its own loading is handled.
        void webViewDidChangeURL(WKWebView*) override { usleep(200'000); }
    };
    delegate = std::make_shared<BusyDelegate>();
    // The fixture's constructor gave the view the first delegate, so replacing the member alone
    // would change nothing in the view.
    view->navigationDelegate = delegate;
    Site slow; // never answers
    // Cuts the signal from the constructor's handler. The port still takes connections, but
    // answer() is never called, so a load from here stays pending.
    slow.disconnect();
    view->loadHTMLString("<body onload='document.forms[0].submit()'><form method=post action='" +
                             slow.url("/next").absoluteString() + "'></form>",
                         URL("https://operator.example/"));
    // The first "started" is for the page given as text, the second for "/next". The end of the
    // first page, heard late, must not make the view look idle while "/next" is pending.
    EXPECT_TRUE(waitUntil([&] { return delegate->events.count("started ") == 2; })) << delegate->events.toStdString();
    EXPECT_TRUE(view->isLoading());
}

TEST_F(WebViewTest, TheBrowserNamesTheHostOfThePageThatShows) {
    site.pages = {{"/page", "<p>page"}};
    Phone phone;
    phone.open(std::make_shared<SFSafariViewController>(site.url("/page")));
    EXPECT_TRUE(phone.shows("127.0.0.1"));
    const auto page = std::dynamic_pointer_cast<WKWebView>(phone.outlet("pageView")->subviews().front());
    // The script below runs in the page that shows, so that page has to be there first.
    EXPECT_TRUE(waitUntil([&] { return page->url() == site.url("/page") && !page->isLoading(); }));
    // Changing the host name keeps port and path, so the same site is loaded under another name
    // and the title has to follow.
    page->evaluateJavaScript("location.hostname = 'localhost'");
    EXPECT_TRUE(waitUntil([&] { return phone.shows("localhost"); }));
}

// After a use, Back from a bank's page asks for the payment's status.
TEST_F(WebViewTest, APressATouchAndAKeyAreUses) {
    site.pages = {{"/page", "<p>page"}};
    QMouseEvent press(QEvent::MouseButtonPress, {1, 1}, {1, 1}, Qt::LeftButton, Qt::LeftButton, {});
    QTouchEvent touch(QEvent::TouchBegin, QPointingDevice::primaryPointingDevice());
    QKeyEvent key(QEvent::KeyPress, Qt::Key_Return, {});
    // sendEvent() doesn't take ownership, so the events can live on the stack. Each round loads
    // the page anew, which has to clear the mark that the round before has left.
    for (QEvent* event : std::initializer_list<QEvent*>{&press, &touch, &key}) {
        load(site.url("/page"), "finished");
        EXPECT_FALSE(view->hasBeenUsed());
        // Qt's web view takes input through a child widget, its focus proxy, so an event sent to
        // the view itself would not go the way of a real one.
        for (auto* widget : QApplication::allWidgets())
            if (qobject_cast<QWebEngineView*>(widget)) QCoreApplication::sendEvent(widget->focusProxy(), event);
        EXPECT_TRUE(view->hasBeenUsed()) << event->type();
    }
}

TEST_F(WebViewTest, EachUserStartsCleanAndTheBrowserHasCookiesOfItsOwn) {
    // The page first reports the cookies that it finds and then sets one, so each load tells what
    // the earlier ones have left behind.
    site.pages = {{"/page", "<script>webkit.messageHandlers.onClose.postMessage(document.cookie);"
                            "document.cookie = 'bank=1'</script>"}};
    const auto cookies = [&](bool isBrowser) {
        delegate->messages.clear();
        // Each call makes a new view, so a cookie found here has outlived the view that it was set
        // in.
        view = std::make_shared<WKWebView>(QRectF(), WKWebViewConfiguration{controller, isBrowser});
        view->navigationDelegate = delegate;
        load(site.url("/page"), "finished");
        for (auto* widget : QApplication::allWidgets())
            if (const auto* browser = qobject_cast<QWebEngineView*>(widget))
                EXPECT_TRUE(browser->page()->profile()->isOffTheRecord()) << "cookies reach the disk";
        // The body is encoded as JSON, so a page without cookies gives a pair of quotes, which
        // differs from "none", where no message came at all.
        return delegate->messages.empty() ? "none" : JSON::encode(delegate->messages[0].body);
    };
    // The second view finds the first one's cookie, and the browser doesn't. The browser's page
    // then sets its own, so the last line shows that forgetUser() empties both stores.
    EXPECT_EQ(cookies(false), "\"\"");
    EXPECT_EQ(cookies(false), "\"bank=1\"");
    EXPECT_EQ(cookies(true), "\"\"");
    WKWebView::forgetUser();
    EXPECT_EQ(cookies(false), "\"\"");
    EXPECT_EQ(cookies(true), "\"\"");
}

TEST_F(WebViewTest, ALoadThatIsOvertakenReportsNoFailureButOneThatTimesOutDoes) {
    Site slow; // never answers
    slow.disconnect();
    delegate->events.clear();
    view->load({.url = slow.url("/slow")});
    EXPECT_TRUE(waitUntil([&] { return delegate->events.endsWith("started "); }));
    site.pages = {{"/page", "<p>page"}};
    load(site.url("/page"), "finished");
    // load() emptied the record after the slow page's "started", so the first "ended" belongs to
    // that page. No "failed" may follow it.
    EXPECT_EQ(delegate->events, "ended /page? started ended finished ");
    EXPECT_EQ(view->url(), site.url("/page"));

    delegate->events.clear();
    view->load({.url = slow.url("/slow"), .timeoutInterval = 0.05});
    EXPECT_TRUE(waitUntil([&] { return delegate->events.contains("failed "); })); // maybe before it has started
}

TEST_F(WebViewTest, OpensNothingButSafePages) {
    URLSession::allowsLoopbackHTTP = false;
    site.pages = {{"/page", "<p>page"}};
    // No "started" here or for the file: both are turned down after the question, and the site
    // sees no request.
    EXPECT_EQ(load(site.url("/page"), "failed"), "/page? failed");
    EXPECT_EQ(load(URL("file:///etc/hostname"), "failed"), "file:///etc/hostname? failed");
    EXPECT_EQ(site.requests, "");

    Backend backend;
    backend.answer("/page", {.body = "<p>page"});
    const URL page(backend.url() + "/page");
    // This load does start, as its address is allowed, and then fails on the certificate before
    // the server has a request to record.
    EXPECT_EQ(load(page, "failed"), "/page? started ended failed"); // nobody vouches for its certificate
    EXPECT_TRUE(backend.requests().isEmpty());
    // With the backend's root among the anchors the same address loads, so the certificate was the
    // only obstacle. The list is static and has to be emptied again for the tests that follow.
    ServerTrust::anchors = {backend.certificates().root()};
    EXPECT_EQ(load(page, "finished"), "/page? started ended finished");
    ServerTrust::anchors.clear();
}

TEST_F(WebViewTest, TheAppCanEndWhileItsFirstPageStarts) {
    // This style runs the test program afresh for each death test instead of going on in a forked
    // copy, where the threads of the parent would be missing.
    GTEST_FLAG_SET(death_test_style, "threadsafe"); // each in a process of its own
    const std::function<void()> loads[]{[&] { view->load({.url = site.url("/page")}); },
                                        [&] { view->loadHTMLString("<p>page", URL("https://operator.example/")); }};
    for (const auto& load : loads) {
        const auto endApp = [&] {
            load();
            // One round of events lets the load get under way without finishing, so the
            // application is taken down in the middle of it.
            QCoreApplication::processEvents();
            qApp->~QApplication();
            rmdir(qgetenv("XDG_DATA_HOME")); // main() doesn't come to it
            // Skips static destructors and exit handlers, so the status speaks for the end of the
            // application alone. A crash in it would end the process by a signal, which
            // ExitedWithCode(0) doesn't accept.
            _exit(0);
        };
        EXPECT_EXIT(endApp(), testing::ExitedWithCode(0), "");
    }
}

TEST_F(WebViewTest, WhereTheEngineWouldEndTheProcessALoadFails) {
    const auto expectFailure = [&](const char* setting) {
        testing::internal::CaptureStderr();
        // Just "failed", with neither a question nor "started": the view has to give up before it
        // gets as far as the engine. The reason must then be on stderr, with the name of the
        // setting.
        EXPECT_EQ(load(site.url("/page"), "failed"), "failed");
        EXPECT_NE(testing::internal::GetCapturedStderr().find(setting), std::string::npos);
    };
    QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts, false); // as in a host that loads the kit late
    expectFailure("AA_ShareOpenGLContexts");
    QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts);

    // Chromium refuses to run as root with its sandbox on, so the second half has a meaning for
    // root only.
    if (geteuid() != 0) return;
    qunsetenv("QTWEBENGINE_DISABLE_SANDBOX");
    expectFailure("QTWEBENGINE_DISABLE_SANDBOX");
    // Put back because the environment belongs to the whole process and later tests load pages
    // too.
    qputenv("QTWEBENGINE_DISABLE_SANDBOX", "1");
}

TEST_F(WebViewTest, MessagesSayTheTruthAboutTheirPage) {
    const QByteArray send = "<script>webkit.messageHandlers.onClose.postMessage(%)</script>";
    // replace() changes the array in place, so it works on a copy.
    site.pages = {{"/inner", QByteArray(send).replace("%", "'inner'")}};
    const auto inner = site.url("/inner").absoluteString();
    // Used twice: as a JavaScript literal in the page and as JSON in the expected result. It holds
    // nesting, quotes, a backslash, a null character, a letter outside ASCII and a piece that
    // looks like a closing tag.
    const QString body = R"({"z": [1, 2.5, true, null], "a": "\"\\'\u0000đ</s>"})";
    // What comes before the first postMessage() must neither count as a message nor hold the
    // script up: a changed window.origin, dialogs, a window, an event and a console line shaped
    // like a message. So three messages are due, two from this page and one from its frame.
    const auto page = R"(<script>
        window.origin = 'https://bank.example';
        alert('a'); confirm('b'); prompt('c'); window.open('/');
        document.dispatchEvent(new CustomEvent('webkit-message', {detail: 'x'}));
        console.debug('{"name":"onClose","body":1,"isMainFrame":true,"origin":"https://bank.example"}');
        webkit.messageHandlers.onClose.postMessage(%1);
        webkit.messageHandlers.onClose.postMessage();
        </script><iframe src="%2"></iframe>)";
    view->loadHTMLString(QString(page).arg(body, inner), URL("https://operator.example/"));
    EXPECT_TRUE(waitUntil([&] { return delegate->messages.size() == 3; }));
    const struct {
        QString body, origin;
        bool isMainFrame;
    } expected[] = {
        {body, "https://operator.example", true},
        {"null", "https://operator.example", true},
        {"\"inner\"", inner.chopped(6), false},
    };
    // Both sides are encoded from decoded values, so spacing in the literal doesn't count. The
    // origin of the frame is its URL less the six characters of "/inner".
    for (size_t i = 0; i < delegate->messages.size(); ++i) {
        const auto& message = delegate->messages[i];
        EXPECT_EQ(message.name, "onClose");
        EXPECT_EQ(JSON::encode(message.body), JSON::encode(*JSON::decode<JSONAny>(expected[i].body)));
        EXPECT_EQ(message.origin, expected[i].origin);
        EXPECT_EQ(message.isMainFrame, expected[i].isMainFrame);
    }
    EXPECT_TRUE(delegate->events.startsWith("/? started ")) << delegate->events.toStdString();

    view->evaluateJavaScript("webkit.messageHandlers.onClose.postMessage(location.href)");
    EXPECT_TRUE(waitUntil([&] { return delegate->messages.size() == 4; }));
    EXPECT_EQ(JSON::encode(delegate->messages[3].body), "\"https:\\/\\/operator.example\\/\"");
}

// The picture is worth a look: a page with a spinner's place above it, under a sheet that lets it shine through.
TEST_F(WebViewTest, LiesUnderSheetsAndWhatComesAfterIt) {
    const auto window = std::make_shared<UIWindow>(QSizeF(300, 400));
    const std::unique_ptr<QWidget> widget(window->widget());
    const auto add = [](const std::shared_ptr<UIView>& parent, const QRectF& frame, const UIColor& color) {
        const auto view = std::make_shared<UIView>(frame);
        view->setBackgroundColor(color);
        parent->addSubview(view);
        return view;
    };
    const auto screen = add(window, {0, 0, 300, 400}, UIColor::white);
    const auto box = add(screen, {20, 20, 260, 360}, UIColor::lightGray);
    // Frames are relative to the parent, so the web view covers (30, 30) to (270, 370) of the
    // window. The toast lies over its upper left part and the sheet over everything from y = 200
    // down.
    view->setFrame({10, 10, 240, 340});
    box->addSubview(view);
    const auto toast = add(screen, {50, 50, 100, 40}, UIColor(0, 0, 1, 0.5f));
    toast->layer().setCornerRadius(12);
    const auto sheet = add(window, {0, 200, 300, 200}, UIColor(0, 0, 0, 0.5f));
    add(sheet, {40, 100, 220, 100}, UIColor::white)->layer().setCornerRadius(16);
    widget->show();
    view->loadHTMLString("<body style='background: #0f0'><h1>Bank</h1>", URL("https://operator.example/"));

    // Grabs the widget anew at each call, since the web page is painted in its own time and the
    // first look may come too early.
    const auto pixel = [&](int x, int y) { return widget->grab().toImage().pixelColor(x, y).name(); };
    EXPECT_TRUE(waitUntil([&] { return pixel(200, 150) == "#00ff00"; }));
    EXPECT_EQ(pixel(25, 25), "#aaaaaa");
    // Half blue over the page's green: 255 is split into 127 of green and 128 of blue. The next
    // point is half black over the same green, which leaves 127.
    EXPECT_EQ(pixel(100, 70), "#007f80");
    EXPECT_EQ(pixel(200, 250), "#007f00");
    EXPECT_EQ(pixel(150, 350), "#ffffff");
    // The window's own picture has to contain the web page too, blended as on the screen.
    EXPECT_EQ(window->image().pixelColor(200, 250).name(), "#007f00");

    // Hiding the parent must take the page away, which bares the white screen. Removing the view
    // below bares the gray box instead.
    box->setHidden(true);
    EXPECT_TRUE(waitUntil([&] { return pixel(200, 150) == "#ffffff"; }));
    box->setHidden(false);
    EXPECT_TRUE(waitUntil([&] { return pixel(200, 150) == "#00ff00"; }));
    view->removeFromSuperview();
    EXPECT_TRUE(waitUntil([&] { return pixel(200, 150) == "#aaaaaa"; }));
}
