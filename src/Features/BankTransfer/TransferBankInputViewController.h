#pragma once

#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"
#include "Features/BankTransfer/BankNumberRules.h"
#include "Features/BankTransfer/TransferBankViewModel.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Features/Bases/Inputs/MultilineInputView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UISwitch.h"

// The form of a transfer to a bank: number, holder, amount and note. It is opened with a bank, a saved beneficiary, or
// a dictionary of
//  - a recent recipient: "transferInfo" and "goToTransferBank", or
//  - a scanned code: "merchantInfo", "type", "amount", "screen" and "showFromApp".
class TransferBankInputViewController : public BaseViewController,
                                        public UITextFieldDelegate,
                                        public InputInfomationDelegate {
public:
    void viewDidLoad() override;
    void viewDidAppear() override { linkedNumber.clear(); }
    void onRightButtonPress() override;
    void onTapViewHandler(UIView& bankView) override;
    void handlerError400() override {} // each request here tells of its own failure

private:
    using Bank = TransferBankViewModel::Bank;
    using ScannedAccount = ResponseQrCodeParse::AccountInformation;

    // --- The form
    void layout();
    void bindData();
    void takeBank(const Bank& bank);
    void takeRecipient(const Bank& bank, const QString& code, const QString& number, const QString& holder);
    void closeForUnsupportedBank();
    bool canTransfer() const;
    void checkIfCanTransfer() { transferButton->disableView(!canTransfer()); }
    void inputFieldDidChanged(InputInfomationView*, const QString&) override { checkIfCanTransfer(); }

    // --- The number and its holder
    bool textFieldShouldChangeCharacters(UITextField*, const UITextRange&, const QString& replacement) override;
    bool textFieldShouldClear(UITextField*) override;
    void textFieldDidBeginEditing(UITextField*) override;
    void textFieldDidEndEditing(UITextField*) override;
    QString number() const { return QString(cardNumberInput->text()).remove(' '); }
    void showNumber(const QString& number);
    void checkValidCardNumber();
    void showNumberError(const QString& message);
    void findHolder();
    void rememberHolder(const QString& number, const QString& holder);
    void showHolder(const std::optional<QString>& holder);
    void showNotFound(Action onSubmit, const QString& remark = {});

    // --- A scanned code
    void takeScannedCode(const ScannedAccount& account);
    void getBankInfo(const ScannedAccount& account);
    void fetchDataFromQrParse(const QList<Bank>& banks, const ScannedAccount& account);
    void findScannedHolder(const ScannedAccount& account);
    void leaveScannedCode(const std::optional<AppError>& error, const QString& remark = {});

    // --- From the button to the next screen
    void goTransfer();
    void checkLinkBank(const TransferIBFTData& transfer);
    void checkAccountBalance(const TransferIBFTData& transfer);
    void offerWithdrawal(const TransferIBFTData& transfer);
    void handleIBFTTransfer(const TransferIBFTData& transfer);

    // Covers the screen until the answer comes, which goes on to `next` unless a message was pushed meanwhile.
    template <class Next> auto awaiting(Next next) {
        showLoading(isWaiting = true);
        return whileOpen([this, next = std::move(next)](const auto& value, const std::optional<AppError>& error) {
            showLoading(isWaiting = false);
            if (signalNoti == 0) next(value, error);
        });
    }

    const std::shared_ptr<TransferBankViewModel> viewModel = std::make_shared<TransferBankViewModel>();
    const std::shared_ptr<CustomButtonView> transferButton = loadView<CustomButtonView>();
    std::optional<Bank> bankSelected;
    BankNumberRules rules;
    QString bankCode;
    QString oldCardNumber, oldCardHolder; // the last number whose holder became known
    QString linkedNumber;                 // was found to be the user's own
    bool isWaiting = false;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIView> bankView{this, "bankView"};
    Outlet<UIImageView> bankIcon{this, "bankIcon"};
    Outlet<UILabel> bankName{this, "bankName"};
    Outlet<UITextField> cardNumberInput{this, "cardNumberInput"};
    Outlet<UILabel> errorCardMsg{this, "errorCardMsg"};
    Outlet<InputInfomationView> nameInputView{this, "nameInputView"};
    Outlet<InputInfomationView> amountInputView{this, "amountInputView"};
    Outlet<MultilineInputView> noteInputView{this, "noteInputView"};
    Outlet<UIView> saveInfoBox{this, "saveInfoBox"};
    Outlet<UISwitch> saveInfoSwitch{this, "saveInfoSwitch"};
    Outlet<UIView> transferView{this, "transferView"};
};
