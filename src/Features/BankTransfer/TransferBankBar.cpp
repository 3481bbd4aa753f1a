/*
 * Loads a navigation bar with the bank transfer title into the box that the screen provides, and
 * hands it that screen along with the choice of info button.
 */
#include "Features/BankTransfer/TransferBankBar.h"

#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/String+Texts.h"

void addTransferBankBar(BaseViewController& screen, UIView& naviBox, InfoButton infoButton) {
    const auto theme = NavigationBarView::transparent(String::transfer_bank_menu_title(),
                                                      infoButton == InfoButton::Shown ? "kyc_info_template" : "");
    loadView<NavigationBarView>()->addToParentView(naviBox, theme, shared(&screen));
}
