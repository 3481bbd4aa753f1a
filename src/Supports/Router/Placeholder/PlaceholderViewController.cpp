/*
 * Shows which screen was asked for, which routes lead there and what it was given, and on closing
 * reports to the opener as a real screen would. The input must be in place before the view loads,
 * since the labels are filled once.
 */
#include "Supports/Router/Placeholder/PlaceholderViewController.h"

#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Supports/Router/UtilitiesViewType.h"
#include "Supports/Router/WireframeService.h"

#include <QRegularExpression>

static const Registered<PlaceholderViewController> registered;

// TransactionHistoryViewController -> Transaction History
static QString title(QString screen) {
    screen.remove(QRegularExpression("(ViewController|VC)$"));
    // Splits before a capital that follows a small letter, and before the last capital of a run if
    // a small letter follows: LinkHDBankAccount becomes Link HD Bank Account.
    return screen.replace(QRegularExpression("(?<=[a-z])(?=[A-Z])|(?<=[A-Z])(?=[A-Z][a-z])"), " ");
}

static QString routes(const QString& screen) {
    QStringList names;
    // Counts through the routes by position, which needs enum values that run from 0 without gaps.
    // Several routes may share a screen, so all matches are gathered. WALLET_HOME is spelled out
    // because its raw value is empty.
    for (size_t i = 0; i < rawValues(Route()).size(); ++i)
        if (WireframeService::screenName(Route(i)) == screen)
            names.append(Route(i) == Route::WALLET_HOME ? "WALLET_HOME" : rawValue(Route(i)));
    return names.isEmpty() ? "none" : names.join(", ");
}

// The kind of the data and the names of its parts. The values may be secret.
static QString description(const std::any& data) {
    if (!data.has_value()) return "nothing";
    // The pointer form of any_cast gives null for another type instead of throwing, so the kinds
    // can be tried in turn.
    if (const auto* route = std::any_cast<Route>(&data)) return "Route " + rawValue(*route);
    if (const auto* type = std::any_cast<UtilitiesViewType>(&data))
        return *type == UtilitiesViewType::payment ? "UtilitiesViewType payment" : "UtilitiesViewType util";
    if (const auto* dictionary = std::any_cast<ZPay::Dictionary>(&data)) return dictionary->keys().join(", ");
    return className(data.type());
}

void PlaceholderViewController::viewDidLoad() {
    lblTitle->setText(title(screen));
    lblRoute->setText(routes(screen));
    lblScreen->setText(screen);
    lblData->setText(url.isEmpty() ? description(inputData) : "a page of " + URL(url).host());
    btnClose->addTarget(this, &PlaceholderViewController::close, UIControl::TouchUpInside);
}

void PlaceholderViewController::close() {
    // With the first screen over the host's own, or over the start-up screen, the flow ends.
    const auto opener = delegate.lock();
    // The opener may be no screen at all; the cast then gives null and only the presenter decides.
    const auto* screen = dynamic_cast<UIViewController*>(opener.get());
    const auto window = UIWindow::key();
    const bool isFirst = (window && presentingViewController() == window->rootViewController().get()) ||
                         (screen && screen->className() == WireframeService::screenName(Route::SPLASH_SCREEN));
    const auto tell = [=] {
        if (opener) opener->onCloseController(isFirst ? ZPay::Dictionary{{"exitSDK", true}} : ZPay::Dictionary());
    };
    // A presented screen reports once its dismissal is done, a pushed one right after the pop. The
    // pop may release this object, but tell holds its own copies of the opener and the flag and
    // touches no member.
    if (!navigationController()) return dismiss(true, tell);
    navigationController()->popViewController();
    tell();
}
