#include "Features/Bases/Sources/SofView.h"

#include "Balances.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Sources/Pickers/PaymentCardSelectorViewController.h"
#include "Features/Bases/Topup/TopupToast.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UISwitch+Size.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Texts/Currency.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<SofView> registered;

void SofView::awakeFromNib() {
    const auto linkBank = weakly(this, [this] {
        WireframeService::open(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}}, shared(this));
    });
    loadView<CustomButtonView>()->addToParent(*linkBankView, String::lien_ket(), linkBank);
    labelChangePaymentType->setTextColor(ZPColor::xqPrimaryBackground.color());
    labelChangePaymentType->registerTap(weakly(this, [this] { changeSource(); }));
    setSize(*switchExtraMoney, 40, 20);
    switchExtraMoney->addAction(UIControl::ValueChanged, weakly(this, [this] {
                                    if (onSwitchBonus) onSwitchBonus();
                                }));
}

void SofView::showInView(UIView& view, bool animated) {
    view.addSubview(shared(this));
    setStyle("grow", 1.0);
    UIView::animate(animated ? 0.3 : 0, [this] { setAlpha(1); });
}

void SofView::showLinkBank(bool show) {
    linkBankView->setHidden(!show);
    showChangePayment(!show);
}

void SofView::showChangePayment(bool show) {
    offersChange = show;
    labelChangePaymentType->setHidden(!show);
}

// --- What is known

void SofView::updateData(const std::optional<QList<Source>>& banks, qint64 needAmount, bool hasSubBalance) {
    this->needAmount = needAmount;
    this->hasSubBalance = hasSubBalance;
    if (banks) listBank = linkedSources(*banks, needAmount, transferType);
}

void SofView::setSubBalance(bool settingSub, qint64 subBalance, qint64 useSubBalance) {
    hasSubBalance = settingSub;
    this->subBalance = subBalance;
    this->useSubBalance = useSubBalance;
}

void SofView::fetchOrvane() {
    orvane = std::make_shared<PointsPrice>();
    orvane->load(needAmount);
}

// --- The source that is chosen, and how it looks

void SofView::choose(const std::any& source) {
    const auto* bank = std::any_cast<Source>(&source);
    const auto* quote = std::any_cast<Quote>(&source);
    selectedBank = bank ? std::optional(*bank) : std::nullopt;
    selectedSubBalance = quote ? std::optional(*quote) : std::nullopt;
    if (const auto screen = delegate.lock()) screen->updateSelectedBank(isWalletChosen() ? std::any() : source);
}

void SofView::updateView() {
    if (const auto bank = isWalletChosen() ? walletStandIn(listBank, needAmount, transferType) : std::nullopt)
        choose(*bank);

    showBonus();
    labelChangePaymentType->setHidden(!offersChange || (isWalletChosen() && !heldBalance()));
    if (selectedBank)
        showBank(*selectedBank);
    else if (selectedSubBalance)
        showPoints(*selectedSubBalance);
    else
        showWallet();
}

void SofView::showBonus() {
    showExtraMoney(subBalance != 0);
    labelSwitchUseExtra->setText(String::dung() + " " + money(useSubBalance) + " " + String::vi_thuong());
}

void SofView::showBank(const Source& bank) {
    sourceLine->showBank(bank);
    sourceLine->showObstacle(bank.isVailable() ? AmountLimits::of(bank, transferType).objection(needAmount)
                                               : bank.statusErrMess());
}

void SofView::showPoints(const Quote& quote) {
    const auto points = quote.availablePoint ? delimiter(*quote.availablePoint) + " " +
                                                   GlobalServices::currency().unit(Currency::Unit::point)
                                             : "--";
    sourceLine->show(Asset::Logo::logoZJoy.image(), String::orvane_balance_title() + ": " + points);
    sourceLine->showObstacle(std::nullopt);
}

void SofView::showWallet() {
    const auto balance = heldBalance();
    sourceLine->showWallet(balance);
    sourceLine->showObstacle(balance ? AmountLimits::of(std::nullopt, transferType).objection(needAmount)
                                     : std::nullopt);
}

// --- Another source

void SofView::changeSource() {
    const bool mayBeEmpty = transferType == TypeTransaction::TRANSFER || transferType == TypeTransaction::PAYMENT;
    if (!listBank.isEmpty() || mayBeEmpty) return openPicker();
    if (selectedBankCallBack) selectedBankCallBack();
}

void SofView::openPicker() {
    if (hasSubBalance && (!orvane || orvane->hasFailed())) fetchOrvane();
    const SourcePickerInput input{.listBank = listBank,
                                  .transactionType = transferType,
                                  .needAmount = needAmount,
                                  .points = hasSubBalance ? orvane : nullptr,
                                  .selectedCard = selectedBank,
                                  .selectedSubBalance = selectedSubBalance};
    WireframeService::openModal(ModalServiceType::selectorBankCard{input, shared(this)});
}

void SofView::onCloseController(const Dictionary& data) {
    if (passOn(data, Report::popTopHomeTokenExprire, delegate)) return;
    if (const auto status = value<TransactionStatus>(data, Report::topupState)) topupEnded(*status);
    if (value<QString>(data, "from") == ::className<PaymentCardSelectorViewController>()) {
        choose(data.value("card"));
        updateView();
    }
    for (const char* key : {Report::linkBankSuccess, Report::popTopHome, Report::exitSDK}) passOn(data, key, delegate);
}

void SofView::topupEnded(TransactionStatus status) {
    showTopupToast(status, *this);
    if (status == TransactionStatus::FAIL) return;
    balances().need(weakly(this, [this, status](const auto&, const auto&) {
        if (status == TransactionStatus::SUCCESS && selectedBank) choose({});
        updateView();
        if (onTopup) onTopup();
    }));
}
