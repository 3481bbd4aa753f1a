#pragma once

#include <QString>
#include <memory>

// What the sheet that asks for a device permission says.
struct PermissionModalData {
    QString title;
    QString message;
};

class PermissionModalDelegate {
public:
    virtual ~PermissionModalDelegate() = default;
    virtual void onApprove() = 0;
    virtual void onDenied() = 0;
};

// What the sheet is opened with: its class derives from this.
struct PermissionModalInput {
    PermissionModalData data;
    std::weak_ptr<PermissionModalDelegate> permissionsDelegate;
};
