#include "Features/BankTransfer/TransferBankViewModel.h"

#include "Cores/Networking/ApiCallbacks.h"
#include "Features/Bases/Payment/PaymentRequests.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Supports/Extensions/String+Search.h"
#include "Supports/Stores/KeychainServices.h"
#include "ZuvelaPay.h"

#include <QUuid>

using namespace TransferIBFT;
using Bank = TransferBankViewModel::Bank;

static bool matchesAny(const QStringList& names, const QString& key) {
    return std::ranges::any_of(names, [&](const QString& name) { return !search(name, key).isEmpty(); });
}

static auto doneFor(BaseViewModel::DoneCallback callback) {
    return [callback](const auto& body, const auto& error) { callback(hasSucceeded(body, error), error); };
}

// --- Banks

std::optional<QList<Bank>> TransferBankViewModel::currentBanks() {
    const bool isCurrent = KeychainServices().isMasterDataCurrent(Const::Keychain::BANK_IBFT_INFO);
    return isCurrent ? ZPay::shared()->IBFT_BANKS : std::nullopt;
}

void TransferBankViewModel::refreshBanks(Callback<QList<Bank>> callback) {
    fetchIBFTBankInfo([callback](const auto& banks, const auto& error) {
        if (banks) KeychainServices().setMasterDataInfo(Const::Keychain::BANK_IBFT_INFO);
        callback(banks, error);
    });
}

QList<Bank> TransferBankViewModel::doSearchBank(const QString& key) {
    auto banks = ZPay::shared()->IBFT_BANKS.value_or(QList<Bank>());
    banks.removeIf([&](const Bank& bank) {
        return !matchesAny({bank.bankName, bank.bankID, bank.bankShortName, bank.bankNameEn.value_or("")}, key);
    });
    return banks;
}

QList<Bank> TransferBankViewModel::directLinkBank() {
    const auto& kit = ZPay::shared();
    auto banks = kit->SUPPORT_BANK ? kit->SUPPORT_BANK->bankList : QList<Bank>();
    banks.removeIf([&](const Bank& bank) { return bank.connectType != "DIRECT" || bank.bankID == kit->HDBankID; });
    return banks;
}

void TransferBankViewModel::getListSof(Callback<QList<ListSof::BankData>> callback, Hook onStart, Hook onComplete) {
    const auto withoutWallets = [callback](auto sources, const auto& error) {
        if (sources) {
            sources->removeIf(isOwnBalance);
            std::ranges::stable_sort(*sources, std::greater(), &ListSof::BankData::activeSort);
        }
        callback(sources, error);
    };
    ApiService::ZPAY_LIST_SOF_PAYMENT(ListSof::Request{.service = "CASHIN"})
        .request(dataFor<QList<ListSof::BankData>>(withoutWallets), onStart, onComplete);
}

// --- Recipients

void TransferBankViewModel::getListBeneficiaryBank(Callback<QList<Beneficiary>> callback) {
    ApiService::Beneficiary_Bank().request(
        dataFor<QList<Beneficiary>>(retained(this, [this, callback](const auto& list, const auto& error) {
            if (list) beneficiaryBank = *list;
            callback(list, error);
        })));
}

QList<BeneficiaryBank> TransferBankViewModel::doSearchBeneficiaryBank(const QString& key) const {
    auto found = beneficiaryBank;
    found.removeIf([&](const Beneficiary& saved) { return !matchesAny({saved.fullname, saved.name}, key); });
    return found;
}

void TransferBankViewModel::removeBeneficiaryBank(const QString& id, DoneCallback callback) {
    ApiService::Remove_Beneficiary_Bank(RequestRemoveBeneficiaryBank{id}).requestRawBody(doneFor(callback));
}

void TransferBankViewModel::inquiryAccount(const QString& bankCode, const QString& paymentNo,
                                           Callback<ReponseInquiry> callback) {
    ApiService::transfer_IBFT_inquiry(RequestInquiry{paymentNo, bankCode})
        .requestRawBody(dataFor<ReponseInquiry>(callback));
}

void TransferBankViewModel::checkAlreadyLink(const TransferIBFTData& recipient, DoneCallback callback) {
    const auto& number = recipient.cardNumber;
    const QString masked = number.size() < 10 ? number : number.left(6) + "xxxxxx" + number.right(4);
    ApiService::ibft_bank_linked(RequestAlreadyLinked{masked, recipient.cardHolder, recipient.bankInfo.bankID})
        .requestRawBody(doneFor(callback));
}

// --- The payment

static RequestIBFTTransfer requestFor(const TransferIBFTData& data, const TransferBankViewModel::Source& source) {
    RequestIBFTTransfer request{.auditNumber = StringUtils::auditGenerate(),
                                .paymentNo = data.cardNumber,
                                .bankCode = data.bankCode,
                                .amount = data.amount,
                                .content = data.note,
                                .fullName = data.cardHolder,
                                .saveName = data.saveName,
                                .details = {data.bankShortName}};
    if (source)
        request.method = {{.bankId = source->bankId.value_or(""),
                           .token = source->bankToken.value_or(""),
                           .cardNumber = source->cardNumber.value_or(""),
                           .channelId = source->channelId.value_or("")}};
    return request;
}

void TransferBankViewModel::doRequestIBFTTransferWithPIN(const TransferIBFTData& data, const Source& withBank,
                                                         PaymentReply reply) {
    const auto requestID = QUuid::createUuid().toString(QUuid::WithoutBraces);
    sendFirstRequest(ApiService::transfer_ibft(requestFor(data, withBank), requestID), reply);
}

void TransferBankViewModel::doTransferWithFaceId(const TransferIBFTData& data, const Source& withBank,
                                                 PaymentReply reply) {
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        return ApiService::transfer_ibft(proof.added(requestFor(data, withBank)), proof.requestID);
    });
}
