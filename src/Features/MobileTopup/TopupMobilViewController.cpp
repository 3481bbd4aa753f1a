#include "Features/MobileTopup/TopupMobilViewController.h"

#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Features/Bases/Inputs/TextEdit.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Providers/ModalBillingProviderView.h"
#include "Features/MobileTopup/Texts.h"
#include "Features/MobileTopup/TopupMobileSuggestButtonContactSavedCell.h"
#include "Features/MobileTopup/TopupMobileSuggestContactSavedCell.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Phone.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "Supports/Theme/ZPColor.h"

#include <QRegularExpression>

static const Registered<TopupMobilViewController> registered;

static constexpr qsizetype prefixLength = 3, maxLength = 10;

void TopupMobilViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    setV2Nav();
    buttonSubmit->addToParent(*buttonButtonBox, String::nap_ngay(), weakly(this, [this] { onNextProgress(); }));
    contactIcon->addAction(UIControl::TouchUpInside,
                           weakly(this, [this] { openToPickNumber(Route::TRANSFER_WALLET); }));
    changeProviderButton->addAction(UIControl::TouchUpInside, weakly(this, [this] { onPressChangeCarrier(); }));
    collectionSuggestContact->setDelegate(shared(this));
    labelProviderNotFound->setText(String::dich_vu_chua_ho_tro_message());
    tfInputPhone->delegate = shared(this);
    takeNumber(viewModel->myPhoneNumber());

    viewModel->kycStatus();
    getProvider([this] { updateUI(); });
}

QString TopupMobilViewController::serviceCode() const {
    if (const auto entry = inputAs<ResponseAppConfig::SubService>()) return entry->service;
    if (const auto entry = inputAs<ResponseAppConfig::Service>()) return entry->service;
    if (const auto route = inputAs<Route>()) return rawValue(*route);
    return {};
}

bool TopupMobilViewController::isMobi() const { return serviceCode() == UtilitiesDashBoard::TOPUP_MOBILE; }

void TopupMobilViewController::setV2Nav() {
    const auto title = isMobi() ? String::nap_dien_thoai() : String::nap_3g_4g();
    loadView<NavigationBarView>()->addToParentView(*naviBox, NavigationBarView::transparent(title), shared(this));
}

void TopupMobilViewController::getProvider(Action then) {
    showLoading(true);
    viewModel->getProvider(serviceCode(), whileOpen([this, then] {
                               showLoading(false);
                               then();
                           }));
}

// --- From the number to its carrier and the packs

void TopupMobilViewController::updateUI() {
    viewModel->enterPhone = tfInputPhone->text();
    const auto provider = viewModel->currentProvider();
    showCarrier(provider);
    drawPacks(provider);
    collectionSuggestContact->reloadData();
    arePacksOutdated = false;
    choose(selectedPack);
}

// While no carriers are known, none is called unsupported.
void TopupMobilViewController::showCarrier(const std::optional<Provider>& provider) {
    const bool isTooShort = viewModel->enterPhone.size() < prefixLength;
    const bool isUnsupported = isTooShort || (!provider && !viewModel->originProvider.isEmpty());
    viewInvalidCarrier->setHidden(!isUnsupported);
    viewListPrice->setHidden(isTooShort || !provider);
    viewCarrier->setHidden(!isUnsupported && !provider);
    viewCarrierName->setHidden(isUnsupported);
    labelNCC->setText(provider ? provider->providerName : std::nullopt);

    imgViewNCC->setImage(isUnsupported ? std::optional(ImageAsset{"carrier_invalid"}.image()) : std::nullopt);
    if (!isUnsupported && provider && provider->providerLogoURL) loadUrl(*imgViewNCC, *provider->providerLogoURL);
}

void TopupMobilViewController::drawPacks(const std::optional<Provider>& provider) {
    clearSubviews(*stackListPrice);
    rows.clear();
    if (!provider) return;
    const auto offered = provider->topup().value_or(QList<Pack>());
    if (isMobi()) return addPacks(String::menh_gia_nap(), offered);
    for (qsizetype position = 0; position < offered.size(); ++position) {
        const auto& group = offered[position];
        auto packs = group.dataOrigin.value_or(QList<Pack>());
        for (auto& pack : packs) pack.parentName = group.name;
        addPacks(String::goi_data() + ' ' + getString(group.name), packs, position < 2 ? 0 : 16);
    }
}

void TopupMobilViewController::addPacks(const QString& heading, const QList<Pack>& packs, double gapAbove) {
    const auto label = std::make_shared<UILabel>();
    label->setText(heading);
    label->setFont(UIFont::named(String::fontBoldTheme(), 16));
    label->setTextColor(ZPColor::xqBlack.color());
    label->setStyle("minHeight", 24.0);
    label->setStyle("marginTop", gapAbove);
    stackListPrice->addArrangedSubview(label);

    const auto onPress = weakly(this, [this](const Pack& pack) {
        if (!arePacksOutdated) choose(pack);
    });
    for (qsizetype i = 0; i < packs.size(); i += 2) {
        const auto row = rows.emplaceBack(loadView<TopupMobilePriceView>());
        row->setData(packs[i], i + 1 < packs.size() ? std::optional(packs[i + 1]) : std::nullopt, !isMobi(), onPress);
        stackListPrice->addArrangedSubview(row);
    }
}

void TopupMobilViewController::choose(const std::optional<Pack>& pack) {
    selectedPack = pack;
    for (const auto& row : rows) row->activePack(pack);
    buttonSubmit->disableView(!canSubmit());
}

bool TopupMobilViewController::canSubmit() const {
    return selectedPack && isVNPhone(viewModel->enterPhone) && viewModel->currentProvider();
}

void TopupMobilViewController::onNextProgress() {
    if (!canSubmit()) return;
    auto purchase = *viewModel->currentProvider();
    purchase.selectedPack = selectedPack;
    purchase.selectedPhone = viewModel->enterPhone;
    WireframeService::open(Route::BILL_CONFIRM, purchase, shared(this));
}

// --- Another number, or another carrier

void TopupMobilViewController::takeNumber(const QString& phone) {
    selectedPack.reset();
    tfInputPhone->setText(phone);
    updateUI();
}

void TopupMobilViewController::numberWillChange(std::chrono::milliseconds refreshAfter) {
    arePacksOutdated = true;
    choose(std::nullopt);
    delay(this, refreshAfter, whileOpen([this] { updateUI(); }));
}

void TopupMobilViewController::openToPickNumber(Route route) {
    WireframeService::open(route, Dictionary{{serviceCode(), true}}, shared(this));
}

void TopupMobilViewController::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    const auto from = value<QString>(data, rawValue(PreferencesKey::BACK_FROM));
    if (from == "BillingPickProviderViewController") return updateUI();
    if (from != "ContactsViewController") return;
    const auto contact = value<ResponseGetContact>(data, "contact");
    viewModel->userPickProvider.reset();
    takeNumber(contact ? getString(contact->phoneNumber) : QString());
}

void TopupMobilViewController::onPressChangeCarrier() {
    if (viewModel->currentProvider()) getProvider([this] { showCarrierPicker(); });
}

void TopupMobilViewController::showCarrierPicker() {
    const auto picker = loadView<ModalBillingProviderView>();
    picker->setData(viewModel->originProvider, whileOpen([this](const Provider& provider) {
                        viewModel->userPickProvider = provider;
                        selectedPack.reset();
                        updateUI();
                    }));
    if (isMobi()) picker->setNotice(String::luu_y_chi_chon_lai_nha_mang_khi_ban_da_dang_ky_chuyen_mang_giu_so());
    openModal(picker->modalData(String::chon_nha_cung_cap()));
}

bool TopupMobilViewController::textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                                               const QString& replacement) {
    if (!TextEdit{field->text(), range, replacement}.fits(maxLength)) return false;
    numberWillChange(300ms);
    return true;
}

bool TopupMobilViewController::textFieldShouldClear(UITextField*) {
    viewModel->userPickProvider.reset();
    numberWillChange(0ms);
    return true;
}

bool TopupMobilViewController::textFieldShouldReturn(UITextField*) {
    dismissKeyBoard();
    return false;
}

void TopupMobilViewController::textFieldDidEndEditing(UITextField* field) {
    static const QRegularExpression countryCode(R"(^\+?840?)");
    if (field->text().size() < prefixLength) return;
    field->setText(QString(field->text()).replace(countryCode, "0"));
    updateUI();
}

// --- The strip

std::shared_ptr<UICollectionViewCell> TopupMobilViewController::cellForItemAt(UICollectionView& strip, qsizetype item) {
    if (!isOwnNumber(item)) return strip.dequeueReusableCell<TopupMobileSuggestButtonContactSavedCell>();
    const auto chip = strip.dequeueReusableCell<TopupMobileSuggestContactSavedCell>();
    chip->setData(String::toi(), viewModel->enterPhone == viewModel->myPhoneNumber());
    return chip;
}

void TopupMobilViewController::didSelectItemAt(UICollectionView&, qsizetype item) {
    isOwnNumber(item) ? takeNumber(viewModel->myPhoneNumber()) : openToPickNumber(Route::MY_BILL);
}
