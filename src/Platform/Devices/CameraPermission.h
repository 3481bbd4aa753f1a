#pragma once

#include <functional>

// Whether this app may use the camera. A host or a test may put its own functions here. By default the app may: on a
// desktop the user's own programs need no permission, and without a camera nothing starts.
class CameraPermission {
public:
    enum class Status { notDetermined, authorized, denied, restricted };

    static inline std::function<Status()> status = [] { return Status::authorized; };

    // Asks the user, and answers once, from any thread. Only used while nothing is determined.
    static inline std::function<void(std::function<void(bool granted)> answer)> request = [](auto answer) {
        answer(true);
    };
};
