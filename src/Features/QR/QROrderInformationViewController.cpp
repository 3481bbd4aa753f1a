/*
 * Shows the order behind a scanned code and leads to its confirmation. The type of the code picks
 * the layout, and a type without one ends the screen with an error. One copy of the code,
 * qrParseResponse, runs through it all: the rows are read from it, typing writes the amount and
 * the voucher into it, and it is what gets checked and handed on. A billing code is checked before
 * its rows appear, the others when the user presses next.
 */
#include "Features/QR/QROrderInformationViewController.h"

#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Alerts/SystemAlert.h"
#include "Features/Bases/Amounts/AmountEntry.h"
#include "Features/Bases/Results/TransactionExtraDataView.h"
#include "Features/Bases/Sheets/InfomationModalView.h"
#include "Features/Bases/Sheets/NoticeSheet.h"
#include "Features/QR/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using MultiLangueString::text;

static const Registered<QROrderInformationViewController> registered;

static bool isExpiry(const AppError& error) { return error.errorCode == "090"; }
static bool isHostsFlow() { return ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT; }

void QROrderInformationViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::thanh_toan_don_hang());
    buttonSubmit->addToParent(*boxButtonNext, String::tiep_tuc(), whileOpen([this] { onPressNext(); }));
    amountField->delegate = shared(this);
    voucherField->delegate = shared(this);
    // The voucher is taken over after each edit. The amount needs more:
    // textFieldShouldChangeCharacters rewrites its text and stores the number.
    voucherField->addAction(UIControl::EditingChanged,
                            weakly(this, [this] { qrParseResponse.voucher = voucherField->text(); }));

    // Has to come before initView, which reads the type. Without a code as input no type matches
    // there, so the screen reports an error and closes.
    if (const auto code = inputAs<QRViewModel::Code>()) qrParseResponse = *code;
    initView();
    checkIfCanPayment();
}

// --- A layout for each type of code

void QROrderInformationViewController::initView() {
    using enum QRCodeType;
    if (type() == TYPE1_STATIC || type() == TYPE1_DYNAMIC) return initViewStatic(type() == TYPE1_DYNAMIC);
    if (type() == TYPE2_BILLING) return checkBill();
    if (type() == TYPE4_GATEWAY) return initViewCong();
    showErrorAndFinish();
}

// A dynamic code hides the amount field and gets a row for its own amount, which is held against
// the limit. A static one keeps the field and stops early, as its amount is still to be typed.
void QROrderInformationViewController::initViewStatic(bool isDynamic) {
    addRow(StringVi::payForTitle, getString(qrParseResponse.merchantName));
    addRow(StringVi::storeTitle, additional().storeLabel);
    addRow(StringVi::orderIdTitle, additional().billNumber);
    addExpiryRow();
    amountBox->setHidden(isDynamic);
    if (!isDynamic) return;
    addRow(StringVi::amountTitle, money(qrParseResponse.transactionAmountValue()));
    reportIfOverLimit();
}

void QROrderInformationViewController::checkBill() {
    // A passed check isn't enough: with an amount of 0 the bill still ends in the general error.
    // Both error paths close the screen once the alert is answered.
    checkQr([this] { qrParseResponse.transactionAmountValue() > 0 ? initViewHoaDonCoKyCuoc() : showErrorAndFinish(); },
            [this](const AppError& error) {
                showErrorAndFinish(isExpiry(error) ? String::ma_qr_het_han() : getString(error.errMessage));
            });
}

void QROrderInformationViewController::initViewHoaDonCoKyCuoc() {
    // Lets onPressNext go straight to the confirmation, since the bill has just passed its check.
    isBillChecked = true;
    const auto& account = qrParseResponse.merchantAccountInfo;
    addRow(StringVi::providerTitle, getString(qrParseResponse.merchantName));
    addRow(StringVi::serviceTitle, getString(additional().storeLabel));
    // A missing account gives an empty string and not a missing value, so addRow still adds the
    // row, with nothing beside its caption.
    addRow(StringVi::ma_khach_hang, account ? getString(account->merchantID) : QString());
    addExpiryRow();
    addRow(StringVi::totalPaymentTitle, money(qrParseResponse.transactionAmountValue()));
    voucherBox->setHidden(false);
    reportIfOverLimit();
}

// The fee is a fixed text that adds nothing, so the same amount stands both in its own row and in
// the total.
void QROrderInformationViewController::initViewCong() {
    const auto amount = money(qrParseResponse.transactionAmountValue());
    addRow(StringVi::payForTitle, getString(qrParseResponse.merchantName));
    addRow(StringVi::storeTitle, additional().storeLabel);
    addRow(StringVi::paymentExpireTimeTitle, qrParseResponse.convertExpiredTime());
    addRow(StringVi::amountTitle, amount);
    addRow(StringVi::feeTitle, String::mien_phi());
    addRow(StringVi::totalPaymentTitle, amount);
    voucherBox->setHidden(false);
    reportIfOverLimit();
}

void QROrderInformationViewController::addRow(const QString& caption, const std::optional<QString>& value) {
    // Only a missing value drops the row; an empty string still makes one.
    if (!value) return;
    const auto row = loadView<TransactionExtraDataView>();
    row->setData(text(caption), *value);
    row->setTranslatesAutoresizingMaskIntoConstraints(false);
    rowsBox->addSubview(row);
    orderBox->setHidden(false);
}

void QROrderInformationViewController::addExpiryRow() {
    // Without a referenceLabel the time isn't even worked out, and the row is left out.
    if (additional().referenceLabel)
        addRow(StringVi::paymentExpireTimeTitle, qrParseResponse.convertPaymentExpiredTime());
}

void QROrderInformationViewController::reportIfOverLimit() {
    // This only tells the delegate; the rows and the button stay as they are. An amount equal to
    // the limit isn't reported, nor is one outside the QR_PAYMENT flow.
    if (isHostsFlow() && qrParseResponse.transactionAmountValue() > Config::maxPaymentLimit())
        sendToDelegate({{Report::isDataInvalid, true}, {"paymentAmount", QStringLiteral("Exceed")}});
}

// Lets the layouts read the labels without first testing whether the code has this part.
QRViewModel::Code::Additional QROrderInformationViewController::additional() const {
    return qrParseResponse.additional.value_or(QRViewModel::Code::Additional());
}

// --- Typing

bool QROrderInformationViewController::textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                                                       const QString& replacement) {
    if (field != &*amountField) return true;
    // Nine digits with their two dots, as in 999.999.999, take 9 + 2 = 11 characters.
    constexpr int longest = 11; // with the dots
    const TextEdit edit{field->text(), range, replacement};
    // An edit that doesn't fit is refused as a whole: the field, the stored amount and the button
    // stay as they were.
    if (!edit.fits(longest)) return false;

    const AmountEntry entry(edit);
    entry.writeTo(*field);
    // The code gets plain digits, without the dots of the field. This must precede
    // checkIfCanPayment, which judges the stored amount and not the text.
    qrParseResponse.transactionAmount = QString::number(entry.amount);
    checkIfCanPayment();
    // The entry has already written the new text, so the field must not apply the same edit once
    // more.
    return false;
}

bool QROrderInformationViewController::textFieldShouldReturn(UITextField* field) {
    if (field != &*amountField) dismissKeyBoard();
    return true;
}

// --- The way on

void QROrderInformationViewController::checkIfCanPayment() {
    // An amount of 0 disables the button and 1 enables it. Nothing binds the button to the amount,
    // so a change of the amount has to be followed by this call.
    buttonSubmit->disableView(qrParseResponse.transactionAmountValue() < 1);
}

void QROrderInformationViewController::onPressNext() {
    dismissKeyBoard(); // the keys would change the amount under the cover
    if (isBillChecked) return openConfirmation();
    checkQr([this] { openConfirmation(); },
            [this](const AppError& error) {
                // Only an expired gateway order gets the modal whose closing leaves the screen.
                // Other failures show an alert and keep the user here.
                if (type() == QRCodeType::TYPE4_GATEWAY && isExpiry(error)) return showModalExpired();
                showAlertTypeSystem(getString(error.errMessage));
            });
}

// A check that wasn't sent fails as an error without a message does.
void QROrderInformationViewController::checkQr(Action onPassed, std::function<void(const AppError&)> onFailed) {
    showLoading(true);
    viewModel->qrCheck(qrParseResponse, whileOpen([=, this](bool hasPassed, const std::optional<AppError>& error) {
                           // Stands before the return below, so that the cover is lifted even when
                           // the answer is dropped.
                           showLoading(false);
                           // In these cases neither onPassed nor onFailed runs, so callers can't
                           // count on one of them being called.
                           if (signalNoti || isLeftToTheKit(error)) return;
                           hasPassed ? onPassed() : onFailed(error.value_or(AppError()));
                       }));
}

void QROrderInformationViewController::openConfirmation() {
    WireframeService::open(Route::QR_CONFIRM, qrParseResponse, shared(this));
}

// --- The ways out

void QROrderInformationViewController::showModalExpired() {
    modalFrom = ModalType::tokenInvalid;
    const auto sheet = noticeWith<InfomationModalView>(String::trang_chu());
    // The cast holds because noticeWith was given this very type for the child view.
    static_cast<InfomationModalView&>(*sheet.childView)
        .initView(String::expired_payment_title(), String::expired_payment_content());
    openModal(sheet);
}

void QROrderInformationViewController::onModalClose() {
    BaseViewController::onModalClose();
    // Asked after the base class has handled the closing, so that a screen closed by then doesn't
    // leave twice. The QR_PAYMENT flow ends the SDK; otherwise the user goes back to the home.
    if (isOpen()) isHostsFlow() ? exitSDK() : popToHome();
}

// An empty message becomes the general one.
void QROrderInformationViewController::showErrorAndFinish(const QString& message) {
    ::showAlertTypeSystem(message, whileOpen([this] { closeAndTell({{Report::openQR, true}}); }));
}
