/*
 * Loads and shows the wallet and the linked cards for one merchant, in steps that each wait for
 * the one before. The profile comes first and decides whether the user may go on; then comes the
 * list of sources the merchant accepts, and only then the balance and the cards, side by side. A
 * cover hides the table meanwhile, and openCalls counts the answers it still waits for. A pick
 * closes the screen, while a top-up or the linking of a bank comes back through onCloseController
 * and loads again.
 */
#include "Features/Bases/Sources/Pickers/PaymentTypeSelectorViewController.h"

#include "Balances.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Sources/Pickers/SourcePicker.h"
#include "Features/Bases/Sources/Rows/BankSelectCell.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "ZuvelaPay.h"

static const Registered<PaymentTypeSelectorViewController> registered;

void PaymentTypeSelectorViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(
        *naviBox, NavigationBarView::transparent(String::paymentTypeMethodTitle()), shared(this));
    if (const auto input = inputAs<Dictionary>()) {
        selectedCard = value<CardData>(*input, "selectedCard");
        merchantID = value<QString>(*input, "merchantID").value_or("");
        needAmount = value<qint64>(*input, "needAmount").value_or(0);
    }
    tableBody->setDelegate(shared(this));
    checkKYC();
}

// --- Loading

void PaymentTypeSelectorViewController::checkKYC() {
    showLoading(true);
    // A profile already held saves the call. Otherwise both arguments of the answer are ignored,
    // since admitIfVerified asks the view model itself, after a failed call too.
    if (ZPay::shared()->userProfile) return admitIfVerified();
    viewModel.getUserProfile(weakly(this, [this](const auto&, const auto&) { admitIfVerified(); }));
}

void PaymentTypeSelectorViewController::admitIfVerified() {
    // The profile may arrive after the user has left, when neither loading nor an alert makes
    // sense.
    if (!isOpen()) return;
    if (viewModel.kycSuccess()) return loadSources(true);
    // The cover goes before the alert, whose only way on is back out of the screen.
    showLoading(false);
    showAlertTypeSystem(String::vui_long_xac_thuc_tai_khoan_truoc_khi_thuc_hien_giao_dich(),
                        weakly(this, [this] { onBackPress(); }));
}

// The callback of one more call. The cover goes when the last of them has been answered.
template <class Then> auto PaymentTypeSelectorViewController::counted(Then then) {
    // Counted when the callback is made, so before its call can be answered. The callback runs
    // `then` before it counts down, which lets `then` start a further call without the cover going
    // in between. With the balance and the cards under way the count is 2; the balance's answer
    // makes it 1, the cards' answer adds the call for the banks (2) and ends its own (1), and the
    // banks' answer brings 0.
    ++openCalls;
    return weakly(this, [this, then](const auto& answer, const auto&) {
        then(answer);
        tableBody->reloadData();
        if (--openCalls == 0) showLoading(false);
    });
}

// With keepsCover the cover stays until the balance and the cards are in, as on the first load.
// Without it, the cover goes as soon as the merchant's list is answered, and the rest is filled in
// behind.
void PaymentTypeSelectorViewController::loadSources(bool keepsCover) {
    showLoading(true);
    viewModel.getListBankSofPayment(merchantID, weakly(this, [this, keepsCover](const std::any& answer) {
                                        // An answer of another type leaves the former list as it
                                        // was. On a first load that is an empty one, with which
                                        // isAccepted refuses every card.
                                        if (const auto* accepted =
                                                std::any_cast<QList<ResponseListBankSofPayment>>(&answer))
                                            settingListBankSofPay = *accepted;
                                        if (!keepsCover) showLoading(false);
                                        loadBalance();
                                        loadCards();
                                    }));
}

void PaymentTypeSelectorViewController::loadBalance() {
    // Nothing to keep here: walletCell reads heldBalance() when the table reloads.
    balances().load(counted([](const auto&) {}));
}

void PaymentTypeSelectorViewController::loadCards() {
    viewModel.getLinkBankCards(counted([this](const auto& linked) {
        if (!linked) return;
        cards = linked->cardList;
        // Highest position first, and equal ones in the order they came: 1, 3, 3 becomes 3, 3, 1.
        std::ranges::stable_sort(cards, std::greater(), &CardData::postionSort);
        // The supported banks are fetched only when there are cards to show and none are held yet;
        // the counted callback then redraws the rows with them.
        const bool lacksLogos = !cards.isEmpty() && ZPay::shared()->supportBanks().isEmpty();
        if (lacksLogos) viewModel.getSupportBankList(counted([](const auto&) {}));
    }));
}

// --- Rows

bool PaymentTypeSelectorViewController::isAccepted(const CardData& card) const {
    return std::ranges::any_of(settingListBankSofPay,
                               [&](const auto& source) { return source.active == true && source.id == card.id; });
}

std::shared_ptr<UITableViewCell> PaymentTypeSelectorViewController::cellForRowAt(UITableView& table, IndexPath at) {
    // The wallet is row 0, the cards follow, and the row for a new bank is last. With 3 cards
    // there are 5 rows: row 3 shows cards[2], and row 4 adds a bank.
    if (at.row == 0) return walletCell(table);
    return at.row <= cards.size() ? cardCell(table, cards[at.row - 1]) : addBankCell(table);
}

std::shared_ptr<UITableViewCell> PaymentTypeSelectorViewController::walletCell(UITableView& table) {
    auto theme = SourceCell::Theme::ofTenant();
    theme.iconWalletWidth = 32;
    const auto cell = table.dequeueReusableCell<WalletBalanceSelectCell>();
    cell->setupData(heldBalance(), needAmount, theme, sourceRowMargin);
    cell->isSelectedMethod(!selectedCard);
    cell->delegate = shared(this);
    cell->setTitleFont(String::vi_zuvela_pay(), UIFont::named(String::fontRegularTheme(), 15));
    cell->setIcon(Asset::ZPayAsset::icZPayXqa.name);
    return cell;
}

std::shared_ptr<UITableViewCell> PaymentTypeSelectorViewController::cardCell(UITableView& table, const CardData& card) {
    const auto cell = table.dequeueReusableCell<BankSelectCell>();
    cell->setupData(card, SourceCell::Theme::ofTenant(), sourceRowMargin);
    cell->isSelectedMethod(selectedCard && selectedCard->id == card.id);
    // After setupData, which enables the row again.
    cell->setDisable(!isAccepted(card));
    return cell;
}

void PaymentTypeSelectorViewController::didSelectRowAt(UITableView&, IndexPath at) {
    if (at.row == 0) return choose({});
    if (at.row <= cards.size()) {
        if (const auto& card = cards[at.row - 1]; isAccepted(card)) choose(card);
    } else if (viewModel.kycSuccess()) {
        WireframeService::open(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}}, shared(this));
    }
}

void PaymentTypeSelectorViewController::choose(const std::any& card) {
    closeAndTell({{"from", className()}, {"card", card}}, true);
}

// --- Detours

void PaymentTypeSelectorViewController::onPressTopup(const TopupViewData& data) {
    ZPay::shared()->showCashInVC(data, shared(this));
}

void PaymentTypeSelectorViewController::onCloseController(const Dictionary& data) {
    // For these two the presence of the key is enough, and the base class takes over the whole
    // report.
    if (data.contains(Report::popTopHomeTokenExprire) || data.contains(Report::goToNotification))
        return BaseViewController::onCloseController(data);
    // A report without a top-up, such as that of a linked bank, may mean other cards, so
    // everything is loaded again.
    if (!data.contains(Report::topupSuccess)) return loadSources(false);
    topupEnded(value<TransactionStatus>(data, Report::topupSuccess) == TransactionStatus::SUCCESS);
}

void PaymentTypeSelectorViewController::topupEnded(bool isPaid) {
    if (isPaid) showToast({.message = StringVi::topup_successfully});
    // The balance is read again after 2 seconds whether or not the top-up succeeded. The screen
    // may have closed by then. The cover raised here goes through the count in loadBalance's
    // callback.
    delay(this, 2s, [this] {
        if (!isOpen()) return;
        showLoading(true);
        loadBalance();
    });
}
