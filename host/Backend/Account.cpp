#include "Backend/Account.h"

#include "Backend/DeviceKey.h"

#include <QCryptographicHash>
#include <QDateTime>
#include <QLocale>
#include <QUuid>
#include <nlohmann/json.hpp>

namespace {

const QString secret = "123456";

QString sha256(const QString& text) {
    return QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Sha256).toHex();
}

const Json& member(const Json& object, const char* name) {
    static const Json none;
    const auto* found = object.is_object() ? JSON::member(object, name) : nullptr;
    return found ? *found : none;
}

QString text(const Json& object, const char* name) {
    QString text;
    JSON::read(member(object, name), text);
    return text;
}

// A request tells of the paying bank in its method, or beside its other members.
const Json& bankOf(const Json& request) {
    const auto& bank = member(member(request, "method"), "bank");
    return bank.is_null() ? request : bank;
}

Json refused(const QString& resCode, const char* errMessage) {
    return {{"resCode", resCode.toStdString()}, {"errMessage", errMessage}};
}

QString serviceOf(const QString& operation) {
    if (operation.startsWith("ZPAY_TOPUP") || operation.startsWith("BiometricTopup")) return "CASHIN";
    if (operation.contains("Withdraw")) return "CASHOUT";
    return operation.contains("ransfer") ? "TRANSFER_MONEY" : "PAYMENT";
}

// The page on which a bank lets its customer confirm. It needs no connection: its link leads to the address that the
// kit watches for.
void addPage(Json& data, const QString& bankID, const QString& userID) {
    const QString redirect = "https://bank.example/done";
    const auto page = QString(R"(<html><meta name="viewport" content="width=device-width">)"
                              R"(<body style="font:18px sans-serif;padding:24px"><h3>%1</h3><p>Xác nhận giao dịch?</p>)"
                              R"(<p><a href="%2">Xác nhận</a></p></body></html>)")
                          .arg(bankID, redirect);
    data["bankId"] = bankID.toStdString();
    data["channelId"] = "NAPAS";
    data["redirectUrl"] = redirect.toStdString();
    data["htmlForm"] = page.toStdString();
    QString signedText;
    for (const char* name :
         {"auditNumber", "bankId", "channelId", "htmlForm", "redirectUrl", "traceNumber", "transactionId"})
        signedText += text(data, name);
    data["checkSum"] = sha256(signedText + userID).toStdString();
}

}

void Account::update(const Call& call, Json& answer) {
    if (const auto code = refusal(call); !code.isEmpty()) {
        answer = refused(code, "Thông tin xác thực không đúng");
        return;
    }
    remember(call);
    if (!answer.contains("resData")) return;

    auto& data = answer["resData"];
    const auto& operation = call.operation;
    updateList(call, operation, data);
    if (operation == "GET_LIST_LINK_BANK_CARD" && data["cardList"].empty()) {
        answer = refused("906", "Chưa có liên kết");
        return;
    }
    if (operation == "PROFILE") {
        auto cards = call.usual("GET_LIST_LINK_BANK_CARD");
        updateList(call, "GET_LIST_LINK_BANK_CARD", cards["resData"]);
        data["linkBank"] = !cards["resData"]["cardList"].empty();
    }
    if (operation == "BALANCE") data["balance"] = balance;
    if (operation == "BiometricVerify")
        data["token"] = DeviceKey::encrypt(deviceKey, deviceToken).toBase64().toStdString();
    if (operation == "TransactionDetails") describe(call.query["traceId"], data);
    if (operation == "FORGOT_PASSCODE" && text(call.request, "authMode") == "PASSCODE") {
        data["authMode"] = "PASSCODE";
        data["authCode"] = ("CONFIRM_PASSCODE_TRANSACTION-" + text(data, "authCode").section('-', 1)).toStdString();
    }
    if (member(data, "traceNumber").is_string()) return confirm(call, answer);
    if (member(data, "authCode").is_string() && member(call.request, "amount").is_number())
        waiting[text(data, "authCode")] = {serviceOf(operation), text(bankOf(call.request), "bankId"),
                                           call.request["amount"]};
}

// The result code for a wrong PIN, OTP or signature; none when all is well.
QString Account::refusal(const Call& call) const {
    const auto& request = call.request;
    const auto header = [&](const char* name) { return call.headers.value(name).value_or(QString()); };
    const auto& otp = member(bankOf(request), "otp");
    if (otp.is_string() && otp != secret.toStdString()) return "220";
    if (call.operation == "BiometricActive") return text(request, "token") == deviceToken.toBase64() ? "" : "999";

    const auto value = text(request, "authValue");
    if (text(request, "authMode") == "BIOMETRIC") {
        const auto signature = QByteArray::fromBase64(value.section(':', 1).toLatin1());
        const auto signedText = header("X-Request-ID") + header("X-Tenant");
        return DeviceKey::hasSigned(deviceKey, signedText.toUtf8(), signature) ? "" : "999";
    }
    const auto code = text(request, "authCode");
    if (code.startsWith("VERIFY_FORGOT_PASSCODE") || code.startsWith("LOGIN_CONFIRM_OTP"))
        return value == sha256(secret + header("X-Request-ID")) ? "" : "220";
    if (value.isEmpty() || code.startsWith("VERIFY_CHANGE_PASSWORD")) return {};
    if (value == (pin.isEmpty() ? sha256(secret + header("X-Phone")) : pin)) return {};
    return waiting.contains(code) ? "910" : "047";
}

void Account::remember(const Call& call) {
    const auto& [operation, query, request, headers, usual] = call;
    if (operation == "SETUP_PASSCODE") pin = text(request, "passcode");
    if (operation == "CHANGE_PASSCODE" || operation == "CONFIRM_PASSCODE_FORGOT") pin = text(request, "newPasscode");
    if (operation == "UnlinkBank") removed.insert(text(request, "cardId"));
    if (operation == "Remove_Beneficiary_Bank") removed.insert(text(request, "id"));
    if (operation == "BillRemove") removed.insert(text(request, "orderId"));
    if (operation == "VerifyLinkBank") linkedBanks.append(text(request, "bankId"));
    if (operation == "BiometricRegisterAuth") deviceKey = text(request, "deviceKp").toLatin1();
    if (operation == "BiometricVerify") deviceToken = QUuid::createUuid().toByteArray();
    if (operation == "TransactionDetails" && waiting.contains(query["traceId"]))
        settle(query["traceId"], waiting.take(query["traceId"]));
}

// The user has proved himself. Now the payment is settled, or its bank has its say first.
void Account::confirm(const Call& call, Json& answer) {
    const auto& request = call.request;
    auto& data = answer["resData"];
    const bool hasOtp = member(bankOf(request), "otp").is_string();
    const auto code = hasOtp ? text(bankOf(request), "transactionId") : text(request, "authCode");
    Payment payment;
    if (waiting.contains(code))
        payment = waiting.take(code);
    else if (member(request, "amount").is_number())
        payment = {serviceOf(call.operation), text(bankOf(request), "bankId"), request["amount"]};
    else if (call.operation == "LinkComesticBank")
        payment.bankID = text(request, "bankId") + text(request, "transactionCode").section(' ', 1);
    else if (!code.isEmpty()) {
        data = {{"authCode", code.toStdString()}}; // the PIN was asked for by itself
        return;
    }

    const auto traceNumber = text(data, "traceNumber");
    const bool isDirect = payment.bankID == "HDB" || payment.bankID == "BIDV";
    if (hasOtp || payment.bankID.isEmpty() || payment.bankID == "BIDV" || payment.service == "CASHOUT")
        return settle(traceNumber, payment);
    if (!isDirect) {
        addPage(data, payment.bankID, call.headers.value("X-Phone").value_or(QString()));
        waiting[traceNumber] = payment;
        return;
    }
    waiting[text(data, "transactionId")] = payment;
    data["bankId"] = payment.bankID.toStdString();
    data["rrn"] = ("R" + traceNumber).toStdString();
    answer["resCode"] = "100";
    answer["errMessage"] = "Vui lòng nhập mã OTP"; // adding a member moves the others: `data` is gone
}

void Account::settle(const QString& traceNumber, Payment payment) {
    payment.date = QDateTime::currentDateTime().toString("HH:mm - dd/MM/yyyy");
    if (payment.service.isEmpty()) linkedBanks.append(payment.bankID);
    if (payment.service == "CASHIN")
        balance += payment.amount;
    else if (payment.service == "CASHOUT" || payment.bankID.isEmpty())
        balance -= payment.amount;
    settled[traceNumber] = payment;
}

void Account::describe(const QString& traceNumber, Json& transaction) const {
    transaction["traceId"] = traceNumber.toStdString();
    if (!settled.contains(traceNumber)) return;
    static const QMap<QString, std::string> titles{{"CASHIN", "Nạp tiền vào ví"},
                                                   {"CASHOUT", "Rút tiền về ngân hàng"},
                                                   {"TRANSFER_MONEY", "Chuyển tiền"},
                                                   {"PAYMENT", "Thanh toán"}};
    const auto& payment = settled[traceNumber];
    const QString amount = QLocale(QLocale::Vietnamese).toString(payment.amount) + "\u00a0₫";
    transaction["date"] = payment.date.toStdString();
    transaction["serviceCode"] = payment.service.toStdString();
    transaction["type"] = payment.service == "CASHIN" ? "IN" : "OUT";
    transaction["title"] = titles.value(payment.service, "Liên kết thẻ");
    transaction["amt"] = amount.toStdString();
    transaction["lastBalance"] = std::to_string(balance);
    if (!payment.bankID.isEmpty()) transaction["source"] = payment.bankID.toStdString();
}

void Account::updateList(const Call& call, const QString& operation, Json& data) const {
    auto* list = data.is_array() ? &data : nullptr;
    for (auto member = data.begin(); !list && data.is_object() && member != data.end(); ++member)
        if (member->is_array()) list = &*member;
    if (!list) return;

    const bool hasCards = operation == "GET_LIST_LINK_BANK_CARD" || operation == "ZPAY_LIST_SOF_PAYMENT";
    for (qsizetype i = 0; hasCards && i < linkedBanks.size(); ++i) {
        auto card = list->back();
        card["id"] = QString("L%1").arg(i).toStdString();
        card["bankToken"] = QString("token-L%1").arg(i).toStdString();
        card["bankId"] = card["bankShortName"] = linkedBanks[i].toStdString();
        card["channelId"] =
            linkedBanks[i] == "HDB" || linkedBanks[i] == "BIDV" ? linkedBanks[i].toStdString() : "NAPAS";
        list->push_back(card);
    }
    if (operation == "TransactionHistory")
        for (auto payment = settled.begin(); payment != settled.end(); ++payment) {
            auto transaction = call.usual("TransactionDetails")["resData"];
            describe(payment.key(), transaction);
            list->insert(list->begin(), transaction);
        }
    list->erase(std::remove_if(list->begin(), list->end(),
                               [this](const Json& item) {
                                   return removed.contains(text(item, "id")) || removed.contains(text(item, "orderId"));
                               }),
                list->end());
}
