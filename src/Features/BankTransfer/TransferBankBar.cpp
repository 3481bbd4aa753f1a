#include "Features/BankTransfer/TransferBankBar.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Views/NavigationBarView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Theme/ZPColor.h"

void addTransferBankBar(BaseViewController& screen, UIView& naviBox, InfoButton infoButton) {
    const NavigationBarView::Theme theme{.bgColor = "",
                                         .color = ZPColor::naviColorText.colorString(),
                                         .colorIcon = ZPColor::icon.colorString(),
                                         .title = MultiLangueString::text(StringVi::transfer_bank_menu_title),
                                         .iconRight = infoButton == InfoButton::Shown ? "kyc_info_template" : ""};
    loadView<NavigationBarView>()->addToParentView(naviBox, theme, shared(&screen));
}
