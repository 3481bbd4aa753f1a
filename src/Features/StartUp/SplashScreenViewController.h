#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Platform/UIKit/UIActivityIndicatorView.h"
#include "Platform/UIKit/UIStackView.h"
#include "Supports/Router/Route.h"

// The first screen of every flow: checks what the host handed over, loads what all flows need, and opens the first
// screen of the one that was asked for. It stays underneath, and the flow ends with it.
class SplashScreenViewController : public BaseViewController {
public:
    // How the operator's own app looks at the moment.
    enum class Event { tet, normal };
    static constexpr Event eventUI = Event::tet;

    Role role() const override { return Role::StartUp; }

    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void onModalClose() override;
    void handlerSSLPinning() override;

private:
    void layout();

    // --- Loading
    void appInit();
    void getAppConfig();
    void handlerCompleteFetchConfig();
    void callSupportBankList();
    // After an answer: not when the flow has ended, a pushed message has taken over, or the token has expired.
    bool goesOn(const std::optional<AppError>& error) const;

    // --- The flow that was asked for
    void navigateTo();
    void open(Route route, std::any data = {}, bool animation = true);
    void handleFlowTopup();
    void handleFlowZJPayment();
    void handleFlowXQPayment();
    void showQRPaymentVC();
    void showModalNeedAddBank();

    struct Condition {
        bool isMet;
        std::optional<QString> notice = {};
    };
    // The first that isn't ends the flow with its notice.
    bool areMet(std::initializer_list<Condition> conditions);
    Condition isVerified() const;

    // --- The end
    void endWithInvalidData(const QString& title = {}, const std::optional<QString>& content = {});
    void showModalTokenInvalid(const QString& title, const std::optional<QString>& content);

    const std::shared_ptr<WalletViewModel> walletViewModel = std::make_shared<WalletViewModel>();
    const std::shared_ptr<LinkBankViewModel> linkBankViewModel = std::make_shared<LinkBankViewModel>();

    Outlet<UIImageView> bgImage{this, "bgImage"};
    Outlet<UIActivityIndicatorView> mainLoadingView{this, "mainLoadingView"};
    Outlet<UIStackView> logoStackView{this, "logoStackView"};
    Outlet<UIImageView> logoImage{this, "logoImage"};
    Outlet<UIView> logoLoadingView{this, "logoLoadingView"};
    Outlet<UIActivityIndicatorView> logoSmallLoading{this, "logoSmallLoading"};
    Outlet<UILabel> processingLabel{this, "processingLabel"};
};
