#pragma once

#include "Cores/Networking/API/Responses/BiometricInfo.h"
#include "Cores/Networking/API/Responses/ResponseAccountBalance.h"
#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "Cores/Networking/API/Responses/ResponseForgotPasscode.h"
#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "Cores/Networking/API/Responses/ResponseProfile.h"
#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Supports/Router/RouteExport.h"
#include "Supports/Router/ViewControllerStateProtocol.h"
#include "Supports/Texts/Language.h"
#include "ZuvelaPaySDK/ZPay.h"

#include <variant>

// A value whose every assignment runs `didSet`. Changes in place go through `edit`.
template <class T> class Observed {
public:
    Observed& operator=(T value) {
        current = std::move(value);
        if (didSet) didSet();
        return *this;
    }
    void edit(const std::function<void(T&)>& change) {
        change(current);
        if (didSet) didSet();
    }
    operator const T&() const { return current; }
    const T& value() const { return current; }
    explicit operator bool() const { return bool(current); }
    const auto* operator->() const { return current.operator->(); }
    const auto& operator*() const { return *current; }

    std::function<void()> didSet;

private:
    T current;
};

class ModalDelegate;
class NSManagedObjectContext;
class PermissionModalDelegate;
class UIImage;
class URL;
struct ModalData;
struct PermissionModalData;

// The session behind the facade: what the host handed over, what the kit has loaded, and the flags that the end of a
// flow reports. Reached from everywhere as `ZPay::shared()->language`.
class ZuvelaPay : public ViewControllerStateProtocol, public std::enable_shared_from_this<ZuvelaPay> {
public:
    using Delegate = std::weak_ptr<ViewControllerStateProtocol>;
    using Action = std::function<void()>;

    ZuvelaPay();
    ZuvelaPay(const ZuvelaPay&) = delete;

    // Every access to `ZPay::shared()` takes the stored token anew.
    void loadToken();
    bool isLogged() const { return BEAR_TOKEN && !BEAR_TOKEN->isEmpty(); }

    // Also tells which kind of biometry it is, in `hasTouchId`.
    bool isSupportFaceId();

    // The PIN last typed goes in as it is and comes out as the proof that the back end checks.
    QString TempEnterPASSCODE() const;
    void setTempEnterPASSCODE(const QString& pin) { typedPIN = pin; }

    // The database of the notification inbox, opened at its first use.
    NSManagedObjectContext& persistentContainer();

    // The supported banks without the card schemes, directly linked ones first; and all of them.
    QList<ResponseSupportBankList::BankData> supportBanks() const;
    QList<ResponseSupportBankList::BankData> allBank() const;

    // Searches of what the session holds at the moment. Bank ids of the catalogue count exactly, the others without
    // regard to case.
    std::optional<ResponseSupportBankList::BankData> getSupportBank(const QString& bankId,
                                                                    const QString& bankShortName = {}) const;
    std::optional<ResponseSupportBankList::BankData> getHDBank() const;
    std::optional<BaseAPIResponse::ResponseLinkBank::CardData> getLinkedBank(const QString& bankId) const;
    std::optional<BaseAPIResponse::ResponseLinkBank::CardData> getLinkedDirectBank() const;
    std::optional<QString> getServiceIconUrl(const QString& serviceName) const;
    qsizetype getTopBannerCount() const;
    qsizetype getCenterBannerCount() const;
    // The ticket screen for the current support context.
    std::optional<ResponseAppConfig::TicketSupportScreen> getSupportTicketScreen() const;
    // The wallet's link with the host app's partner.
    std::optional<ResponseProfile::Partner> getPartner() const;

    // --- Flows: from an entry point of `ZPay` until the start-up screen reports "exitSDK"
    void beginFlow();
    void endFlow() { isOver = true; } // its first screen closes
    // Which flow it is, while it lasts. After its end the kit opens nothing until the host asks again.
    std::optional<int> currentFlow() const { return isOver ? std::nullopt : std::optional(flow); }
    void beginPage(); // the host asks for one page, maybe between two flows
    // What the host learns at the end: the flags from `isInValidData` to `isEndFlowForNoti`, in their order.
    using FlowResult = std::tuple<bool, int, bool, bool, bool, bool>;
    FlowResult flowResult() const;
    void setFlowResult(const FlowResult& result);
    void onCloseController(const Dictionary& data) override;
    // Forgets what belongs to one flow. Tokens, tenant, profile and what was loaded stay.
    void clearSession();
    bool isFlowOpen() const { return isInFlow; }

    // --- The host's session
    void takeToken(const std::optional<QString>& token);
    // Another user's latest recipients go, and the banks loaded for them if asked.
    void takePhone(const QString& phone, bool forgetsBanks = false);

    // --- Screens, each over whatever is on top. Where nothing is, nothing happens
    void showVC(const QString& className, std::any data, Delegate delegate, bool animation = true);
    void showModal(const ModalData& modalData, std::weak_ptr<ModalDelegate> delegate);
    void showPermissionModal(const PermissionModalData& data, std::weak_ptr<PermissionModalDelegate> delegate);
    void showTermAndCondition();
    // Calls back when the user has shared the link or picture, not when they cancelled.
    void showShareAction(const std::variant<URL, UIImage>& shareItem, Action callBack);
    void showHomeWallet(); // the start-up screen, which opens the flow that the host asked for
    void showTransferVC(const std::any& data, Delegate delegate);
    void showCashInVC(std::any data, Delegate delegate);
    void showCashOutVC(const std::any& data, Delegate delegate);
    void xqaPayment(std::any data);
    void showAutoPhone(const QString& phone, const QString& pass);
    void showQRInfo();
    void showEkycStart();
    void showManageCard();
    void showCardInfo();
    void showUserDetail();

    // --- What the host handed over and what the kit has loaded
    qint64 minTopupLimit = 10000;
    qint64 maxTopupLimit = 5000000;
    QMap<QString, QList<std::any>> mapProvider;
    QString autoQRCode;
    bool isUsingLivenessCheck = false;
    bool isVerifyWithPayment = false;
    Observed<std::optional<ResponseAppConfig>> APP_CONFIG;
    std::optional<BaseAPIResponse::ResponseAppConfigTemplate> APP_CONFIG_TEMPLATE;
    QString HDBankID = "HDB";
    QString moneyNeedAddBank = "10,000";
    QString primaryThemeColor = "EE3124";
    QString primaryBackgroundColor = "EE3124";
    QString secondBackgroundColor = "FFFFFF";
    QString primaryButtonBackgroundColor = "EE3124";
    QString secondButtonBackgroundColor = "FFFFFF";
    QString primaryButtonTextColor = "FFFFFF";
    QString secondButtonTextColor = "333333";
    QString primaryTextColor = "333333";
    QString secondTextColor = "797284";
    QString primaryBorderColor = "EAE8EF";
    QString secondBorderColor = "EAE8EF";
    const QString unit = "đ";
    std::optional<ResponseAccountBalance> BALANCE;
    std::optional<ResponseAccountBalance> SUB_BALANCE;
    std::optional<BaseAPIResponse::ResponseLinkBank> LINKED_BANK;
    std::optional<ResponseSupportBankList> SUPPORT_BANK;
    // The banks that accept interbank transfers, once the bank-transfer screens have loaded them.
    std::optional<QList<ResponseSupportBankList::BankData>> IBFT_BANKS;
    std::optional<QString> BEAR_TOKEN;
    std::optional<QString> CLIENT_KEY;
    std::optional<QString> TENANT_ID;
    QString TempEnterOTP;
    QString URL_PARTNER;
    QString versionApp;
    std::optional<QString> notiPayloadFromAppInit;
    std::optional<ResponseForgotPasscode> TempRequestForgotPasscode;
    Observed<std::optional<ResponseProfile>> userProfile;
    std::shared_ptr<BiometricInfo> biometricInfo;
    Language language = Language::vi;
    bool isFirstTimeOpen = true;
    bool isPaymentXQPending = false;
    std::optional<QMap<QString, std::any>> paymentInfo;
    bool isMoreTopup = false;
    std::function<void(std::any)> callBackWallet;
    std::function<void(std::any)> callBackPayment;
    std::function<void(std::any)> callBackEndFlow;
    QString currentSessionPhone;
    bool isInValidData = false;
    int transactionStatus = 2;
    bool isBackFromHomePage = false;
    bool isFlowComplete = false;
    bool isTokenExpired = false;
    bool isEndFlowForNoti = false;
    RouteExport exportRouter = RouteExport::OTHER;
    QString supportRouter = "OTHER";
    bool qrCameraStartUp = false;
    QString autoPhone;
    QString autoPass;
    bool hasTouchId = false;

private:
    void leave();
    void dismiss(Action onComplete);

    int flow = 0; // counts the entry points
    bool isInFlow = false;
    bool isOver = false;
    bool hasLeft = false; // since the start-up screen was last opened
    QString typedPIN;
    std::shared_ptr<NSManagedObjectContext> localDatabase;
};
