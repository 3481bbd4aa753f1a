/*
 * Takes the filled form to the next screen, which is either a withdrawal or the confirmation of a
 * transfer. goTransfer builds one TransferIBFTData and passes it by value through the link check,
 * the balance check and the offer. A step that rules out the withdrawal falls through to
 * handleIBFTTransfer, which adds the fee. The requests run through awaiting(), so isWaiting blocks
 * a second start meanwhile.
 */
#include "Balances.h"
#include "Features/BankTransfer/Texts.h"
#include "Features/BankTransfer/TransferBankInputViewController.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Inputs/CardNumber.h"
#include "Features/Bases/Topup/ConfirmTransactionData.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

// Both must hold: the bank is a direct one, and the amount lies within the withdrawal limits for
// that bank's account. These tests need no request, so they come first.
static bool mayBeWithdrawn(const TransferIBFTData& transfer) {
    const ListSof::BankData account{.bankId = transfer.bankInfo.bankID};
    return transfer.bankInfo.isDirectBank() &&
           AmountLimits::of(account, TypeTransaction::WITHDRAW).admit(transfer.amount);
}

// Money for the user's own linked account can go there for free, as a withdrawal. Wherever it turns out that it can't,
// the transfer goes on without a word.
void TransferBankInputViewController::goTransfer() {
    // canTransfer also guarantees the values dereferenced below: the bank, the holder and the
    // amount. Without it an empty optional would be read.
    if (isWaiting || !canTransfer()) return;
    dismissKeyBoard(); // the keys would still come through the cover
    const auto holder = nameInputView->value();
    const auto note = noteInputView->value();
    // A card is sent without its grouping, so "1234 5678 1234 5678" goes out as
    // "1234567812345678", while an account goes as it stands in the field. The fee is still open
    // here.
    const TransferIBFTData transfer{
        .bankInfo = *bankSelected,
        .bankCode = bankCode,
        .bankShortName = bankSelected->bankShortName,
        .cardNumber = CardNumber::isCard(number()) ? CardNumber::digits(number()) : cardNumberInput->text(),
        .cardHolder = *holder,
        .amount = StringUtils::formatCurrencyToInt(*amountInputView->value()),
        .note = note ? std::optional(note->trimmed()) : std::nullopt,
        .saveName = saveInfoSwitch->isOn() ? holder : std::nullopt,
    };
    if (!mayBeWithdrawn(transfer)) return handleIBFTTransfer(transfer);
    // A number already found to be linked skips that request. viewDidAppear clears linkedNumber,
    // so the link is checked anew after a return to this screen.
    transfer.cardNumber == linkedNumber ? checkAccountBalance(transfer) : checkLinkBank(transfer);
}

void TransferBankInputViewController::checkLinkBank(const TransferIBFTData& transfer) {
    viewModel->checkAlreadyLink(transfer, awaiting([this, transfer](bool isLinked, const auto& error) {
                                    if (isLinked) {
                                        // Kept for another press on the button, for instance after
                                        // the offer was closed and the amount changed.
                                        linkedNumber = transfer.cardNumber;
                                        checkAccountBalance(transfer);
                                    } else if (error && !isLeftToTheKit(error)) {
                                        handleIBFTTransfer(transfer);
                                    }
                                }));
}

void TransferBankInputViewController::checkAccountBalance(const TransferIBFTData& transfer) {
    balances().load(awaiting([this, transfer](const auto& balance, const auto& error) {
        // Only the amount is compared, since the withdrawal is free: 500,000 held is enough for
        // 500,000. A smaller balance leads to the ordinary transfer.
        if (balance && transfer.amount <= *balance) return offerWithdrawal(transfer);
        // An unknown balance also leads to the transfer, except after an error that is left to the
        // kit, which ends the attempt here.
        if (!isLeftToTheKit(error)) handleIBFTTransfer(transfer);
    }));
}

void TransferBankInputViewController::offerWithdrawal(const TransferIBFTData& transfer) {
    const ConfirmTransactionData withdrawal{
        .amount = transfer.amount, .bankId = transfer.bankInfo.bankID, .transactionType = TypeTransaction::WITHDRAW};
    // Submitting opens the withdrawal with only the amount and the bank; the button to its left
    // continues with the full transfer.
    showModalAlertV2({
        .image = "Image_invite_gray",
        .title = String::luu_y(),
        .message = String::ibft_noti_fee_direct_bank_msg(),
        .textSubmit = String::rut_tien(),
        .onSubmit = whileOpen([=, this] { WireframeService::open(Route::CASHOUT, withdrawal, shared(this)); }),
        .showButtonLeftOfSubmit = true,
        .titleLeftOfSubmit = String::ibft_reject_withdraw_button_title(),
        .onButtonLeftOfSubmitPress = whileOpen([=, this] { handleIBFTTransfer(transfer); }),
    });
}

void TransferBankInputViewController::handleIBFTTransfer(const TransferIBFTData& transfer) {
    const auto confirm = [this, transfer](const std::optional<qint64>& fee, const std::optional<AppError>& error) {
        if (isLeftToTheKit(error)) return;
        // Without a fee the confirmation can't show a total, so the user gets the message and
        // stays on the form.
        if (!fee) return showAlertTypeSystem(messageOf(error));
        // The captured transfer is const inside the lambda, so the fee goes into a copy.
        auto priced = transfer;
        priced.fee = *fee;
        WireframeService::open(Route::CONFIRM_TRANSFER_IBFT, priced, shared(this));
    };
    viewModel->getTransactionFee(transfer.amount, TypeTransaction::TRANSFER_IBFT, awaiting(confirm));
}
