#pragma once

#include "Platform/UIKit/UIViewController.h"

// A dialog over a screen. It closes once; in the operator's own app, also when a pushed message arrives.
class DialogViewController : public UIViewController {
public:
    using Action = std::function<void()>;

    void viewWillAppear() override;
    void viewWillDisappear() override;

protected:
    void close(bool animated, Action callback = {});
    virtual void handlerReceiveNotification(const QString& /* payload */) { close(false); }

private:
    bool isClosing = false;
};
