#pragma once

#include "Features/Bases/Sheets/ModalDelegate.h"
#include "Features/Home/Tabs/TabItem.h"
#include "Platform/UIKit/UITabBarController.h"

class HomeWalletViewController;

// What the two tab controllers share. Each tab's root lies on a stack of its own and reports to the controller, so a
// root that closes takes along only what lies above it. The controller alone closes the tabs.
class WalletTabController : public UITabBarController,
                            public ScreenInput,
                            public ViewControllerStateProtocol,
                            public ModalDelegate {
public:
    void selectTab(size_t index); // by code, which reloads nothing

    void onModalClose() override {}
    void onModalSubmit() override {}

protected:
    static constexpr size_t homeIndex = 0, scannerIndex = 2;

    void loadTabs(const QList<TabItem>& tabs);
    HomeWalletViewController* home() const;
    void changeTab(size_t index);              // by the user
    void openScanner(const std::any& data);    // or says what the user has to do first
    bool leaveIfAsked(const Dictionary& data); // by "exitSDK" or "updateLanguage"
    void leave(const Dictionary& report);

private:
    void openByKycStatus(std::any data);

    size_t oldSelectedIndex = homeIndex;
};
