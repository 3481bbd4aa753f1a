#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Results/ResultCountdown.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"

class LinkBankSuccessViewDelegate {
public:
    virtual ~LinkBankSuccessViewDelegate() = default;

    virtual void onPressHomeLinkBankSuccess(UIView& mView) = 0; // also when the countdown has run out
    virtual void onPressCashInLinkBankKycSuccess(UIView& mView) = 0;
    // The countdown has stopped; `handleCountdownTimer` lets it go on.
    virtual void onPressLinkBankKycSuccessSupport(UIView& mView,
                                                  const std::optional<ResponseTransactionDetail>& data) = 0;
    virtual void onPopTimerSuccess(UIView& mView) = 0;
};

// Says that a card or an account has been linked, and brings the session up to date with that. In the host's flows for
// linking, a top-up or an order it counts down and leaves; in the others it offers a top-up and Home.
//
//     LinkBankSuccessView::shared()->addToParentView(*bodyPage, shared(this), detail, false);
class LinkBankSuccessView : public SharedView<LinkBankSuccessView, BaseUIView> {
public:
    using Delegate = std::weak_ptr<LinkBankSuccessViewDelegate>;

    // Whether the host's flow ends with the link: nothing follows it there, not even the payment that it was made for.
    static bool endsHostFlow();

    // `isAutoPopBack`: without buttons, for a payment that goes on three seconds later.
    void addToParentView(UIView& parent, Delegate delegate, const std::optional<ResponseTransactionDetail>& data,
                         bool isAutoPopBack);
    void handleCountdownTimer(bool start = true);

    void awakeFromNib() override;
    void removeFromSuperview() override;

private:
    void updateSession();
    void offerToFinish();
    void offerNextSteps();
    void returnSoon();
    void handleOnPressHome();
    void onPressSupport();
    void tell(void (LinkBankSuccessViewDelegate::*event)(UIView&));

    Delegate delegate;
    std::optional<ResponseTransactionDetail> transactionData;
    ResultCountdown countdown;

    Outlet<UILabel> labelTime{this, "labelTime"};
    Outlet<UIView> supportView{this, "supportView"};
    Outlet<UIView> stackButtonView{this, "stackButtonView"};
    Outlet<UIView> buttonTopupView{this, "buttonTopupView"};
    Outlet<UIView> buttonHomeView{this, "buttonHomeView"};
    std::shared_ptr<CustomButtonView> buttonHome;
};
