#include "Supports/Services/RequestPermission.h"

#include "Platform/Devices/CameraPermission.h"
#include "Support/TestCase.h"

#include <QScopeGuard>

using Status = CameraPermission::Status;

TEST(RequestPermission, AsksOnlyWhileUndecided) {
    const auto restore = qScopeGuard([status = CameraPermission::status, request = CameraPermission::request] {
        CameraPermission::status = status;
        CameraPermission::request = request;
    });
    int prompts = 0;
    CameraPermission::request = [&](auto answer) {
        ++prompts;
        answer(true);
    };
    const struct {
        Status status;
        bool asks;
        bool granted;
    } cases[] = {{Status::notDetermined, true, true},
                 {Status::authorized, false, true},
                 {Status::denied, false, false},
                 {Status::restricted, false, false}};
    for (const auto& test : cases) {
        CameraPermission::status = [&] { return test.status; };
        prompts = 0;
        std::optional<bool> needed;
        RequestPermission::shared().needRequestAllPermissionIfNeed([&](bool need) { needed = need; });
        EXPECT_EQ(needed, test.status != Status::authorized);
        EXPECT_EQ(prompts, 0);

        QList<bool> answers;
        RequestPermission::shared().requestCameraPermission([&](bool granted) { answers.append(granted); });
        EXPECT_EQ(answers.isEmpty(), test.asks);
        advance();
        EXPECT_EQ(answers, QList<bool>{test.granted});
        EXPECT_EQ(prompts, test.asks);
    }
}
