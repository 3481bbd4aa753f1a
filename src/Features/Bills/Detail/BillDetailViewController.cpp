/*
 * Shows a bill in one of several pages and leads on to its confirmation. viewDidLoad() picks the
 * first page from the input, and after that show() makes each change of page: it stores the page,
 * sets what is visible and refills the labels from bill. A plain bill goes from its detail
 * straight to the confirm screen. A renewable one goes from the package choice to the package
 * detail first, and back returns the same way.
 */
#include "Features/Bills/Detail/BillDetailViewController.h"

#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Providers/ModalBillingProviderView.h"
#include "Features/Bills/BillServices.h"
#include "Features/Bills/Texts.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<BillDetailViewController> registered;

// Carries just the service code and the provider's name and logo, which is what showProvider()
// needs to draw the head of the page without a bill.
static ResponseMyBill billOf(const ResponseAppConfig::Service& service) {
    const auto provider = service.provider.value_or(ResponseBillProvider());
    return {.service = service.service, .providerName = provider.name, .providerLogoURL = provider.providerLogoURL};
}

void BillDetailViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addBar(String::hoa_don_cua_toi());
    buttonSubmit = loadView<CustomButtonView>();
    buttonSubmit->addToParent(*buttonButtonBox, String::dong(), whileOpen([this] { onSubmit(); }));
    packageRow->addTarget(this, &BillDetailViewController::showModalPickPackage, UIControl::TouchUpInside);

    const auto given = inputAs<ResponseMyBill>();
    bill = given ? *given : billOf(service().value_or(ResponseAppConfig::Service()));
    // A renewal starts with its first package chosen, so first() needs a list that is not empty.
    // For other bills the empty choice makes show() skip showPackage().
    bill.selectedPackage = bill.isExtendBill() ? std::optional(bill.packageList->first()) : std::nullopt;
    // Comes before the test for a missing bill, so a service that is switched off shows the
    // maintenance page and not the alert.
    if (isUnderMaintenance()) return show(Page::Maintenance);
    if (!given) return showAlertTypeSystem({}, whileOpen([this] { onBackPress(); }));
    // A renewal goes to the choice whatever its total. Otherwise a total of 50,000 opens the
    // detail and a total of 0 the page for a bill that is not due.
    show(bill.isExtendBill() ? Page::PackageChoice : bill.total() > 0 ? Page::Detail : Page::NotDue);
}

// The bill's own word counts before the configuration's.
bool BillDetailViewController::isUnderMaintenance() const {
    return bill.providerActive ? !*bill.providerActive : isSwitchedOff(bill.service.value_or(""));
}

// --- What it shows

void BillDetailViewController::show(Page next) {
    // Stored first, because showProvider() reads page and not the argument.
    page = next;
    const bool isDetail = page == Page::Detail || page == Page::PackageDetail;
    viewchiTietHoaDon->setHidden(!isDetail);
    viewDes->setHidden(page != Page::PackageDetail);
    viewChuaToiKy->setHidden(page != Page::NotDue);
    viewBaoTri->setHidden(page != Page::Maintenance);
    viewExtend->setHidden(page != Page::PackageChoice);
    naviView->setTitle(page == Page::Maintenance     ? String::thanh_toan_hoa_don()
                       : page == Page::PackageChoice ? String::chon_goi_cuoc_dich_vu()
                                                     : String::chi_tiet_hoa_don());
    buttonSubmit->setTitle(isDetail || page == Page::PackageChoice ? String::tiep_tuc() : String::dong());
    showProvider();
    showBill();
    // Must come after showBill(): it replaces the three rows written there and copies the amount
    // label that was set there.
    if (bill.selectedPackage) showPackage();
}

void BillDetailViewController::showProvider() {
    const bool isRenewal = page == Page::PackageChoice || page == Page::PackageDetail;
    // The input is a service or a bill. With a bill there is no provider title, so the note is
    // empty and hidden unless this is a renewal.
    const auto given = inputAs<ResponseAppConfig::Service>();
    const auto provider = given ? given->provider : std::nullopt;
    const auto note = isRenewal ? String::gia_han_goi_cuoc() : provider ? provider->title.value_or("") : QString();
    const auto serviceCode = bill.service.value_or("");
    const auto serviceIcon = ZPay::shared()->getServiceIconUrl(serviceCode);
    const bool isBold = isRenewal || UtilitiesDashBoard::of(serviceCode).isProviderBold;
    viewProvider->setHidden(false);
    // The bill's logo goes first, then the icon of the service, then an empty address.
    showProviderLogo(*imgViewNCC, bill.providerLogoURL.value_or(serviceIcon.value_or("")));
    labelNCC->setText(bill.providerName.value_or(""));
    labelNCC->setFont(UIFont::named(isBold ? "KoHo-Bold" : "KoHo-Medium", 16));
    labelChuThichNCC->setText(note);
    labelChuThichNCC->setHidden(note.isEmpty());
}

void BillDetailViewController::showBill() {
    const auto code = bill.customerCode.value_or("");
    const auto second = MultiLangueString::either<QString>("1 giây", "1 second");
    labelSoTienChiTiet->setText(money(bill.total()));
    labelThanhToanChiTiet->setText(bill.periodMY.value_or("") + ' ' + bill.billMY.value_or(""));
    showRows({{{String::ma_khach_hang(), code},
               {String::ten_khach_hang(), bill.customerName.value_or("")},
               {String::dia_chi(), bill.customerAddress.value_or("")}}});
    labelCapNhatChuaToiKy->setText(
        bill.lastUpdatedPeriod.value_or(addTextParam(String::cap_nhap_tu_nha_cung_cap_truoc(), second)));
    labelValueMaKhachHangChuaToiKy->setText(code);
}

void BillDetailViewController::showPackage() {
    const auto& package = *bill.selectedPackage;
    const auto code = bill.customerCode.value_or(""), promotion = package.promoDesc.value_or("");
    const auto months = package.numberOfMonth ? QString::number(*package.numberOfMonth) : QString();
    labelExtendCustomerCode->setText(code);
    labelExtendPakage->setText(packageName(package));
    labelExtendNote->setText(promotion);
    labelExtendNote->setHidden(promotion.isEmpty());
    // Takes the text that showBill() has just formatted, so both pages show the same amount.
    labelExtendAmount->setText(labelSoTienChiTiet->text());
    showRows({{{String::goi_dich_vu(), package.packageID.value_or("")},
               {String::so_thang_gia_han(), months + ' ' + String::thang().toLower()},
               {String::ma_khach_hang(), code}}});
    labelValueDesValue->setText(promotion);
}

// The array's fixed size of three matches the outlets rowTitles and rowValues, which are filled by
// position.
void BillDetailViewController::showRows(const std::array<std::pair<QString, QString>, 3>& rows) {
    for (size_t i = 0; i < rows.size(); ++i) {
        rowTitles[i]->setText(rows[i].first);
        rowValues[i]->setText(rows[i].second);
    }
}

// --- What the user does

void BillDetailViewController::showModalPickPackage() {
    const auto picker = loadView<ModalBillingProviderView>();
    // The picker needs a package list; its row sits in viewExtend, which is shown on the package
    // choice alone. Showing the same page again redraws it with the new package.
    picker->setData(*bill.packageList, whileOpen([this](const ResponseMyBill::PackageList& package) {
        bill.selectedPackage = package;
        show(page);
    }));
    openModal(picker->modalData(String::chon_goi_dich_vu()));
}

void BillDetailViewController::onSubmit() {
    if (page == Page::PackageChoice) return show(Page::PackageDetail);
    // The bill goes along with its selectedPackage, so the confirm screen gets the choice too.
    if (page == Page::Detail || page == Page::PackageDetail) return openScreen(Route::BILL_CONFIRM, bill);
    // Reached from the pages whose button says close, and also while no page has been shown. None
    // of them is the package detail, so this leaves the screen.
    onBackPress();
}

void BillDetailViewController::onBackPress() {
    // Steps back inside the screen; the chosen package stays in bill.
    if (page == Page::PackageDetail) return show(Page::PackageChoice);
    BaseViewController::onBackPress();
}
