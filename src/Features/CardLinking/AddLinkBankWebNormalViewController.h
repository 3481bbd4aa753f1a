#pragma once

#include "Features/Bases/Linking/LinkingViewController.h"
#include "Features/Bases/Payment/AddLinkBankWebData.h"
#include "Features/Bases/Toasts/ToastLoadingView.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Features/CardLinking/AddInformationNapasView.h"
#include "Platform/Web/WKWebView.h"

// A bank's own page, on which the user links a card or confirms a payment from it. When the bank sends the user back,
// the screen asks the back end how that has ended, and shows the result. Opened with an AddLinkBankWebData.
class AddLinkBankWebNormalViewController : public LinkingViewController,
                                           public WKNavigationDelegate,
                                           public AddInformationNapasDelegate {
public:
    void viewDidLoad() override;
    void onBackPress() override;
    void onCloseController(const Dictionary& data) override;

    // --- The page
    WKNavigationActionPolicy webViewDecidePolicyFor(WKWebView* page, const URL& url) override;
    void webViewDidChangeLoading(WKWebView* page) override;
    void webViewDidFail(WKWebView* page) override { leave(page, page->hasBeenUsed() ? Left::Bank : Left::Nobody); }

    // --- The kit's own card form, which some tenants show first
    void onPresLinkBank(const QString& cardNumber, const QString& fullName, const QString& issueDate) override;

    // --- The results' buttons
    void onPressReTopup(UIViewController*, TransactionSucessView&) override {
        closeAndReport({{Report::reTopup, true}});
    }
    void onPressHomeKycFail(UIView&) override { popToHome(); }
    void onPressSelectOrderPayment(UIView&) override;

private:
    QString getPageTitle() const;
    void showCardForm();
    void takePage(const std::optional<ResponseLinkComesticBank>& page, const std::optional<AppError>& error);
    void renderWebview();

    // Whoever has left a page on which the bank may have decided. Until the status is there, Back does nothing.
    enum class Left { Nobody, Bank, User };

    bool isRedirect(const URL& url) const;
    void leave(WKWebView* page, Left by);
    void goBack();
    void dropPage();
    void doCheckTransactionStatus(const QString& traceNumber);
    void takeStatus(const ResponseTransactionDetail& detail);
    void conclude(const ResponseTransactionDetail& detail);
    bool isChangeOfMind(const ResponseTransactionDetail& detail) const;

    void showOutcome(const ResponseTransactionDetail& detail);
    void showLinkResult(const ResponseTransactionDetail& detail);
    void showTicketResult(const ResponseTransactionDetail& detail);
    bool homeLeavesKit() const override;

    bool serves(WebviewTransactionType type) const { return webData.webviewTransactionType == type; }

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    AddLinkBankWebData webData;
    std::shared_ptr<WKWebView> webView; // until its first redirect or failure
    // Unlike the screen's own cover, it leaves Back free.
    const std::shared_ptr<ToastLoadingView> pageCover = loadView<ToastLoadingView>();
    Left leftBy = Left::Nobody;
    bool isLoadFromInpuView = false; // Back leads to the card form
};
