#include "Features/Bases/Screens/CloseController.h"

#include "Platform/UIKit/UINavigationController.h"

void closeController(UIViewController& controller, bool animated, std::function<void()> callback) {
    const auto keep = controller.shared_from_this();
    if (auto* navigation = controller.navigationController()) {
        if (controller.presentedViewController()) controller.dismiss(false);
        while (controller.navigationController() && navigation->popViewController(animated)) {
        }
        if (callback) callback();
        return;
    }
    // A controller that presents another one would close only that.
    auto* presenter = controller.presentingViewController();
    (presenter ? presenter : &controller)->dismiss(animated, [keep, callback = std::move(callback)] {
        if (callback) callback();
    });
}
