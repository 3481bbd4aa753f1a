#pragma once

#include <QByteArray>
#include <QString>
#include <functional>
#include <memory>
#include <optional>

// Asks the device's owner to prove who they are by biometrics. A new object for each use; type and enrolment state are
// valid only after `canEvaluatePolicy` was asked.
class LAContext {
public:
    enum class BiometryType { none, touchID, faceID };
    enum Code {
        success = 0,
        authenticationFailed = -1,
        userCancel = -2,
        userFallback = -3,
        systemCancel = -4,
        passcodeNotSet = -5,
        biometryNotAvailable = -6,
        biometryNotEnrolled = -7,
        biometryLockout = -8,
        appCancel = -9,
        biometryDisconnected = -13,
    };
    using Reply = std::function<void(Code)>;

    // The device's sensor. A host or a test sets its own; without one, biometry is not available.
    struct Sensor {
        virtual ~Sensor() = default;
        virtual BiometryType type() const = 0;
        // Changes whenever a face or finger is enrolled or removed.
        virtual QByteArray enrolmentState() const = 0;
        virtual void ask(const QString& reason, const QString& fallbackTitle, Reply reply) = 0;
    };
    static std::shared_ptr<Sensor> sensor;

    bool canEvaluatePolicy();
    BiometryType biometryType() const { return type; }
    std::optional<QByteArray> evaluatedPolicyDomainState() const { return state; }

    // Answers in a later turn of the main queue.
    void evaluatePolicy(const QString& reason, Reply reply) const;

    QString localizedFallbackTitle;

private:
    BiometryType type = BiometryType::none;
    std::optional<QByteArray> state;
};
