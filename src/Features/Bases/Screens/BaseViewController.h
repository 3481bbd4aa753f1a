#pragma once

#include "Features/Bases/Alerts/AlertV2ViewData.h"
#include "Features/Bases/ModalType.h"
#include "Features/Bases/Sheets/ModalData.h"
#include "Features/Bases/Sheets/ModalDelegate.h"
#include "Features/Bases/Views/NavigationBarDelegate.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIViewController.h"
#include "Supports/Router/ScreenInput.h"

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

class NavigationBarView;
class TransactionHistoryNavigationBarView;
enum class KycCameraScreenViewCameraType;

// The base of every screen: what it was opened with and by whom, how it closes, what it does when the network, the
// token or the server's key fails, its standard dialogs, and the steps that authorise a payment.
class BaseViewController : public UIViewController,
                           public ScreenInput,
                           public ViewControllerStateProtocol,
                           public ModalDelegate,
                           public NavigationBarDelegate {
public:
    using Action = std::function<void()>;

    // What a screen is to the others, where that changes how they act. Screens say so; the base names no feature.
    enum class Role { Other, StartUp, Home, MerchantPayment, TicketPayment, TransferDetail, ConfirmTransferIBFT };
    virtual Role role() const { return Role::Other; }

    ModalType modalFrom = ModalType::unknow;
    qint64 signalNoti = 0; // pushed messages since the screen last appeared

    void viewDidLoad() override;
    void viewWillAppear() override;
    void viewWillDisappear() override;

    // --- Closing: a screen tells its opener, and each decides by the keys whether it closes too and passes them on
    void onCloseController(const Dictionary& data) override;
    void sendToDelegate(const Dictionary& data) const;
    virtual void dismissViewController(bool anim = true, Action callback = {});
    void onBackPress() override;
    virtual void exitSDK();
    virtual void popToHome();
    virtual void updateLanguage();
    virtual void popToHomeTokenExpire();

    // --- Events of the whole kit
    virtual void handlerNotConnection(const Notification& notification);
    virtual void handlerError400(const Notification& notification);
    virtual void handlerTokenExpire(const Notification& notification);
    virtual void handlerSSLPinning(const Notification& notification);
    virtual void handlerReceiveNotification(const Notification& notification);
    virtual void handlerCompleteFetchConfig() {}
    virtual void showTokenExpireView() {}

    // --- Dialogs
    void showAlertTypeSystem(const QString& message, Action callback = {}, const QString& title = {},
                             const QString& buttonTitle = {});
    virtual void showToast(const QString& message);
    virtual void showModalAlertV2(const AlertV2ViewData& data);
    void showModalInvalidData(const QString& title, const std::optional<QString>& content);
    void showModalTokenExpired(const QString& title, const std::optional<QString>& content);
    virtual void showMaintenanceServiceModal(const std::shared_ptr<ModalDelegate>& delegate);
    virtual void showModalFuncBeingDev();
    virtual void closeVCMissingRequiredData();
    void showModalNotedNapas(const QString& authCode, qint64 needAmount, Action onComplete);
    void showModalBalanceUpdating();
    void onModalClose() override;
    void onModalSubmit() override {}

    // --- Authorising a payment
    virtual void verifyPinModal(bool isVerifyWithPayment, const QString& errorMessage,
                                std::function<void(bool)> callback);
    virtual void verifyHDBankOTPModal(const QString& cardId,
                                      const std::optional<ResponseSupportBankList::BankData>& directBank,
                                      std::function<void(bool verified, std::any data)> callback);
    virtual void catchPasscodeError(const std::optional<AppError>& error, Action onSkipPasscode, Action onRePasscode,
                                    Action onStopPasscode, Action onNeedOtp);
    void requestFaceAuthPayment(std::function<void(bool success, bool cancelled)> callback);
    bool checkEnableBiometricPayment();
    void activeBiometricAfterPayment();

    // --- The PIN itself
    virtual void showSetPinModal(std::function<void(bool)> callback);
    virtual void checkHasPasscode(std::function<void(bool)> callback);
    virtual void showModalOTPForgotPasscode(std::function<void(bool verified, std::any data)> callback);
    virtual void showChangeForgotPinModal(std::function<void(bool)> callback);
    virtual void showChangePinModal(std::function<void(bool)> callback);

    // --- Identity check and camera
    virtual void showFlowKyc();
    virtual void nextProcessRequestCameraPermission(KycCameraScreenViewCameraType type);
    virtual void openAppSetting();
    virtual void onApprove() {}
    virtual void onDenied() {}

    // --- Looks, texts and taps
    void addNavigationBar(const std::shared_ptr<UIView>& container, HeaderBarType type = HeaderBarType::normal);
    void setTitle(const QString& title);
    void showBackButton(bool show);
    void showAvatar(bool show, const std::optional<QString>& url);
    void onRightButtonPress() override {}
    virtual void setupLanguage() {}
    void showLoading(bool show);
    void lockUI(bool lock = true);
    void dismissKeyBoard();
    void registerTapGesture(const std::shared_ptr<UIView>& mView, bool enable = true);
    virtual void onTapViewHandler(UIView& /* mView */) {}
    void clearBgView(UIView& mView);
    static QString timeString(qint64 seconds, bool isShowHour = false);
    double windowHeight() const { return windowSize.height(); }
    double windowWidth() const { return windowSize.width(); }

protected:
    std::shared_ptr<NavigationBarView> headerNavigationView;
    std::shared_ptr<TransactionHistoryNavigationBarView> headerTransactionHistoryNavigationView;

private:
    void navigateToNotification(const QString& payload);

    const QRectF windowSize;
    bool setupUIConfig = false;
};
