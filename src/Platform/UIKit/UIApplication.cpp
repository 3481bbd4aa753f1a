#include "Platform/UIKit/UIApplication.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"

#include <QApplication>
#include <QDesktopServices>
#include <QEvent>
#include <QWidget>

namespace {

// Lies over a window of the host's. Its root controller stands in for the host's own screen and shows nothing.
class HostWindow : public UIWindow {
public:
    explicit HostWindow(const QSizeF& size) : UIWindow(size) {}
    ~HostWindow() override {
        if (hasWidget()) delete widget();
    }

    void cover(QWidget* host);

protected:
    void subviewsChanged() override;

private:
    QPointer<QWidget> focused; // in the host's window, before the kit came
};

// Keeps the kit's widget as large as the host's window.
class Follower : public QObject {
public:
    Follower(QWidget* follower, QWidget* host) : QObject(follower), follower(follower) {
        host->installEventFilter(this);
    }

    bool eventFilter(QObject* host, QEvent* event) override {
        if (event->type() == QEvent::Resize) follower->setGeometry(static_cast<QWidget*>(host)->rect());
        return false;
    }

private:
    QWidget* follower;
};

void HostWindow::cover(QWidget* host) {
    setRootViewController(std::make_shared<UIViewController>());
    auto* widget = this->widget();
    widget->hide();
    widget->setParent(host);
    widget->setGeometry(host->rect());
    new Follower(widget, host);
}

void HostWindow::subviewsChanged() {
    UIWindow::subviewsChanged();
    if (!hasWidget() || !widget()->parentWidget()) return;
    const auto& root = rootViewController();
    const bool showsKit = std::any_of(subviews().begin(), subviews().end(),
                                      [&](const auto& view) { return !root->isViewLoaded() || view != root->view(); });
    auto* widget = this->widget();
    if (showsKit == widget->isVisibleTo(widget->parentWidget())) return;
    if (showsKit) focused = widget->window()->focusWidget();
    widget->setVisible(showsKit);
    if (showsKit) {
        widget->raise();
        widget->setFocus();
    } else if (focused) {
        focused->setFocus();
    }
}

QWidget* hostWidget() {
    if (!qobject_cast<QApplication*>(QCoreApplication::instance())) return nullptr;
    if (auto* active = QApplication::activeWindow()) return active;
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
    const bool isLeft = dynamic_cast<HostWindow*>(set.get()) && !set->hasWidget(); // the host closed its window
    if (set && !isLeft) return set;
    auto* host = hostWidget();
    if (!host) return nullptr;
    const auto window = std::make_shared<HostWindow>(host->size());
    UIWindow::setKey(window);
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
