#include "Features/Bills/BillViewController.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Views/NavigationBarView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"

void BillViewController::addBar(const QString& title, const QString& textRight) {
    naviView = loadView<NavigationBarView>();
    naviView->addToParentView(*naviBox, NavigationBarView::transparent(title, {}, textRight), shared(this));
}

std::optional<ResponseAppConfig::Service> BillViewController::service() const {
    if (const auto* record = std::any_cast<ResponseAppConfig::Service>(&inputData)) return *record;
    const auto* sub = std::any_cast<ResponseAppConfig::SubService>(&inputData);
    if (!sub) return std::nullopt;
    return ResponseAppConfig::Service{.name = sub->name,
                                      .service = sub->service,
                                      .enterBillCode = sub->enterBillCode,
                                      .provider = sub->provider,
                                      .childProvider = sub->childProvider};
}

void BillViewController::closeOnceOpen() {
    runOnUIThread(this, [this] { onBackPress(); });
}

void BillViewController::showFailure(const std::optional<AppError>& error) {
    if (!isLeftToTheKit(error)) showAlertTypeSystem(messageOf(error));
}

void BillViewController::openScreen(Route route, const std::any& data, bool animation) {
    WireframeService::open(route, data, shared(this), animation);
}
