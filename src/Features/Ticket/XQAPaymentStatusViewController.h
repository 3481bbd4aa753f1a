#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Results/ResultCountdown.h"
#include "Features/Bases/Results/StatusTheme.h"
#include "Features/Bases/Results/TransactionPoller.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIStackView.h"

// How a ticket's payment has ended, a StatusTheme, which the host hears too. A final one leaves the kit after a
// countdown. A pending one holds the user while it is followed up; if it stays pending, he goes to the wallet's home.
class XQAPaymentStatusViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void showLoading(bool show) override; // no cover, so that the number can be copied
    void onCloseController(const Dictionary& data) override;
    // A look-up that fails is only a try less.
    void handlerNotConnection() override {}
    void handlerError400() override {}

private:
    std::optional<StatusTheme> currentTheme() const { return inputAs<StatusTheme>(); }
    bool isPending() const { return currentTheme() && currentTheme()->status == StatusTransaction::PENDING; }

    void follow(const QString& traceId);
    void show();
    void setLayoutButtons();
    void setLayoutTheme(StatusTransaction status);
    void setLayoutValue(const ShowData& data);
    void startCountdown();
    void onPressHome();
    void onPressSupport();

    std::shared_ptr<TransactionPoller> poller; // while it is followed
    ResultCountdown countdown;
    std::shared_ptr<CustomButtonView> buttonHome;

    Outlet<UIImageView> imageStatus{this, "imageStatus"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UILabel> labelMoney{this, "labelMoney"};
    Outlet<UIView> viewMessage{this, "viewMessage"};
    Outlet<UILabel> labelMessage{this, "labelMessage"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
    Outlet<UILabel> labelID{this, "labelID"};
    Outlet<UIView> copyView{this, "copyView"};
    Outlet<UILabel> labelTime{this, "labelTime"};
    Outlet<UIView> bankView{this, "bankView"};
    Outlet<UILabel> labelBank{this, "labelBank"};
    Outlet<UILabel> labelFee{this, "labelFee"};
    Outlet<UIStackView> infoStackView{this, "infoStackView"};
    Outlet<UIView> supportView{this, "supportView"};
    Outlet<UIView> buttonShareView{this, "buttonShareView"};
    Outlet<UIView> buttonHomeView{this, "buttonHomeView"};
};
