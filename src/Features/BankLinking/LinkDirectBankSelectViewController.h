#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Platform/UIKit/UICollectionView.h"

// The partner banks at which an account can be linked, each with its conditions.
class LinkDirectBankSelectViewController : public BaseViewController, public UICollectionViewDelegate {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void onModalSubmit() override;

private:
    void showBanks();
    void showModalIntroAddHDBank();

    qsizetype numberOfItems(UICollectionView&) override { return supportBanks.size(); }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView&, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView&, qsizetype item) override;
    void didSelectItemAt(UICollectionView&, qsizetype item) override;

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    QList<ResponseSupportBankList::BankData> supportBanks;
    ResponseSupportBankList::BankData currentBankSelected;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UICollectionView> directBankCollection{this, "directBankCollection"};
};
