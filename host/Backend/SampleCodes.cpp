/*
 * Builds the list of sample QR codes for one user. Each entry pairs the text of a code with a JSON
 * fragment that says how its parsed answer differs from the plain shop's, whose own fragment is
 * empty. The two wallet entries get both halves from walletCode and walletOf, and the user's phone
 * number goes into one of them; the others are fixed.
 */
#include "Backend/SampleCodes.h"

// The nulls take the shop's members out, and "transferAccountInfo" comes in their place. The phone
// number fills both %1, so "0912345678" has the account "W0912345678". Passing both values to one
// arg() call replaces them in a single pass, so a "%1" within the name would stay as it is.
static QString walletOf(const QString& phone, const QString& name) {
    return QString(R"({"issuer": "ZUVELAPAY_VIETQR", "merchantName": null, "merchantAccountInformation": null,
                       "additional": null, "transferAccountInfo": {"customerAccountInfo":
                       {"mobileNumber": "%1", "accountType": "WALLET", "accountNumber": "W%1", "customerName": "%2"}}})")
        .arg(phone, name);
}

// As in a profile's "qrInfo".
static QString walletCode(const QString& phone) {
    return "00020101021138540010A00000072701240006970437011000000" + phone + "0208QRIBFTTA53037045802VN6304ABCD";
}

QList<SampleCode> sampleCodes(const QString& phone) {
    using enum SampleCode::Kind;
    // Keep the order of SampleCode::Kind when adding one. A wallet's text and its fragment need
    // the same phone number, or the code would lead to another person's account. The bank account
    // is one that BankTransferService knows, so an inquiry for it finds a holder.
    return {
        {Shop, "A shop: you type the amount", "SAMPLE-SHOP-M002", "{}"},
        {Dynamic, "A shop's order of 85.000đ", "SAMPLE-ORDER-HD0008",
         R"({"type": "1-DYNAMIC", "transactionAmount": "85000",
             "additional": {"billNumber": "HD0008", "referenceLabel": "20351231235900"}})"},
        {Bill, "A bill of 320.000đ", "SAMPLE-BILL-KH20417",
         R"({"type": "2", "transactionAmount": "320000", "merchantName": "Cấp nước Sông Xanh",
             "merchantAccountInformation": {"merchantId": "KH20417"},
             "additional": {"storeLabel": "Nước sinh hoạt", "referenceLabel": "20351231235900"}})"},
        {Gateway, "A web shop's order of 249.000đ", "SAMPLE-GATEWAY-W5521",
         R"({"type": "4", "issuer": "VNPAY", "transactionAmount": "249000", "merchantName": "Nhà sách Lá Me",
             "additional": {"storeLabel": "Trực tuyến", "orderId": "W5521", "expire": "3512312359"}})"},
        {Expired, "An expired order", "SAMPLE-GATEWAY-W1002",
         R"({"type": "4", "issuer": "VNPAY", "transactionAmount": "99000", "merchantName": "Nhà sách Lá Me",
             "additional": {"storeLabel": "Trực tuyến", "orderId": "W1002", "expire": "2401010000"}})"},
        {Friend, "A friend's wallet", walletCode("0912345678"), walletOf("0912345678", "TRẦN THỊ BÌNH")},
        {Own, "Your own wallet", walletCode(phone), walletOf(phone, "NGUYỄN VĂN AN")},
        {BankAccount, "A bank account", "SAMPLE-BANK-970401-0123456789",
         R"({"issuer": "BANK_VIETQR", "merchantName": null, "merchantAccountInformation": null, "additional": null,
             "merchantInfo": {"identifier": "A000000727", "transferType": "QRIBFTTA",
                              "accountInfo": {"bankCode": "970401", "accountNumber": "0123456789"}}})"},
    };
}
