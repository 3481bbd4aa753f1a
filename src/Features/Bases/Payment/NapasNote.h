#pragma once

#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"

// Tells who pays less than the card switch takes that the rest goes to the wallet.
struct NapasNote {
    qint64 needAmount = 0;
    double height = 300;
    ImageAsset image = Asset::ZPayAsset::imageInvite;
    QString button = String::tiep_tuc();
};
