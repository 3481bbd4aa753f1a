#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bills/BillingViewModel.h"
#include "Supports/Router/Route.h"

// What the screens on the way to a bill share. Their layout files have a "naviBox".
class BillViewController : public BaseViewController {
protected:
    void addBar(const QString& title, const QString& textRight = {});
    // The service that the screen was opened for, whether by the catalogue's record or by the hub's.
    std::optional<ResponseAppConfig::Service> service() const;
    void showFailure(const std::optional<AppError>& error);
    void openScreen(Route route, const std::any& data, bool animation = true);

    // Covers the screen until the callback that this makes is called. Once the screen has closed, that does nothing.
    template <class Callback> auto whileLoading(Callback callback) {
        showLoading(true);
        return whileOpen([this, callback = std::move(callback)](const auto&... answer) {
            showLoading(false);
            callback(answer...);
        });
    }

    const std::shared_ptr<BillingViewModel> billingViewModel = std::make_shared<BillingViewModel>();
    std::shared_ptr<NavigationBarView> naviView;

private:
    Outlet<UIView> naviBox{this, "naviBox"};
};
