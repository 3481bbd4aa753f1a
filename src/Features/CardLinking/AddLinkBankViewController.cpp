#include "Features/CardLinking/AddLinkBankViewController.h"

#include "Features/Bases/Banks/AddLinkCardSearchNotFoundCell.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Bases/Linking/LinkBankSuccessView.h"
#include "Features/Bases/Linking/LinkedBankSectionCell.h"
#include "Features/Bases/Payment/AddLinkBankWebData.h"
#include "Features/CardLinking/Texts.h"
#include "Platform/UIKit/CALayer.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Texts/StringError.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "ZuvelaPay.h"

using MultiLangueString::text;

static const Registered<AddLinkBankViewController> registered;

void AddLinkBankViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::them_the_ngan_hang());
    tableBody->setDelegate(shared(this));
    setupSearch();
    checkUserProfile();
}

auto AddLinkBankViewController::openingData() const -> Dictionary {
    const auto data = inputAs<Dictionary>();
    return data ? *data : Dictionary();
}

// --- Closing

void AddLinkBankViewController::onBackPress() { backLeavesKit() ? exitSDK() : BaseViewController::onBackPress(); }

// A flow that the host began for a link, or that can't go on without one, ends here.
bool AddLinkBankViewController::backLeavesKit() const {
    const auto flow = ZPay::shared()->flow->exportRouter;
    if (flow != RouteExport::QR_PAYMENT) return flow == RouteExport::OTHER || LinkBankSuccessView::endsHostFlow();
    const auto held = value<std::weak_ptr<BaseViewController>>(openingData(), "prevScreen");
    const auto previous = held ? held->lock() : nullptr;
    const auto& profile = ZPay::shared()->userProfile;
    return profile && !profile->linkBank && !(previous && previous->role() == Role::IdentityStart);
}

void AddLinkBankViewController::onCloseController(const Dictionary& data) {
    if (value<bool>(data, Report::exitSDK)) return exitSDK();
    BaseViewController::onCloseController(data);
    if (data.contains(Report::openCashIn)) closeAndTell({{Report::openCashIn, true}});
}

// --- Loading

// Who has just been verified may not be so in the session's profile yet.
void AddLinkBankViewController::checkUserProfile() {
    const auto& known = ZPay::shared()->userProfile;
    if (known && known->kyc && known->kycInfo && known->kycInfo->fullName) return loadBanks();
    showLoading(true);
    viewModel->getUserProfile(whileOpen(
        [this](const auto& profile, const auto&) { profile && profile->kyc ? loadBanks() : checkAndRetryProfile(); }));
}

void AddLinkBankViewController::checkAndRetryProfile() {
    if (numberRetryProfileApi-- > 0) return checkUserProfile();
    showLoading(false);
    const auto leave = whileOpen([this] {
        ZPay::shared()->flow->exportRouter == RouteExport::HOME ? popToHome() : exitSDK();
    });
    showAlertTypeSystem(String::error_msg_check_profile(), leave, String::alertTitle(), String::confirmTitle());
}

void AddLinkBankViewController::loadBanks() {
    BaseViewModel::getAppConfigTemplate([](const auto&, const auto&) {}); // for the forms' conditions
    if (signalNoti) return;
    showLoading(true);
    viewModel->getLinkBankCards(whileOpen([this](const auto&, const auto&) {
        if (signalNoti) return showLoading(false);
        SupportedBanks::areCurrent() ? reloadTable() : getSupportBanks();
    }));
}

void AddLinkBankViewController::getSupportBanks() {
    SupportedBanks::load(whileOpen([this](const auto&) { signalNoti ? showLoading(false) : reloadTable(); }));
}

void AddLinkBankViewController::reloadTable() {
    const auto unlinked = [cards = viewModel->linkCard()](QList<Bank> banks) {
        for (const auto& card : cards) banks.removeIf([&](const Bank& bank) { return bank.bankID == card.bankID; });
        return banks;
    };
    showLoading(false);
    cellData.clear();
    if (const auto direct = unlinked(viewModel->directLinkBank()); !direct.isEmpty())
        addSection(StringVi::bank_support_cashin_cashout_title, direct);
    addSection(StringVi::bank_support_cashin_title, unlinked(viewModel->napasBank()));
    if (isSearching()) viewModel->doSearchBank(searchField->text());
    tableBody->reloadData();
}

void AddLinkBankViewController::addSection(const QString& title, const QList<Bank>& banks) {
    cellData.append(text(title));
    for (qsizetype first = 0; first < banks.size(); first += CardIconHorizontalCell::capacity)
        cellData.append(Row(banks.mid(first, CardIconHorizontalCell::capacity)));
}

// --- Searching

void AddLinkBankViewController::setupSearch() {
    auto& field = *searchField->txtSearch;
    searchField->onSearchChange = weakly(this, [this] { onSearchChange(); });
    field.addAction(UIControl::EditingDidBegin, weakly(this, [this] { markSearchField(true); }));
    field.addAction(UIControl::EditingDidEndOnExit, weakly(this, [this] { onSubmitSearch(); }));
}

void AddLinkBankViewController::markSearchField(bool isInUse) {
    searchField->layer().setBorderColor(hex2UIColor(isInUse ? "333333" : "D9DCDD"));
}

void AddLinkBankViewController::onSubmitSearch() {
    dismissKeyBoard();
    onSearchChange();
}

void AddLinkBankViewController::onSearchChange() {
    if (isSearching()) viewModel->doSearchBank(searchField->text());
    markSearchField(isSearching());
    tableBody->reloadData();
}

// --- The rows

qsizetype AddLinkBankViewController::numberOfRowsInSection(UITableView&, qsizetype) {
    return isSearching() ? std::max<qsizetype>(viewModel->foundSearchBank.size(), 1) : cellData.size();
}

double AddLinkBankViewController::heightForRowAt(UITableView&, IndexPath) {
    if (!isSearching()) return UITableView::automaticDimension;
    return viewModel->foundSearchBank.isEmpty() ? AddLinkCardSearchNotFoundCell::height
                                                : AddLinkCardFoundSearchBankCell::height;
}

std::shared_ptr<UITableViewCell> AddLinkBankViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (isSearching()) {
        if (viewModel->foundSearchBank.isEmpty()) return table.dequeueReusableCell<AddLinkCardSearchNotFoundCell>();
        const auto cell = table.dequeueReusableCell<AddLinkCardFoundSearchBankCell>();
        cell->delegate = shared(this);
        cell->setData(viewModel->foundSearchBank[at.row]);
        return cell;
    }
    if (const auto* title = std::get_if<QString>(&cellData[at.row])) {
        const auto cell = table.dequeueReusableCell<LinkedBankSectionCell>();
        cell->setData(*title, at.row > 0);
        return cell;
    }
    const auto cell = table.dequeueReusableCell<CardIconHorizontalCell>();
    cell->delegate = shared(this);
    cell->showIcons(std::get<QList<Bank>>(cellData[at.row]));
    return cell;
}

// --- Linking

void AddLinkBankViewController::onPressIconAddBank(const Bank& bank) {
    if (!bank.isDirectBank() && !bank.isActive()) return showBankMaintenance();
    checkHasPasscode(whileOpen([this, bank](bool) { link(bank); }));
}

void AddLinkBankViewController::onPressFoundBankAddBank(const Bank& bank) {
    checkHasPasscode(whileOpen([this, bank](bool) {
        searchField->onClearSearch();
        link(bank);
    }));
}

void AddLinkBankViewController::link(const Bank& bank) {
    if (!bank.isDirectBank()) return Config::isMerchantHostedNapas() ? openPage(bank, std::nullopt) : requestPage(bank);
    WireframeService::open(Route::LINK_DIRECT_BANK, Dictionary{{"linkBankPayment", inputData}, {"bank", bank}},
                           shared(this));
}

void AddLinkBankViewController::requestPage(const Bank& bank) {
    static const QStringList unspoken{code_token_expire, code_ssl_pinning, "400", "500"};
    const auto take = [this, bank](const auto& page, const std::optional<AppError>& error) {
        showLoading(false);
        if (page && !error) return openPage(bank, page);
        if (!error || unspoken.contains(error->errorCode)) return;
        showAlertTypeSystem(
            error->errMessage.value_or(text(StringError::code(error->errorCode, StringError::TypeError::resCode))));
    };
    showLoading(true);
    viewModel->getWebLinkBankNormal({{"bankId", bank.bankID}, {"bankShortName", bank.bankShortName}}, whileOpen(take));
}

void AddLinkBankViewController::openPage(const Bank& bank, const std::optional<ResponseLinkComesticBank>& page) {
    const bool isForPayment = value<bool>(openingData(), "linkBankPayment").value_or(false);
    WireframeService::open(Route::LINK_WEB_BANK,
                           AddLinkBankWebData{.supportedBank = bank, .data = page, .isLinkBankPayment = isForPayment},
                           shared(this));
}

void AddLinkBankViewController::showBankMaintenance() {
    showModalAlertV2({.image = ImageAssetsString::img_maintenance,
                      .message = "Ngân hàng đang bảo trì",
                      .textSubmit = String::dong()});
    modalFrom = ModalType::maintenaceService;
}
