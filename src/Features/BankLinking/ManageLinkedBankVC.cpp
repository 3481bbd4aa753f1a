/*
 * Lists the linked accounts and cards and keeps them in step with the profile and the supported
 * banks. A normal load runs checkLinkedBanks, showCards and renderTable, fetching only what is not
 * held yet; after an unlink, reloadProfile and reloadCards fetch the profile and the cards afresh.
 * renderTable flattens the cards into cellData, which the table shows one row lower because row 0
 * adds a bank. The held profile decides whether the banner shows and whether a bank can be added.
 */
#include "Features/BankLinking/ManageLinkedBankVC.h"

#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Linking/LinkedBankSectionCell.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sources/Rows/AddBankCell.h"
#include "Features/Bases/Sources/Rows/BankSelectCell.h"
#include "Features/Bases/Views/PressFeedback.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Extensions/UILabel+Text.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/String+Fonts.h"
#include "ZuvelaPay.h"

static const Registered<ManageLinkedBankVC> registered;

static bool isVerified() { return ZPay::shared()->userProfile && ZPay::shared()->userProfile->kyc; }

void ManageLinkedBankVC::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::card_and_link_manage_title());
    const auto* stack = navigationController();
    // When the first screen of the stack is of this type, the page counts as a tab and shows a
    // back button only if the configuration asks for it.
    const bool isTab = stack && dynamic_cast<ManageLinkedBankVC*>(stack->children().front().get());
    showBackButton(!isTab || Config::showHeaderBackBtn());
    registerTapGesture(*bannerKyc);
    if (!Config::isWalletApp()) renderBanner();

    const auto note = String::dat_chung_nhan_bao_mat_toan_cau_pci_dss(), more = String::tim_hieu_them();
    const auto bold = UIFont::named(String::fontBoldTheme(), 13).value_or(labelPCIDSS->font());
    labelPCIDSS->setText(note + more);
    // The range begins where the note ends: with a note of 40 characters and a link text of 12, it
    // starts at 40 and spans 12.
    setTextColorRange(*labelPCIDSS, note.size(), more.size(), hex2UIColor("2F54EB"), bold);
    tableBody->setDelegate(shared(this));
    checkLinkedBanks();
}

void ManageLinkedBankVC::viewDidAppear() {
    BaseViewController::viewDidAppear();
    if (Config::isWalletApp()) renderBanner();
    // viewDidLoad has already loaded for the first appearance, and a running reloadProfile loads
    // by itself. exchange stands first so that the flag drops even when the reload prevents a
    // load.
    if (!std::exchange(isFirstLoadView, false) && !reloadingBank) checkLinkedBanks();
    // Row 0 depends on the verification state, which may have changed while the screen was away.
    tableBody->reloadData();
}

void ManageLinkedBankVC::viewWillDisappear() {
    BaseViewController::viewWillDisappear();
    // The reload's callbacks do not clear this flag; leaving does, so the next appearance loads
    // again.
    reloadingBank = false;
}

void ManageLinkedBankVC::renderBanner() {
    bannerKyc->setHidden(!ZPay::shared()->userProfile || isVerified());
    if (bannerKyc->isHidden()) return;
    const bool isWaiting = walletViewModel->kycReview();
    bannerKyc->setUserInteractionEnabled(!isWaiting);
    titleKycLabel->setText(isWaiting ? String::waitingIndentifyTitle() : String::accountNotVerifiedTitle());
    contentKycLabel->setText(isWaiting ? String::kycVerifyingContent() : String::kycVerifyContent());
    bottomKycStackView->setHidden(isWaiting);

    const auto& config = ZPay::shared()->APP_CONFIG;
    const auto look = config && config->image ? config->image->bannerData() : std::nullopt;
    // Without a configured look, or a picture for this state, the banner keeps the colours and
    // picture it has.
    if (!look) return;
    const auto& picture = isWaiting ? look->waitVerify : look->unVerify;
    if (!picture) return;
    const auto color = hex2UIColor(look->textColor.value_or("#333333"));
    for (auto* label : {titleKycLabel.get(), contentKycLabel.get(), verifyLabel.get()}) label->setTextColor(color);
    rightImage->setTintColor(color);
    loadUrl(*bannerKycImage, *picture);
}

// --- Loading

void ManageLinkedBankVC::checkLinkedBanks() {
    if (SupportedBanks::areCurrent()) return showCards();
    showLoading(true);
    SupportedBanks::load(whileOpen([this](const auto& error) {
        showLoading(false);
        // After an error, showCards still runs when banks are held or LINKED_BANK is unset. Only
        // an error with no banks and LINKED_BANK set leaves the table as it is.
        const bool lacksBanks = error && ZPay::shared()->supportBanks().isEmpty();
        if (!lacksBanks || !ZPay::shared()->LINKED_BANK) showCards();
    }));
}

void ManageLinkedBankVC::showCards() {
    if (ZPay::shared()->LINKED_BANK) return renderTable();
    showLoading(true);
    viewModel->getLinkBankCards(whileOpen([this](const auto&, const auto& error) {
        showLoading(false);
        if (!error) renderTable();
    }));
}

// After a card has gone.
void ManageLinkedBankVC::reloadProfile() {
    // Set before the first request so that an appearance during the reload does not start a second
    // load.
    reloadingBank = true;
    showLoading(true);
    // Profile, banks and cards follow one another, and a failed profile or bank request does not
    // stop the chain.
    viewModel->refreshUserProfile(whileOpen([this](const auto&, const auto&) {
        if (SupportedBanks::areCurrent()) return reloadCards();
        SupportedBanks::load(whileOpen([this](const auto&) { reloadCards(); }));
    }));
}

void ManageLinkedBankVC::reloadCards() {
    showLoading(true);
    viewModel->getLinkBankCards(whileOpen([this](const auto& cards, const auto&) {
        showLoading(false);
        auto& profile = ZPay::shared()->userProfile;
        // The flag is cleared only when LINKED_BANK is set, so an empty list with nothing held
        // does not pass for a user without cards.
        if (profile && ZPay::shared()->LINKED_BANK && viewModel->linkCard().isEmpty())
            profile.edit([](auto& held) { held->linkBank = false; });
        if (cards) renderTable();
    }));
}

// --- The rows

void ManageLinkedBankVC::renderTable() {
    cellData.clear();
    for (const bool isDirect : {true, false}) {
        auto cards = viewModel->linkCard();
        cards.removeIf([&](const Card& card) { return card.isDirectBank() != isDirect; });
        // An empty group gets no title. Two direct cards and one other give title, card, card,
        // title, card: five entries and, with the add row, six rows.
        if (cards.isEmpty()) continue;
        cellData.append(isDirect ? String::bank_support_cashin_cashout_title() : String::bank_support_cashin_title());
        for (const auto& card : cards) cellData.append(card);
    }
    tableBody->reloadData();
}

std::shared_ptr<UITableViewCell> ManageLinkedBankVC::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.row == 0) {
        const auto cell = table.dequeueReusableCell<AddBankCell>();
        cell->setLeading(16);
        cell->setTheme({ColorName::purpleColor1.color()});
        // Cells are reused, so both properties are set for either state.
        cell->setAlpha(isVerified() ? 1 : 0.6f);
        cell->setUserInteractionEnabled(isVerified());
        return cell;
    }
    if (const auto* title = std::get_if<QString>(&cellData[at.row - 1])) {
        const auto cell = table.dequeueReusableCell<LinkedBankSectionCell>();
        cell->setData(*title);
        return cell;
    }
    const auto& card = std::get<Card>(cellData[at.row - 1]);
    const auto bank = ZPay::shared()->getSupportBank(card.bankID, getString(card.bankShortName));
    const auto cell = table.dequeueReusableCell<BankSelectCell>();
    cell->setupData(card, BankSelectCell::Theme::ofTenant(), 16, std::nullopt, true);
    cell->isSelectedMethod(false);
    cell->setTypeManageCard(bank ? getString(bank->bg) : QString());
    return cell;
}

void ManageLinkedBankVC::didSelectRowAt(UITableView& table, IndexPath at) {
    table.deselectRow(at);
    const auto* card = at.row > 0 ? std::get_if<Card>(&cellData[at.row - 1]) : nullptr;
    if (at.row > 0 && !card) return; // a title
    if (const auto cell = table.cellForRow(at)) showPressFeedback(*cell);
    // card is null here only for row 0, as titles have returned above.
    card ? WireframeService::open(Route::CARD_INFO, *card, shared(this)) : onPressAddBankCell();
}

// The profile may have changed since the row was drawn.
void ManageLinkedBankVC::onPressAddBankCell() {
    isVerified() ? WireframeService::open(Route::LINK_BANK, std::any(), shared(this)) : promptForKyc();
}

void ManageLinkedBankVC::promptForKyc() {
    withKycStatus(*this, [this] {
        if (walletViewModel->kycReview()) return showModalWaitKyc(*this);
        WireframeService::openModal(ModalServiceType::kycModal{shared(this)});
    });
}

// --- Results and leaving

void ManageLinkedBankVC::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    if (data.contains(Report::unlink)) showToast({.message = String::huy_lien_ket_the_thanh_cong()});
    // Both reports together end in a single reload; notFound alone brings no toast.
    if (data.contains(Report::unlink) || value<bool>(data, "notFound") == true) reloadProfile();
    if (data.contains(Report::openCashIn)) openCashIn();
}

void ManageLinkedBankVC::openCashIn() {
    // Outside the wallet app the request is passed on to the opener by closing.
    if (!Config::isWalletApp()) return closeAndTell({{Report::openCashIn, true}});
    showLoading(true);
    viewModel->getLinkBankCards(whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        // Opens even if the fetch failed.
        WireframeService::open(Route::CASHIN, std::any(), shared(this), false);
    }));
}

void ManageLinkedBankVC::onBackPress() {
    // Tells the opener whether a card is linked, but only when the screen is not in a navigation
    // stack.
    if (const auto opener = delegate.lock(); opener && !navigationController())
        opener->showMyQR(viewModel->countLinkedCard() > 0);
    BaseViewController::onBackPress();
}
