/*
 * Builds the submit button's look: two theme colours across a 135 degree gradient.
 */
#include "Features/Bases/Buttons/GradientTheme.h"

#include "Supports/Theme/ZPColor.h"

GradientTheme GradientTheme::submitButton() {
    return {.angleInDegs = 135,
            .bgGradientColor = {{ZPColor::startGradientButon.color(), ZPColor::endGradientButon.color()}}};
}
