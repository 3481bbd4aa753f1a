#pragma once

#include <QString>
#include <functional>

class BaseViewController;

// How the payments of a screen are authorised: by Face ID if the user has switched it on, else by PIN. After a refused
// face the PIN is asked for, also if the user has to press again before.
class Authorisation {
public:
    using Action = std::function<void()>;
    struct Next {
        std::function<void(const QString& proof)> onPin; // the PIN was typed: confirm with its proof
        Action onFaceId;                                 // Face ID has agreed: send the biometric request
        Action onStartOver;                              // it has not: ask for a new code
        Action onForgotPin;                              // the user went to set a new one
    };

    explicit Authorisation(BaseViewController& screen) : screen(screen) {}

    bool isByFaceId() const;
    // A screen that has closed meanwhile hears nothing.
    void ask(const QString& errorMessage, const Next& next);
    void insistOnPin() { ignoresFaceId = true; } // the next time

private:
    BaseViewController& screen;
    bool ignoresFaceId = false;
    QString faceIdError; // for the PIN sheet that follows
};
