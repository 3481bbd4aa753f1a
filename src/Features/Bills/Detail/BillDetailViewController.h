/*
 * Declares a screen that is a small state machine over Page. One bill feeds all pages, and show()
 * is the single way to move between them, so that the visible views, the title, the button and the
 * labels change together.
 */
#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bills/BillViewController.h"
#include "Platform/UIKit/UIControl.h"

// The bill that it is handed, before it is paid. A renewable one has two pages: the choice of a package, and its
// detail.
class BillDetailViewController : public BillViewController {
public:
    void viewDidLoad() override;
    void onBackPress() override;
    void handlerError400() override {}

private:
    // NoBill is the state before the first show(), and it stays when there is neither a bill nor
    // maintenance. The button then just goes back.
    enum class Page { NoBill, Maintenance, NotDue, Detail, PackageChoice, PackageDetail };

    bool isUnderMaintenance() const;
    // Also called with the current page, to redraw it after bill has changed.
    void show(Page next);
    void showProvider();
    void showBill();
    void showPackage();
    void showRows(const std::array<std::pair<QString, QString>, 3>& rows);
    void showModalPickPackage();
    void onSubmit();

    ResponseMyBill bill; // with the chosen package; made of the service when there is no bill
    Page page = Page::NoBill;
    // Null until viewDidLoad() loads it, which must happen before the first show(), since that
    // sets its title.
    std::shared_ptr<CustomButtonView> buttonSubmit;

    Outlet<UIView> viewProvider{this, "viewProvider"};
    Outlet<UIImageView> imgViewNCC{this, "imgViewNCC"};
    Outlet<UILabel> labelNCC{this, "labelNCC"};
    Outlet<UILabel> labelChuThichNCC{this, "labelChuThichNCC"};

    Outlet<UIView> viewchiTietHoaDon{this, "viewchiTietHoaDon"};
    Outlet<UILabel> labelSoTienChiTiet{this, "labelSoTienChiTiet"};
    Outlet<UILabel> labelThanhToanChiTiet{this, "labelThanhToanChiTiet"};
    // The rows are shared: showBill() writes the customer's code, name and address, and
    // showPackage() puts the package, the months and the code in their place.
    Outlet<UILabel> rowTitles[3]{{this, "labelTitle1"}, {this, "labelTitle2"}, {this, "labelTitle3"}};
    Outlet<UILabel> rowValues[3]{{this, "labelValue1"}, {this, "labelValue2"}, {this, "labelValue3"}};
    Outlet<UIView> viewDes{this, "viewDes"};
    Outlet<UILabel> labelValueDesValue{this, "labelValueDesValue"};

    Outlet<UIView> viewChuaToiKy{this, "viewChuaToiKy"};
    Outlet<UILabel> labelCapNhatChuaToiKy{this, "labelCapNhatChuaToiKy"};
    Outlet<UILabel> labelValueMaKhachHangChuaToiKy{this, "labelValueMaKhachHangChuaToiKy"};
    Outlet<UIView> viewBaoTri{this, "viewBaoTri"};

    Outlet<UIView> viewExtend{this, "viewExtend"};
    Outlet<UILabel> labelExtendCustomerCode{this, "labelExtendCustomerCode"};
    Outlet<UIControl> packageRow{this, "packageRow"};
    Outlet<UILabel> labelExtendPakage{this, "labelExtendPakage"};
    Outlet<UILabel> labelExtendNote{this, "labelExtendNote"};
    Outlet<UILabel> labelExtendAmount{this, "labelExtendAmount"};

    Outlet<UIView> buttonButtonBox{this, "buttonButtonBox"};
};
