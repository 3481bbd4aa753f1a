#pragma once

#include "Cores/Networking/API/Responses/BiometricInfo.h"
#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "Cores/Networking/API/Responses/ResponseForgotPasscode.h"
#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "Cores/Networking/API/Responses/ResponseProfile.h"
#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "HostFlow.h"
#include "Supports/Texts/Language.h"
#include "UserSession.h"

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

// The session behind the facade, reached from everywhere as `ZPay::shared()->language`: who is signed in
// (UserSession.h), the flow that the host has asked for (HostFlow.h), and what the kit has loaded.
class ZuvelaPay : public ViewControllerStateProtocol,
                  public std::enable_shared_from_this<ZuvelaPay>,
                  public UserSession {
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

    // --- The flow and the user
    std::shared_ptr<HostFlow> flow = std::make_shared<HostFlow>(); // never none
    // Ends the one that is open, and whose host then has its answer first. Without a callback no host waits: it has
    // asked for a page alone.
    HostFlow& beginFlow(HostFlow::Answer callBackEndFlow = nullptr);
    void beginPage(); // in the flow that is open, else in one of its own
    void onCloseController(const Dictionary& data) override { flow->onCloseController(data); }
    // Forgets the flow. Tokens, tenant, profile and what was loaded stay.
    void clearSession();

    // Of another user nothing stays: neither what was loaded for them nor their latest recipients.
    void signIn(const UserSession& user);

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
    std::optional<BaseAPIResponse::ResponseLinkBank> LINKED_BANK;
    std::optional<ResponseSupportBankList> SUPPORT_BANK;
    // The banks that accept interbank transfers, once the bank-transfer screens have loaded them.
    std::optional<QList<ResponseSupportBankList::BankData>> IBFT_BANKS;
    QString URL_PARTNER;
    QString versionApp;
    std::optional<ResponseForgotPasscode> TempRequestForgotPasscode;
    Observed<std::optional<ResponseProfile>> userProfile;
    std::shared_ptr<BiometricInfo> biometricInfo;
    Language language = Language::vi;
    std::function<void(std::any)> callBackWallet;
    std::function<void(std::any)> callBackPayment;
    QString currentSessionPhone;
    QString autoPhone;
    bool hasTouchId = false;

private:
    std::shared_ptr<NSManagedObjectContext> localDatabase;
};
