/*
 * Picks pictures by tenant, all through one helper. The tenant is read anew at each call, so a
 * change shows at the next call, unlike the built-in colours of ZPColor, which keep the first
 * tenant.
 */
#include "Supports/Theme/TenantImages.h"

#include "Supports/Configuration/Config.h"

using namespace Asset;

// The order of the arguments decides who gets what; a tenant without a branch gets the last.
static ImageAsset choose(const ImageAsset& Pelto, const ImageAsset& ZuvelaPay, const ImageAsset& others) {
    const auto merchant = Config::merchant();
    return merchant == MERCHANT::Pelto ? Pelto : merchant == MERCHANT::ZuvelaPay ? ZuvelaPay : others;
}

ImageAsset getIconWalletByPartner() {
    return choose(ZPayAsset::iconPeltoWallet, ZPayAsset::iconMainZPApp, ZPayAsset::iconVellpayWallet);
}

ImageAsset getCircleIconWalletByPartner() {
    return choose(ZPayAsset::iconPeltoWallet, ZPayAsset::iconCircleZPWallet, ZPayAsset::iconCircleQrWallet);
}

ImageAsset getLogoByPartner(bool isFilledColor) {
    if (isFilledColor) return choose(Logo::logoPelto, Logo::logoZuvelaPayText, Logo::logoVellpayText);
    return choose(Logo::logoPelto, Logo::logoWhiteZuvelaPayText, Logo::logoWhiteVellpayText);
}
