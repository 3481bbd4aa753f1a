/*
 * Puts the button into a box of 200 by 48 and checks its presses, its spinner and its colours.
 * Until add() is called the button has no place, title or action; the theme type and an optional
 * theme given there decide how it looks. Colours are read from a rendered picture, so the tests
 * see what is drawn and not what was set.
 */
#include "Features/Bases/Buttons/CustomButtonView.h"

#include "Support/ScreenTest.h"
#include "Supports/Theme/ZPColor.h"

class CustomButtonViewTest : public ScreenTest {
protected:
    // The button's colour at that share of its width.
    QColor colorAt(double place) {
        // Brings the layout up to date first, so that the picture follows a box that was just
        // resized.
        window->layoutIfNeeded();
        const auto picture = button->image();
        // The factor is the width less one, so place 1 means the last pixel, 199 in a picture 200
        // wide, and not one beyond it.
        return picture.pixelColor(int(place * (picture.width() - 1)), 4);
    }
    void add(CustomButtonView::ThemeType type, const std::optional<CustomButtonView::Theme>& theme = std::nullopt) {
        button->addToParent(
            *box, "Tiếp tục", [this] { ++pressed; }, type, theme);
    }

    int pressed = 0;
    const std::shared_ptr<UIView> box = show(std::make_shared<UIView>(), {200, 48});
    const std::shared_ptr<CustomButtonView> button = loadView<CustomButtonView>();
};

TEST_F(CustomButtonViewTest, IsPressedOnceAtATimeAndStaysDisabled) {
    add(CustomButtonView::type_1);
    tap(button.get());
    // A second tap straight after the first is swallowed; 0.3 seconds later the button takes taps
    // again.
    tap(button.get());
    EXPECT_EQ(pressed, 1);
    advance(0.3);
    tap(button.get());
    EXPECT_EQ(pressed, 2);
    button->disableView();
    // By now the pause after the last tap is over, and its end must not enable a button that was
    // disabled meanwhile.
    advance(1);
    tap(button.get());
    EXPECT_EQ(pressed, 2);
    button->disableView(false);
    tap(button.get());
    EXPECT_EQ(pressed, 3);
}

TEST_F(CustomButtonViewTest, ShowsASpinnerInPlaceOfTheTitle) {
    add(CustomButtonView::type_1);
    button->disableView(true, true);
    EXPECT_EQ(texts(), QStringList());
    EXPECT_FALSE(outlet("loadingView")->isHidden());
    EXPECT_EQ(colorAt(0.5), ColorName::disableViewColor.color().color());
    button->disableView(false);
    EXPECT_EQ(texts(), QStringList("Tiếp tục"));
    EXPECT_TRUE(outlet("loadingView")->isHidden());
    EXPECT_EQ(colorAt(0.5), ZPColor::startGradientButon.color().color());
}

TEST_F(CustomButtonViewTest, WithoutAThemeItOnlyHasATitleAndAnAction) {
    add(CustomButtonView::type_0);
    // Without a theme disabling has no effect on taps, so the press below still counts.
    button->disableView();
    tap("Tiếp tục");
    EXPECT_EQ(pressed, 1);
}

TEST_F(CustomButtonViewTest, ItsGradientFollowsItsSize) {
    const GradientTheme gradient{.angleInDegs = 90, .bgGradientColor = {{UIColor::black, UIColor::white}}};
    add(CustomButtonView::type_0, CustomButtonView::Theme{.gradient = gradient});
    // At 90 degrees the gradient runs from black on the left to white on the right. The small
    // margins allow for end pixels that aren't quite pure.
    const auto runsAcross = [&] { return colorAt(0).red() < 5 && colorAt(1).red() > 250; };
    EXPECT_TRUE(runsAcross());
    box->setFrame({0, 0, 320, 48});
    EXPECT_TRUE(runsAcross());

    button->changeGradientColor(QList<UIColor>{UIColor::white, UIColor::black});
    box->setFrame({0, 0, 200, 48});
    // The resize must keep the swapped colours and not bring back those of the theme, so the right
    // end is now black.
    EXPECT_LT(colorAt(1).red(), 5);
    // A plain colour replaces the gradient, so both ends must match.
    button->changeColor("EBEBEB");
    EXPECT_EQ(colorAt(0), QColor("#EBEBEB"));
    EXPECT_EQ(colorAt(1), QColor("#EBEBEB"));
}
