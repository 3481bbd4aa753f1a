#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "Features/Bases/Banks/BankGridView.h"
#include "Features/Bases/Screens/BaseViewController.h"

// What the operator says about transfers to banks: a text with the banks that they reach, or a web page.
class ServiceInfoViewController : public BaseViewController {
public:
    void viewDidLoad() override;

private:
    void setupBanks(bool isCached);
    void binData();
    void renderBody(const BaseAPIResponse::ResponseAppConfigTemplate& appTemplate);
    void showHTML(const QString& html);
    void showNoData(const std::optional<QString>& message = std::nullopt);
    void showWebPage(const QString& url);

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UIView> urlView{this, "urlView"};
    Outlet<UIScrollView> htmlScrollView{this, "htmlScrollView"};
    Outlet<UILabel> htmlLabel{this, "htmlLabel"};
    Outlet<UIView> bankView{this, "bankView"};
    Outlet<BankGridView> supportBankCollectionView{this, "supportBankCollectionView"};
};
