/*
 * Defines the theme's colour roles and works out their current value. A role first asks the remote
 * configuration, if it has a remote field, and otherwise takes its built-in colour for the tenant.
 * The configuration is read at each request, while the tenant for the built-in colours is kept
 * from the first request until forgetTenant is called. At start-up the file also gives UIColor a
 * resolver, so that a role can be found by its name.
 */
#include "Supports/Theme/ZPColor.h"

#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Color.h"

using Remote = ResponseAppConfig::BannerData;

// Shared by the roles for selections, icons and loading, so one edit changes them all.
static constexpr ZPColor::BuiltIn accent{
    .others = "EE3124", .Pelto = "EF4872", .ZuvelaPay = "3F306D", .ZJoy = "FDB913"};
static constexpr ZPColor::BuiltIn button{
    .others = "EE3124", .Pelto = "EF4872", .ZuvelaPay = "FDB913", .ZJoy = "FDB913"};

// With just the first field given and no remote colour, a role looks the same for every tenant.
// constinit has the roles ready before any dynamic initialisation, so static objects elsewhere can
// refer to them.
constinit const ZPColor ZPColor::naviStartGradient{"naviStartGradient", {"ffffff"}};
constinit const ZPColor ZPColor::naviEndGradient{"naviEndGradient", {"ffffff"}};
constinit const ZPColor ZPColor::xqPrimaryBackground{
    "xqPrimaryBackground", {.others = "EE3124", .Pelto = "EF4872", .ZJoy = "FDB913"}, &Remote::tenantColor};
constinit const ZPColor ZPColor::naviColorText{"naviColorText", {"333333"}};
constinit const ZPColor ZPColor::xqWhite{"xqWhite", {"FFFFFF"}};
constinit const ZPColor ZPColor::xqBlack{"xqBlack", {"333333"}};
constinit const ZPColor ZPColor::xqDisableText{"xqDisableText", {"797284"}};
constinit const ZPColor ZPColor::xqSelectedCell{"xqSelectedCell", accent, &Remote::tenantColor};
constinit const ZPColor ZPColor::xqBorderCell{"xqBorderCell", {"EDEDEE"}};
constinit const ZPColor ZPColor::emptyInvoiceText{"emptyInvoiceText", {"B8B6BE"}};
constinit const ZPColor ZPColor::selectedCellBackground{"selectedCellBackground", accent, &Remote::tenantColor};
constinit const ZPColor ZPColor::icWalletColor{"icWalletColor", accent, &Remote::tenantColor};
constinit const ZPColor ZPColor::loadingColor{"loadingColor", accent, &Remote::tenantColor};
constinit const ZPColor ZPColor::textColorButtonFill{
    "textColorButtonFill", {.others = "ffffff", .ZJoy = "333333"}, &Remote::btMainText};
constinit const ZPColor ZPColor::startGradientButon{
    "startGradientButon",
    {.others = "EE3124", .Pelto = "EF4872", .ZuvelaPay = "FDB913", .ZJoy = "E99F24"},
    &Remote::btMainBg};
// Reads the same remote text as the start colour, but its second piece. From "#FFE99F24&#FFFFDD00"
// the start becomes "E99F24FF" and the end "FFDD00FF".
constinit const ZPColor ZPColor::endGradientButon{
    "endGradientButon",
    {.others = "EE3124", .Pelto = "EF4872", .ZuvelaPay = "FDB913", .ZJoy = "FFDD00"},
    &Remote::btMainBg,
    1};
constinit const ZPColor ZPColor::startGradientDefaultButon{"startGradientDefaultButon", button, &Remote::btDefaultBg};
constinit const ZPColor ZPColor::endGradientDefaultButon{"endGradientDefaultButon", button, &Remote::btDefaultBg, 1};
constinit const ZPColor ZPColor::defaultTextButton{
    "defaultTextButton", {.others = "333333", .Pelto = "EF4872"}, &Remote::btDefaultText};
constinit const ZPColor ZPColor::startGradientKycButon{"startGradientKycButon", button, &Remote::btKycBg};
constinit const ZPColor ZPColor::endGradientKycButon{"endGradientKycButon", button, &Remote::btKycBg, 1};
// The one role that gives XQ a colour of its own.
constinit const ZPColor ZPColor::kycTextButton{
    "kycTextButton",
    {.others = "333333", .Pelto = "EF4872", .ZuvelaPay = "ffffff", .XQ = "ffffff"},
    &Remote::btKycText};
constinit const ZPColor ZPColor::icon{"icon", accent, &Remote::tenantColor};

// A new role has to be added here too, or it can't be found by name and roles() doesn't show it.
static constexpr const ZPColor* allRoles[] = {&ZPColor::naviStartGradient,
                                           &ZPColor::naviEndGradient,
                                           &ZPColor::xqPrimaryBackground,
                                           &ZPColor::naviColorText,
                                           &ZPColor::xqWhite,
                                           &ZPColor::xqBlack,
                                           &ZPColor::xqDisableText,
                                           &ZPColor::xqSelectedCell,
                                           &ZPColor::xqBorderCell,
                                           &ZPColor::emptyInvoiceText,
                                           &ZPColor::selectedCellBackground,
                                           &ZPColor::icWalletColor,
                                           &ZPColor::loadingColor,
                                           &ZPColor::textColorButtonFill,
                                           &ZPColor::startGradientButon,
                                           &ZPColor::endGradientButon,
                                           &ZPColor::startGradientDefaultButon,
                                           &ZPColor::endGradientDefaultButon,
                                           &ZPColor::defaultTextButton,
                                           &ZPColor::startGradientKycButon,
                                           &ZPColor::endGradientKycButon,
                                           &ZPColor::kycTextButton,
                                           &ZPColor::icon};

std::span<const ZPColor* const> ZPColor::roles() { return allRoles; }

// One colour or, joined by "&", the two of a gradient. The server writes the alpha first, hex2UIColor reads it last.
static QString parse(const QString& colors, int position) {
    // A split yields at least one piece, so index 0 below is valid whatever the text.
    const auto pieces = colors.split('&');
    // With a single colour both ends of the gradient get it, which gives a plain fill.
    auto color = pieces[pieces.size() > position ? position : 0];
    // Six digits, with or without "#", carry no alpha and need no reordering.
    if (color.size() < 8) return color;
    if (color.startsWith('#')) color.remove(0, 1);
    // "#FF3F306D" has lost its "#" by now; the leading "FF" moves to the end and gives "3F306DFF".
    return color.mid(2) + color.left(2);
}

// Filled when a built-in colour is first needed, not at start-up.
static std::optional<MERCHANT> currentTenant;

void ZPColor::forgetTenant() { currentTenant.reset(); }

QString ZPColor::colorString() const {
    // A missing configuration and a configuration without this one colour both lead on to the
    // built-in colours, so a partly filled configuration works role by role.
    if (remote) {
        const auto colors = Config::colorTenant();
        if (colors && (*colors).*remote) return parse(*((*colors).*remote), position);
    }
    if (!currentTenant) currentTenant = Config::merchant();
    const char* own = nullptr;
    switch (*currentTenant) {
    case MERCHANT::Pelto:
        own = builtIn.Pelto;
        break;
    case MERCHANT::ZuvelaPay:
        own = builtIn.ZuvelaPay;
        break;
    case MERCHANT::ZJoy:
        own = builtIn.ZJoy;
        break;
    case MERCHANT::XQ:
        own = builtIn.XQ;
        break;
    default:
        break;
    }
    // For ZJoy, startGradientButon gives "E99F24"; for XQ, which has no entry there, it gives
    // "EE3124" from the others.
    return own ? own : builtIn.others;
}

UIColor ZPColor::color() const { return hex2UIColor(colorString()); }

// The variable exists for its initialiser, which installs the resolver once during static
// initialisation.
static const bool namesAreKnown = [] {
    // Works the colour out when a name is resolved, so the result is a snapshot: a colour resolved
    // earlier doesn't change when the configuration arrives later.
    UIColor::resolveName = [](const QString& name) -> std::optional<UIColor> {
        for (const auto* role : allRoles)
            if (role->name == name) return role->color();
        // Tells the caller that the name is no role, as distinct from any colour.
        return std::nullopt;
    };
    return true;
}();
