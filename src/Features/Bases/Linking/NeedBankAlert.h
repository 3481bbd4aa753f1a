#pragma once

#include "Features/Bases/Alerts/AlertV2ViewData.h"
#include "Supports/Texts/String+Texts.h"

// Says that the wallet has no source of funds yet, and offers to link one.
inline AlertV2ViewData needBankAlert(std::function<void()> onLink, std::function<void()> onClose = nullptr) {
    return {.image = "v2_image_unlink_bank_gray",
            .title = String::vi_chua_lien_ket_voi_nguon_tien(),
            .message = String::vi_can_duoc_lien_ket_voi_the_tai_khoan_ngan_hang(),
            .textSubmit = String::lien_ket_ngay(),
            .onSubmit = std::move(onLink),
            .onClose = std::move(onClose)};
}
