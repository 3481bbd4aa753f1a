#include "Supports/Services/RequestPermission.h"

#include "Platform/Devices/CameraPermission.h"
#include "Platform/Foundation/DispatchQueue.h"

using Status = CameraPermission::Status;

RequestPermission& RequestPermission::shared() {
    static RequestPermission permission;
    return permission;
}

void RequestPermission::requestCameraPermission(const std::function<void(bool)>& callback) {
    const auto status = CameraPermission::status();
    if (status != Status::notDetermined) return callback(status == Status::authorized);
    CameraPermission::request([callback](bool granted) { DispatchQueue::main().async([=] { callback(granted); }); });
}

void RequestPermission::needRequestAllPermissionIfNeed(const std::function<void(bool)>& callback) {
    callback(CameraPermission::status() != Status::authorized);
}
