#pragma once

#include "Platform/UIKit/UIStackView.h"
#include "Support/LooksTest.h"

// Looks at views that are no screen, below each other on a white page.
class ViewsLooksTest : public LooksTest<> {
protected:
    ViewsLooksTest() {
        signIn();
        const auto screen = open(std::make_shared<UIViewController>());
        screen->view()->setBackgroundColor(UIColor::white);
        screen->view()->addSubview(page);
        page->fillSuperview({24, 0, 0, 0});
        page->setSpacing(24);
    }

    template <class View> std::shared_ptr<View> add(double margin = 16) {
        const auto view = loadView<View>();
        page->addArrangedSubview(view);
        view->setStyle("marginHorizontal", margin);
        return view;
    }

    const std::shared_ptr<UIStackView> page = std::make_shared<UIStackView>();
};
