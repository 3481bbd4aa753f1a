#pragma once

#include "Supports/Texts/Texts.h"

// Puts the value in place of "{s}".
inline QString addTextParam(const QString& text, const QString& value) { return QString(text).replace("{s}", value); }

// The texts that several features show are made from Texts.tsv. These need more than a row.
namespace String {

inline QString nap_3g_4g() { return nap_data_dien_thoai(); }
inline QString invalid_name_card() { return ten_chu_the_khong_trung_voi_ten_vi(); }

// Translated like the texts from which they differ in white space or capitals only.
inline QString xac_thuc_bang_touchid() { return MultiLangueString::text("Xác thực bằng TouchID"); }
inline QString xac_thuc_bang_facceid() { return MultiLangueString::text("Xác thực bằng FaceID"); }
inline QString dat_chung_nhan_bao_mat_toan_cau_pci_dss() {
    return MultiLangueString::text("Đạt chứng nhận bảo mật toàn cầu PCI DSS ");
}
inline QString vi_thuong() { return MultiLangueString::text("ví thưởng"); }

// Without a translation.
inline QString thang() { return StringVi::thang; }
inline QString voucher() { return "Voucher"; }

inline QString vuot_qua_so_lan_nhap_thu_lai_sau(qint64 minutes) {
    return addTextParam(vuot_qua_so_lan_nhap_thu_lai_sau(), QString::number(minutes));
}

// With the tenant's brand name.
QString dich_vu_chua_ho_tro_message();
QString vi_zuvela_pay();
}
