#pragma once

#include "Cores/Networking/AppError.h"
#include "Features/Bases/Payment/PaymentAnswer.h"
#include "Support/BackendTest.h"
#include "Supports/Stores/Preferences.h"

#include <any>
#include <nlohmann/json.hpp>

// How an operation ended: "value", "nothing", the error's code or the message for the user.
inline QString outcome(bool isDone) { return isDone ? "value" : "nothing"; }
inline QString outcome(bool isDone, const std::optional<QString>& message) {
    return isDone ? "value" : message.value_or("nothing");
}
template <class Value> QString outcome(const Value& value, const std::optional<AppError>& error) {
    bool hasValue = false;
    if constexpr (std::same_as<Value, bool>)
        hasValue = value;
    else
        hasValue = value.has_value();
    return hasValue ? "value" : error ? error->errorCode : "nothing";
}
inline QString outcome(const PaymentAnswer& answer) {
    if (const auto* refusal = std::get_if<Refused>(&answer)) return refusal->error.errorCode;
    return QStringList{"nothing", "code", "page", "record", "value", "", "unknown"}[answer.index()];
}
inline QString outcome(const std::any& value) {
    const auto* error = std::any_cast<AppError>(&value);
    return outcome(value.has_value() && !error, error ? std::optional(error->errorCode) : std::nullopt);
}

// View models with a signed-in user and the stand-in back end.
class ViewModelTest : public BackendTest {
protected:
    // Fits every operation's callback.
    struct Done {
        QStringList* outcomes;
        void operator()(const auto&... result) const { outcomes->append(outcome(result...)); }
    };

    ViewModelTest() {
        signIn();
        preferences.setString(PreferencesKey::PHONE_FROM_APP, "0901234567");
    }

    void signIn() {
        ResponseProfile profile;
        profile.userID = "0901234567";
        profile.phone = "0901234567";
        profile.passcode = true;
        kit->userProfile = profile;
    }

    // Runs an operation that takes `done`, and tells how it ended.
    QString ended(const std::function<void()>& operation) {
        outcomes.clear();
        operation();
        EXPECT_TRUE(waitUntil([&] { return !outcomes.isEmpty(); }));
        return outcomes.join(' ');
    }

    // The last body that was sent to an operation.
    static Json request(const QString& operation) {
        const auto requests = backend().requests(operation);
        const auto body = requests.isEmpty() ? nullptr : JSON::parse(requests.last().body);
        return body ? *body : Json();
    }
    static QString member(const QString& operation, const char* name) {
        return QString::fromStdString(request(operation).value(name, std::string()));
    }

    ZuvelaPay* const kit = ZPay::shared().operator->();
    Preferences& preferences = Preferences::instance();
    QStringList outcomes;
    const Done done{&outcomes};
};
