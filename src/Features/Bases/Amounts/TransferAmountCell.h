#pragma once

#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITextField.h"

// What an amount is for. The raw value is the title of its row.
enum class TransferType { transfer, withdraw, topup, payment, transferIBFT };
constexpr auto rawValues(TransferType) {
    return std::array{"Số tiền cần chuyển", "Số tiền cần rút", "Số tiền cần nạp", "payment", "transferIBFT"};
}

// An amount to type or to pick. The owner hears each new one and answers with the limits that apply:
//
//     cell->setupData(listAmount, TransferType::topup, amount);
//     cell->amountCallBack = weakly(this, [this, cell = cell.get()](qint64 amount) {
//         cell->updateLimit(amount, limits.min, limits.max);
//     });
class TransferAmountCell : public BaseTableViewCell, public UICollectionViewDelegate, public UITextFieldDelegate {
public:
    static constexpr double height = 230;

    // Without an amount, what was typed stays. Only a withdrawal looks at the balance.
    void setupData(const QList<qint64>& listAmount, TransferType type, qint64 amount = 0, qint64 balance = 0);
    void updateLimit(qint64 amount, qint64 minLimit, qint64 maxLimit);

    std::function<void(qint64 amount)> amountCallBack; // 0 for an empty field

    void awakeFromNib() override;

private:
    qsizetype numberOfItems(UICollectionView&) override { return listAmount.size(); }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView&, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView&, qsizetype item) override;
    void didSelectItemAt(UICollectionView&, qsizetype item) override;
    bool textFieldShouldChangeCharacters(UITextField*, const UITextRange&, const QString& replacement) override;

    void showAmount(qint64 amount);
    void highlight(qsizetype preset);
    void report(qint64 amount);
    void showMessage(const std::optional<QString>& message);
    std::optional<QString> objection(qint64 amount) const;

    QList<qint64> listAmount;
    qsizetype selectedAmount = -1;
    TransferType transferType = TransferType::topup;
    qint64 balance = 0;
    AmountLimits limits = AmountLimits::of(std::nullopt, TypeTransaction::TOPUP);

    Outlet<UILabel> lblAmountTitle{this, "lblAmountTitle"};
    Outlet<UILabel> lblAmountLimit{this, "lblAmountLimit"};
    Outlet<UITextField> amountTextField{this, "amountTextField"};
    Outlet<UICollectionView> certainAmountCollection{this, "certainAmountCollection"};
};
