/*
 * Passes the store address from the settings to the share sheet.
 */
#include "Features/Bases/Results/ShareStorePage.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Supports/Configuration/Settings.h"
#include "ZuvelaPay.h"

void shareStorePage(BaseViewController& screen) {
    const URL storePage(Settings::shared().storePage);
    // Without a usable address no sheet opens.
    if (!storePage) return;
    const auto confirm = [&screen] { screen.showToast({.message = "Chia sẻ thành công"}); };
    // Sharing may outlast the screen, so the confirmation is bound to it weakly.
    ZPay::shared()->showShareAction(storePage, weakly(&screen, confirm));
}
