#include "Features/Bases/Screens/BaseViewController.h"

#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Navigation/TransactionHistoryNavigationBarView.h"
#include "Features/Bases/Views/PressFeedback.h"
#include "Features/Bases/Views/ThemedTexts.h"
#include "Platform/UIKit/UITabBarController.h"
#include "Supports/Extensions/MainThread.h"

void BaseViewController::viewDidLoad() {
    const auto tap = std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { dismissKeyBoard(); }));
    tap->cancelsTouchesInView = false;
    view()->addGestureRecognizer(tap);
}

void BaseViewController::viewWillAppear() {
    signalNoti = 0;
    hasTokenExpired = false;
    isVisible = true;
    placeCover();
    observeEvents();
    if (!std::exchange(hasThemedTexts, true)) applyThemedTexts(*view());
}

// The next screen may be this one again.
void BaseViewController::viewWillDisappear() {
    isVisible = false;
    placeCover();
    runOnUIThread(this, [this] {
        if (!isVisible) stopObservingEvents();
    });
}

template <class Bar> static std::shared_ptr<Bar> addBar(UIView& container, BaseViewController& screen) {
    const auto bar = loadView<Bar>();
    bar->delegate = shared(&screen);
    container.addSubview(bar);
    bar->fillSuperview();
    bar->initView();
    return bar;
}

void BaseViewController::addNavigationBar(UIView& container, HeaderBarType type) {
    if (type == HeaderBarType::normal)
        headerNavigationView = addBar<NavigationBarView>(container, *this);
    else
        headerTransactionHistoryNavigationView = addBar<TransactionHistoryNavigationBarView>(container, *this);
}

void BaseViewController::setTitle(const QString& title) {
    if (headerNavigationView) headerNavigationView->setTitle(title);
    if (headerTransactionHistoryNavigationView) headerTransactionHistoryNavigationView->setTitle(title);
}

void BaseViewController::showBackButton(bool show) {
    if (headerNavigationView) headerNavigationView->showBackButton(show);
}

void BaseViewController::showAvatar(bool show, const std::optional<QString>& url) {
    if (headerNavigationView) headerNavigationView->showNetworkRightImage(show, url);
}

void BaseViewController::showLoading(bool show) {
    showsLoading = show;
    runOnUIThread(this, [this] { placeCover(); });
}

// The tab bar is covered too, and with it whatever screen it shows.
void BaseViewController::placeCover() {
    auto* tabs = tabBarController();
    cover->show(tabs ? *tabs->view() : *view(), showsLoading && isVisible && !hasClosed());
}

void BaseViewController::lockUI(bool lock) {
    runOnUIThread(this, [this, lock] { view()->setUserInteractionEnabled(!lock); });
}

void BaseViewController::dismissKeyBoard() { view()->endEditing(); }

void BaseViewController::registerTapGesture(UIView& mView, bool enable) { ::registerTapGesture(this, mView, enable); }
