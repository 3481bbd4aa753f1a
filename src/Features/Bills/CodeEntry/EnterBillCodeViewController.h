/*
 * Declares a screen that works on one copy of the service, order. The small helpers derive their
 * answers from order and from the text field on each call instead of keeping them, so a change to
 * either shows at the next call.
 */
#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bills/BillViewController.h"
#include "Platform/UIKit/UITextField.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"

// Shows the provider of a service, takes the customer code and looks the bill up.
class EnterBillCodeViewController : public BillViewController, public UITextFieldDelegate {
public:
    void viewDidLoad() override;
    void onTapViewHandler(UIView& mView) override;
    void onCloseController(const Dictionary& data) override;
    void handlerError400() override {} // the look-up has its own alert

private:
    using Provider = ResponseBillProvider;

    // Looked up by the service code in order, so it means something only once order has been
    // filled from the input.
    bool canChangeProvider() const { return UtilitiesDashBoard::of(order.service).canChangeProvider; }
    // Only the ends are trimmed: " AB 12 " gives "AB 12", and a field of blanks gives an empty
    // code.
    QString typedCode() const { return tfInputMaKH->text().trimmed(); }

    void getProvider();
    void updateUI();
    void showProviderRow();
    void showChildRow();
    void showSample();

    void changeProvider();
    void takeProvider(const Provider& provider);
    void takeChild(const std::optional<Provider>& child);
    // The choice arrives through onPick and not as a return value, so code after the call can't
    // count on one.
    void pickFrom(const QList<Provider>& providers, std::function<void(const Provider&)> onPick);

    bool textFieldShouldReturn(UITextField*) override;
    void checkCanSubmit();
    void getBill();

    ResponseAppConfig::Service order; // the input, with what the user has chosen since
    // Null until it is assigned, unlike the outlets below, which are bound by name.
    std::shared_ptr<CustomButtonView> buttonSubmit;

    Outlet<UIView> viewProvider{this, "viewProvider"};
    Outlet<UIImageView> imgViewNCC{this, "imgViewNCC"};
    Outlet<UILabel> labelNCC{this, "labelNCC"};
    Outlet<UILabel> labelChuThichNCC{this, "labelChuThichNCC"};
    Outlet<UIImageView> imgIconRightParentProvider{this, "imgIconRightParentProvider"};
    Outlet<UIView> viewChildProvider{this, "viewChildProvider"};
    Outlet<UIImageView> imagechildView{this, "imagechildView"};
    Outlet<UILabel> labelNccCon{this, "labelNccCon"};
    Outlet<UITextField> tfInputMaKH{this, "tfInputMaKH"};
    Outlet<UIView> viewSample{this, "viewSample"};
    Outlet<UIImageView> imageSample{this, "imageSample"};
    Outlet<UIView> buttonButtonBox{this, "buttonButtonBox"};
};
