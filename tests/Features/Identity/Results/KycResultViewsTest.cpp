/*
 * Checks the result views apart from the flow that shows them: that the class registry can make
 * each by its name, which ways on it offers and how a rejection words its reason.
 */
#include "Features/Identity/IdentityTest.h"
#include "Features/Identity/Results/KycRejectedView.h"
#include "Features/Identity/Texts.h"

namespace {

using KycResultViewsTest = IdentityTest;

TEST_F(KycResultViewsTest, EachIsMadeByItsNameAndOffersItsOwnWaysOn) {
    // The expected words stand in the order in which the buttons are tapped below: submit, home,
    // support. A changed order on either side breaks the comparison.
    const QMap<QString, QStringList> views{
        {"KycProcessingView", {"home", "support"}},          {"KycSuccessView", {"confirm", "home", "support"}},
        {"KycRejectedView", {"confirm", "home", "support"}}, {"KycFailedNetworkView", {"home"}},
        {"KycFailedCMNDView", {"confirm", "home"}},          {"KycInformationSuccessSelfieView", {"confirm", "home"}}};
    for (const auto& [name, ways] : views.asKeyValueRange()) {
        const auto view = std::dynamic_pointer_cast<KycResultView>(ClassRegistry::make(name));
        LayoutFile::load(*view);
        QStringList heard;
        view->onHome = [&] { heard << "home"; };
        view->onConfirm = [&] { heard << "confirm"; };
        view->onSupport = [&] { heard << "support"; };
        show(view, window->frame().size());
        // A view without one of these buttons has no such outlet. That is how the network failure
        // ends up with "home" alone.
        for (const auto* button : {"btnSubmit", "btnHome", "btnSupport"})
            if (outlet(button)) tap(outlet(button));
        EXPECT_EQ(heard, ways) << qPrintable(name);
        // Otherwise the next round could find and tap a button of this view.
        view->removeFromSuperview();
    }
}

TEST_F(KycResultViewsTest, ARejectionKeepsItsGeneralReasonOnlyWithoutAnError) {
    const auto view = show(loadView<KycRejectedView>());
    view->showError(std::nullopt);
    EXPECT_TRUE(shows(StringVi::verifyFailDesc));
    // An error with nothing but a code is enough to replace the general reason.
    view->showError(AppError{"071", {}, {}});
    EXPECT_FALSE(shows(StringVi::verifyFailDesc));
}

}
