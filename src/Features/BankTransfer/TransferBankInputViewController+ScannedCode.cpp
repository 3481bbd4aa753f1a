/*
 * Fills the form from a scanned code and finds the bank and holder that belong to it. The bank
 * list is taken from the view model or, if it has none, requested first. Once the bank is found
 * its rules apply to the number, and then the holder is looked up. A failed request leads off the
 * screen again, unless its error is left to the kit.
 */
#include "Features/BankTransfer/TransferBankInputViewController.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Supports/Extensions/String+Number.h"

static constexpr qint64 largestAmount = 999'999'999; // that the row has room for

void TransferBankInputViewController::takeScannedCode(const ScannedAccount& account) {
    bankCode = account.bankCode;
    showNumber(account.accountNumber);

    const qint64 amount = getInt(inputValue<QString>("amount"));
    // An amount from 1 to 999,999,999 is filled in and locked. With 0 or 1,000,000,000 the row
    // stays open for the user to fill.
    if (0 < amount && amount <= largestAmount) {
        amountInputView->setAmount(amount);
        amountInputView->setDisable(true);
    }
    const bool isForOneUse = inputValue<QString>("type") == rawValue(QRCodeType::TYPE1_DYNAMIC);
    // For a code of the dynamic type the switch goes off as well as out of sight, because
    // goTransfer reads it to decide on saveName even while it is hidden.
    saveInfoSwitch->setOn(!isForOneUse);
    saveInfoBox->setHidden(isForOneUse);

    const auto banks = viewModel->currentBanks();
    banks ? fetchDataFromQrParse(*banks, account) : getBankInfo(account);
}

void TransferBankInputViewController::getBankInfo(const ScannedAccount& account) {
    viewModel->refreshBanks(awaiting([this, account](const auto& banks, const auto& error) {
        if (banks) return fetchDataFromQrParse(*banks, account);
        leaveScannedCode(error, " (BankInfo)");
    }));
}

// Of several banks with the code's BIN, the last one counts.
void TransferBankInputViewController::fetchDataFromQrParse(const QList<Bank>& banks, const ScannedAccount& account) {
    const auto bank = std::find_if(banks.rbegin(), banks.rend(), [&](const Bank& bank) {
        return BankNumberRules(bank).binCodes().contains(account.bankCode);
    });
    if (bank == banks.rend()) return closeForUnsupportedBank();
    takeBank(*bank);
    // Runs after takeBank, as it judges the number by the new bank's rules.
    checkValidCardNumber();
    findScannedHolder(account);
}

void TransferBankInputViewController::findScannedHolder(const ScannedAccount& account) {
    const auto number = account.accountNumber;
    // Asks with the code's own bank code. The member bankCode may by now have been replaced by the
    // BIN of a scanned card.
    viewModel->inquiryAccount(account.bankCode, number, awaiting([this, number](const auto& found, const auto& error) {
                                  // The number is kept as the code gave it, while the field may
                                  // show it in groups. canTransfer removes the spaces on both
                                  // sides, so the two still match.
                                  if (found) return rememberHolder(number, found->fullname);
                                  leaveScannedCode(error);
                              }));
}

// It can be scanned again.
void TransferBankInputViewController::leaveScannedCode(const std::optional<AppError>& error, const QString& remark) {
    if (isLeftToTheKit(error)) return;
    const auto leave = whileOpen([this] { onBackPress(); });
    // An error gives the "not found" message with the remark, a missing answer without an error
    // gives the general alert. Both go back once confirmed.
    error ? showNotFound(leave, remark) : showAlertTypeSystem(messageOf(error), leave);
}
