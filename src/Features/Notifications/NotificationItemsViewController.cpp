/*
 * Stores the page's category and its delegate, which is held weakly and so isn't kept alive by the
 * page.
 */
#include "Features/Notifications/NotificationItemsViewController.h"

NotificationItemsViewController::NotificationItemsViewController(std::optional<QString> category,
                                                                 std::weak_ptr<ViewControllerStateProtocol> delegate)
    : category(std::move(category)), delegate(std::move(delegate)) {}
