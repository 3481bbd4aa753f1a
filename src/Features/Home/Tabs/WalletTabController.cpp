/*
 * Builds a navigation stack per tab, tracks the selected one and decides what a tap on the scanner
 * leads to. The scanner first has the identity status fetched, then opens the payment or the
 * notice that fits. Leaving closes the whole controller and passes a report to its opener.
 */
#include "Features/Home/Tabs/WalletTabController.h"

#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Identity/PopupWalletWaitKYCView.h"
#include "Features/Bases/Linking/NeedBankAlert.h"
#include "Features/Bases/Screens/CloseController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sheets/NoticeSheet.h"
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

void WalletTabController::loadTabs(const QList<TabItem>& tabs) {
    std::vector<std::shared_ptr<UIViewController>> stacks;
    // Each root gets this controller's input, but the controller itself as the one to report to.
    for (const auto tab : tabs)
        stacks.push_back(std::make_shared<UINavigationController>(loadScreen(tab, {inputData, shared(this)})));
    setViewControllers(stacks);
}

HomeWalletViewController* WalletTabController::home() const {
    if (viewControllers().empty()) return nullptr;
    // The root is the stack's first child, whatever lies above it. Null before the tabs are
    // loaded, or if the root is another kind of screen.
    return dynamic_cast<HomeWalletViewController*>(viewControllers()[homeIndex]->children().front().get());
}

void WalletTabController::selectTab(size_t index) {
    setSelectedIndex(index);
    oldSelectedIndex = index;
}

void WalletTabController::changeTab(size_t index) {
    // Has to be read before `selectTab` overwrites the old index. Going from 3 to 0 reloads the
    // home; tapping 0 again doesn't.
    const bool comesHome = index == homeIndex && oldSelectedIndex != homeIndex;
    selectTab(index);
    if (comesHome && home()) home()->reloadDataTab();
}

void WalletTabController::openScanner(const std::any& data) {
    auto* shown = dynamic_cast<BaseViewController*>(getTopViewController());
    // The status is read from the home, so without one nothing opens. The data is copied for the
    // later call.
    if (shown && home()) withKycStatus(*shown, weakly(this, [=, this] { openByKycStatus(data); }));
}

void WalletTabController::openByKycStatus(std::any data) {
    using enum HomeWalletViewController::KycStatus;
    using namespace WireframeService;
    const auto self = shared(this);
    switch (home()->getKycStatus()) {
    case Unverified:
        return openModal(ModalServiceType::kycModal{self});
    case InReview:
        return openModal(ModalServiceType::commonPopup{noticeWith<PopupWalletWaitKYCView>(String::dong()), self});
    case Verified:
        // Without a linked card the payment doesn't open and `data` is dropped; the alert's action
        // leads to linking a bank.
        if (LinkBankViewModel().hasLinkCard()) return open(Route::PAYMENT, std::move(data), self);
        const auto link = weakly(this, [this] { open(Route::LINK_BANK, {}, shared(this)); });
        return openModal(ModalServiceType::alertPopup{needBankAlert(link)});
    }
}

bool WalletTabController::leaveIfAsked(const Dictionary& data) {
    for (const char* key : {Report::exitSDK, Report::updateLanguage}) {
        if (!value<bool>(data, key)) continue;
        // Presence of a bool is enough, and it is passed on as true. If both keys come, only
        // "exitSDK" is reported.
        leave({{key, true}});
        return true;
    }
    return false;
}

void WalletTabController::leave(const Dictionary& report) {
    if (!isOpen()) return;
    // The opener is told from the closing's callback, and not at all if it no longer exists.
    closeController(*this, false, [this, report] {
        if (const auto opener = delegate.lock()) opener->onCloseController(report);
    });
}
