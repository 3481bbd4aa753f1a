#pragma once

#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Results/ResultCountdown.h"
#include "Features/Bases/Results/TransactionStatusViewDelegate.h"
#include "Features/Bases/Views/SharedView.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIStackView.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Router/RouteExport.h"

class BaseViewController;
class TransactionPoller;

// The end of every payment, laid over the paying screen. Its buttons, its countdown and what the host hears follow from
// the transaction's status and the host's flow. Once it is taken down or its screen has closed, it does nothing more.
//
//     TransactionSucessView::shared()->addToParentView(*view(), shared(this), detail);
class TransactionSucessView : public SharedView<TransactionSucessView> {
public:
    using Delegate = std::weak_ptr<TransactionStatusViewDelegate>;
    using Completion = std::function<void(TransactionStatus)>;

    // One of its own, beside the shared one.
    static std::shared_ptr<TransactionSucessView> getView() { return loadView<TransactionSucessView>(); }

    // The bill supplies the customer's name and address where the back end has left them empty.
    void addToParentView(UIView& parent, Delegate delegate, const ResponseTransactionDetail& data,
                         const std::optional<ResponseMyBill>& bill = std::nullopt);
    // Follows the transaction, and tells `onComplete` at most once how it has ended. `isPaymentTopup`: it only tops the
    // wallet up for a payment that is still to come, to which the button leads while the money is on its way.
    void addToPendingParentView(UIView& parent, Delegate delegate, const ResponseTransactionDetail& data,
                                const std::optional<ResponseMyBill>& bill = std::nullopt, bool isPaymentTopup = false,
                                Completion onComplete = {});

    void configIfHistory(const ResponseTransactionDetail& data); // without buttons
    void configIfQR(const ResponseTransactionDetail& data) { show(data); }
    void configIfBilling(const std::optional<ResponseMyBill>& bill) { result.bill = bill; }

    // Lets the countdown go on, when a screen over the result has closed.
    void handleCountdownTimer(bool start = true);

    void awakeFromNib() override;
    void removeFromSuperview() override;

private:
    enum class TransactionAction { goHome, otherMethod, reTopup };

    // All that belongs to one showing.
    struct Result {
        Delegate delegate;
        ResponseTransactionDetail data;
        std::optional<ResponseMyBill> bill;
        bool isPaymentTopup = false;
        Completion onComplete;
        std::shared_ptr<TransactionPoller> poller; // while it is followed
        TransactionAction actionState = TransactionAction::goHome;
    };

    void begin(UIView& parent, Result next);
    void end();
    void show(const ResponseTransactionDetail& data);
    void showLastAnswer(const std::optional<ResponseTransactionDetail>& detail);
    void report(TransactionStatus status);
    void startCountdown();
    void handleOnPressHome(TransactionAction action);
    void onPressSupport();

    void renderLeftCell();
    void setupContentByType();
    void layoutExtra();
    void layoutStatus();
    void layoutEnding();

    BaseViewController* screen() const;
    bool isLive() const;
    bool isInHistory() const;
    RouteExport flow() const;
    bool isTopupForPayment() const;

    Result result;
    ResultCountdown countdown;
    std::shared_ptr<CustomButtonView> buttonHome, buttonOtherMethod;

    Outlet<UIImageView> iconStatus{this, "iconStatus"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
    Outlet<UILabel> lblTitile{this, "lblTitile"};
    Outlet<UILabel> lblAmount{this, "lblAmount"};
    Outlet<UIView> bgMessageView{this, "bgMessageView"};
    Outlet<UILabel> lblTransactionStatus{this, "lblTransactionStatus"};
    Outlet<UILabel> lblTransactionIdLeft{this, "lblTransactionIdLeft"};
    Outlet<UILabel> lblTransactionId{this, "lblTransactionId"};
    Outlet<UIView> imvCopy{this, "imvCopy"};
    Outlet<UILabel> lblTransactionTimeLeft{this, "lblTransactionTimeLeft"};
    Outlet<UILabel> lblTransactionTime{this, "lblTransactionTime"};
    Outlet<UIView> lblTransactionOriginView{this, "lblTransactionOriginView"};
    Outlet<UILabel> lblTransactionOriginLabel{this, "lblTransactionOriginLabel"};
    Outlet<UILabel> lblTransactionOriginValue{this, "lblTransactionOriginValue"};
    Outlet<UILabel> lblTransactionSourceName{this, "lblTransactionSourceName"};
    Outlet<UILabel> lblTransactionSource{this, "lblTransactionSource"};
    Outlet<UILabel> lblTransactionFeeLeft{this, "lblTransactionFeeLeft"};
    Outlet<UILabel> lblTransactionFee{this, "lblTransactionFee"};
    Outlet<UILabel> lblHasVATFee{this, "lblHasVATFee"};
    Outlet<UIView> infoSeparateView{this, "infoSeparateView"};
    Outlet<UIStackView> infoStackView{this, "infoStackView"};
    Outlet<UIView> supportView{this, "supportView"};
    Outlet<UILabel> lblSupportLeft{this, "lblSupportLeft"};
    Outlet<UIView> buttonsView{this, "buttonsView"};
    Outlet<UIButton> btnShare{this, "btnShare"};
    Outlet<UIView> btnOtherMethod{this, "btnOtherMethod"};
    Outlet<UIView> submitView{this, "submitView"};
};
