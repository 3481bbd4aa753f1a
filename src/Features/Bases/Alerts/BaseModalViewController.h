#pragma once

#include "Features/Bases/Alerts/DialogViewController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"

// How the identity check stands, over the whole screen.
class BaseModalViewController : public DialogViewController, public ModalServiceType::fullModal {
public:
    void viewDidLoad() override;

private:
    void closeAndRun(const Action& action);
    void handlerReceiveNotification(const QString& payload) override;
};
