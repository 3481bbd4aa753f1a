/*
 * Keeps picture names as QStrings for code that passes a name on instead of an ImageAsset.
 */
#pragma once

#include <QString>

// Names of pictures that travel as texts.
namespace ImageAssetsString {

inline const QString v2_icon_right_template_24_24 = "v2_icon_right_template_24_24";
inline const QString ic_back_template_24_24 = "ic_back_template_24_24";
inline const QString ic_setting_template_24_24 = "ic_setting_template_24_24";
inline const QString v2_image_unlink_bank_130_100 = "v2_image_unlink_bank_130_100";
inline const QString v2_image_unlink_popup = "v2_image_unlink_popup";
// The name has a space, which the identifier can't have.
inline const QString fail_64 = "fail 64";
inline const QString success_64 = "success 64";
inline const QString v2_con_warning_template_16_16 = "v2_con_warning_template_16_16";
inline const QString ic_pending = "ic_pending";
// The identifier and the picture's name differ here; the text is what counts for the lookup.
inline const QString img_maintenance = "image_maintenance";

}
