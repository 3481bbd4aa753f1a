#pragma once

#include <QString>
#include <functional>
#include <memory>

class Timer;

// The seconds after which a result leaves by itself, as titles for its main button: "Hoàn thành (00:05)" after the
// first, down to 00:00 after the sixth. It ends with its owner.
class ResultCountdown {
public:
    using Tick = std::function<void(const QString& title, bool isLast)>;

    ResultCountdown() = default;
    ResultCountdown(const ResultCountdown&) = delete;
    ~ResultCountdown() { stop(); }

    void start(Tick onTick); // from where it has stopped
    void stop();
    void reset();

private:
    static constexpr int seconds = 5;

    std::shared_ptr<Timer> timer;
    int secondsLeft = seconds;
};
