#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Cores/Networking/AppError.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"

class TransactionPoller;

class LinkBankFailViewDelegate {
public:
    virtual ~LinkBankFailViewDelegate() = default;

    virtual void onPressHomeKycFail(UIView& mView) = 0; // or on with another top-up
    virtual void onPressReAddLinkBankKycFail(UIView& mView) = 0;
    virtual void onPressLinkBankKycFailSupport(UIView& mView, const std::optional<ResponseTransactionDetail>& data) = 0;
    virtual void onPressSelectOrderPayment(UIView& mView) = 0;
    // A pending link has succeeded. The view has been taken down.
    virtual void onMoveToLinkBankSuccess(const ResponseTransactionDetail& data) = 0;
};

// Says that a link has failed or is pending. A pending one is asked for five times, as long as the view and its screen
// are there.
//
//     LinkBankFailView::shared()->addToParentView(*bodyPage, shared(this), detail);
class LinkBankFailView : public SharedView<LinkBankFailView, BaseUIView> {
public:
    using Delegate = std::weak_ptr<LinkBankFailViewDelegate>;
    using Detail = std::optional<ResponseTransactionDetail>;

    // The money has come in, but no link was made.
    static bool wasSavedBefore(const ResponseTransactionDetail& data);

    // Shows the transaction by its status, or else the error. A partner bank's pending link is not followed.
    void addToParentView(UIView& parent, Delegate delegate, const Detail& data,
                         const std::optional<AppError>& error = std::nullopt, bool isDirectBank = false);
    void addToPendingParentView(UIView& parent, Delegate delegate, const Detail& data,
                                const std::optional<AppError>& error = std::nullopt);

    void awakeFromNib() override;
    void removeFromSuperview() override;

private:
    struct Look;

    void begin(UIView& parent, Delegate delegate, const Detail& data);
    void follow();
    void takeLastAnswer(const Detail& answer);
    void updateLayout(const ResponseTransactionDetail& data);
    void offerWaysOn();
    void show(const Look& look, const std::optional<QString>& message);
    void setButtons(bool showsSecond, bool showsHome);
    void onPressHome();

    Delegate delegate;
    Detail transactionData;
    std::shared_ptr<TransactionPoller> poller;
    std::shared_ptr<CustomButtonView> buttonSecond, buttonHome;

    Outlet<UIImageView> iconStatus{this, "iconStatus"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UIView> messageView{this, "messageView"};
    Outlet<UILabel> labelMessage{this, "labelMessage"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
    Outlet<UILabel> labelTimeTransaction{this, "labelTimeTransaction"};
    Outlet<UIView> supportView{this, "supportView"};
    Outlet<UIView> stackButtonView{this, "stackButtonView"};
    Outlet<UIView> buttonSecondView{this, "buttonSecondView"};
    Outlet<UIView> buttonHomeView{this, "buttonHomeView"};
};
