#include "HostFlow.h"

#include "Balances.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "ZuvelaPay.h"

HostFlow::HostFlow(bool isOver) : balances(std::make_shared<Balances>()), over(isOver) {}

// --- How its payments stand

static int weight(TransactionStatus status) {
    using enum TransactionStatus;
    static const QList rising{NEW, FAIL, INPROGRESS, SUCCESS};
    return int(rising.indexOf(status));
}

static TransactionStatus stronger(TransactionStatus one, TransactionStatus other) {
    return weight(one) < weight(other) ? other : one;
}

void HostFlow::beginPayment() { former = stronger(former, std::exchange(latest, TransactionStatus::NEW)); }

void HostFlow::report(TransactionStatus status) {
    if (latest != TransactionStatus::SUCCESS) latest = status;
}

void HostFlow::complete(TransactionStatus status) {
    report(status);
    isFlowComplete = true;
}

int HostFlow::transactionStatus() const { return int(stronger(former, latest)); }

void HostFlow::startOver() {
    former = latest = TransactionStatus::NEW;
    isInValidData = isBackFromHomePage = isFlowComplete = isTokenExpired = false;
}

// --- Its course

void HostFlow::begin(Answer callBackEndFlow) {
    this->callBackEndFlow = std::move(callBackEndFlow);
    UIApplication::shared().keyWindow(); // is now the one that is active
    // A host that has just started may show its first one right after the call.
    DispatchQueue::main().async([keep = shared(this)] {
        if (keep->isCurrent() && !UIApplication::shared().keyWindow()) keep->end();
    });
    NotificationCenter::defaultCenter().addObserver(
        shared_from_this(),
        [this](const Notification&) {
            if (isCurrent()) end();
        },
        UIApplication::windowDidGoNotification);
}

bool HostFlow::isCurrent() const { return ZPay::shared()->flow.get() == this; }

void HostFlow::showStartUp(std::any data, bool animation) {
    over = hasLeft = false;
    WireframeService::open(Route::SPLASH_SCREEN, std::move(data), shared(this), animation);
}

void HostFlow::onCloseController(const Dictionary& data) {
    if (!isCurrent()) return;
    const auto later = [&](auto work) {
        DispatchQueue::main().async([keep = shared(this), work] {
            if (keep->isCurrent()) work(*keep);
        });
    };
    if (value<bool>(data, Report::popTopHome) == true) later([](HostFlow& flow) { flow.showStartUp(); });
    if (value<bool>(data, Report::exitSDK) == true) later([](HostFlow& flow) { flow.leave(); });
}

// Several screens may ask for the same end.
void HostFlow::leave() {
    if (std::exchange(hasLeft, true)) return;
    over = true;
    const auto* top = getTopViewController();
    const double seconds = top && top->navigationController() ? 2 : 0; // a stack of the host's moves
    closeScreens();
    DispatchQueue::main().asyncAfter(seconds,
                                     [keep = shared(this)] { keep->answer(Dictionary{{Report::endFlow, true}}); });
}

void HostFlow::end() {
    over = hasLeft = true;
    closeScreens();
    DispatchQueue::main().async([keep = shared(this)] { keep->answer(Dictionary{{Report::endFlow, true}}); });
}

// The host may open its next flow from the answer.
void HostFlow::answer(const std::any& signal) {
    const auto keep = shared(this);
    over = hasLeft = true;
    if (isCurrent()) ZPay::shared()->clearSession();
    if (const auto callback = std::exchange(callBackEndFlow, nullptr)) callback(*this, signal);
}

static bool isOurs(const UIViewController* controller) { return dynamic_cast<const ScreenInput*>(controller); }

// The kit's first screen, and with it all that lies above: sheets, alerts and the system's own views. Under it are the
// host's, one of which may be a stack that has taken ours.
void HostFlow::closeScreens() {
    const auto window = UIWindow::key();
    if (!window) return;
    for (auto* shown = window->rootViewController().get(); shown; shown = shown->presentedViewController()) {
        const auto children = shown->children();
        const auto first = std::ranges::find_if(children, [](const auto& child) { return isOurs(child.get()); });
        if (first == children.end() && !isOurs(shown->presentedViewController())) continue;
        window->screens().closeAbove(*shown);
        auto* stack = dynamic_cast<UINavigationController*>(shown);
        while (stack && first != children.end() && (*first)->parent() && stack->popViewController(false)) {
        }
        return;
    }
}
