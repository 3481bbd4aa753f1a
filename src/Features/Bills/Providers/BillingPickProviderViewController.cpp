/*
 * Lets the user pick a bill provider and passes the choice on to the screen for the customer code.
 * A provider as input fills the list with its children at once, while a service as input loads its
 * providers. The view model holds them, and showProviders() flattens them into cellData after each
 * load, search or toggle. A tap toggles a parent, opens a second list of this same kind, or ends
 * in enterCode(); the second list closes with its pick, which onCloseController() passes to
 * enterCode() too.
 */
#include "Features/Bills/Providers/BillingPickProviderViewController.h"

#include "Features/Bases/Providers/PickProviderCell.h"
#include "Features/Bills/Texts.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Stores/PreferencesKey.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<BillingPickProviderViewController> registered;

void BillingPickProviderViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addBar(barTitle());
    tableBody->setDelegate(shared(this));
    searchField->txtSearch->delegate = shared(this);
    searchField->onSearchChange = weakly(this, [this] { onTypeKey(); });
    searchField->onPressIcon = weakly(this, [this] { onPressSearch(); });
    if (const auto parent = inputAs<ResponseBillProvider>()) {
        billingViewModel->setOriginProvider(childrenOf(*parent));
        return showProviders();
    }
    // Has to stand before the refresh control and getProvides(), which rely on a service being
    // there.
    if (!service()) return onBackPress();
    const auto control = std::make_shared<UIRefreshControl>();
    control->addTarget(this, &BillingPickProviderViewController::refresh, UIControl::ValueChanged);
    tableBody->setRefreshControl(control);
    getProvides();
}

QString BillingPickProviderViewController::barTitle() const {
    return MultiLangueString::text(UtilitiesDashBoard::of(service() ? service()->service : QString()).title);
}

// --- The list

void BillingPickProviderViewController::getProvides() {
    billingViewModel->getProvider(service()->service, whileLoading([this] { showProviders(); }));
}

void BillingPickProviderViewController::refresh() {
    tableBody->refreshControl()->endRefreshing();
    getProvides();
}

// A turn later, since every tap on the screen ends the editing.
void BillingPickProviderViewController::onPressSearch() {
    runOnUIThread(this, [this] { searchField->txtSearch->becomeFirstResponder(); });
}

// Searches when the typing pauses.
void BillingPickProviderViewController::onTypeKey() {
    delay(this, 500ms, [this, key = typedKey()] {
        // Each change starts its own wait, and one whose key is outdated stops here: for "e" and
        // then "ev" within 500 ms, only "ev" is searched.
        if (key != typedKey()) return;
        billingViewModel->searchProvider(key);
        showProviders();
    });
}

bool BillingPickProviderViewController::textFieldShouldReturn(UITextField*) {
    dismissKeyBoard();
    return false;
}

void BillingPickProviderViewController::showProviders() {
    cellData.clear();
    for (const auto& parent : std::as_const(billingViewModel->providers)) {
        // A child row carries its parent along, so the row alone is enough to make a choice. An
        // expanded parent with two children, followed by a closed one, gives four rows.
        cellData.append({parent, std::nullopt});
        if (!parent.isExpanded) continue;
        for (const auto& child : childrenOf(parent)) cellData.append({parent, child});
    }
    tableBody->reloadData();
}

std::shared_ptr<UITableViewCell> BillingPickProviderViewController::cellForRowAt(UITableView& table, IndexPath at) {
    const auto cell = table.dequeueReusableCell<PickProviderCell>();
    cell->setData(cellData[at.row].parent, cellData[at.row].child, false, !inputAs<ResponseBillProvider>());
    return cell;
}

// --- The choice

void BillingPickProviderViewController::didSelectRowAt(UITableView&, IndexPath at) {
    // A copy, because toggle() gets a reference into it and rebuilds cellData meanwhile.
    const auto row = cellData[at.row];
    // In a list of children the picked child sits in row.parent, hence it is reported as
    // "provider" beside the parent from the input.
    if (const auto parent = inputAs<ResponseBillProvider>())
        return closeAndTell({{rawValue(PreferencesKey::BACK_FROM), className()},
                             {"parentProvider", *parent},
                             {"provider", row.parent}});

    // A search may have hidden the children, so with a typed key a parent counts as having some
    // even if none are left. With no key and no children it is chosen directly.
    const bool leadsToChildren = !row.child && (!childrenOf(row.parent).isEmpty() || !typedKey().isEmpty());
    if (leadsToChildren && row.parent.view == "expand") return toggle(row.parent);
    if (leadsToChildren && row.parent.view == "list") return openScreen(Route::BILLING_PICK_PROVIDER, row.parent);
    enterCode(choiceOf(row), true);
}

void BillingPickProviderViewController::toggle(const ResponseBillProvider& parent) {
    if (parent.isExpanded)
        billingViewModel->closeProviderExpandAt();
    else
        billingViewModel->providerExpandAt(parent);
    showProviders();
}

auto BillingPickProviderViewController::choiceOf(const Row& row) const -> Choice {
    const auto& view = row.parent.view;
    if (row.child || view == "expand" || view == "list") return {row.parent, row.child};
    // The next screen offers a drop-down's children, also those that a search has hidden here.
    const auto& all = billingViewModel->originProvider;
    const auto whole = std::ranges::find(all, row.parent.id, &ResponseBillProvider::id);
    // Only a dropdown is exchanged for its record in originProvider, and one that is not found
    // there stays as it is. The child is whatever the service was opened with.
    return {view == "dropdown" && whole != all.end() ? *whole : row.parent, service()->childProvider};
}

auto BillingPickProviderViewController::choiceIn(const Dictionary& data) -> std::optional<Choice> {
    // The literal has to equal the className() that didSelectRowAt() reports, or the pick is not
    // recognised.
    if (value<QString>(data, rawValue(PreferencesKey::BACK_FROM)) != "BillingPickProviderViewController")
        return std::nullopt;
    return Choice{value<ResponseBillProvider>(data, "parentProvider"), value<ResponseBillProvider>(data, "provider")};
}

void BillingPickProviderViewController::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    if (const auto choice = choiceIn(data)) enterCode(*choice, false);
}

void BillingPickProviderViewController::enterCode(const Choice& choice, bool animation) {
    auto record = service().value_or(ResponseAppConfig::Service());
    record.provider = choice.parent;
    record.childProvider = choice.child;
    openScreen(Route::BILLING_ENTER_CODE, record, animation);
}
