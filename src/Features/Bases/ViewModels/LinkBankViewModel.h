#pragma once

#include "Cores/Networking/API/Responses/ResponseCardIDDetail.h"
#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Responses/ResponseLinkHDBank.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// Banks and cards: what the user has linked, what can still be linked, and how. All lists are the session's own, as
// they stand at each call.
class LinkBankViewModel : public BaseViewModel {
public:
    using SupportedBank = ResponseSupportBankList::BankData;
    using LinkedCard = BaseAPIResponse::ResponseLinkBank::CardData;

    bool supportGlobalCard() const; // not called
    QList<SupportedBank> directLinkBank() const;
    qsizetype numberDirectBank() const { return directLinkBank().size(); } // not called
    QList<SupportedBank> napasBank() const; // linked through the card switch
    qsizetype numberNapasBank() const { return napasBank().size(); } // not called
    std::optional<SupportedBank> visaCard() const;
    std::optional<SupportedBank> mastercard() const;
    std::optional<SupportedBank> jcbCard() const;

    bool hasLinkCard() const;
    bool hasLinkDirectBank() const { return !directBankLinked().isEmpty(); } // not called
    QList<LinkedCard> directBankLinked() const;
    QList<LinkedCard> linkCard() const;
    qsizetype countLinkedCard() const { return linkCard().size(); }

    // Finds the banks that match a typed text and are not linked yet.
    void doSearchBank(const QString& key);
    QList<SupportedBank> foundSearchBank;

    void getLinkCardDetail(const LinkedCard& card, Callback<ResponseCardIDDetail> callback, Hook onStart = {},
                           Hook onComplete = {});
    // The answer tells in `withOtp` whether the bank asks for an OTP.
    void linkHDBank(const RequestLinkHDBank& request, Callback<ResponseLinkHDBank> callback, Hook onStart = {},
                    Hook onComplete = {});
    // The page on which a card of the card switch is linked. `params` has "bankId" and "bankShortName", and when the
    // kit takes the card's data itself, "cardNumber", "issueDate" and "fullName".
    void getWebLinkBankNormal(const QMap<QString, QString>& params, Callback<ResponseLinkComesticBank> callback,
                              Hook onStart = {}, Hook onComplete = {});
    void unlinkCard(const QString& cardId, const QString& bankID, MessageCallback callback);
};
