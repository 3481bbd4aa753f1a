/*
 * Sets up the transfer form, fills it from whatever the screen was opened with and decides when it
 * may be sent. bindData tries the kinds of input in turn, and they meet in takeBank, which sets
 * the bank and its number rules together. canTransfer reads the rows, the error label and the
 * remembered holder, so each change to them has to be followed by checkIfCanTransfer. A tap on the
 * bank leads back to the list of banks by a way that depends on the opener.
 */
#include "Features/BankTransfer/TransferBankInputViewController.h"

#include "Features/BankTransfer/Texts.h"
#include "Features/BankTransfer/TransferBankBar.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Search.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<TransferBankInputViewController> registered;

static QString defaultNote() {
    const auto& profile = ZPay::shared()->userProfile;
    const auto name = profile && profile->kycInfo ? std::optional<QString>(profile->kycInfo->fullName) : std::nullopt;
    return textKhongDau(name.value_or("")) + " chuyen tien qua vi Vellpay";
}

void TransferBankInputViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    // Comes before bindData, which overrides some of its defaults: a scanned code may turn off the
    // switch that layout turns on.
    layout();
    bindData();
}

void TransferBankInputViewController::layout() {
    addTransferBankBar(*this, *naviBox, InfoButton::Shown);
    registerTapGesture(*bankView);
    cardNumberInput->delegate = shared(this);
    nameInputView->initView(String::card_holder_name(), String::card_holder_name(), std::nullopt, true);
    amountInputView->initView(String::transferAmountTitle(), String::input_amout_placeholder());
    amountInputView->setInputType(InputInfomationView::InputType::amount_ibft);
    amountInputView->delegate = shared(this);
    noteInputView->initView(String::noteTitle(), defaultNote(), std::nullopt, Config::limitEditNote());
    noteInputView->allowVi = false;
    saveInfoSwitch->setOn(true);
    transferButton->addToParent(*transferView, String::chuyen_tien(), weakly(this, [this] { goTransfer(); }));
    checkIfCanTransfer();
}

void TransferBankInputViewController::bindData() {
    if (const auto bank = inputAs<Bank>()) {
        takeBank(*bank);
        // With only a bank chosen, its first BIN serves as the code until a card names its own.
        // value(0) gives an empty string for a bank without BINs. The rules are those that
        // takeBank has just set.
        bankCode = rules.binCodes().value(0);
    } else if (const auto saved = inputAs<TransferIBFT::BeneficiaryBank>()) {
        const auto savedBank = saved->bankInfo();
        // A saved beneficiary whose bank can't be found can't be paid, so the screen closes after
        // the message.
        if (!savedBank) return closeForUnsupportedBank();
        takeRecipient(*savedBank, saved->bankCode, saved->paymentNo, saved->fullname);
    } else if (const auto latest = inputValue<TransferIBFTData>("transferInfo")) {
        takeRecipient(latest->bankInfo, latest->bankCode, latest->cardNumber, latest->cardHolder);
    } else if (const auto code = inputValue<ResponseQrCodeParse::MerchantInformation>("merchantInfo")) {
        if (code->accountInfo) takeScannedCode(*code->accountInfo);
    }
}

// Leaves bankCode alone; callers set it themselves, since its source differs between a plain bank,
// a recipient and a code.
void TransferBankInputViewController::takeBank(const Bank& bank) {
    bankSelected = bank;
    rules = BankNumberRules(bank);
    loadUrl(*bankIcon, bank.icon);
    bankName->setText(bank.bankName);
    if (bank.accFormat == rawValue(BankFormat::digits)) cardNumberInput->keyboardType = UIKeyboardType::NumberPad;
}

void TransferBankInputViewController::takeRecipient(const Bank& bank, const QString& code, const QString& number,
                                                    const QString& holder) {
    takeBank(bank);
    // Set before the number is checked, because a card's own BIN may then replace it.
    bankCode = code;
    showNumber(number);
    checkValidCardNumber();
    // The field's text is stored rather than the number passed in, so that findHolder, which
    // compares exact texts, recognises a grouped card and sends no request.
    rememberHolder(cardNumberInput->text(), holder);
}

void TransferBankInputViewController::closeForUnsupportedBank() {
    showAlertTypeSystem(String::msg_bank_not_support(), whileOpen([this] { dismissViewController(); }));
}

// A name counts only beside the number that it was found for.
bool TransferBankInputViewController::canTransfer() const {
    const auto isFilled = [](const InputInfomationView& row) { return !row.value().value_or("").trimmed().isEmpty(); };
    // With "1234 5678" remembered, "12345678" in the field still matches. Deleting the 8 turns the
    // button off, although the old name is still in its hidden row. A name of blanks alone doesn't
    // count.
    const bool hasRecipient = bankSelected && errorCardMsg->text().isEmpty() && isFilled(*nameInputView) &&
                              number() == QString(oldCardNumber).remove(' ');
    return hasRecipient && isFilled(*amountInputView) && amountInputView->errorMsg().isEmpty();
}

void TransferBankInputViewController::onRightButtonPress() {
    WireframeService::open(Route::SERVICE_INFO, {}, shared(this));
}

// --- The bank row leads to the list of banks

static bool isScanner(const UIViewController* screen) { return screen && screen->className() == "QRViewController"; }

// The list takes the place of a screen, and so reports to that one's opener.
static void replaceByBankList(BaseViewController& screen) {
    // The opener is copied into the callback beforehand, as it runs after the dismissal, when the
    // screen may no longer exist.
    screen.dismissViewController(
        false, [opener = screen.delegate] { WireframeService::open(Route::TRANSFER_BANK, {}, opener); });
}

void TransferBankInputViewController::onTapViewHandler(UIView&) {
    // A recent recipient was not reached through the list, so going back would not lead there; the
    // list replaces this form.
    if (inputValue<bool>("goToTransferBank") == true) return replaceByBankList(*this);

    const bool isFromApp = inputValue<bool>("showFromApp") == true;
    const auto screen = inputValue<std::weak_ptr<BaseViewController>>("screen");
    const auto origin = screen ? screen->lock() : nullptr; // the scanner, or the home under it
    // When the scanner was opened from the app, the list replaces it. Otherwise the scanner is
    // only dismissed.
    if (isScanner(origin.get())) return isFromApp ? replaceByBankList(*origin) : origin->dismissViewController();

    auto* opener = dynamic_cast<BaseViewController*>(WireframeService::screenOf(delegate));
    // From the home, the list replaces the scanner if that opened this form, or else the form
    // itself. A null opener counts as no scanner.
    if (origin && origin->role() == Role::Home) return replaceByBankList(isScanner(opener) ? *opener : *this);
    // A form opened with just a bank has neither an origin nor showFromApp, so it simply goes
    // back. With showFromApp but no living origin, the tap does nothing.
    if (origin || !isFromApp) onBackPress();
}
