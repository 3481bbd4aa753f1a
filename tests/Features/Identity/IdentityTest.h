/*
 * Gives the identity tests a new user, a camera and the steps of the flow as short methods. The
 * small steps build on each other: shoot is part of photograph and sendSelfie, and these are part
 * of walkToForm. The camera and its permission are global hooks, which a test may replace at will
 * because the fixture puts them back at its end.
 */
#pragma once

#include "Devices/StandInCamera.h"
#include "Features/Bases/Identity/KycCameraScreenViewCameraType.h"
#include "Platform/Devices/CameraPermission.h"
#include "Platform/UIKit/UITextField.h"
#include "Support/LooksTest.h"

// A user who is not verified, with the stand-in camera, which the kit may use.
class IdentityTest : public FlowTest {
protected:
    using enum KycCameraScreenViewCameraType;

    IdentityTest() {
        backend().setUser(User::New);
        // A new camera is made for each request, so no state passes from one screen to the next.
        AVCaptureDevice::find = [](auto position) { return std::make_shared<StandInCamera>(position); };
    }
    ~IdentityTest() override {
        AVCaptureDevice::find = ownFind;
        CameraPermission::status = ownStatus;
        CameraPermission::request = ownRequest;
    }

    // Replaces the status alone; a test that expects the system's question has to replace request
    // as well.
    void setPermission(CameraPermission::Status status) {
        CameraPermission::status = [status] { return status; };
    }
    // Settling lets the animations and answers caused by the tap finish. Use tap itself to act
    // while something is still under way.
    void tapOutlet(const char* name) {
        tap(outlet(name));
        settle();
    }
    void tapButton(const QString& vietnamese) { tapAndSettle(MultiLangueString::text(vietnamese)); }
    UITextField& field(const char* name) { return dynamic_cast<UITextField&>(*outlet(name)); }
    size_t sent(const QString& operation) { return backend().requests(operation).size(); }

    void shoot() { tapOutlet("buttonCaptureView"); }
    void photograph(const char* box) {
        tapOutlet(box);
        shoot();
        tapOutlet("buttonSubmit");
    }
    void addVisaPhoto() {
        tapOutlet("addPhotoView");
        shoot();
        tapOutlet("buttonSubmit");
    }

    // From the start screen.
    void sendDocument() {
        // The start screen tells which document is meant: a passport takes one photo, a card its
        // front and back.
        if (shows(MultiLangueString::text("Ảnh hộ chiếu"))) {
            photograph("imgPassport");
        } else {
            photograph("imgCmndFront");
            photograph("imgCmndBack");
        }
        tapOutlet("buttonButtonBox");
    }
    void sendSelfie() {
        shoot();
        tapOutlet("buttonSubmit");
    }
    void walkToForm() {
        sendDocument();
        sendSelfie();
        // Leaves time for the status queries that fetch the document's data after the selfie.
        wait(10);
        settle();
    }
    // The stand-in back end goes by the last digit of the document's number.
    void confirmWithLastDigit(const QString& digit) {
        // With the caret at the end one digit is exchanged: 001090000123 confirmed with "1"
        // becomes 001090000121.
        field("cmndView").becomeFirstResponder();
        press(Qt::Key_Backspace);
        type(digit);
        tapOutlet("submitButton");
    }

private:
    const decltype(AVCaptureDevice::find) ownFind = AVCaptureDevice::find;
    const decltype(CameraPermission::status) ownStatus = CameraPermission::status;
    const decltype(CameraPermission::request) ownRequest = CameraPermission::request;
};
