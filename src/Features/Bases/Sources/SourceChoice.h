#pragma once

#include "Features/Bases/Sources/Pickers/SourcePickerInput.h"
#include "Features/Bases/Sources/SofCellDelegate.h"

// What a payment is paid with: the wallet, a linked bank or card, or the airline's points. It proposes a bank, says why
// a source can't pay the amount, and takes what the picker reports. It has no view: SofView and SofCell show it.
class SourceChoice : public NSObject, public SourcePickerInput {
public:
    using Source = ListSof::BankData;
    using Dictionary = ViewControllerStateProtocol::Dictionary;

    std::weak_ptr<SofCellDelegate> delegate; // hears of every choice
    std::function<void()> onPick;            // of the user, or in place of a wallet that can't pay
    std::function<void()> onChange;          // by a report: who shows the choice shows it anew
    std::function<void()> onTopup;           // after one from the picker that may have changed the balance

    void setSources(const QList<Source>& sources); // those that can pay the amount come first
    void loadPoints();                             // asks what the amount costs in points, and offers them

    void choose(const std::any& source); // a Source, a PointsPrice::Quote, or nothing for the wallet
    void proposeBank();                  // in place of the wallet, if that is chosen and can't pay
    std::optional<QString> obstacle() const;
    bool isWalletChosen() const { return showZPWallet && !selectedCard && !selectedSubBalance; }

    bool mayChange() const; // not before the balance is known, nor without a bank that takes the withdrawal
    bool hasPicker() const; // without a bank, only a transfer and a payment have
    SourcePickerInput pickerInput();
    void onCloseController(const Dictionary& data); // of the picker, and of the screens behind it

private:
    void pick(const std::any& source);
    void topupEnded(TransactionStatus status);
    bool passOn(const Dictionary& data, const char* flag) const;
};
