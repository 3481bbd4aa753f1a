#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/ScreenInput.h"
#include "Supports/Router/SupportRouter.h"
#include "ZuvelaPay.h"

namespace {

// The kit's screens close themselves before they ask to leave, so a screen of the host's may be on top by then.
bool isOurs(UIViewController* controller) { return dynamic_cast<ScreenInput*>(controller); }

}

void ZuvelaPay::beginFlow() {
    ++flow;
    isInFlow = true;
    isOver = hasLeft = false;
}

void ZuvelaPay::beginPage() {
    if (!isOver) return;
    ++flow;
    isOver = hasLeft = false;
    callBackEndFlow = nullptr; // the last flow has had its answer
    clearSession();
}

ZuvelaPay::FlowResult ZuvelaPay::flowResult() const {
    return {isInValidData, transactionStatus, isBackFromHomePage, isFlowComplete, isTokenExpired, isEndFlowForNoti};
}

void ZuvelaPay::setFlowResult(const FlowResult& result) {
    std::tie(isInValidData, transactionStatus, isBackFromHomePage, isFlowComplete, isTokenExpired, isEndFlowForNoti) =
        result;
}

void ZuvelaPay::onCloseController(const Dictionary& data) {
    if (!isInFlow) setTempEnterPASSCODE({}); // a page by itself has ended, whichever way
    if (value<bool>(data, "popTopHome") == true) DispatchQueue::main().async([this] { showHomeWallet(); });
    if (value<bool>(data, "exitSDK") == true) DispatchQueue::main().async([this] { leave(); });
}

// Several screens may ask for the same end: it closes one screen and answers once. The host may open its next flow from
// the answer, which replaces `callBackEndFlow` while it runs.
void ZuvelaPay::leave() {
    if (hasLeft || !getTopViewController()) return;
    isOver = hasLeft = true;
    dismiss([this, left = flow, result = flowResult(), answer = callBackEndFlow] {
        const std::any signal = Dictionary{{"endFlow", true}};
        if (flow == left) {
            clearSession();
            if (answer) answer(signal);
            return;
        }
        // The host has opened another flow meanwhile, which keeps its session and its flags.
        const auto next = flow;
        const auto current = flowResult();
        setFlowResult(result);
        if (answer) answer(signal);
        if (flow == next) setFlowResult(current);
    });
}

void ZuvelaPay::dismiss(Action onComplete) {
    const auto* top = getTopViewController();
    if (const auto navigation = shared(top->navigationController())) {
        DispatchQueue::main().async([navigation] {
            if (isOurs(navigation->topViewController())) navigation->popViewController(false);
        });
        DispatchQueue::main().asyncAfter(2, std::move(onComplete));
        return;
    }
    DispatchQueue::main().async([onComplete = std::move(onComplete)] {
        auto* top = getTopViewController();
        if (!isOurs(top)) return onComplete();
        top->dismiss(false, onComplete);
    });
}

void ZuvelaPay::clearSession() {
    isInFlow = false;
    BALANCE.reset();
    SUB_BALANCE.reset();
    exportRouter = RouteExport::OTHER;
    supportRouter = rawValue(SupportRouter::OTHER);
    isMoreTopup = false;
    qrCameraStartUp = false;
    isFirstTimeOpen = true;
    setTempEnterPASSCODE({});
    notiPayloadFromAppInit.reset();
}
