/*
 * Checks the card or account number while it is typed and finds its holder once editing ends. Each
 * accepted change is written to the field, checked against the bank's rules and followed by a new
 * state of the button. findHolder then asks for the name, and rememberHolder keeps the pair in
 * oldCardNumber and oldCardHolder, which canTransfer compares with the field.
 */
#include "Cores/Networking/KitWideError.h"
#include "Features/BankTransfer/Texts.h"
#include "Features/BankTransfer/TransferBankInputViewController.h"
#include "Features/Bases/Inputs/CardNumber.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Substring.h"
#include "Supports/Texts/String+Texts.h"

// A card is shown in groups of four, "1234567812345678" as "1234 5678 1234 5678"; an account stays
// as it is. number() takes the spaces out again.
void TransferBankInputViewController::showNumber(const QString& number) {
    cardNumberInput->setText(CardNumber::isCard(number) ? inserting(number, " ", 4) : number);
}

void TransferBankInputViewController::showNumberError(const QString& message) {
    errorCardMsg->setText(message);
    errorCardMsg->setHidden(message.isEmpty());
}

// A card names its bank's code itself. An account is left alone.
void TransferBankInputViewController::checkValidCardNumber() {
    if (!CardNumber::isCard(number())) return;
    // A card whose BIN the rules don't find keeps the bank code set before. The rules come from
    // takeBank, so that has to run first.
    bankCode = rules.binOf(number()).value_or(bankCode);
    showNumberError(rules.cardObjection(number()));
}

bool TransferBankInputViewController::textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                                                      const QString& replacement) {
    const auto entry = CardNumber::enterCardOrAccount({field->text(), range, replacement}, rules.maxCardDigits());
    // A refused entry leaves the field as it was.
    if (!entry) return false;
    // Must come before the check, because checkValidCardNumber reads the number from the field and
    // not from the entry.
    entry->writeTo(*field);
    CardNumber::isCard(entry->text) ? checkValidCardNumber() : showNumberError(rules.accountObjection(entry->text));
    checkIfCanTransfer();
    // False even for an accepted change: writeTo has already put it in, and the field would
    // otherwise apply the replacement a second time.
    return false;
}

bool TransferBankInputViewController::textFieldShouldClear(UITextField*) {
    oldCardNumber = oldCardHolder = "";
    nameInputView->setValue(std::nullopt);
    showNumberError({});
    checkIfCanTransfer();
    return true;
}

void TransferBankInputViewController::textFieldDidBeginEditing(UITextField*) { nameInputView->setHidden(true); }

void TransferBankInputViewController::textFieldDidEndEditing(UITextField*) {
    delay(this, 200ms, whileOpen([this] { findHolder(); }));
}

void TransferBankInputViewController::findHolder() {
    const auto typed = cardNumberInput->text();
    // Tested before the comparison below, since an empty field would equal a cleared oldCardNumber
    // and bring up an empty holder.
    if (typed.size() < 4) {
        oldCardNumber = oldCardHolder = "";
        return showHolder(std::nullopt);
    }
    // An unchanged number needs no request; the row hidden at the start of editing is shown again
    // with the known name.
    if (typed == oldCardNumber) return showHolder(oldCardHolder);
    // A number that the rules object to is not looked up, and the holder's row stays hidden.
    if (!errorCardMsg->text().isEmpty()) return;

    showLoading(true);
    viewModel->inquiryAccount(bankCode, number(), whileOpen([this, typed](const auto& account, const auto& error) {
                                  showLoading(false);
                                  // The answer belongs to the number that was sent. Taking it for
                                  // a newer one would put a stranger's name beside that number.
                                  if (typed != cardNumberInput->text()) return; // the user has typed on
                                  if (account) return rememberHolder(typed, account->fullname);
                                  showHolder(std::nullopt);
                                  if (!error || isLeftToTheKit(error)) return; // the user knows why
                                  showNotFound(weakly(this, [this] {
                                      cardNumberInput->setText("");
                                      showNumberError({});
                                  }));
                              }));
}

// The pair is stored before showHolder, whose check of the button compares the field with
// oldCardNumber.
void TransferBankInputViewController::rememberHolder(const QString& number, const QString& holder) {
    oldCardNumber = number;
    oldCardHolder = holder;
    showHolder(holder);
}

void TransferBankInputViewController::showHolder(const std::optional<QString>& holder) {
    nameInputView->setValue(holder);
    // Hidden only when there is no holder at all. An empty name still shows the row, but
    // canTransfer refuses it.
    nameInputView->setHidden(!holder);
    checkIfCanTransfer();
}

void TransferBankInputViewController::showNotFound(Action onSubmit, const QString& remark) {
    showModalAlertV2({.image = "Image_invite_gray",
                      .title = String::transfer_not_found_acocunt_title(),
                      .message = String::transfer_not_found_acocunt_detail() + remark,
                      .textSubmit = String::dong(),
                      .onSubmit = std::move(onSubmit),
                      .showCloseButton = false});
}
