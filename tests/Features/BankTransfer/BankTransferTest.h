/*
 * Gives the tests of bank transfers their common steps, from choosing a bank through number and
 * amount to the confirmation. The small steps build on each other: fill() opens the form and
 * enters both values, and reach() adds the press that leads on. They act on the top screen and
 * check nothing themselves, so a failed step shows up in the test's next expectation.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"
#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Support/PayingTest.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

// The steps of a transfer to a bank, from the list of banks on.
class BankTransferTest : public PayingTest {
public:
    static PayingScreen screen() {
        return {.button = "Chuyển tiền",
                .title = "Chuyển tiền",
                .requests = {{Wallet, {"transfer_ibft", "transfer_ibft"}}}};
    }

protected:
    inline static const QString bankList = "TransferBankViewController", form = "TransferBankInputViewController",
                                confirmation = "ConfirmTransferIBFTViewController";

    // Stands in for a screen of another feature, and keeps what it was opened with.
    void reach(qint64 amount, Source = Wallet) override {
        // Stops at the confirmation, before any payment. A test that wants to pay has to press
        // once more and enter the PIN.
        fill("An Phú", "0123456789", amount);
        pressTransfer();
    }
    void openForm(const QString& bank) {
        openRoute(Route::TRANSFER_BANK);
        tapAndSettle(bank);
    }
    void fill(const QString& bank, const QString& number, qint64 amount) {
        openForm(bank);
        enterNumber(number);
        enterAmount(amount);
    }
    void typeNumber(const QString& number) {
        numberField().becomeFirstResponder();
        // Selecting the old text lets the new number replace it. The field stays in editing, so
        // the holder has not been asked for yet.
        numberField().setSelectedTextRange({0, numberField().text().size()});
        type(number);
    }
    void enterNumber(const QString& number) {
        typeNumber(number);
        // Leaving the field is what starts the inquiry for the holder, and settle() waits for its
        // answer.
        window->endEditing();
        settle();
    }
    void enterAmount(qint64 amount) {
        tap(row("amountInputView").contentTextField.get());
        // Unlike the number, the amount is not selected first: digits are added to those already
        // there.
        type(QString::number(amount));
    }
    // Form and confirmation share this label, so the same step serves both.
    void pressTransfer() { tapAndSettle(String::chuyen_tien()); }

    static Dictionary scanned(const QString& bin, const QString& number, const QString& amount = {},
                              const QString& type = "1-STATIC") {
        return {{"merchantInfo", ResponseQrCodeParse::MerchantInformation{{{bin, number}}}},
                {"amount", amount},
                {"type", type}};
    }

    // The outlet is dereferenced unchecked, so the form has to be on top.
    UITextField& numberField() const { return static_cast<UITextField&>(*outlet("cardNumberInput")); }
    InputInfomationView& row(const char* name) const { return static_cast<InputInfomationView&>(*outlet(name)); }
    static qsizetype requests(const QString& operation) { return backend().requests(operation).size(); }
};
