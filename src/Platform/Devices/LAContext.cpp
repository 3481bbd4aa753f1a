#include "Platform/Devices/LAContext.h"

#include "Platform/Foundation/DispatchQueue.h"

std::shared_ptr<LAContext::Sensor> LAContext::sensor;

bool LAContext::canEvaluatePolicy() {
    if (!sensor || sensor->type() == BiometryType::none) return false;
    type = sensor->type();
    state = sensor->enrolmentState();
    return true;
}

void LAContext::evaluatePolicy(const QString& reason, Reply reply) const {
    const auto later = [reply](Code code) { DispatchQueue::main().async([reply, code] { reply(code); }); };
    if (sensor) {
        sensor->ask(reason, localizedFallbackTitle, later);
    } else {
        later(biometryNotAvailable);
    }
}
