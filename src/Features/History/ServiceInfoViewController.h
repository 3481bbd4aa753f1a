#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UICollectionView.h"

// What the operator says about transfers to banks: a text with the banks that they reach, or a web page.
class ServiceInfoViewController : public BaseViewController, public UICollectionViewDelegate {
public:
    void viewDidLoad() override;

    qsizetype numberOfItems(UICollectionView&) override { return banks.size(); }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& grid, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView& grid, qsizetype) override;

private:
    void setupBanks(bool isCached);
    void binData();
    void renderBody(const BaseAPIResponse::ResponseAppConfigTemplate& appTemplate);
    void showHTML(const QString& html);
    void showNoData(const std::optional<QString>& message = std::nullopt);
    void showWebPage(const QString& url);

    QList<ResponseSupportBankList::BankData> banks;

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UIView> urlView{this, "urlView"};
    Outlet<UIScrollView> htmlScrollView{this, "htmlScrollView"};
    Outlet<UILabel> htmlLabel{this, "htmlLabel"};
    Outlet<UIView> bankView{this, "bankView"};
    Outlet<UICollectionView> supportBankCollectionView{this, "supportBankCollectionView"};
};
