#include "Features/Bases/Linking/LinkBankFailView.h"

#include "Features/Bases/Results/ResultPanel.h"
#include "Features/Bases/Results/TransactionPoller.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "ZuvelaPay.h"

using MultiLangueString::text;

static const Registered<LinkBankFailView> registered;

struct LinkBankFailView::Look {
    QString icon, title, background, messageColor;
    TransactionStatus forHost;

    static Look failed() {
        return {ImageAssetsString::fail_64, StringVi::linkBankFailTitle, "f9e9ea", "EC1C2E", TransactionStatus::FAIL};
    }
    static Look pending() {
        return {ImageAssetsString::ic_pending, StringVi::topup_pending, "FFF5E9", "F7941D",
                TransactionStatus::INPROGRESS};
    }
};

static RouteExport flow() { return ZPay::shared()->flow->exportRouter; }

bool LinkBankFailView::wasSavedBefore(const ResponseTransactionDetail& data) {
    return data.bankData && data.bankData->resCode == "181";
}

void LinkBankFailView::awakeFromNib() {
    buttonSecond = loadView<CustomButtonView>();
    buttonSecond->addToParent(*buttonSecondView, {}, weakly(this, [this] {
        if (const auto listener = delegate.lock()) listener->onPressReAddLinkBankKycFail(*this);
    }));
    buttonHome = loadView<CustomButtonView>();
    buttonHome->addToParent(*buttonHomeView, {}, weakly(this, [this] { onPressHome(); }), CustomButtonView::type_2);
    supportView->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] {
        if (const auto listener = delegate.lock()) listener->onPressLinkBankKycFailSupport(*this, transactionData);
    })));
}

void LinkBankFailView::addToParentView(UIView& parent, Delegate delegate, const Detail& data,
                                       const std::optional<AppError>& error, bool isDirectBank) {
    begin(parent, std::move(delegate), data);
    supportView->setHidden(!Config::showSupportCenter() || !isDirectBank);
    setButtons(true, true);
    if (!data) return show(Look::failed(), error ? error->errMessage : std::nullopt);
    updateLayout(*data);
    if (data->statusTransaction() == StatusTransaction::PENDING && !isDirectBank) follow();
}

void LinkBankFailView::addToPendingParentView(UIView& parent, Delegate delegate, const Detail& data,
                                              const std::optional<AppError>& error) {
    begin(parent, std::move(delegate), data);
    supportView->setHidden(true);
    setButtons(false, flow() == RouteExport::HOME);
    std::optional<QString> message;
    if (data) message = data->errMessage.value_or(String::du_lieu_khong_hop_le_vui_long_thu_lai_sau());
    show(Look::pending(), error ? error->errMessage : message);
    follow();
}

void LinkBankFailView::removeFromSuperview() {
    const auto keep = shared_from_this();
    poller.reset();
    SharedView::removeFromSuperview();
}

void LinkBankFailView::begin(UIView& parent, Delegate delegate, const Detail& data) {
    this->delegate = std::move(delegate);
    transactionData = data;
    poller.reset();
    ResultPanel::show(*this, parent);

    loadingView->stopAnimating();
    labelTimeTransaction->setText(data ? data->date : getNowFormat());
    buttonSecond->setTitle(String::reLinkBank());
    const auto wayOn = flow() == RouteExport::HOME ? String::trang_chu() : String::selectOtherMethod();
    buttonHome->setTitle(ZPay::shared()->flow->isMoreTopup ? String::topup_more() : wayOn);
}

void LinkBankFailView::follow() {
    constexpr int queries = 5;
    poller = TransactionPoller::follow(
        transactionData ? transactionData->traceID : QString(), [this] { return ResultPanel::isLive(*this); },
        [this](const Detail& answer) { takeLastAnswer(answer); }, queries);
    poller ? loadingView->startAnimating() : takeLastAnswer(std::nullopt);
}

void LinkBankFailView::takeLastAnswer(const Detail& answer) {
    const auto keep = shared_from_this();
    loadingView->stopAnimating();
    if (answer && answer->statusTransaction() == StatusTransaction::SUCCESS && !wasSavedBefore(*answer)) {
        removeFromSuperview();
        if (const auto listener = delegate.lock()) listener->onMoveToLinkBankSuccess(*answer);
        return;
    }
    if (answer) transactionData = answer;
    if (transactionData) updateLayout(*transactionData);
    if (!transactionData || transactionData->statusTransaction() == StatusTransaction::PENDING) offerWaysOn();
}

void LinkBankFailView::updateLayout(const ResponseTransactionDetail& data) {
    const bool isPending = data.statusTransaction() == StatusTransaction::PENDING;
    const auto look = isPending ? Look::pending() : Look::failed();
    auto message = getString(data.errMessage);
    if (!isPending && wasSavedBefore(data)) {
        message = getString(data.bankData->resMessage);
        if (message.isEmpty()) message = String::link_bank_existed_error();
    }
    show(look, message);
    labelMessage->setTextColor(hex2UIColor(look.messageColor));
    labelTimeTransaction->setText(data.date);
    setButtons(!isPending && !wasSavedBefore(data), true);
    if (!isPending) supportView->setHidden(!Config::showSupportCenter());

    if (flow() == RouteExport::ZP_LINKBANK) ZPay::shared()->flow->complete(look.forHost);
}

// It is still pending, and nobody asks any more.
void LinkBankFailView::offerWaysOn() {
    setButtons(flow() != RouteExport::QR_PAYMENT, true);
    supportView->setHidden(!Config::showSupportCenter());
}

void LinkBankFailView::show(const Look& look, const std::optional<QString>& message) {
    iconStatus->setImage(UIImage::named(look.icon));
    labelTitle->setText(text(look.title));
    labelMessage->setText(message);
    messageView->setBackgroundColor(hex2UIColor(look.background));
    messageView->setHidden(labelMessage->text().isEmpty());
}

void LinkBankFailView::setButtons(bool showsSecond, bool showsHome) {
    buttonSecondView->setHidden(!showsSecond);
    buttonHomeView->setHidden(!showsHome);
    stackButtonView->setHidden(!showsSecond && !showsHome);
}

void LinkBankFailView::onPressHome() {
    buttonHomeView->setHidden(true);
    const bool isHome = flow() == RouteExport::HOME || ZPay::shared()->flow->isMoreTopup;
    if (const auto listener = delegate.lock())
        isHome ? listener->onPressHomeKycFail(*this) : listener->onPressSelectOrderPayment(*this);
}
