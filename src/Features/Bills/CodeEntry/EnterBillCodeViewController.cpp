/*
 * Takes the customer's code for a provider and looks up the bill. `order` is the state that all
 * steps share: it starts from the input, gains a provider and perhaps a child from a load, a
 * picker or the screen for picking, and takes the code on submission. Each change of provider ends
 * in `updateUI`, which redraws the rows and the sample from `order` alone. A bill that is found
 * leads on to the detail screen.
 */
#include "Features/Bills/CodeEntry/EnterBillCodeViewController.h"

#include "Features/Bases/Providers/ModalBillingProviderView.h"
#include "Features/Bills/Providers/BillingPickProviderViewController.h"
#include "Features/Bills/Texts.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+File.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<EnterBillCodeViewController> registered;

void EnterBillCodeViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    // Everything below reads `order`, so it is filled first. Without a usable input it is an empty
    // record, and `getProvider` then leaves the screen.
    order = service().value_or(ResponseAppConfig::Service());
    addBar(String::nhap_thong_tin_hoa_don());
    buttonSubmit = loadView<CustomButtonView>();
    buttonSubmit->addToParent(*buttonButtonBox, String::tiep_tuc(), whileOpen([this] { getBill(); }));
    buttonSubmit->disableView(true);
    // The provider's row takes taps only where the provider may change. The child's row always
    // takes them, and `onTapViewHandler` decides whether they count.
    registerTapGesture(*viewProvider, canChangeProvider());
    registerTapGesture(*viewChildProvider);
    tfInputMaKH->delegate = shared(this);
    tfInputMaKH->addTarget(this, &EnterBillCodeViewController::checkCanSubmit, UIControl::EditingChanged);
    // Draws what the input already holds before a load that may take a while or may not be needed
    // at all.
    updateUI();
    getProvider();
}

// Without a provider in the input, it is the service's first.
void EnterBillCodeViewController::getProvider() {
    if (order.service.isEmpty()) return onBackPress();
    if (order.provider) return;
    const auto takeFirst = [this] {
        // With an empty list the order stays without a provider, and the rows show their
        // fallbacks.
        if (!billingViewModel->providers.isEmpty()) order.provider = billingViewModel->providers.first();
        updateUI();
    };
    // The cover goes up while the argument is being built, before `getProvider` runs. A cached
    // list, which calls back at once, therefore still finds the cover there to take down.
    billingViewModel->getProvider(order.service, whileLoading(takeFirst));
}

// --- What it shows

void EnterBillCodeViewController::updateUI() {
    showProviderRow();
    showChildRow();
    showSample();
}

void EnterBillCodeViewController::showProviderRow() {
    const auto parent = order.provider.value_or(Provider()), child = order.childProvider.value_or(Provider());
    // A drop-down's child has a row of its own.
    const auto shown = parent.view == "dropdown" ? Provider() : child;
    // Take parent A in "dropdown" view with child B. If the provider can be changed, this row
    // shows B and the child's row is hidden. If not, this row shows A, and B appears in the
    // child's row when A has several children.
    const auto name = canChangeProvider() ? child.name : shown.name;
    const auto title = canChangeProvider() && child.title ? child.title : parent.title;
    const bool isBold =
        UtilitiesDashBoard::of(parent.service.value_or("")).isProviderBold || !parent.title.value_or("").isEmpty();
    labelNCC->setText(name.value_or(parent.name.value_or("")));
    labelNCC->setFont(UIFont::named(isBold ? "KoHo-Bold" : "KoHo-Medium", 16));
    labelChuThichNCC->setText(title.value_or(""));
    labelChuThichNCC->setHidden(title.value_or("").isEmpty());

    const auto serviceIcon = parent.service ? ZPay::shared()->getServiceIconUrl(*parent.service) : std::nullopt;
    // The logo falls back from the child shown in this row to the parent, then to the service's
    // icon.
    showProviderLogo(*imgViewNCC,
                     shown.providerLogoURL.value_or(parent.providerLogoURL.value_or(serviceIcon.value_or(""))));
    imgIconRightParentProvider->setHidden(!canChangeProvider());
    // The icon matches what `changeProvider` does: a caret for the picker over this screen, a
    // chevron when the provider has children and another screen opens.
    imgIconRightParentProvider->setImage(
        UIImage::named(childrenOf(parent).isEmpty() ? "caret_down" : "chevron right template"));
}

void EnterBillCodeViewController::showChildRow() {
    const auto& child = order.childProvider;
    // A single child leaves nothing to choose. The count also guards the access after it: without
    // a provider there are no children, and `view` is not read.
    const bool hasChoice = childrenOf(order.provider).size() > 1 && order.provider->view == "dropdown";
    viewChildProvider->setHidden(!hasChoice || canChangeProvider());
    labelNccCon->setText(child ? child->name.value_or("") : String::chon_nha_cung_cap());
    imagechildView->setHidden(!child);
    if (child) showProviderLogo(*imagechildView, child->providerLogoURL.value_or(""));
}

void EnterBillCodeViewController::showSample() {
    const auto parent = order.provider.value_or(Provider()), child = order.childProvider.value_or(Provider());
    const auto address = child.providerSampleURL.value_or(parent.providerSampleURL.value_or(""));
    viewSample->setHidden(!isImage(address));
    // Clears the old picture first, so that it does not stand for the new provider while the new
    // one loads.
    imageSample->setImage(std::nullopt);
    if (isImage(address)) loadUrl(*imageSample, address);
}

// --- Another provider

void EnterBillCodeViewController::onTapViewHandler(UIView& mView) {
    if (&mView == viewProvider.get()) return changeProvider();
    // Of the two views registered here this is the child's row. Where the service doesn't let the
    // branch change, the tap does nothing.
    if (UtilitiesDashBoard::of(order.service).canChangeBranch)
        pickFrom(childrenOf(order.provider), [this](const Provider& child) { takeChild(child); });
}

void EnterBillCodeViewController::changeProvider() {
    // A provider with children keeps its place, and only the child is picked anew. One without
    // children is itself replaced from the full list.
    if (!childrenOf(order.provider).isEmpty()) return openScreen(Route::BILLING_PICK_PROVIDER, *order.provider);
    const auto offerAll = [this] {
        pickFrom(billingViewModel->providers, [this](const Provider& provider) { takeProvider(provider); });
    };
    // Asks for the list again because an input that already named a provider skipped the load at
    // the start.
    billingViewModel->getProvider(order.service, whileLoading(offerAll));
}

void EnterBillCodeViewController::pickFrom(const QList<Provider>& providers,
                                           std::function<void(const Provider&)> onPick) {
    const auto picker = loadView<ModalBillingProviderView>();
    // Wrapped so that a choice does nothing once this screen has closed.
    picker->setData(providers, whileOpen(std::move(onPick)));
    openModal(picker->modalData(String::chon_nha_cung_cap()));
}

void EnterBillCodeViewController::takeProvider(const Provider& provider) {
    const auto children = childrenOf(provider);
    order.provider = provider;
    // The child is always set anew, so one of the former provider can't stay with the new one. A
    // single child is taken unasked; with none or several it is cleared. `takeChild` also redraws,
    // so the provider must be in place before it.
    takeChild(children.size() == 1 ? std::optional(children.first()) : std::nullopt);
    // The choice made there comes back through `onCloseController`.
    if (children.size() > 1) openScreen(Route::BILLING_PICK_PROVIDER, provider);
}

void EnterBillCodeViewController::takeChild(const std::optional<Provider>& child) {
    order.childProvider = child;
    updateUI();
}

void EnterBillCodeViewController::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    // Closing data that holds no choice leaves the order as it is.
    if (const auto choice = BillingPickProviderViewController::choiceIn(data)) takeChild(choice->child);
}

// --- The code

bool EnterBillCodeViewController::textFieldShouldReturn(UITextField*) {
    dismissKeyBoard();
    // The return key only closes the keyboard; it does not submit.
    return false;
}

void EnterBillCodeViewController::checkCanSubmit() {
    // The field is read when the second is over, so the button reflects the text of that moment
    // and lags behind the typing.
    delay(this, 1s, [this] { buttonSubmit->disableView(typedCode().isEmpty()); });
}

void EnterBillCodeViewController::getBill() {
    order.enterBillCode = typedCode();
    // Needed although the button is disabled for an empty field: within that second the text may
    // have been cleared while the button still works.
    if (order.enterBillCode.isEmpty()) return;
    dismissKeyBoard();
    const auto showBill = [this](const std::optional<ResponseMyBill>& bill, const std::optional<AppError>& error) {
        if (!bill) return showFailure(error);
        // Only these two kinds go on to the detail screen; with any other the user stays here.
        if (bill->isNormalBill() || bill->isExtendBill()) openScreen(Route::BILL_DETAIL, *bill);
    };
    // The whole order is passed, as the look-up takes the service, the provider or child, and the
    // code from it.
    billingViewModel->getMyBillDetailByService(order, whileLoading(showBill));
}
