#pragma once

#include "Features/Home/Tabs/WalletTabController.h"

// The home of the wallet apps: the wallet, the history, the cards and the account as tabs, and, where the tenant pays
// by QR code, a round button between them.
class BaseTabBarController : public WalletTabController {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;

protected:
    bool shouldSelect(size_t index) override { return tabs.value(qsizetype(index)) != TabItem::qrScanner; }
    void didSelect(const UITabBarItem& item) override { changeTab(size_t(item.tag)); }

private:
    void addRoundButton();
    void layout();

    QList<TabItem> tabs = allTabItems;
};
