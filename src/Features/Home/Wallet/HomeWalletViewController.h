/*
 * Declares one controller whose methods are spread over several source files by task: actions,
 * collections, loading, pushes, showing, and the set-up with the return from other screens. They
 * work together through the members at the end: loading fills the view models and flags, showing
 * reads them, and actions ask the same view models before opening anything. A change to a flag
 * therefore reaches beyond the file that sets it. Other screens come in through the delegate
 * overrides and onCloseController.
 */
#pragma once

#include "Balances.h"
#include "Features/Bases/Lists/TransactionHistoryCashinCell.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Features/Bases/ViewModels/TransactionHistoryViewModel.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Features/Home/Wallet/HomeNoticeView.h"
#include "Features/Home/Wallet/HorizontalCycleGalleryView.h"
#include "Features/Home/Wallet/WalletActionDelegate.h"
#include "Features/Home/Wallet/WalletActionsView.h"
#include "Features/Home/Wallet/WalletView.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Platform/UIKit/UIStackView.h"
#include "Supports/Controls/GradientView.h"
#include "Supports/Router/Route.h"

// The wallet home, alone or as the first tab: balance, money actions, notices, banners, services and the latest
// transactions. It reloads whenever a screen comes back to it, and opens what a pushed message names.
class HomeWalletViewController : public BaseViewController,
                                 public WalletActionDelegate,
                                 public TransactionHistoryCashinCellDelegate,
                                 public UICollectionViewDelegate,
                                 public HorizontalCycleGalleryViewDelegate {
public:
    enum class KycStatus { Unverified = -1, InReview = 0, Verified = 1 };
    // Compared as numbers with the "isFirstInitZPApp" entry of the input, so the names may change
    // but the values may not.
    enum class WelcomePopupType { WELCOME_BACK = 10, REGISTER = 11 };

    // Weak, so that neither side keeps the other alive; it has to be locked before use and may be
    // gone.
    std::weak_ptr<WalletActionDelegate> walletDelegate; // opens the scanner once the camera has been asked for

    Role role() const override { return Role::Home; }
    void viewDidLoad() override;
    void viewDidAppear() override;

    // --- For the tab bar
    KycStatus getKycStatus() const;
    // Has an effect in the wallet apps alone; elsewhere it returns at once.
    void reloadDataTab(const Dictionary& data = {}); // then opens the message under "goToNotification"
    Dictionary scannerData();

    // --- Actions
    void showTransferVC(const std::any& data) override;
    // With cash-in and transfer an unverified user gets no reaction, in contrast to cash-out and
    // QR payment, which lead to the identity notices.
    void showCashInVC(const std::any& data) override;
    void showCashOutVC(const std::any& data) override;
    void showQRPaymentVC(const std::any& data) override;
    void onPressWallAddedCard(const std::optional<BaseAPIResponse::ResponseLinkBank::CardData>& card);
    // Passes on the trace ID alone, not the transaction it is given.
    void showHistoryDetail(const ResponseTransactionDetail& hisData) override;
    void onTapViewHandler(UIView& mView) override;
    void onRightButtonPress() override { showAccountManager(); }
    void onApprove() override;

    // --- What other screens report, and the events of the kit
    void onCloseController(const Dictionary& data) override;
    void onBackPress() override;
    // Opens and closes nothing: it just resets the flow's `supportRouter` to OTHER.
    void popToHome() override;
    void handlerReceiveNotification(const QString& payload) override;
    void handlerError400() override {} // each request shows its own failure

    // --- Services and banners
    qsizetype numberOfItems(UICollectionView& collection) override;
    // Serves both the services and the centre banners, told apart by the address of the
    // collection.
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& collection, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView& collection, qsizetype item) override;
    qsizetype numberOfItemInCycleGalleryView(HorizontalCycleGalleryView&) override;
    std::shared_ptr<UICollectionViewCell> cellForItemAtIndex(HorizontalCycleGalleryView& gallery,
                                                             qsizetype index) override;

private:
    // Creates `naviView`, so it belongs before the first setSigned, which otherwise has no icon to
    // colour.
    void setV2Nav();
    void setupHeader();
    void setupTaps();
    // Shows or hides the body and, where there is a navigation bar, greys its icon to match.
    void setSigned(bool isSigned);

    // --- Loading
    void loadAtStart();
    void checkAppConfig();
    bool isConfigCurrent() const;
    // `then` gets an empty error after success and is not called when the error is left to the
    // kit. Code that must run in any case does not belong in it.
    void fetchAppConfig(std::function<void(const std::optional<AppError>& error)> then);
    // `onLoaded` is dropped without a word if the screen is closed, the user is not logged in or
    // the profile fails to load.
    void appInit(Action onLoaded = {}); // that runs when the profile and the identity status are in
    void reloadAndFollow(const Dictionary& data);
    void profileFailed(const std::optional<AppError>& error);
    // Relies on the profile already in memory: it decides by what the view model says now and does
    // not load the profile itself.
    void loadForIdentity(Action onLoaded = {});
    void callIfKycSuccess();
    void callKycStatus(Action onLoaded);
    void callHistory();
    void callLinkCards(Action callBack);
    void callSupportBankList(Action then);
    // Call it after lowering `callsUnderWay`; before that the count is not zero and the cover
    // would stay.
    void allApiFinish();
    void onRefresh(UIRefreshControl* control);

    // --- Showing
    void updateView();
    void updateNotices();
    void updateHistoryView(bool isLoaded);
    void showWellcomePopup();
    // Does nothing for a masked box. When its eye is opened, the header's callback comes here
    // again.
    void showBalance(Balances::Wallet wallet);
    void setupCollectionView();
    // Needs no profile, so it may run before one is loaded; the parts that depend on the user then
    // show their unverified state.
    void handlerCompleteFetchConfig();
    void showCenterBanners();

    // --- Actions
    void open(Route route, std::any data = {});
    void onPressAction(WalletActionButton button);
    void ifReadyToPay(const Action& action); // verified and with a bank; who has none is asked to link one
    void showUtil(const ResponseAppConfig::Utility& utility);
    void showAccountManager();
    void onPressWalletAddCard();
    void showKycPrompt();
    // `isWithdraw` picks the direct banks instead of the cards, except in the QR flow, which has
    // one way to link.
    void showModalNeedAddBank(bool isWithdraw);
    void showTokenInvalidView(const QString& title, const QString& content);

    // --- Pushed messages
    void showPendingNotification();
    // `refresh` is true for a message that arrives while the home is open, and false right after a
    // pass.
    void showNotification(const QString& payload, bool refresh);

    // The pointers are const: reloads change what is in the view models, not the objects, so
    // callbacks and helpers keep working with the same ones.
    const std::shared_ptr<WalletViewModel> viewModel = std::make_shared<WalletViewModel>();
    const std::shared_ptr<LinkBankViewModel> linkBankViewModel = std::make_shared<LinkBankViewModel>();
    const std::shared_ptr<TransactionHistoryViewModel> historyViewModel =
        std::make_shared<TransactionHistoryViewModel>();
    // Null until setV2Nav has run as well, hence the check in setSigned.
    std::shared_ptr<NavigationBarView> naviView; // none in the wallet apps

    // Set by setupHeader and fixed from then on, as the header's type is chosen from it.
    bool hasBonusWallet = false;
    // Raise and lower it in pairs on all paths. One answer that forgets to lower it would leave
    // the loading cover up after later passes too.
    int callsUnderWay = 0; // for the profile and the identity status; without any, a pass is over
    // Takes precedence over the view model: while it is true the error notice shows, and the
    // notices for review and verification stay hidden.
    bool kycStatusNotFound = false;
    // Used up by the first showWellcomePopup that gets past the merchant check.
    bool showWelcomePopup = true;
    // Tells the first appearance, for which loadAtStart has done the work, from the later ones.
    bool hasAppeared = false;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<NSLayoutConstraint> naviHeight{this, "naviHeight"};
    Outlet<GradientView> shadownUnderNaviBox{this, "shadownUnderNaviBox"};
    // Changed from two places, setSigned and showQRPaymentVC; the last call wins.
    Outlet<UIView> bodySignedView{this, "bodySignedView"};
    Outlet<UIImageView> headerImgView{this, "headerImgView"};
    Outlet<UIScrollView> scrollViewPage{this, "scrollViewPage"};
    Outlet<WalletView> walletNormalMain{this, "walletNormalMain"};
    Outlet<WalletActionsView> allFunctionsIcon{this, "allFunctionsIcon"};
    Outlet<HomeNoticeView> viewNotKyc{this, "viewNotKyc"};
    Outlet<HomeNoticeView> viewKycReview{this, "viewKycReview"};
    Outlet<HomeNoticeView> viewNotLinkBank{this, "viewNotLinkBank"};
    // Follows `kycStatusNotFound` alone and is not registered for taps, unlike the three above.
    Outlet<HomeNoticeView> viewErrorKycStatus{this, "viewErrorKycStatus"};
    Outlet<HorizontalCycleGalleryView> hsCycleGalleryView{this, "hsCycleGalleryView"};
    // Shares its delegate methods with `utilitiesCollectionView`; being the one that is not the
    // grid is what marks it there.
    Outlet<UICollectionView> centerBannerCollectionView{this, "centerBannerCollectionView"};
    Outlet<UIView> utilitiesView{this, "utilitiesView"};
    Outlet<UIButton> labelReadMoreBenefit{this, "labelReadMoreBenefit"};
    Outlet<UICollectionView> utilitiesCollectionView{this, "utilitiesCollectionView"};
    Outlet<UIView> historyTransactionView{this, "historyTransactionView"};
    Outlet<UIButton> labelReadMoreHistory{this, "labelReadMoreHistory"};
    Outlet<UIActivityIndicatorView> activityLoadingTransactionHistory{this, "activityLoadingTransactionHistory"};
    // Holds nothing but the rows that updateHistoryView clears and builds again, so a view added
    // by hand would vanish with the next load.
    Outlet<UIStackView> historyRows{this, "historyRows"};
    // Shown after a successful load with no transactions; a failure hides it.
    Outlet<UIView> noHistoryView{this, "noHistoryView"};
    Outlet<UILabel> poweredByLabel{this, "poweredByLabel"};
};
