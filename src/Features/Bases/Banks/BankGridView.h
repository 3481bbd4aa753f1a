#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Platform/UIKit/UICollectionView.h"

// Banks as tiles, four in a row.
class BankGridView : public UICollectionView, public UICollectionViewDelegate {
public:
    using Bank = ResponseSupportBankList::BankData;
    using Selection = std::function<void(const Bank&)>;

    bool offersInactive = false; // they are dimmed all the same

    // To choose from, if they are active. Without `bankSelected` they are only shown, all alike.
    void setBanks(const QList<Bank>& banks, Selection bankSelected = nullptr);

    void awakeFromNib() override;

private:
    qsizetype numberOfItems(UICollectionView&) override { return banks.size(); }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView&, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView&, qsizetype item) override;
    void didSelectItemAt(UICollectionView&, qsizetype item) override;

    QList<Bank> banks;
    Selection bankSelected;
};
