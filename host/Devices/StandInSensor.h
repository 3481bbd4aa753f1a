#pragma once

#include "Platform/Devices/LAContext.h"

// A Face ID sensor that always gives the same answer.
class StandInSensor : public LAContext::Sensor {
public:
    explicit StandInSensor(LAContext::Code answer) : answer(answer) {}

    LAContext::BiometryType type() const override { return LAContext::BiometryType::faceID; }
    QByteArray enrolmentState() const override { return "one face"; }
    void ask(const QString&, const QString&, LAContext::Reply reply) override { reply(answer); }

private:
    const LAContext::Code answer;
};
