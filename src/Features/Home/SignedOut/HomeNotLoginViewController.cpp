/*
 * Asks whether the given phone number has an account and reveals the screen piece by piece as the
 * answer allows. The bar is built first but shown only when the check has ended; the body and its
 * taps follow only for an account that exists.
 */
#include "Features/Home/SignedOut/HomeNotLoginViewController.h"

#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Home/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<HomeNotLoginViewController> registered;

void HomeNotLoginViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    // Kept in a field because `configIfSignIn` adds the right-hand picture to the same bar later.
    naviView = loadView<NavigationBarView>();
    naviView->addToParentView(*naviBox, {.title = String::vi_thanh_toan()}, shared(this));
    naviView->showUnderline(false);
    checkAccount();
}

// However that ends, the bar shows: it is the only way out. For signing up, the body stays empty.
void HomeNotLoginViewController::checkAccount() {
    if (ZPay::shared()->autoPhone.isEmpty()) {
        showNavigationBar();
        return showAlertTypeSystem(String::truyen_vao_so_dien_thoai_de_tiep_tuc());
    }
    viewModel->checkAccount(whileOpen([this](const std::any& answer) {
        showNavigationBar();
        if (const auto* error = std::any_cast<AppError>(&answer))
            return showAlertTypeSystem(error->errMessage.value_or(""));
        // The answer holds an error or a bool, and a pointer cast gives null for a different type.
        // So `true` opens the body, while `false` or an unexpected type leaves just the bar.
        if (const auto* hasAccount = std::any_cast<bool>(&answer); hasAccount && *hasAccount) configIfSignIn();
    }));
}

void HomeNotLoginViewController::showNavigationBar() {
    naviBox->setHidden(false);
    shadownUnderNaviBox->setHidden(false);
}

void HomeNotLoginViewController::configIfSignIn() {
    bodyView->setHidden(false);
    registerTapGesture(*walletView);
    registerTapGesture(*notLoginView);
    naviView->showNetworkRightImage(true, std::nullopt, ImageAssetsString::ic_setting_template_24_24, "cdcdcd");
}
