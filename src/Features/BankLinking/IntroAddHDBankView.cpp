/*
 * Fills the sheet of conditions for linking an account. The owner chooses the parts for a bank
 * with setUIByBankShortName, while the phone number and the link are filled in when the view gets
 * its parent.
 */
#include "Features/BankLinking/IntroAddHDBankView.h"

#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Banks/BankInfo.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Controls/RangeGestureRecognizer.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Phone.h"
#include "Supports/Extensions/UILabel+Text.h"
#include "Supports/Extensions/UIWindow+Toast.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<IntroAddHDBankView> registered;

void IntroAddHDBankView::setUIByBankShortName(const QString& bankShortName) {
    // The second condition belongs to one bank and is hidden for others.
    inrequistedView2->setHidden(bankShortName != rawValue(SupportBanks::HDBank));
    // Other banks keep the text that the label already has.
    if (bankShortName == rawValue(SupportBanks::BIDV))
        labelAccountActive->setText(String::msg_link_Card_BIDV_Detail_1());
}

void IntroAddHDBankView::didMoveToSuperview() {
    BaseUIView::didMoveToSuperview();
    const auto& profile = ZPay::shared()->userProfile;
    auto phone = formatPhoneVN(profile ? getString(profile->phone) : QString());
    labelPhone->setText(String::linkCardHDDetailDesc2() + ' ' + phone.replace(' ', QChar::Nbsp)); // on one line
    setLinkActiveMore();
}

void IntroAddHDBankView::setLinkActiveMore() {
    const auto condition = String::linkCardHDDetailDesc3(), more = String::hereTitle();
    labelMoney->setText(condition + ' ' + more);
    // The coloured part begins after the condition and one space: with 10 characters of condition
    // and 4 of link, it starts at 11 and runs for 4.
    setTextColorRange(*labelMoney, condition.size() + 1, more.size(), hex2UIColor("2F54EB"), labelMoney->font());
    addRangeGesture(*labelMoney, more, [] {
        const auto& page = Settings::shared().partnerBankPage;
        // The address is read at the moment of the tap and opens only if the app's list of allowed
        // addresses has it; otherwise a toast appears.
        if (!ResponseAppConfig::isAllowedUrl(page))
            return displayToastMessage(String::du_lieu_khong_hop_le_vui_long_thu_lai_sau());
        WireframeService::openInAppBrowser(Route::WEBVIEW_SERVICE, page);
    });
}
