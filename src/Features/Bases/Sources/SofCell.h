#pragma once

#include "Cores/Networking/API/Responses/TypeTransaction.h"
#include "Features/Bases/Sources/SofCellDelegate.h"
#include "Features/Bases/Sources/SourceLine.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Controls/TapableLabel.h"

// The row that says what a transfer, top-up or withdrawal is paid with, and lets the user pick another source. The
// choice lives in the cell. Filling it may already choose a bank, so whoever wants to hear of that listens first:
//
//     const auto cell = table.dequeueReusableCell<SofCell>();
//     cell->delegate = shared(this);
//     cell->onTopup = weakly(this, [this] { ... });
//     cell->setupData(banks, total, true, true, TypeTransaction::TRANSFER);
class SofCell : public BaseTableViewCell, public ViewControllerStateProtocol {
public:
    using Source = ListSof::BankData;

    static constexpr double height = 120;

    std::weak_ptr<SofCellDelegate> delegate;
    qint64 fee = 0; // that the wallet pays on top of the amount
    // The newly chosen source; none for the wallet, and when the user wants another source but there is none.
    std::function<void(const std::optional<Source>&)> selectedBankCallBack;
    std::function<void()> onTopup; // after one from the picker that may have changed the balance
    // While the sources are loaded for another amount, and why they didn't come.
    std::function<void(bool)> showLoading;
    std::function<void(const QString&)> showErrorSof;

    // With the wallet, a chosen bank stays, and the wallet gives way to one only when it can't pay. Without it, every
    // call chooses the best of the banks anew.
    void setupData(const QList<Source>& listBank, qint64 needAmount, bool showZPWallet, bool showLinkBank,
                   TypeTransaction cellType);
    // Chooses the first source of that bank, if there is one.
    void setupSingleData(const QList<Source>& listBank, const QString& bankId, qint64 needAmount, bool showZPWallet,
                         bool showLinkBank, TypeTransaction cellType);
    void updateAmount(qint64 amount);

    void awakeFromNib() override;
    void onCloseController(const Dictionary& data) override;

private:
    void store(const QList<Source>& banks, qint64 amount, bool showZPWallet, bool showLinkBank, TypeTransaction type);
    void sortBank(const QList<Source>& banks);
    void updateViewWithWallet();
    void proposeAccount(const Source& bank);
    void choose(const std::optional<Source>& bank);
    void checkSelectedBank();
    void checkWallet();
    std::optional<QString> limitObjection(const std::optional<Source>& bank) const;
    void updateChangeLink();
    void changeSource();
    void sourcesLoaded(const std::any& answer);
    void showPaymentTypeSelector();
    void picked(const std::any& card);
    void topupEnded(TransactionStatus status);

    QList<Source> listBank;
    std::optional<Source> selectedBank; // none: the wallet, or nothing yet
    bool showZPWallet = false;
    bool showLinkBank = true;
    qint64 needAmount = 0;
    qint64 oldNeedAmount = 0; // that the sources were last asked for
    TypeTransaction cellType = TypeTransaction::TOPUP;

    Outlet<TapableLabel> labelChangePaymentType{this, "labelChangePaymentType"};
    Outlet<SourceLine> sourceLine{this, "sourceLine"};
};
