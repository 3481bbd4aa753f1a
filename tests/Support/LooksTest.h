#pragma once

#include "Support/FlowTest.h"
#include "Supports/Texts/String+Texts.h"

// Walks to a feature's screens in each language and looks at them. `./run --pictures` draws what these tests look at.
//
//     using TopupLooks = LooksTest<>; // or LooksTest<TopupTest>, for a fixture of your own that derives from FlowTest
//     IN_BOTH_LANGUAGES(TopupLooks);
//
//     TEST_P(TopupLooks, AmountAndSheet) {
//         openRoute(Route::CASHIN);
//         look("topup");
//         tapAndSettle(String::tiep_tuc());
//         look("topup-sheet");
//     }
template <class Fixture = FlowTest> class LooksTest : public Fixture, public testing::WithParamInterface<Language> {
protected:
    LooksTest() { ZPay::shared()->language = this->language = GetParam(); }

    // Expects no complaint at 375 x 812 and 320 x 568, but those that contain one of `intended`, and draws
    // NAME-LANGUAGE.png and NAME-LANGUAGE-small.png. A name begins with its feature.
    void look(const QString& name, const QStringList& intended = {}) {
        lookAt(*this, name + '-' + rawValue(GetParam()), intended);
    }
};

void lookAt(Phone& phone, const QString& name, const QStringList& intended);

#define IN_BOTH_LANGUAGES(Suite)                                                                                       \
    INSTANTIATE_TEST_SUITE_P(Looks, Suite, testing::Values(Language::vi, Language::en),                                \
                             [](const auto& test) { return test.param == Language::vi ? "vi" : "en"; })
