#include "Features/Support/NewTicket/SupportTicketResultViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Support/Texts.h"
#include "Platform/UIKit/UIWindow.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<SupportTicketResultViewController> registered;

void SupportTicketResultViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    const auto bar = loadView<NavigationBarView>();
    bar->addToParentView(*headerView, {.title = String::info_request_title()}, shared(this));
    bar->showBackButton(false);
    topImageConstraintBottom->setConstant(UIWindow::mainBounds().height() / 12);
    loadView<CustomButtonView>()->addToParent(*closeView, String::dong(), weakly(this, [this] { close(); }));
    loadView<CustomButtonView>()->addToParent(*homeView, String::trang_chu(), weakly(this, [this] { goHome(); }),
                                              CustomButtonView::type_2);
}

void SupportTicketResultViewController::close() { closeAndTell({{Report::popTopHome, false}}); }

void SupportTicketResultViewController::goHome() {
    ZPay::shared()->flow->exportRouter == RouteExport::HOME ? popToHome() : exitSDK();
}
