/*
 * Fills the view that confirms a top-up or withdrawal, and reports the user's decision to the
 * screen. Opening it stores the data, shows the sums and loads the supported banks, then the
 * sources. The source cell reports its choice to updateSelectedBank(), and select() sets the rows
 * and the button to match. A press on submit only hands the chosen bank to the delegate.
 */
#include "Features/TopupWithdraw/ConfirmTransactionView.h"

#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Alerts/SystemAlert.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/TopupWithdraw/Texts.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<ConfirmTransactionView> registered;

void ConfirmTransactionView::awakeFromNib() {
    imvBack->addTarget(this, &ConfirmTransactionView::backPress, UIControl::TouchUpInside);
    // The title is empty because the kind of transaction is not known yet: showSums() sets it.
    buttonSubmit->addToParent(*submitButtonView, {}, weakly(this, [this] { submitPress(); }));
    sofCell->delegate = ::shared(this);
}

void ConfirmTransactionView::addToParentView(UIView& parent, std::weak_ptr<ConfirmTransactionDelegate> delegate,
                                             const ConfirmTransactionData& data) {
    this->delegate = std::move(delegate);
    // Has to be stored before the calls below, since the sums, the limits and the request for
    // sources read it.
    this->data = data;
    parent.addSubview(::shared(this));
    fillSuperview();
    showSums();
    // Hides the bank's rows and keeps the button off until a source is reported.
    select(std::nullopt);
    checkSupportBanks();
}

void ConfirmTransactionView::showSums() {
    lblTitle->setText(isWithdrawal() ? String::confirmWithdrawTitle() : String::nap_tien_vao_vi());
    lblBankTargetTitle->setText(isWithdrawal() ? String::accountWithdrawTitle() : String::fundsTitle());
    lblAmount->setText(money(data.amount));
    lblFee->setText(data.fee < 1 ? String::mien_phi() : money(data.fee));
    lblTotal->setText(money(totalAmount()));
    lblShort->setHidden(!isShort());
    buttonSubmit->setTitle(isWithdrawal() ? String::rut_tien() : String::nap_tien());
}

// --- The sources

// Their names, pictures and limits come from the list of banks.
void ConfirmTransactionView::checkSupportBanks() {
    showLoading(true);
    if (SupportedBanks::areCurrent()) return getSof();
    SupportedBanks::load(weakly(this, [this](const auto& error) {
        // A failed bank list doesn't hold up the sources, unless the error is left to the kit. If
        // the view has left the screen, only the cover is taken down.
        viewController() && !isLeftToTheKit(error) ? getSof() : showLoading(false);
    }));
}

void ConfirmTransactionView::getSof() {
    const auto loaded = [this](const std::optional<FundsViewModel::Sources>& sources,
                               const std::optional<AppError>& error) {
        showLoading(false);
        if (!viewController()) return;
        // Drops the earlier choice before the answer is used, so that a failed reload doesn't
        // leave an old bank ready to submit.
        select(std::nullopt);
        if (sources) return showSources(*sources);
        if (error && !isLeftToTheKit(error)) showAlertTypeSystem(messageOf(*error));
    };
    viewModel->getBankSources(data.transactionType, totalAmount(), weakly(this, loaded));
}

// The cell tells what it chooses. There may be nothing: a card of the card switch can't receive a withdrawal.
void ConfirmTransactionView::showSources(const FundsViewModel::Sources& sources) {
    // A given bankId narrows the choice to that bank. Without one, the cell gets the sources as
    // they were loaded.
    if (data.bankId)
        sofCell->setupSingleData(linkedSources(sources, totalAmount(), data.transactionType), *data.bankId,
                                 totalAmount(), false, !isWithdrawal(), data.transactionType);
    else
        sofCell->setupData(sources, totalAmount(), false, !isWithdrawal(), data.transactionType);
    // Read straight after the setup, so it reflects a choice that the cell reported during that
    // call.
    noSourceView->setHidden(selectedCard.has_value());
}

void ConfirmTransactionView::updateSelectedBank(const std::any& bank) {
    // A source that is not a bank is ignored, and the earlier choice stays.
    if (const auto* source = std::any_cast<ListSof::BankData>(&bank)) select(*source);
}

static QString nameOf(const ListSof::BankData& source) {
    const auto bank = source.supportBank();
    // The source's own short name goes first, then that of the supported bank, then none: "ABC"
    // and 6789 give "ABC ****6789".
    return source.bankShortName.value_or(bank ? bank->bankShortName : QString()) + " ****" + source.last4Digits();
}

void ConfirmTransactionView::select(const std::optional<ListSof::BankData>& bank) {
    // selectedCard is set only here, which keeps the rows and the button in step with it.
    selectedCard = bank;
    sofCell->setHidden(!bank);
    bankRow->setHidden(!bank);
    lblBankName->setText(bank ? nameOf(*bank) : QString());
    // The limits are applied to the sum with the fee: 100,000 and a fee of 2,000 are tested as
    // 102,000.
    const bool canPay = bank && bank->active && AmountLimits::of(bank, data.transactionType).admit(totalAmount());
    buttonSubmit->disableView(!canPay || isShort());
}

void ConfirmTransactionView::onLinkbankState(const ViewControllerStateProtocol::Dictionary& report) {
    if (value<bool>(report, Report::linkBankSuccess) == true) {
        // getSof() takes the cover down but doesn't put it up, so that is done here.
        showLoading(true);
        getSof();
    }
    // The screen hears of each report, a success included.
    if (const auto screen = delegate.lock()) screen->onLinkBankState(report);
}

void ConfirmTransactionView::showLoading(bool show) {
    runOnUIThread(this, [this, show] { cover->show(*this, show); });
}

// --- The buttons

void ConfirmTransactionView::backPress() {
    // The screen may take this view down during the call, and keep holds it alive until the
    // function returns.
    const auto keep = shared_from_this();
    if (const auto screen = delegate.lock()) screen->onConfirmWithPressBack(*this);
}

void ConfirmTransactionView::submitPress() {
    const auto screen = delegate.lock();
    if (screen && selectedCard) screen->onConfirmWithPressWithdraw(*this, *selectedCard);
}
