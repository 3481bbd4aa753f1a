#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/QR/QRViewModel.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UITextField.h"

// Shows what a ResponseQrCodeParse asks for, takes the amount of a static code or the voucher of a bill or a gateway's
// order, and has the code checked on the way to the confirmation.
class QROrderInformationViewController : public BaseViewController, public UITextFieldDelegate {
public:
    void viewDidLoad() override;
    void onModalClose() override;

    bool textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                         const QString& replacement) override;
    bool textFieldShouldReturn(UITextField* field) override;

private:
    // --- A layout for each type of code
    void initView();
    void initViewStatic(bool isDynamic);
    void checkBill();
    void initViewHoaDonCoKyCuoc();
    void initViewCong();
    void addRow(const QString& caption, const std::optional<QString>& value); // none without a value
    void addExpiryRow();
    void reportIfOverLimit();

    void checkIfCanPayment();
    void onPressNext();
    void checkQr(Action onPassed, std::function<void(const AppError&)> onFailed);
    void openConfirmation();
    void showModalExpired();
    void showErrorAndFinish(const QString& message = {});

    QRViewModel::Code::Additional additional() const;
    std::optional<QRCodeType> type() const { return fromRawValue<QRCodeType>(qrParseResponse.type); }

    const std::shared_ptr<QRViewModel> viewModel = std::make_shared<QRViewModel>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    QRViewModel::Code qrParseResponse; // with the amount and the voucher as they are typed; of no type without data
    bool isBillChecked = false;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UIView> orderBox{this, "orderBox"};
    Outlet<UIView> rowsBox{this, "rowsBox"};
    Outlet<UIView> amountBox{this, "amountBox"};
    Outlet<UITextField> amountField{this, "amountField"};
    Outlet<UIView> voucherBox{this, "voucherBox"};
    Outlet<UITextField> voucherField{this, "voucherField"};
    Outlet<UIView> boxButtonNext{this, "boxButtonNext"};
};
