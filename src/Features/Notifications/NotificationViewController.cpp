/*
 * Runs the inbox: the chosen chip decides which messages are fetched into lstNoti, and the table
 * is drawn from that list. The first load, a pull to refresh and a change of chip all go through
 * loadList(). A tap on a message marks it as read and leads to its subject, by way of a freshly
 * requested KYC state when its action calls for one.
 */
#include "Features/Notifications/NotificationViewController.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Lists/FilterChipCell.h"
#include "Features/Bases/Lists/WalletEmptyHistoryCell.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Screens/MessageSubject.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Features/Notifications/NotificationItemCell.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<NotificationViewController> registered;

void NotificationViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*naviBox, NavigationBarView::transparent(String::alertTitle()),
                                                   shared(this));
    filterCollectionView->layout.sectionInset = {.top = 5, .left = 16, .right = 16};
    filterCollectionView->setDelegate(shared(this));

    const auto refresh = std::make_shared<UIRefreshControl>();
    refresh->addTarget(this, &NotificationViewController::onRefresh, UIControl::ValueChanged);
    tbNotify->setRefreshControl(refresh);
    loadList();

    const auto message = getString(inputValue<QString>("errMsg"));
    if (!message.isEmpty()) showToast({"ic_close_white_bg", message});
}

// The rows come after the screen's own texts have been translated: messages stay as they were written.
void NotificationViewController::viewWillAppear() {
    BaseViewController::viewWillAppear();
    tbNotify->setDelegate(shared(this));
}

void NotificationViewController::loadList() {
    // The table is redrawn as soon as this call returns, so it shows what the callback has put
    // into lstNoti by then.
    notifyViewModel->fetchListNotification(rawValue(filterSelected), [this](const auto& items) { lstNoti = items; });
    tbNotify->reloadData();
}

void NotificationViewController::onRefresh(UIRefreshControl* control) {
    loadList();
    runOnUIThread(control, [control] { control->endRefreshing(); });
}

// --- The chips

std::shared_ptr<UICollectionViewCell> NotificationViewController::cellForItemAt(UICollectionView& chips,
                                                                                qsizetype item) {
    // The item's index is the enum's value, so the chips follow the order of NotificationFilter.
    const auto filter = NotificationFilter(item);
    const auto chip = chips.dequeueReusableCell<FilterChipCell>();
    chip->configWithTitle(displayTitle(filter));
    chip->isSelectedCell(filter == filterSelected);
    chip->handleSelectedCell = weakly(this, [this, filter] { onPressChip(filter); });
    return chip;
}

void NotificationViewController::onPressChip(NotificationFilter filter) {
    filterCollectionView->scrollToItem(qsizetype(filter), ScrollPosition::Center, true);
    // exchange() stores the new filter and returns the former one. A press on the chip that is
    // already chosen therefore only centres it, without another load.
    if (std::exchange(filterSelected, filter) == filter) return;
    filterCollectionView->reloadData();
    // The offset belongs to the former list, so the new one starts at its top.
    tbNotify->setContentOffset({});
    loadList();
}

// --- The messages

double NotificationViewController::heightForRowAt(UITableView& table, IndexPath) {
    // The placeholder fills the whole table, while messages are sized by their content.
    return lstNoti.isEmpty() ? table.frame().height() : UITableView::automaticDimension;
}

std::shared_ptr<UITableViewCell> NotificationViewController::cellForRowAt(UITableView& table, IndexPath at) {
    // An empty list still has one row, so this check must come before the list is indexed.
    if (lstNoti.isEmpty()) {
        const auto cell = table.dequeueReusableCell<WalletEmptyHistoryCell>();
        cell->setCell(EmptyCellType::NOTIFICATION);
        return cell;
    }
    const auto cell = table.dequeueReusableCell<NotificationItemCell>();
    cell->setCell(*lstNoti[at.row]);
    return cell;
}

void NotificationViewController::didSelectRowAt(UITableView&, IndexPath at) {
    // value() gives a null pointer for a row outside the list, which is what a tap on the
    // placeholder of an empty inbox asks for.
    const auto item = lstNoti.value(at.row);
    if (!item) return;
    // The result is ignored: the subject opens whether or not the message could be marked.
    if (!item->isRead.value())
        notifyViewModel->updateStateNotification(getString(item->notificationId.value()), [](bool) {});
    const auto action = getString(item->action.value());
    isKycAction(action) ? showKycState(action) : openSubject(*this, action, item->extra_data.value());
}

// The message may be old, so the state is asked for. The profile alone doesn't tell a review from a rejection.
void NotificationViewController::showKycState(const QString& action) {
    const auto model = std::make_shared<WalletViewModel>();
    // Both ways below end here, so the loading sign is taken down in one place before the flow
    // opens. The captured model stays alive until then, as nothing else in this method outlives
    // the call.
    const auto show = whileOpen([this, model, action](const auto&, const auto& error) {
        showLoading(false);
        if (!isLeftToTheKit(error)) handleFlowKyc(*this, *model, action);
    });
    showLoading(true);
    model->refreshUserProfile(whileOpen([this, model, show](const auto& profile, const auto& error) {
        // A profile with kyc set goes straight to the flow. Without it, a second request fetches
        // the status, and the loading sign stays up until that has answered. The alert below is
        // only for a failed profile request.
        if (hasSucceeded(profile, error)) return profile->kyc ? show(profile, error) : model->kycStatus(show);
        showLoading(false);
        if (!isLeftToTheKit(error)) showAlertTypeSystem(messageOf(error));
    }));
}
