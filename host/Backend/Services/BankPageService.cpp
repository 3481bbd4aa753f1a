/*
 * Plays the bank's side of a card payment. addForm puts a form into a payment's answer; once
 * loaded, the form posts the trace number to /bank/page, where showPage draws the payment with its
 * two buttons. The button pressed goes to /bank/answer, and takeAnswer passes the choice to
 * PaymentService and redirects. The trace number is what ties these steps to one payment.
 */
#include "Backend/Services/BankPageService.h"

#include "Backend/Services/PaymentService.h"

static const Service::Registered<BankPageService> registered;

// The kit watches for this address and never loads it.
static const QString redirectUrl = "https://bank.example/done";

static const QString form = R"html(<html><body onload="document.forms[0].submit()">
<form method="post" action="%1/bank/page"><input type="hidden" name="traceNumber" value="%2"></form>
</body></html>)html";

// arg() fills %1 to %4 with source, title, amount and trace number. The "100%" in the style is
// left alone because no digit follows its percent sign.
static const QString page = R"html(<!DOCTYPE html>
<html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>
  body { font: 15px sans-serif; color: #333; margin: 24px 16px; text-align: center }
  h1 { font-size: 26px } h2 { font-size: 18px; color: #1B4F9C }
  button { display: block; width: 100%; height: 48px; margin-top: 12px; border: 0; border-radius: 8px; font: inherit }
  #confirm { background: #1B4F9C; color: white }
</style>
<h2>%1</h2><p>%2</p><h1>%3</h1>
<form method="post" action="/bank/answer">
  <input type="hidden" name="traceNumber" value="%4">
  <button id="confirm" name="result" value="confirm">Xác nhận</button>
  <button id="cancel" name="result" value="cancel">Huỷ</button>
</form><p><a id="hotline" href="tel:19000000">Tổng đài 1900 0000</a></html>)html";

BankPageService::BankPageService(Services& services) : Service(services) {
    on("/bank/page", &BankPageService::showPage);
    on("/bank/answer", &BankPageService::takeAnswer);
}

// The caller must have put "auditNumber", "traceNumber" and "transactionId" into the data before,
// as the checksum reads them and they are not set here.
void BankPageService::addForm(Call& call, const PaymentEntry& payment) {
    auto& data = call.data();
    data["bankId"] = payment.bankID;
    data["channelId"] = "NAPAS";
    data["redirectUrl"] = redirectUrl;
    data["htmlForm"] = form.arg(call.url, payment.traceNumber);
    // The values are joined without separators, in the alphabetical order of their names, and the
    // phone number comes last. Another order gives another checksum. This has to follow the
    // assignments above, since four of those members are signed too.
    QString signedText;
    for (const char* name :
         {"auditNumber", "bankId", "channelId", "htmlForm", "redirectUrl", "traceNumber", "transactionId"})
        signedText += text(data, name);
    data["checkSum"] = sha256Hex(signedText + call.phone());
}

void BankPageService::showPage(Call& call) {
    const auto* payment = service<PaymentService>().find(call.query["traceNumber"]);
    if (!payment) return call.refuse("906", "Không tìm thấy giao dịch");
    const auto amount = payment->amount > 0 ? dong(payment->amount) : QString(); // a link moves no money
    // One arg() call with all four values replaces them in one pass, so a "%3" in a title is not
    // taken for the amount. Source and title are escaped because they are put into HTML as text.
    call.page = page.arg(payment->source.toHtmlEscaped(), payment->title.toHtmlEscaped(), amount, payment->traceNumber);
}

void BankPageService::takeAnswer(Call& call) {
    // Anything but "confirm" counts as cancelled, a missing result included.
    const bool isConfirmed = call.query["result"] == "confirm";
    service<PaymentService>().answerAtBank(call.query["traceNumber"], isConfirmed);
    call.redirect = redirectUrl + (isConfirmed ? "?result=confirm" : "?result=cancel");
}
