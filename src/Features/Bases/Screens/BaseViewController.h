#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Features/Bases/Alerts/AlertV2ViewData.h"
#include "Features/Bases/Alerts/PermissionModal.h"
#include "Features/Bases/Alerts/SystemAlert.h"
#include "Features/Bases/Identity/KycCameraScreenViewCameraType.h"
#include "Features/Bases/Navigation/NavigationBarDelegate.h"
#include "Features/Bases/Sheets/ModalData.h"
#include "Features/Bases/Sheets/ModalDelegate.h"
#include "Features/Bases/Sheets/ModalType.h"
#include "Features/Bases/Toasts/ToastLoadingView.h"
#include "Features/Bases/Toasts/ToastMessageView.h"
#include "Platform/UIKit/UIViewController.h"
#include "Supports/Router/ScreenInput.h"
#include "Supports/Texts/String+Texts.h"

class InfomationModalView;
class NavigationBarView;
class TransactionHistoryNavigationBarView;
struct NapasNote;

// The base of every screen: what it was opened with and by whom, how it closes, what it does when the network, the
// token or the server's key fails, its standard dialogs, and the steps that authorise a payment.
class BaseViewController : public UIViewController,
                           public ScreenInput,
                           public ViewControllerStateProtocol,
                           public ModalDelegate,
                           public PermissionModalDelegate,
                           public NavigationBarDelegate {
public:
    using Action = std::function<void()>;

    // What a screen is to the others, where that changes how they act.
    enum class Role {
        Other,
        StartUp,
        Home,
        MerchantPayment,
        TicketPayment,
        TransferDetail,
        ConfirmTransferIBFT,
        HistoryDetail,
        IdentityStart
    };
    virtual Role role() const { return Role::Other; }

    ModalType modalFrom = ModalType::unknow;
    qint64 signalNoti = 0; // pushed messages since the screen last appeared

    void viewDidLoad() override;
    void viewWillAppear() override;
    void viewWillDisappear() override;

    // --- Closing. A screen tells its opener how it ended. The opener decides by the keys whether it closes too and
    // passes them on, so that a flow unwinds screen by screen.
    void onCloseController(const Dictionary& data) override;
    void sendToDelegate(const Dictionary& data) const;
    void dismissViewController(bool anim = true, Action callback = {}); // with all that lies above it
    void closeAndTell(const Dictionary& data, bool anim = false);
    void onBackPress() override;
    void exitSDK();
    virtual void popToHome();
    void updateLanguage();

    // A closure for a late answer: does nothing once the screen has closed, and doesn't keep it.
    template <class Work> auto whileOpen(Work work) {
        return weakly(this, [this, work = std::move(work)](auto&&... values) {
            if (!hasClosed()) work(std::forward<decltype(values)>(values)...);
        });
    }

    // --- Events of the whole kit, while the screen shows
    virtual void handlerNotConnection();
    virtual void handlerError400();
    virtual void handlerTokenExpire();
    virtual void handlerSSLPinning();
    virtual void handlerReceiveNotification(const QString& payload);
    // For a modal that has closed for a pushed message: the screen that it covered has heard nothing.
    static void handOnNotification(const QString& payload);

    // --- Dialogs. The screen hears how its sheets were closed. Once it has closed itself, it shows none.
    void showAlertTypeSystem(const QString& message, Action callback = nullptr,
                             const QString& title = String::alertTitle(), const QString& buttonTitle = String::dong());
    void openModal(const ModalData& modalData);
    void openStep(ModalData sheet); // that something waits for: `onStepClose` tells that the user has closed it instead
    virtual void onStepClose() {}
    void showToast(const ToastMessageViewData& message);
    void showModalAlertV2(const AlertV2ViewData& data);
    std::shared_ptr<InfomationModalView> showModalInvalidData(const QString& title,
                                                              const std::optional<QString>& content);
    void showMaintenanceServiceModal();
    void showModalFuncBeingDev();
    void showModalDemo();
    void showModalNotedNapas(const NapasNote& note, Action onComplete);
    void showModalBalanceUpdating(Action loadAgain = nullptr); // when the user closes it
    void closeVCMissingRequiredData();
    void onModalClose() override;
    void onModalSubmit() override;

    // --- The steps that authorise a payment. Screens leave their order to its road: see Payment.h.
    // What to do about the answer to a PIN. A wrong one has to be typed again.
    void catchPasscodeError(const std::optional<AppError>& error, const Action& onSkipPasscode,
                            const Action& onRePasscode, const Action& onStopPasscode, const Action& onNeedOtp);
    // Switches Face ID on if the user ticked that beside the PIN that has just been accepted.
    void activeBiometricAfterPayment(const QString& pinProof);
    bool checkEnableBiometricPayment(); // forgets Face ID when faces or fingers have changed
    void requestFaceAuthPayment(std::function<void(bool success, bool cancelled)> callback);
    // The callback hears the PIN's proof, none after the way through a forgotten one. It hears nothing when the user
    // closes the sheet.
    void verifyPinModal(bool isVerifyWithPayment, const QString& errorMessage,
                        std::function<void(const std::optional<QString>& proof)> callback);
    void verifyHDBankOTPModal(const QString& cardId, const std::optional<ResponseSupportBankList::BankData>& directBank,
                              std::function<void(bool verified, std::any data)> callback);

    // --- The PIN itself. The callbacks hear of success, after the sheet has gone.
    void checkHasPasscode(std::function<void(bool)> callback); // lets the user create one first
    void showSetPinModal(std::function<void(bool)> callback);
    void showChangePinModal(std::function<void(bool)> callback);
    void showChangeForgotPinModal(std::function<void(bool)> callback);
    void showModalOTPForgotPasscode(std::function<void(bool verified, std::any data)> callback);

    // --- The identity check
    void showFlowKyc();                                                          // asks for the document first
    void nextProcessRequestCameraPermission(KycCameraScreenViewCameraType type); // takes the photo
    void openAppSetting();
    void onApprove() override {}
    void onDenied() override {}

    // --- Looks, texts and taps
    void addNavigationBar(UIView& container, HeaderBarType type = HeaderBarType::normal);
    void setTitle(const QString& title);
    void showBackButton(bool show);
    void showAvatar(bool show, const std::optional<QString>& url);
    void onRightButtonPress() override {}
    virtual void showLoading(bool show);
    void lockUI(bool lock = true);
    void dismissKeyBoard();
    void registerTapGesture(UIView& mView, bool enable = true);
    virtual void onTapViewHandler(UIView& /* mView */) {}

protected:
    // Says why the flow ends, which it does when the notice is closed: `tokenInvalid` or `tokenExpired`. While one is
    // open, a second only changes its text. In a flow of the host's it closes by itself, unless it `waits`.
    void showLastNotice(ModalType reason, const std::optional<QString>& title, const std::optional<QString>& content,
                        bool waits = false);
    virtual void leaveAfterMaintenance() {} // its notice has gone, by either button

    std::shared_ptr<NavigationBarView> headerNavigationView;
    std::shared_ptr<TransactionHistoryNavigationBarView> headerTransactionHistoryNavigationView;

private:
    void observeEvents();
    void stopObservingEvents();
    bool endsFlow() const;
    void tokenExpired(const Dictionary& report);
    void leaveAfterLastNotice();
    void navigateToNotification(const QString& payload);
    void placeCover();
    void recoverPin(std::function<void(std::any data)> onEnd);

    const std::shared_ptr<ToastLoadingView> cover = loadView<ToastLoadingView>();
    std::weak_ptr<InfomationModalView> lastNotice, pinningNotice;
    bool isVisible = false;
    bool showsLoading = false;
    bool hasThemedTexts = false;
    bool hasTokenExpired = false; // since it last appeared
};
