#pragma once

#include "Platform/UIKit/UIViewController.h"
#include "Supports/Router/ViewControllerStateProtocol.h"

// An empty page for one category of messages. The inbox doesn't use it.
class NotificationItemsViewController : public UIViewController, public ViewControllerStateProtocol {
public:
    NotificationItemsViewController(std::optional<QString> category,
                                    std::weak_ptr<ViewControllerStateProtocol> delegate);

    void onCloseController(const Dictionary&) override {}

    std::optional<QString> category;
    std::weak_ptr<ViewControllerStateProtocol> delegate;
};
