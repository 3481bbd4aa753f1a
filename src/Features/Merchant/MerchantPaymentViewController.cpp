#include "Features/Merchant/MerchantPaymentViewController.h"

#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Linking/LinkBankNotice.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Payment/OrderPayment.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<MerchantPaymentViewController> registered;

void MerchantPaymentViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    const auto naviView = loadView<NavigationBarView>();
    naviView->addToParentView(*naviBox, {.title = String::xac_nhan_giao_dich()}, shared(this));
    naviView->showUnderline(false);
    loadView<CustomButtonView>()->addToParent(*buttonBox, String::thanh_toan(), weakly(this, [this] { doPayment(); }));
    appInit();
}

// --- The order

void MerchantPaymentViewController::appInit() {
    if (!ZPay::shared()->isLogged()) return;
    if (const auto& profile = ZPay::shared()->userProfile) return checkIdentity(*profile);
    showLoading(true);
    const auto loaded = [this](const auto& profile, const auto& error) {
        showLoading(false);
        if (signalNoti || isLeftToTheKit(error)) return;
        profile ? checkIdentity(*profile) : showModalTokenInvalid();
    };
    merchantViewModel->getUserProfile(whileOpen(loaded));
}

void MerchantPaymentViewController::checkIdentity(const ResponseProfile& profile) {
    if (!profile.kyc) return showModalTokenInvalid(String::kyc_invalid());
    dimBackground->setHidden(true);
    bindPartnerData(profile.linkBank);
}

static std::optional<QString> objectionTo(const std::optional<qint64>& amount) {
    const auto invalid = [](const QString& detail) { return addTextParam(String::invalidDataContent(), detail); };
    if (!amount) return invalid(" (amount)");
    if (*amount < 0) return invalid(QString(" (amount %1)").arg(*amount));
    if (*amount > Config::maxPaymentLimit()) return String::so_tien_vuot_qua_han_muc_giao_dich();
    return std::nullopt;
}

static ListSof::BankData sourceOf(const BaseBankObjectValue& bank) {
    return {.bankId = bank.bankId,
            .channelId = bank.channelId,
            .cardNumber = bank.cardNumber,
            .bankToken = bank.bankToken,
            .active = bank.active,
            .bankShortName = bank.bankShortName};
}

void MerchantPaymentViewController::bindPartnerData(bool linkBank) {
    const auto& info = ZPay::shared()->flow->paymentInfo;
    if (!info) return showModalTokenInvalid();
    const auto amount = value<qint64>(*info, "amount");
    if (const auto objection = objectionTo(amount)) return showModalTokenInvalid(objection);
    amounLabel->setText(money(*amount));
    paymentView->setHidden(false);
    if (!linkBank) return showModalNoticeLinkBank(*this, *amount);

    const auto bank = inputAs<BaseBankObjectValue>();
    if (bank && bank->bankId.isEmpty()) return showModalTokenInvalid();
    sofLabel->setText(bank ? bank->bankShortName + " ****" + bank->cardNumber4lastDigit : String::vi_zuvela_pay());
    order = {{{.auditNumber = BaseViewModel::auditGenerate(),
               .amount = *amount,
               .orderId = getString(value<QString>(*info, "orderId"))},
              {{String::payForTitle() + ' ' + getString(ZPay::shared()->TENANT_ID)}}},
             bank ? std::optional(sourceOf(*bank)) : std::nullopt};
    if (!bank || !ZPay::shared()->supportBanks().isEmpty()) return doPayment();
    showLoading(true); // the bank's limits come with the list of banks
    SupportedBanks::load(whileOpen([this](const auto& error) {
        showLoading(false);
        if (!signalNoti && !isLeftToTheKit(error)) doPayment();
    }));
}

void MerchantPaymentViewController::showModalTokenInvalid(const std::optional<QString>& content) {
    showLastNotice(ModalType::tokenInvalid, std::nullopt, content);
}

// --- The payment

void MerchantPaymentViewController::doPayment() {
    if (!order) return;
    const auto amount = order->walletRequest.amount;
    const auto card = cardOf(order->bank);
    pay({
        .record = {"PAYMENT", String::thanh_toan(), amount},
        .order = Payment::Order::SameCode,
        .card = card,
        .mayStart =
            [=, this] {
                paymentView->setHidden(true);
                return checkPaymentLimits(*this, amount, order->bank);
            },
        .askForCode =
            [this](auto reply) {
                order->bank ? merchantViewModel->doRequestMerchantPaymentWithBank(*order, reply)
                            : merchantViewModel->doRequestMerchantPaymentWithEwallet(*order, reply);
            },
        .note = noteFor(card, amount),
        .payWithFaceId = [this](auto reply) { merchantViewModel->doMerchantPayWithFaceId(*order, reply); },
        .fillOtpSheet =
            [this](HDBankOTPInputView& input) {
                input.type = HDBankOTPInputView::OTPType::Payment;
                input.requestPaymentHD = order->bankRequest();
            },
        .page = AddLinkBankWebData{.webviewTransactionType = WebviewTransactionType::paymentZJ},
        .onStay = [this] { paymentView->setHidden(false); },
    });
}

// --- What sheets and other screens report

void MerchantPaymentViewController::onModalClose() {
    BaseViewController::onModalClose();
    if (modalFrom == ModalType::merchantLinkBank) exitSDK();
}

void MerchantPaymentViewController::onCloseController(const Dictionary& data) {
    if (value<bool>(data, Report::exitSDK).has_value()) return exitSDK();
    PayingViewController::onCloseController(data);
    const bool isSessionOver = value<bool>(data, Report::popTopHomeTokenExprire).has_value();
    if (!isSessionOver && value<bool>(data, Report::isDataInvalid) == true) showModalTokenInvalid();
}
