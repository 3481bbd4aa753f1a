#include "Features/Bases/Credentials/HDBankOTPInputView.h"

#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<HDBankOTPInputView> registered;

ModalData HDBankOTPInputView::modalData() {
    return {
        .title = String::nhap_ma_otp(),
        .textSubmitButton = String::tiep_tuc(),
        .textColorHex = ZPColor::textColorButtonFill.colorString(),
        .contentHeight = height,
        .childView = shared(this),
        .showBack = true,
        .showNaviUnderline = true,
        .gradient = GradientTheme{.angleInDegs = 135,
                                  .bgGradientColor = {{ZPColor::startGradientButon.color(),
                                                       ZPColor::endGradientButon.color()}}},
    };
}
