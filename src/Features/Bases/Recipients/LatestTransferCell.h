#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Supports/Controls/TapableLabel.h"
#include "Supports/Stores/LastestTransferModel.h"

// The latest recipients, four abreast: in a strip that scrolls sideways, or in a grid where the row is high enough.
class LatestTransferCell : public BaseTableViewCell, public UICollectionViewDelegate {
public:
    static constexpr double height = 165;

    std::function<void(qsizetype index)> contactSelected;
    std::function<void()> beneficiary; // the link to the saved beneficiaries was tapped

    void setupData(const QList<LastestTransferModel>& latestTransfers, bool showTransLate = true,
                   bool showBeneficiary = false, bool showSepartor = true);

    void awakeFromNib() override;
    void layoutSubviews() override;

    qsizetype numberOfItems(UICollectionView&) override { return latestTransfers.size(); }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& collection, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView&, qsizetype item) override;
    void didSelectItemAt(UICollectionView&, qsizetype item) override;

private:
    QList<LastestTransferModel> latestTransfers;

    Outlet<UICollectionView> accountCollectionView{this, "accountCollectionView"};
    Outlet<UILabel> transLateLabel{this, "transLateLabel"};
    Outlet<TapableLabel> beneficiaryLabel{this, "beneficiaryLabel"};
    Outlet<UIView> separatorView{this, "separatorView"};
};
