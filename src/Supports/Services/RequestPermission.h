#pragma once

#include <functional>

class RequestPermission {
public:
    static RequestPermission& shared();

    // Whether the camera may be used. Answers at once, unless the user has to be asked first.
    void requestCameraPermission(const std::function<void(bool)>& callback);

    // Answers at once whether the camera still lacks permission, and asks nobody.
    void needRequestAllPermissionIfNeed(const std::function<void(bool)>& callback);
};
