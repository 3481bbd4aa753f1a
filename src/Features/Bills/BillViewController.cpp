/*
 * Holds the steps that bill screens share: putting up the bar, reading the service from the input,
 * reporting a failure and opening the next screen.
 */
#include "Features/Bills/BillViewController.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bills/BillServices.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Router/WireframeService.h"

void BillViewController::addBar(const QString& title, const QString& textRight) {
    naviView = loadView<NavigationBarView>();
    naviView->addToParentView(*naviBox, NavigationBarView::transparent(title, {}, textRight), shared(this));
}

std::optional<ResponseAppConfig::Service> BillViewController::service() const {
    // The catalogue's record is returned as it is, and the hub's is converted so that callers
    // handle one type. Any other input gives none.
    if (const auto record = inputAs<ResponseAppConfig::Service>()) return *record;
    const auto sub = inputAs<ResponseAppConfig::SubService>();
    return sub ? std::optional(asService(*sub)) : std::nullopt;
}

void BillViewController::showFailure(const std::optional<AppError>& error) {
    // Errors for which `isLeftToTheKit` holds raise no alert here.
    if (!isLeftToTheKit(error)) showAlertTypeSystem(messageOf(error));
}

void BillViewController::openScreen(Route route, const std::any& data, bool animation) {
    WireframeService::open(route, data, shared(this), animation);
}
