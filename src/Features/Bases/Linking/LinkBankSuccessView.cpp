#include "Features/Bases/Linking/LinkBankSuccessView.h"

#include "Balances.h"
#include "Features/Bases/Results/ResultPanel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<LinkBankSuccessView> registered;

bool LinkBankSuccessView::endsHostFlow() {
    using enum RouteExport;
    const auto flow = ZPay::shared()->flow->exportRouter;
    return flow == ZP_LINKBANK || flow == ZP_TOPUP || flow == ZJ_PAYMENT;
}

void LinkBankSuccessView::awakeFromNib() {
    supportView->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { onPressSupport(); })));
}

void LinkBankSuccessView::addToParentView(UIView& parent, Delegate delegate,
                                          const std::optional<ResponseTransactionDetail>& data, bool isAutoPopBack) {
    this->delegate = std::move(delegate);
    transactionData = data;
    countdown.reset();
    ResultPanel::show(*this, parent);
    updateSession();

    labelTime->setText(data ? data->date : getNowFormat());
    stackButtonView->setHidden(isAutoPopBack);
    supportView->setHidden(!Config::showSupportCenter());
    buttonHome = loadView<CustomButtonView>();
    if (endsHostFlow()) return offerToFinish();
    isAutoPopBack ? returnSoon() : offerNextSteps();
}

void LinkBankSuccessView::removeFromSuperview() {
    countdown.stop();
    SharedView::removeFromSuperview();
}

void LinkBankSuccessView::updateSession() {
    auto& kit = ZPay::shared();
    if (transactionData) balances().takeLast(transactionData->lastBalance);
    kit->LINKED_BANK.reset();
    if (kit->userProfile && !kit->userProfile->linkBank)
        kit->userProfile.edit([](auto& profile) { profile->linkBank = true; });
    if (kit->flow->exportRouter == RouteExport::ZP_LINKBANK) kit->flow->complete(TransactionStatus::SUCCESS);
}

void LinkBankSuccessView::offerToFinish() {
    buttonTopupView->setHidden(true);
    buttonHome->addToParent(*buttonHomeView, String::hoan_thanh(), weakly(this, [this] { handleOnPressHome(); }));
    handleCountdownTimer();
}

void LinkBankSuccessView::offerNextSteps() {
    using Listener = LinkBankSuccessViewDelegate;
    loadView<CustomButtonView>()->addToParent(*buttonTopupView, String::topupToPayTitle(), weakly(this, [this] {
        tell(&Listener::onPressCashInLinkBankKycSuccess);
    }));
    buttonHome->addToParent(*buttonHomeView, String::trang_chu(),
                            weakly(this, [this] { tell(&Listener::onPressHomeLinkBankSuccess); }),
                            CustomButtonView::type_2);
}

void LinkBankSuccessView::returnSoon() {
    constexpr double seconds = 3;
    supportView->setHidden(true);
    DispatchQueue::main().asyncAfter(seconds, weakly(this, [this] {
                                         if (ResultPanel::isLive(*this))
                                             tell(&LinkBankSuccessViewDelegate::onPopTimerSuccess);
                                     }));
}

void LinkBankSuccessView::handleCountdownTimer(bool start) {
    if (!start || !buttonHome || ZPay::shared()->flow->exportRouter == RouteExport::HOME) return;
    countdown.start([this](const QString& title, bool isLast) {
        if (!ResultPanel::isLive(*this)) return countdown.stop();
        buttonHome->setTitle(title);
        if (isLast) handleOnPressHome();
    });
}

void LinkBankSuccessView::handleOnPressHome() {
    const auto keep = shared_from_this();
    removeFromSuperview();
    tell(&LinkBankSuccessViewDelegate::onPressHomeLinkBankSuccess);
}

void LinkBankSuccessView::onPressSupport() {
    countdown.stop();
    if (const auto listener = delegate.lock()) listener->onPressLinkBankKycSuccessSupport(*this, transactionData);
}

void LinkBankSuccessView::tell(void (LinkBankSuccessViewDelegate::*event)(UIView&)) {
    if (const auto listener = delegate.lock()) (*listener.*event)(*this);
}
