#include "Features/Merchant/MerchantViewModel.h"

#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Payment/OrderPayment.h"
#include "Features/Bases/Payment/PaymentRequests.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<MerchantViewModel> registered;

namespace {

using Source = ListSof::BankData;
using String::da_co_loi_xay_ra_vui_long_thu_lai_sau;

ResponseMerchantSof failure(const std::optional<QString>& message) { return {false, message, {}}; }

AmountLimits limitsOf(const Source& source) { return AmountLimits::of(source, TypeTransaction::PAYMENT); }

BaseBankObjectValue forHost(const Source& source, qint64 amount) {
    const auto bank = source.supportBank().value_or(ResponseSupportBankList::BankData());
    const auto status = source.statusErrMess();
    return {
        .bankId = getString(source.bankId),
        .bankShortName = bank.bankShortName,
        .channelId = getString(source.channelId),
        .cardNumber = getString(source.cardNumber).replace('x', '*'),
        .cardNumber4lastDigit = source.last4Digits(),
        .bankToken = getString(source.bankToken),
        .active = source.active,
        .icon = bank.icon,
        .statusErrMess = status.isEmpty() ? getString(limitsOf(source).objection(amount)) : status,
    };
}

ResponseMerchantSof answer(const std::optional<QString>& body, qint64 amount) {
    auto sources = responseWith<QList<Source>>(getString(body));
    if (!sources) return failure(da_co_loi_xay_ra_vui_long_thu_lai_sau());
    sources->removeIf(isWallet);
    for (auto& source : *sources) source.active = source.active && limitsOf(source).admit(amount);
    std::ranges::stable_sort(*sources, std::greater(), [](const Source& source) {
        return std::tuple(source.activeSort(), source.directBankSort(), source.linkTime());
    });
    ResponseMerchantSof answer{true, JsonUtils::parse<ErrorResponse>(body)->errMessage.value_or("Success"), {}};
    for (const auto& source : *sources) answer.data.append(forHost(source, amount));
    return answer;
}

// What the host may pay from depends on the configuration's limits. Without it the defaults hold.
void updateConfiguration(std::function<void()> next) {
    auto& keychain = GlobalServices::keychainServices();
    if (ZPay::shared()->APP_CONFIG && keychain.isMasterDataCurrent(Const::Keychain::CONFIG_INFO)) return next();
    BaseViewModel::getAppConfig([&keychain, next = std::move(next)](const auto& configuration, const auto&) {
        if (configuration) keychain.setMasterDataInfo(Const::Keychain::CONFIG_INFO);
        next();
    });
}

}

void MerchantViewModel::getListSof(const QString& tenant, const QString& amount, MerchantSofLoader::Callback callback) {
    const auto loadSources = [=] {
        ApiService::ZPAY_LIST_SOF_PAYMENT(ListSof::Request{.tenant = tenant, .amount = amount})
            .request([=](const auto& body, const auto&) { callback(answer(body, toInt(amount))); });
    };
    // The bank list comes first: the sources take their names and pictures from there.
    const auto loadBanks = retained(this, [=, this] {
        getSupportBankList([=](const auto& banks, const std::optional<AppError>& error) {
            banks ? loadSources() : callback(failure(messageOf(error)));
        });
    });
    // It goes on without a configuration too, but never with the next user's cards.
    const auto goOn = forPresentUser(loadBanks, [=] { callback(failure(da_co_loi_xay_ra_vui_long_thu_lai_sau())); });
    // A flow that is open needs its profile, also when this question fails.
    refreshUserProfile([=](const auto& profile, const auto& error) {
        if (profile) return updateConfiguration(goOn);
        callback(failure(error ? error->errMessage : da_co_loi_xay_ra_vui_long_thu_lai_sau()));
    });
}

// --- The payment

MerchantPayment::RequestPaymentWithBank MerchantOrder::bankRequest() const {
    return {walletRequest, walletRequest.details, {payingBankOf(*bank)}};
}

void MerchantViewModel::doRequestMerchantPaymentWithEwallet(const MerchantOrder& order, const PaymentReply& reply) {
    sendFirstRequest(ApiService::MERCHANT_PAYMENT_WITH_EWALLET(order.walletRequest), reply);
}

void MerchantViewModel::doRequestMerchantPaymentWithBank(const MerchantOrder& order, const PaymentReply& reply) {
    sendFirstRequest(ApiService::MERCHANT_PAYMENT_WITH_BANK(order.bankRequest()), reply);
}

void MerchantViewModel::doMerchantPayWithFaceId(MerchantOrder order, const PaymentReply& reply) {
    order.walletRequest.auditNumber = auditGenerate();
    order.walletRequest.details.reset();
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        using namespace MerchantPayment;
        const auto& id = proof.requestID;
        if (!order.bank)
            return ApiService::BiometricZJPayment(proof.addedAs<RequestPaymentBiometric>(order.walletRequest), id);
        return ApiService::BiometricZJPaymentBank(proof.addedAs<RequestPaymentBankBiometric>(order.bankRequest()), id);
    });
}
