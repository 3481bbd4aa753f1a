#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Platform/UIKit/UIColor.h"

#include <span>

// A colour role of the theme: the remote configuration's colour for the tenant, else the built-in one. Layout files
// know the roles by name.
class ZPColor {
public:
    static const ZPColor naviStartGradient, naviEndGradient, xqPrimaryBackground, naviColorText, xqWhite, xqBlack,
        xqDisableText, xqSelectedCell, xqBorderCell, emptyInvoiceText, selectedCellBackground, icWalletColor,
        loadingColor, textColorButtonFill, startGradientButon, endGradientButon, startGradientDefaultButon,
        endGradientDefaultButon, defaultTextButton, startGradientKycButon, endGradientKycButon, kycTextButton, icon;

    static std::span<const ZPColor* const> roles();

    // As it stands at this moment.
    UIColor color() const;
    QString colorString() const;

    // The built-in colours follow the tenant that first asked for one; tests with another tenant start anew.
    static void forgetTenant();

    // By tenant; one without a colour of its own has that of the others.
    struct BuiltIn {
        const char* others;
        const char* Pelto = nullptr;
        const char* ZuvelaPay = nullptr;
        const char* ZJoy = nullptr;
        const char* XQ = nullptr;
    };
    using RemoteColor = Lenient<QString> ResponseAppConfig::BannerData::*;

    const char* const name;
    const BuiltIn builtIn;
    const RemoteColor remote = nullptr;
    // Which of a gradient's two colours.
    const int position = 0;
};
