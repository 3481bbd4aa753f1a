#pragma once

#include "Features/Bases/Linking/LinkBankFailView.h"
#include "Features/Bases/Linking/LinkBankSuccessView.h"
#include "Features/Bases/Payment/PayingViewController.h"

// The base of the screens on which a link ends. It lays the result over the page, in place of the navigation bar, and
// follows the result's buttons. Its layout has a "headerBox" and a "bodyPage".
class LinkingViewController : public PayingViewController,
                              public LinkBankSuccessViewDelegate,
                              public LinkBankFailViewDelegate {
public:
    using Detail = std::optional<ResponseTransactionDetail>;

    void viewDidLoad() override;
    void handlerError400() override {} // a request's own error is shown
    void onCloseController(const Dictionary& data) override;

    // --- The buttons of a success
    void onPressHomeLinkBankSuccess(UIView&) override;
    void onPressCashInLinkBankKycSuccess(UIView&) override { closeAndReport({{Report::openCashIn, true}}); }
    void onPressLinkBankKycSuccessSupport(UIView&, const Detail& data) override { openSupport(data); }
    void onPopTimerSuccess(UIView&) override { closeAndReport({{Report::linkBankSuccess, true}}); }

    // --- Those of a failure. Home and another method are the screen's own.
    void onPressReAddLinkBankKycFail(UIView&) override { dismissViewController(); }
    void onPressLinkBankKycFailSupport(UIView&, const Detail& data) override { openSupport(data); }
    void onMoveToLinkBankSuccess(const ResponseTransactionDetail& data) override { showLinkSuccess(data); }

protected:
    void showLinkSuccess(const Detail& data);
    void showLinkPending(const ResponseTransactionDetail& data); // and asks until it has settled
    void showLinkFailure(const ResponseTransactionDetail& data, bool isDirectBank = false);
    void closeAndReport(const Dictionary& report, bool anim = true); // once

    bool isLinkBankPayment = false; // a payment waits for the link, so a success returns to it by itself

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UIView> bodyPage{this, "bodyPage"};

private:
    template <class Panel> std::shared_ptr<Panel> freshPanel();
    void openSupport(const Detail& data);
};
