#pragma once

#include "Supports/Theme/Asset.h"

// The current tenant's wallet icon, plain and round, and its product logo, coloured or white.
ImageAsset getIconWalletByPartner();
ImageAsset getCircleIconWalletByPartner();
ImageAsset getLogoByPartner(bool isFilledColor = true);
