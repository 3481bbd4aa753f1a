/*
 * Opens the screen for one order: takes the code from the input, turns away one that can't be
 * paid, then draws the order and starts loading the sources. The amounts have a method of their
 * own, because each change of source draws them again, in money or in points.
 */
#include "Features/QR/QRConfirmOrderViewController.h"

#include "Features/Bases/Alerts/SystemAlert.h"
#include "Features/QR/Texts.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Texts/Currency.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using Code = QRViewModel::Code;

static const Registered<QRConfirmOrderViewController> registered;

// A billing code needs an amount above 0, while the other known types pass whatever their amount,
// except for product codes. A type that isn't known is refused.
static bool isPayable(const Code& code) {
    const auto type = fromRawValue<QRCodeType>(code.type);
    if (type == QRCodeType::TYPE2_BILLING) return code.transactionAmountValue() > 0;
    return type && type != QRCodeType::TYPE3_PRODUCT;
}

// None: there is no row for it.
static std::optional<QString> expiryOf(const Code& code) {
    if (code.type != rawValue(QRCodeType::TYPE4_GATEWAY)) {
        const bool hasExpiry = code.additional && code.additional->referenceLabel;
        return hasExpiry ? std::optional(code.convertPaymentExpiredTime()) : std::nullopt;
    }
    // The first date that isn't empty wins, so the payment's expiry is only a fallback for a
    // gateway code.
    for (const auto& expiry : {code.convertExpiredTime(), code.convertPaymentExpiredTime()})
        if (!expiry.isEmpty()) return expiry;
    return std::nullopt;
}

void QRConfirmOrderViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::xac_nhan_thanh_toan());
    buttonSubmit->addToParent(*boxButtonNext, String::thanh_toan(), whileOpen([this] { onPressNext(); }));
    // Off until checkIfCanPayment() has run, which first happens when the balance request answers.
    buttonSubmit->disableView();

    // Without a code in the input the field keeps its default, which the next check turns away.
    if (const auto code = inputAs<Code>()) qrParseResponse = *code;
    // Returning here also keeps the loads from starting for an order that can't be paid.
    if (!isPayable(qrParseResponse)) return showErrorAndFinish();
    showOrder();
    showSources();
}

void QRConfirmOrderViewController::showOrder() {
    const auto expiry = expiryOf(qrParseResponse);
    merchantNameLabel->setText(qrParseResponse.merchantName);
    boxGateDate->setHidden(!expiry);
    gateDateLabel->setText(expiry);
    feeLabel->setText(String::mien_phi());
    showAmounts();
}

void QRConfirmOrderViewController::showAmounts() {
    const auto& points = selectedSubBalance;
    // With points the amount passed in isn't used: both prices show the quote's maxPoint, or just
    // the unit when there is none.
    const auto price = [&](qint64 amount) -> QString {
        const auto& currency = GlobalServices::currency();
        if (!points) return delimiter(amount) + currency.unit();
        return (points->maxPoint ? delimiter(*points->maxPoint) : QString()) + ' ' +
               currency.unit(Currency::Unit::point);
    };
    // Each of these is set for both cases, so going back from points to money restores the fee and
    // the titles.
    feeBox->setHidden(points.has_value());
    orvaneSupplierBox->setHidden(!points);
    amountBeforeDiscountTitle->setText(points ? String::orvane_amount_title() : String::amountTitle());
    amountBeforeDiscountLabel->setText(price(qrParseResponse.transactionAmountValue()));
    totalLeftTitle->setText(points ? String::orvane_total_title() : String::totalPaymentTitle());
    totalLabel->setText(price(qrParseResponse.total()));
    // Copied from the label above, so the two totals can't differ.
    amountAfterDiscountLabel->setText(totalLabel->text());
}

void QRConfirmOrderViewController::showErrorAndFinish() {
    ::showAlertTypeSystem(String::da_co_loi_xay_ra_vui_long_thu_lai_sau(), whileOpen([this] { onBackPress(); }));
}
