/*
 * Names the kit's pictures as compile-time constants, grouped by where they are used. A constant
 * holds a name and no pixels, so including this header loads nothing; the lookup happens when
 * image() is called. A picture for a further tenant is added here and then chosen in
 * TenantImages.cpp.
 */
#pragma once

#include "Platform/UIKit/UIImage.h"

// A picture of the kit's bundle, by name.
struct ImageAsset {
    // Not owned: it has to outlive the asset, as the string literals below do. The lookup gets it
    // exactly as it stands, so a new spelling here needs the picture renamed as well.
    const char* name;

    // An empty one, and a line on standard error, when the bundle lacks it.
    UIImage image() const;
};

// The kit's pictures; those of a tenant carry its word.
namespace Asset {

namespace ZPayAsset {
inline constexpr ImageAsset imageInvite{"image_invite"};
inline constexpr ImageAsset icAlert{"ic_alert"};
inline constexpr ImageAsset icZPayXqa{"ic_zpay_xqa"};
// The same picture also goes by name as text, in ImageAssetsString, so a rename concerns both.
inline constexpr ImageAsset imageUnlinkBank{"v2_image_unlink_bank_130_100"};
inline constexpr ImageAsset iconWalletExtra{"v2_icon_wallet_extra_template_18_18"};
inline constexpr ImageAsset iconCircleQrWallet{"icon_circle_qr_wallet"};
inline constexpr ImageAsset iconTransferWallet{"ic_transfer_wallet"};
inline constexpr ImageAsset iconTransferBank{"ic_transfer_bank"};
inline constexpr ImageAsset iconVellpayWallet{"icon_vellpay_wallet"};
inline constexpr ImageAsset iconInvoice{"v2_icon_invoice_32_32"};
inline constexpr ImageAsset iconLanguageCheck{"ic_yellow_check"};
// Serves as this tenant's plain and as its round wallet icon.
inline constexpr ImageAsset iconPeltoWallet{"ic_logo_pelto_wallet"};
inline constexpr ImageAsset iconMainZPApp{"ic_main_zpay_app"};
inline constexpr ImageAsset iconCircleZPWallet{"icon_circle_zp_wallet"};
}

namespace Functions {
inline constexpr ImageAsset icWallet{"ic_wallet"};
}

namespace BottomBar {
inline constexpr ImageAsset icMenuPelto{"ic_pelto_home_tab"};
inline constexpr ImageAsset icMenuHomeGray{"ic_menu_home_gray"};
inline constexpr ImageAsset icMenuHistory{"ic_menu_history"};
inline constexpr ImageAsset icMenuManageCard{"ic_menu_manage_card"};
inline constexpr ImageAsset icMenuUser{"ic_menu_user"};
inline constexpr ImageAsset icMenuQr{"ic_menu_qr"};
}

namespace SplashScreen {
inline constexpr ImageAsset bgZuvelaPay2{"zuvela_bg_2"};
inline constexpr ImageAsset bgPelto{"bg_pelto"};
inline constexpr ImageAsset bgZPTet{"zuvela_event_tet_bg"};
}

namespace Logo {
inline constexpr ImageAsset logoZPSlashScreen{"zp_logo_slash_screen"};
inline constexpr ImageAsset logoWhiteZPSlashScreen{"zp_white_logo_slash_screen"};
inline constexpr ImageAsset logoZuvelaPayText{"zp_text_logo"};
// Used for both the coloured and the white logo, as this tenant has a single one.
inline constexpr ImageAsset logoPelto{"zp_pelto"};
inline constexpr ImageAsset logoVellpayText{"vellpay_text_logo"};
// The white counterpart of logoZuvelaPayText; getLogoByPartner picks between them.
inline constexpr ImageAsset logoWhiteZuvelaPayText{"zp_text_logo_white"};
inline constexpr ImageAsset logoWhiteVellpayText{"vellpay_text_logo_white"};
inline constexpr ImageAsset logoZJoy{"zj_logo"};
}

namespace Bank {
inline constexpr ImageAsset bankDefaultBg{"bank_defaul_bg"};
}

namespace MyQr {
inline constexpr ImageAsset myqrSDKBG{"my_qr_sdk_bg"};
inline constexpr ImageAsset myqrZPBG{"my_qr_zp_bg"};
inline constexpr ImageAsset myqrBG_1{"my_qr_bg_img_1"};
inline constexpr ImageAsset myqrBG_2{"my_qr_bg_img_2"};
inline constexpr ImageAsset myqrBG_3{"my_qr_bg_img_3"};
inline constexpr ImageAsset myqrBG_4{"my_qr_bg_img_4"};
inline constexpr ImageAsset myqrBG_5{"my_qr_bg_img_5"};
}

}
