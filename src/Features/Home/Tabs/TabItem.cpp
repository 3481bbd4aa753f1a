/*
 * Maps each tab to its icon, its title and the route of its root screen, and builds that screen
 * with the input it is given. A tab without an entry gets harmless substitutes instead of an
 * error.
 */
#include "Features/Home/Tabs/TabItem.h"

#include "Features/Home/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"

namespace {

struct Tab {
    ImageAsset icon;
    // A reference, so the string has to outlive the map. `displayTitle` looks up its wording on
    // each call.
    const QString& title;
    Route root;
};

// The scanner has no entry: its icon is absent, its title empty and its screen a plain controller.
const std::map<TabItem, Tab> tabs{
    {TabItem::home, {Asset::BottomBar::icMenuHomeGray, StringVi::homeTitle, Route::WALLET_HOME}},
    {TabItem::history, {Asset::BottomBar::icMenuHistory, StringVi::history_tab_title, Route::TRANSACTION_HISTORY}},
    {TabItem::manageCard, {Asset::BottomBar::icMenuManageCard, StringVi::manage_card_title, Route::MANAGE_LINK_BANK}},
    {TabItem::account, {Asset::BottomBar::icMenuUser, StringVi::accountPageTitle, Route::ACCOUNT_MANAGER}},
};

}

std::optional<UIImage> icon(TabItem tab) {
    if (tab == TabItem::home && Config::merchant() == MERCHANT::Pelto) return Asset::BottomBar::icMenuPelto.image();
    return tabs.contains(tab) ? std::optional(tabs.at(tab).icon.image()) : std::nullopt;
}

QString displayTitle(TabItem tab) {
    return tabs.contains(tab) ? MultiLangueString::text(tabs.at(tab).title) : QString();
}

std::shared_ptr<UIViewController> loadScreen(TabItem tab, const ScreenInput& input) {
    using namespace WireframeService;
    const auto screen = tabs.contains(tab) ? make(screenName(tabs.at(tab).root)) : nullptr;
    // Returning a controller even when none can be made keeps one stack per tab, so that the
    // indices of tabs and stacks agree.
    if (!screen) return std::make_shared<UIViewController>();
    give(*screen, input);
    return screen;
}
