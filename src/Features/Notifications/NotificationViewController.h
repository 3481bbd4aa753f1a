/*
 * Holds the state that the inbox's two lists are drawn from: filterSelected for the strip of chips
 * and lstNoti for the table. The screen is the delegate of both views and answers them from these
 * fields, so a change to either field has to be followed by a reload of its view.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/NotificationViewModel.h"
#include "Features/Notifications/NotificationFilter.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Platform/UIKit/UITableView.h"

class UIRefreshControl;

// The inbox: the stored messages by category, each leading to its subject. Opened with {"errMsg": text}, it shows that
// in a toast.
class NotificationViewController : public BaseViewController,
                                   public UITableViewDelegate,
                                   public UICollectionViewDelegate {
public:
    void viewDidLoad() override;
    void viewWillAppear() override;
    void handlerError400() override {} // each request here says itself why it has failed

    // Never 0: an empty list leaves one row for the placeholder.
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return std::max<qsizetype>(lstNoti.size(), 1); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    double heightForRowAt(UITableView& table, IndexPath) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

    // The argument only picks the overload of rawValues(); the count is the same for every filter.
    qsizetype numberOfItems(UICollectionView&) override { return rawValues(filterSelected).size(); }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& chips, qsizetype item) override;

private:
    void loadList();
    void onRefresh(UIRefreshControl* control);
    void onPressChip(NotificationFilter filter);
    void showKycState(const QString& action);

    const std::shared_ptr<NotificationViewModel> notifyViewModel = std::make_shared<NotificationViewModel>();
    // Its raw value goes into each fetch. onPressChip() changes it and then reloads both views.
    NotificationFilter filterSelected = NotificationFilter::ALL;
    // Replaced as a whole by each load. The entries must not be null, since cellForRowAt()
    // dereferences them.
    QList<std::shared_ptr<NotificationItem>> lstNoti;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UICollectionView> filterCollectionView{this, "filterCollectionView"};
    Outlet<UITableView> tbNotify{this, "tbNotify"};
};
