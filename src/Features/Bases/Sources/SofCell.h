#pragma once

#include "Features/Bases/Sources/SourceChoice.h"
#include "Features/Bases/Sources/SourceLine.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Supports/Controls/TapableLabel.h"

// The source of funds of a transfer, top-up or withdrawal, as a row. Filling it may already choose a bank, so whoever
// wants to hear of that listens first:
//
//     const auto cell = table.dequeueReusableCell<SofCell>();
//     cell->delegate = shared(this);
//     cell->onTopup = weakly(this, [this] { ... });
//     cell->setupData(banks, total, true, true, TypeTransaction::TRANSFER);
class SofCell : public BaseTableViewCell, public ViewControllerStateProtocol {
public:
    using Source = SourceChoice::Source;

    static constexpr double height = 120;

    const std::shared_ptr<SourceChoice> choice = std::make_shared<SourceChoice>();
    std::weak_ptr<SofCellDelegate>& delegate = choice->delegate;
    std::function<void()>& onTopup = choice->onTopup;
    qint64& fee = choice->fee;
    // The newly chosen source; none for the wallet, and when the user wants another source but there is none.
    std::function<void(const std::optional<Source>&)> selectedBankCallBack;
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
    void updateAmount(qint64 amount); // no screen changes it after the fill

    void awakeFromNib() override;
    void onCloseController(const Dictionary& data) override { choice->onCloseController(data); }

private:
    void store(const QList<Source>& banks, qint64 amount, bool showZPWallet, bool showLinkBank, TypeTransaction type);
    void updateView();
    void changeSource();
    void sourcesLoaded(const std::any& answer);
    void showPaymentTypeSelector();

    qint64 oldNeedAmount = 0; // that the sources were last asked for

    Outlet<TapableLabel> labelChangePaymentType{this, "labelChangePaymentType"};
    Outlet<SourceLine> sourceLine{this, "sourceLine"};
};
