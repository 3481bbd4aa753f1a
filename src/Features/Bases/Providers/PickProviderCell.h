#pragma once

#include "Cores/Networking/API/Responses/ResponseBillProvider.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITableViewCell.h"

// "FIBER100 - 6 Tháng"
QString packageName(const ResponseMyBill::PackageList& package);

// The invoice icon, until the picture at that address has come.
void showProviderLogo(UIImageView& view, const QString& address);

// A provider, a package or a carrier to pick. A tap selects the row; a provider under maintenance takes none.
class PickProviderCell : public UITableViewCell {
public:
    // A child is indented, and borrows what it lacks from its parent.
    void setData(const ResponseBillProvider& parentProvider, const std::optional<ResponseBillProvider>& childProvider,
                 bool isLast = false, bool showProviderIcon = true);
    void setDataPackage(const ResponseMyBill::PackageList& package, bool isLast);
    void setDataIfTopupMobile(const TopupMobileDataProvider::TopupProvider& provider, bool isLast);

private:
    void show(const QString& name, bool isLast);
    void showLogo(const std::optional<QString>& url);
    void showArrow(const QString& image);
    void disableCell(bool disable);

    Outlet<UIView> rowView{this, "rowView"};
    Outlet<NSLayoutConstraint> consLeadingImage{this, "consLeadingImage"};
    Outlet<UIImageView> iconImage{this, "iconImage"};
    Outlet<UILabel> labelProvider{this, "labelProvider"};
    Outlet<UILabel> labelProviderDes{this, "labelProviderDes"};
    Outlet<UIImageView> imageExpand{this, "imageExpand"};
    Outlet<UIView> lineView{this, "lineView"};
};
