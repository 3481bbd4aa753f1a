#include "Features/Bases/Linking/LinkBankNotice.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sheets/InfomationModalView.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

void showModalNoticeLinkBank(BaseViewController& screen, qint64 amount) {
    screen.modalFrom = ModalType::merchantLinkBank;
    const auto notice = loadView<InfomationModalView>();
    notice->initView(String::vi_chua_lien_ket_voi_nguon_tien(), String::accountNeedLinkBank(),
                     Asset::ZPayAsset::imageUnlinkBank);
    notice->viewType = InfoModalViewType::submit;
    notice->onSubmit = weakly(&screen, [&screen, amount] {
        WireframeService::open(Route::LINK_BANK, ZPay::Dictionary{{"amount", amount}}, shared(&screen));
    });
    screen.openModal(
        {.textSubmitButton = String::addMoreBankTitle(), .contentHeight = notice->height, .childView = notice});
}
