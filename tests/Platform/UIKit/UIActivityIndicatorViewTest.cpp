/*
 * Checks that an indicator made in code starts hidden, one loaded from a layout starts visible,
 * and a hidden attribute keeps it out of sight while it animates.
 */
#include "Platform/UIKit/UIActivityIndicatorView.h"

#include "Platform/UIKit/LayoutFile.h"
#include "Support/TestCase.h"

TEST(UIActivityIndicatorView, SpinsFromTheStartOnlyInALayoutFile) {
    EXPECT_TRUE(UIActivityIndicatorView().isHidden());
    EXPECT_FALSE(loadView<UIActivityIndicatorView>()->isHidden());
    UIActivityIndicatorView hidden; // some are only shown and hidden
    hidden.setAttribute("hidden", "true");
    hidden.awakeFromNib();
    EXPECT_TRUE(hidden.isHidden());
    EXPECT_TRUE(hidden.isAnimating());
}
