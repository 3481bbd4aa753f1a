#include "Platform/UIKit/UIApplication.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"

#include <QApplication>
#include <QDesktopServices>
#include <QEvent>
#include <QWidget>
#include <QWindow>

namespace {

void tellThatItWent() { NotificationCenter::defaultCenter().post(UIApplication::windowDidGoNotification); }

// Keeps the kit's widget as large as the host's window, and hears when that closes or hides.
class Follower : public QObject {
public:
    Follower(QWidget* follower, QWidget* host) : follower(follower), host(host) { host->installEventFilter(this); }

    bool eventFilter(QObject*, QEvent* event) override {
        if (event->type() == QEvent::Resize && follower) follower->setGeometry(host->rect());
        if (event->type() == QEvent::Hide)
            DispatchQueue::main().async([self = QPointer(this)] {
                // A window that changes its kind hides and shows at once. The kit may lie over another one by now.
                if (self && self->host && !self->host->isVisible()) tellThatItWent();
            });
        return false;
    }

private:
    QPointer<QWidget> follower, host;
};

// While the kit shows, it gets what is typed into a field of the host's under it. The focus stays where the host puts
// it: one that always wants it back would never rest. What the host lays over the kit keeps its keys.
class Typing : public QObject {
public:
    explicit Typing(QWidget* kit) : kit(kit), host(kit->parentWidget()), former(host->focusWidget()) {
        connect(qApp, &QApplication::focusChanged, this, [this](QWidget*, QWidget* now) {
            if (isUnderKit(now)) former = now;
        });
    }

    // The kit has the focus now. What was being composed in a field of the host's has been committed there.
    void begin() { qApp->installEventFilter(this); }

    // The kit has hidden. Where the host has the focus already, it stays.
    void giveFocusBack() {
        // The field is asked at once whether an input method may compose in it.
        qApp->removeEventFilter(this);
        auto* owner = host->focusWidget(); // none while a native window inside the host's has it
        const auto* window = QGuiApplication::focusWindow();
        if (owner ? owner != kit && !kit->isAncestorOf(owner) : window && window->parent()) return;
        if (former && former->isEnabled() && former->isVisibleTo(host))
            former->setFocus();
        else if (owner)
            owner->clearFocus(); // hidden, it would still swallow the keys
    }

protected:
    bool eventFilter(QObject* object, QEvent* event) override {
        static constexpr QEvent::Type typing[]{QEvent::KeyPress,    QEvent::KeyRelease,       QEvent::ShortcutOverride,
                                               QEvent::InputMethod, QEvent::InputMethodQuery, QEvent::ContextMenu};
        const auto type = event->type();
        if (!std::ranges::count(typing, type) || !isTypedUnderKit(object, type)) return false;
        auto* receiver = kit->focusWidget(); // the last one there that had the focus, such as a web page
        if (!receiver || !receiver->isVisible()) receiver = kit;
        if (type == QEvent::ContextMenu)
            event->accept(); // the menu key
        else if (type == QEvent::ShortcutOverride)
            static_cast<QObject*>(receiver)->event(event); // sent, it would come back to the host's window
        else
            QCoreApplication::sendEvent(receiver, event);
        return true;
    }

private:
    bool isUnderKit(const QWidget* widget) const {
        if (!widget || widget->window() != host) return false;
        while (widget != host && widget->parentWidget() != host) widget = widget->parentWidget();
        return host->children().indexOf(widget) < host->children().indexOf(kit);
    }

    // While nobody has the focus, the window itself gets the keys. An input method may commit a word after the focus
    // has moved on.
    bool isTypedUnderKit(const QObject* receiver, QEvent::Type type) const {
        if (type == QEvent::InputMethod && isUnderKit(qobject_cast<const QWidget*>(receiver))) return true;
        if (receiver == QWidget::keyboardGrabber()) return isUnderKit(QWidget::keyboardGrabber());
        if (!host->windowHandle() || receiver != host->windowHandle()->focusObject()) return false;
        return isUnderKit(host->focusWidget() ? host->focusWidget() : host);
    }

    QWidget *kit, *host;
    QPointer<QWidget> former; // the last one of the host's that had the focus
};

// Lies over a window of the host's. Its root controller stands in for the host's own screen and shows nothing.
class HostWindow : public UIWindow {
public:
    explicit HostWindow(const QSizeF& size) : UIWindow(size) {}
    ~HostWindow() override {
        typing = nullptr; // the focus moves while the widget goes
        if (hasWidget()) delete widget();
    }

    // What is open stays where it is, and goes with the host's window.
    bool isTaken() const { return rootViewController()->presentedViewController(); }
    void cover(QWidget* host);

protected:
    void widgetWillGo() override;
    void subviewsChanged() override;

private:
    void showWhileNeeded();

    std::unique_ptr<Follower> follower;
    std::unique_ptr<Typing> typing; // while it shows
};

void HostWindow::cover(QWidget* host) {
    auto* widget = this->widget();
    if (widget->parentWidget() == host) return;
    typing = nullptr;
    widget->hide();
    widget->setParent(host);
    widget->setGeometry(host->rect());
    follower = std::make_unique<Follower>(widget, host);
    showWhileNeeded();
}

void HostWindow::widgetWillGo() {
    typing = nullptr;
    UIWindow::widgetWillGo();
    tellThatItWent();
}

void HostWindow::subviewsChanged() {
    UIWindow::subviewsChanged();
    if (hasWidget() && widget()->parentWidget()) showWhileNeeded();
}

void HostWindow::showWhileNeeded() {
    const auto& root = rootViewController();
    const bool showsKit = std::any_of(subviews().begin(), subviews().end(),
                                      [&](const auto& view) { return !root->isViewLoaded() || view != root->view(); });
    auto* widget = this->widget();
    if (showsKit == widget->isVisibleTo(widget->parentWidget())) return;
    if (showsKit) typing = std::make_unique<Typing>(widget);
    widget->setVisible(showsKit);
    if (showsKit) {
        widget->raise();
        widget->setFocus();
        if (typing) typing->begin();
    } else if (const auto ended = std::exchange(typing, nullptr)) {
        ended->giveFocusBack();
        QGuiApplication::inputMethod()->update(Qt::ImQueryAll); // the host's field may have had the focus all along
    }
}

QWidget* hostWidget() {
    if (!qobject_cast<QApplication*>(QCoreApplication::instance())) return nullptr;
    if (auto* active = QApplication::activeWindow(); active && active->isVisible()) return active;
    const auto all = QApplication::topLevelWidgets();
    const auto found = std::find_if(all.begin(), all.end(), [](const QWidget* widget) {
        return widget->isVisible() && (widget->windowType() == Qt::Window || widget->windowType() == Qt::Dialog);
    });
    return found == all.end() ? nullptr : *found;
}

}

UIApplication& UIApplication::shared() {
    static UIApplication application;
    return application;
}

UIApplication::UIApplication() : opener([](const URL& url) { QDesktopServices::openUrl(url.qurl()); }) {
    auto* app = qobject_cast<QGuiApplication*>(QCoreApplication::instance());
    if (!app) return;
    QObject::connect(app, &QGuiApplication::applicationStateChanged, [this](Qt::ApplicationState state) {
        if (state == Qt::ApplicationSuspended) enterBackground();
        if (state == Qt::ApplicationActive) enterForeground();
    });
    qAddPostRoutine([] { UIWindow::setKey(nullptr); }); // widgets must not outlive the app
}

std::shared_ptr<UIWindow> UIApplication::keyWindow() {
    const auto set = UIWindow::key();
    auto window = std::dynamic_pointer_cast<HostWindow>(set);
    if (set && !window) return set;
    if (window && !window->hasWidget()) window = nullptr; // it went with the host's
    if (window && window->isTaken()) return window;
    auto* host = hostWidget();
    if (!host) return nullptr;
    if (!window) {
        window = std::make_shared<HostWindow>(host->size());
        UIWindow::setKey(window);
        window->setRootViewController(std::make_shared<UIViewController>());
    }
    window->cover(host);
    return window;
}

bool UIApplication::canOpenURL(const URL& url) const { return url.isOnWeb(); }

void UIApplication::open(const URL& url) {
    if (canOpenURL(url)) opener(url);
}

void UIApplication::openTextLink(const URL& url) {
    if (url.isOnWeb() || url.scheme() == "mailto" || url.scheme() == "tel") opener(url);
}

void UIApplication::enterBackground() {
    if (std::exchange(isInBackground, true)) return;
    Timer::setSuspended(true);
    NotificationCenter::defaultCenter().post(didEnterBackgroundNotification);
}

void UIApplication::enterForeground() {
    if (!std::exchange(isInBackground, false)) return;
    NotificationCenter::defaultCenter().post(willEnterForegroundNotification);
    Timer::setSuspended(false);
}
