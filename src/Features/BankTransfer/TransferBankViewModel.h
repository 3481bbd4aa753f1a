#pragma once

#include "Cores/Networking/API/Requests/TransferIBFT.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/TransferIBFTData.h"
#include "Features/Bases/Payment/PaymentAnswer.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// The back end's part in a transfer to a bank. Only the banks are shared between screens: the session keeps them.
class TransferBankViewModel : public BaseViewModel {
public:
    using Bank = ResponseSupportBankList::BankData;
    using Beneficiary = TransferIBFT::BeneficiaryBank;
    using Source = std::optional<ListSof::BankData>; // none: the wallet

    // --- Banks
    static std::optional<QList<Bank>> currentBanks(); // those of the session, unless they are out of date
    void refreshBanks(Callback<QList<Bank>> callback);
    static QList<Bank> doSearchBank(const QString& key);
    static QList<Bank> directLinkBank(); // of the catalogue for linking, without the partner bank; not called
    void getListSof(Callback<QList<ListSof::BankData>> callback, Hook onStart = {}, Hook onComplete = {}); // not called

    // --- Recipients
    void getListBeneficiaryBank(Callback<QList<Beneficiary>> callback);
    QList<Beneficiary> doSearchBeneficiaryBank(const QString& key) const; // among those that were fetched last
    void removeBeneficiaryBank(const QString& id, DoneCallback callback);
    void inquiryAccount(const QString& bankCode, const QString& paymentNo,
                        Callback<TransferIBFT::ReponseInquiry> callback);
    // Done: this account is linked to the user's wallet. Its number goes out masked.
    void checkAlreadyLink(const TransferIBFTData& recipient, DoneCallback callback);

    // --- The two requests of the payment
    void doRequestIBFTTransferWithPIN(const TransferIBFTData& data, const Source& withBank, PaymentReply reply);
    void doTransferWithFaceId(const TransferIBFTData& data, const Source& withBank, PaymentReply reply);

private:
    QList<Beneficiary> beneficiaryBank;
};
