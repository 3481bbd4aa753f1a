/*
 * Adds the details of a host's orders to payments and serves the web checkout's page. The payments
 * themselves run in PaymentService; the functions here only fill in an entry before it is checked
 * and charged. Nothing is kept between calls.
 */
#include "Backend/Services/OrderService.h"

#include "Backend/Services/PaymentService.h"

static const Service::Registered<OrderService> registered;

// The page waits for a call of onPayment from outside, which shows the order and enables the first
// button. Both buttons answer through webkit.messageHandlers, so the web view must have handlers
// named onPaymentSuccess and onClose. The keys of order are also the identifiers of the elements
// that show them.
static const QString checkoutPage = R"html(<!DOCTYPE html>
<html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>
  body { font: 15px sans-serif; color: #333; margin: 24px 16px }
  h1 { font-size: 20px } dt { color: #6B6475; margin-top: 12px } dd { margin: 4px 0; overflow-wrap: anywhere }
  button { display: block; width: 100%; height: 48px; margin-top: 12px; border: 0; border-radius: 8px; font: inherit }
  #pay:enabled { background: #EE3124; color: white }
</style>
<h1>Aeltro checkout</h1>
<dl><dt>url<dd id="url"><dt>option<dd id="option"></dl>
<button id="pay" disabled onclick="post('onPaymentSuccess', {status: 'SUCCESS', ...order})">Thanh toán</button>
<button id="close" onclick="post('onClose', {status: 'CLOSED'})">Đóng</button>
<script>
  let order;
  function onPayment(url, option) {
    order = {url, option};
    for (const name in order) document.getElementById(name).textContent = order[name];
    document.getElementById('pay').disabled = false;
  }
  function post(name, body) { webkit.messageHandlers[name].postMessage(body); }
</script></html>)html";

static void describeOrder(Call& call, PaymentEntry& payment) {
    payment.rows = {{"Nhà cung cấp", call.header("X-Tenant")}, {"Mã đơn hàng", text(call.request, "orderId")}};
}

static void describeTicket(Call& call, PaymentEntry& payment) {
    const auto fees = call.usual("GET_PAYMENT_FEE");
    payment.title = "Thanh toán vé máy bay";
    payment.fee = number(fees, "resData.fee") + number(fees, "resData.vat");
    // The wallet pays the fee on top: 500000 with a fee of 3000 and a tax of 300 changes it by
    // -503300. When a bank pays, the change stays 0. PaymentService checks the balance after this,
    // so the fee has to be covered too.
    if (payment.bankID.isEmpty()) payment.walletChange -= payment.fee;
    payment.rows = {{"Mã đặt chỗ", text(call.request, "details.bookingId")},
                    {"Mã đơn hàng", text(call.request, "orderId")},
                    {"Ghi chú", "Vé điện tử được gửi qua email sau khi thanh toán", "NOTE"}};
}

OrderService::OrderService(Services& services) : Service(services) {
    // PaymentService has described its own kinds in its constructor by now. Descriptions run in
    // the order they were added, so the title set by describeTicket replaces the general one.
    auto& payments = service<PaymentService>();
    payments.describe(
        {"MERCHANT_PAYMENT_WITH_EWALLET", "MERCHANT_PAYMENT_WITH_BANK", "BiometricZJPayment", "BiometricZJPaymentBank"},
        describeOrder);
    payments.describe({"ZPAY_PAYMENT_EWALLET", "ZPAY_PAYMENT_HDBANK", "BiometricPayment", "BiometricPaymentBank"},
                      describeTicket);
    on("/checkout/aeltro/demo-mobile", [](Call& call) { call.page = checkoutPage; });
}
