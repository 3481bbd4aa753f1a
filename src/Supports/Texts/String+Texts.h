#pragma once

#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Texts/MultiLangueString.h"

// Puts the value in place of "{s}".
inline QString addTextParam(const QString& text, const QString& value) { return QString(text).replace("{s}", value); }

// The texts that screens show most often, each in the language of the moment.
namespace String {

using MultiLangueString::text;

inline QString goi_nap() { return text(StringVi::goi_nap); }
inline QString feeTitle() { return text(StringVi::feeTitle); }
inline QString xac_nhan_giao_dich() { return text(StringVi::xac_nhan_giao_dich); }
inline QString goi_data() { return text(StringVi::goi_data); }
inline QString gui_loi_moi_thanh_cong() { return text(StringVi::gui_loi_moi_thanh_cong); }
inline QString nhap_ten_hoac_so_dien_thoai() { return text(StringVi::nhap_ten_hoac_so_dien_thoai); }
inline QString ban_co_chac_muon_xoa_so_dien_thoai() { return text(StringVi::ban_co_chac_muon_xoa_so_dien_thoai); }
inline QString xoa_so_dien_thoai() { return text(StringVi::xoa_so_dien_thoai); }
inline QString danh_sach_cua_toi() { return text(StringVi::danh_sach_cua_toi); }
inline QString so_dien_thoai_da_luu() { return text(StringVi::so_dien_thoai_da_luu); }
inline QString nap_cho() { return text(StringVi::nap_cho); }
inline QString nha_mang() { return text(StringVi::nha_mang); }
inline QString menh_gia() { return text(StringVi::menh_gia); }
inline QString luu_y_chi_chon_lai_nha_mang_khi_ban_da_dang_ky_chuyen_mang_giu_so() {
    return text(StringVi::luu_y_chi_chon_lai_nha_mang_khi_ban_da_dang_ky_chuyen_mang_giu_so);
}
inline QString nap_ngay() { return text(StringVi::nap_ngay); }
inline QString menh_gia_nap() { return text(StringVi::menh_gia_nap); }
inline QString toi() { return text(StringVi::toi); }
inline QString nap_dien_thoai() { return text(StringVi::nap_dien_thoai); }
inline QString mo_ta() { return text(StringVi::mo_ta); }
inline QString so_thang_gia_han() { return text(StringVi::so_thang_gia_han); }
inline QString chon_goi_dich_vu() { return text(StringVi::chon_goi_dich_vu); }
inline QString gia_han_goi_cuoc() { return text(StringVi::gia_han_goi_cuoc); }
inline QString goi_dich_vu() { return text(StringVi::goi_dich_vu); }
inline QString chon_goi_cuoc_dich_vu() { return text(StringVi::chon_goi_cuoc_dich_vu); }
inline QString chon_tinh_thanh() { return text(StringVi::chon_tinh_thanh); }
inline QString thanh_toan_internet() { return text(StringVi::thanh_toan_internet); }
inline QString thanh_toan_truyen_hinh() { return text(StringVi::thanh_toan_truyen_hinh); }
inline QString chon_nha_cung_cap() { return text(StringVi::chon_nha_cung_cap); }
inline QString thanh_toan_nuoc() { return text(StringVi::thanh_toan_nuoc); }
inline QString so_tien_vuot_qua_han_muc_giao_dich() { return text(StringVi::so_tien_vuot_qua_han_muc_giao_dich); }
inline QString nhap_ma_khach_hang() { return text(StringVi::nhap_ma_khach_hang); }
inline QString hoa_don_mau() { return text(StringVi::hoa_don_mau); }
inline QString paymentTypeMethodTitle() { return text(StringVi::paymentTypeMethodTitle); }
inline QString ban_co_chac_muon_xoa_hoa_don() { return text(StringVi::ban_co_chac_muon_xoa_hoa_don); }
inline QString xoa() { return text(StringVi::xoa); }
inline QString xoa_hoa_don() { return text(StringVi::xoa_hoa_don); }
inline QString chi_tiet_hoa_don() { return text(StringVi::chi_tiet_hoa_don); }
inline QString cap_nhap_tu_nha_cung_cap_truoc() { return text(StringVi::cap_nhap_tu_nha_cung_cap_truoc); }
inline QString ma_khach_hang() { return text(StringVi::ma_khach_hang); }
inline QString he_thong_dang_bao_tri() { return text(StringVi::he_thong_dang_bao_tri); }
inline QString dia_chi() { return text(StringVi::dia_chi); }
inline QString chua_co_hoa_don_duoc_luu() { return text(StringVi::chua_co_hoa_don_duoc_luu); }
inline QString chua_co_sdt_duoc_luu() { return text(StringVi::chua_co_sdt_duoc_luu); }
inline QString chua_toi_ky() { return text(StringVi::chua_toi_ky); }
inline QString gia_han_them() { return text(StringVi::gia_han_them); }
inline QString xong() { return text(StringVi::xong); }
inline QString sua() { return text(StringVi::sua); }
inline QString them_moi_hoa_don() { return text(StringVi::them_moi_hoa_don); }
inline QString them_hoa_don() { return text(StringVi::them_hoa_don); }
inline QString hoa_don_cua_toi() { return text(StringVi::hoa_don_cua_toi); }
inline QString hoa_don_moi() { return text(StringVi::hoa_don_moi); }
inline QString hoa_don_da_luu() { return text(StringVi::hoa_don_da_luu); }
inline QString hoa_don_sinh_hoat() { return text(StringVi::hoa_don_sinh_hoat); }
inline QString noi_dung_luu_y_giao_dich() { return text(StringVi::noi_dung_luu_y_giao_dich); }
inline QString luu_y() { return text(StringVi::luu_y); }
inline QString ma_giao_dich_goc() { return text(StringVi::ma_giao_dich_goc); }
inline QString vuot_qua_so_lan_nhap_thu_lai_sau() { return text(StringVi::vuot_qua_so_lan_nhap_thu_lai_sau); }
inline QString giao_dich_bang_touch_id() { return text(StringVi::giao_dich_bang_touch_id); }
inline QString kich_hoat_van_tay_cho_giao_dich_sau() { return text(StringVi::kich_hoat_van_tay_cho_giao_dich_sau); }
inline QString kich_hoat_face_id_cho_giao_dich_sau() { return text(StringVi::kich_hoat_face_id_cho_giao_dich_sau); }
inline QString sai_khuon_mat_qua_so_lan_payment() { return text(StringVi::sai_khuon_mat_qua_so_lan_payment); }
inline QString thong_bao_kich_hoat_faceid_thanh_cong() { return text(StringVi::thong_bao_kich_hoat_faceid_thanh_cong); }
inline QString thong_bao_huy_kich_hoat_touchid_thanh_cong() {
    return text(StringVi::thong_bao_huy_kich_hoat_touchid_thanh_cong);
}
inline QString thong_bao_huy_kich_hoat_faceid_thanh_cong() {
    return text(StringVi::thong_bao_huy_kich_hoat_faceid_thanh_cong);
}
inline QString thong_bao_huy_kich_hoat_face_id() { return text(StringVi::thong_bao_huy_kich_hoat_face_id); }
inline QString thong_bao_huy_kich_hoat_touch_id() { return text(StringVi::thong_bao_huy_kich_hoat_touch_id); }
inline QString sai_khuon_mat_qua_so_lan() { return text(StringVi::sai_khuon_mat_qua_so_lan); }
inline QString sai_van_tay_qua_so_lan() { return text(StringVi::sai_van_tay_qua_so_lan); }
inline QString bao_mat() { return text(StringVi::bao_mat); }
inline QString de_sau() { return text(StringVi::de_sau); }
inline QString giao_dich_bang_face_id() { return text(StringVi::giao_dich_bang_face_id); }
inline QString mat_khau_va_bao_mat_title() { return text(StringVi::mat_khau_va_bao_mat_title); }
inline QString thanh_toan_ve_may_bay() { return text(StringVi::thanh_toan_ve_may_bay); }
inline QString nhap_thong_tin_hoa_don() { return text(StringVi::nhap_thong_tin_hoa_don); }

// Named differently from the text they show.
inline QString ten_chu_the_khong_trung_voi_ten_vi() { return text(StringVi::invalid_name_card); }
inline QString nap_data_dien_thoai() { return text(StringVi::topup3GTitle); }
inline QString nap_tien_dien_thoai() { return text(StringVi::topupMobileTitle); }
inline QString danh_ba() { return text(StringVi::contactTitle); }
inline QString nguon_tien_giao_dich() { return text(StringVi::sofTrans); }
inline QString ten_khach_hang() { return text(StringVi::customerNameTitle); }
inline QString thanh_toan_hoa_don() { return text(StringVi::paymentBillTitle); }
inline QString thong_bao_kich_hoat_touch_thanh_cong() { return text(StringVi::thong_bao_kich_hoat_touchid_thanh_cong); }
inline QString da_co_loi_xay_ra_vui_long_thu_lai_sau() { return text(StringVi::defaultApiErrorDesc); }
inline QString ma_qr_het_han() { return text(StringVi::qrExpireTitle); }
inline QString du_lieu_khong_hop_le_vui_long_thu_lai_sau() { return text(StringVi::invalidValueMessage); }
inline QString vi_chua_lien_ket_voi_nguon_tien() { return text(StringVi::notLinkedBankAlertTitle); }
inline QString vi_can_duoc_lien_ket_voi_the_tai_khoan_ngan_hang() { return text(StringVi::notLinkedBankAlertDesc); }
inline QString lien_ket_ngay() { return text(StringVi::linkNowTitle); }
inline QString huy_lien_ket_the_thanh_cong() { return text(StringVi::unlinkBankSuccessTitle); }
inline QString huy_lien_ket() { return text(StringVi::unlinkCardTitle); }
inline QString ban_chac_chan_muon_huy_lien_ket_voi_the_nay() { return text(StringVi::unlinkDesc); }
inline QString vi_thanh_toan() { return text(StringVi::walletTitle); }
inline QString thanh_cong() { return text(StringVi::successTitle); }
inline QString so_du_khong_du() { return text(StringVi::insufficientBalance); }
inline QString that_bai() { return text(StringVi::failTitle); }
inline QString dang_xu_ly() { return text(StringVi::processingTitle); }
inline QString da_xu_ly() { return text(StringVi::done_status_title); }
inline QString trang_chu() { return text(StringVi::homeTitle); }
inline QString tiep_tuc() { return text(StringVi::continueTitle); }
inline QString nhap_ma_otp() { return text(StringVi::enterOTPTitle); }
inline QString ma_qr_khong_dung() { return text(StringVi::qrCodeInvalidTitle); }
inline QString dang_ky_ma_pin() { return text(StringVi::regisPinCode); }
inline QString doi_ma_pin() { return text(StringVi::changePINTitle); }
inline QString xac_thuc_tai_khoan() { return text(StringVi::identityAccountTitle); }
inline QString xac_thuc_thong_tin() { return text(StringVi::verifyInformationTitle); }
inline QString thong_tin_xac_thuc() { return text(StringVi::verificationPageTitle); }
inline QString luu_thong_tin() { return text(StringVi::saveInfoTitle); }
inline QString xac_nhan_nap_tien() { return text(StringVi::confirmTopupTitle); }
inline QString them_the_ngan_hang() { return text(StringVi::addBankTitle); }
inline QString bat_dau() { return text(StringVi::startTitle); }
inline QString tai_khoan() { return text(StringVi::accountPageTitle); }
inline QString khong_ho_tro() { return text(StringVi::notSupportTitle); }
inline QString lien_ket_the() { return text(StringVi::linkCardTitle); }
inline QString lien_ket() { return text(StringVi::linkTitle); }
inline QString dong() { return text(StringVi::closeTitle); }
inline QString lich_su_giao_dich() { return text(StringVi::transactionHistoryTitle); }
inline QString trung_tam_ho_tro() { return text(StringVi::support_center_title); }
inline QString xac_nhan_thanh_toan() { return text(StringVi::confirmPaymentTitle); }
inline QString thong_tin_giao_dich() { return text(StringVi::transactionInfomationTitle); }
inline QString thong_tin_the() { return text(StringVi::cardInfoPageTitle); }
inline QString da_sao_chep_ma_giao_dich() { return text(StringVi::transactionCodeCopiedTitle); }
inline QString loi_sao_chep_ma_giao_dich() { return text(StringVi::transactionCodeCopyFailTitle); }
inline QString chia_se_thanh_cong() { return text(StringVi::shared_success); }
inline QString giao_dich_thanh_cong() { return text(StringVi::successTransactionTitle); }
inline QString mien_phi() { return text(StringVi::freeTitle); }
inline QString nap_tien_vao_vi() { return text(StringVi::topupWalletTitle); }
inline QString giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut() {
    return text(StringVi::defaultApiPendingDesc);
}
inline QString thanh_toan() { return text(StringVi::paymentTitle); }
inline QString rut_tien() { return text(StringVi::withdrawTitle); }
inline QString thanh_toan_don_hang() { return text(StringVi::paymentOrderTitle); }
inline QString da_xac_thuc() { return text(StringVi::verifiedTitle); }
inline QString xac_thuc() { return text(StringVi::verifyTitle); }
inline QString chua_dinh_danh() { return text(StringVi::notVerifiedTitle); }
inline QString cho_dinh_danh() { return text(StringVi::waitingVerifyTitle); }
inline QString tim_hieu_them() { return text(StringVi::findOutMoreTitle); }
inline QString chuyen_tien() { return text(StringVi::transferTitle); }
inline QString nap_tien() { return text(StringVi::topupTitle); }
inline QString ma_otp_khong_dung() { return text(StringVi::otpInvalidTitle); }
inline QString khong_duoc_de_trong() { return text(StringVi::fieldNotEmpty); }
inline QString cac_van_de_thuong_gap() { return text(StringVi::faqs_support_title); }
inline QString xem_tat_ca() { return text(StringVi::view_all); }
inline QString xem_them() { return text(StringVi::moreTitle); }
inline QString yeu_cau_ho_tro() { return text(StringVi::request_support_title); }
inline QString gui_ngay() { return text(StringVi::send_button_title); }
inline QString lien_ket_vi_de_thanh_toan() { return text(StringVi::linkWalletToPaymentTitle); }
inline QString hoan_thanh() { return text(StringVi::completeTitle); }
inline QString giao_dich_toi_da() { return text(StringVi::maxTransactionTitle); }
inline QString giao_dich_toi_thieu() { return text(StringVi::minTransactionTitle); }
inline QString mat_truoc_CMND() { return text(StringVi::frontNIDTitle); }
inline QString mat_sau_CMND() { return text(StringVi::backNIDTitle); }
inline QString anh_ho_chieu() { return text(StringVi::passportCaptureTitle); }
inline QString anh_guong_mat() { return text(StringVi::faceCaptureTitle); }
inline QString dung() { return text(StringVi::useTitle); }
inline QString ma_don_hang() { return text(StringVi::orderIdTitle); }
inline QString ma_dat_cho() { return text(StringVi::bookingIdTitle); }
inline QString expired_payment_title() { return text(StringVi::expiredPaymentTitle); }
inline QString expired_payment_content() { return text(StringVi::expiredPaymentContent); }
inline QString nap_3g_4g() { return nap_data_dien_thoai(); }
inline QString invalid_name_card() { return ten_chu_the_khong_trung_voi_ten_vi(); }

// Translated like the texts of the table from which they differ in white space or capitals only.
inline QString xac_thuc_bang_touchid() { return text("Xác thực bằng TouchID"); }
inline QString xac_thuc_bang_facceid() { return text("Xác thực bằng FaceID"); }
inline QString dat_chung_nhan_bao_mat_toan_cau_pci_dss() { return text("Đạt chứng nhận bảo mật toàn cầu PCI DSS "); }
inline QString vi_thuong() { return text("ví thưởng"); }

// With the tenant's brand name.
QString dich_vu_chua_ho_tro_message();
QString vi_zuvela_pay();

// Without a translation.
inline QString vui_long_xac_thuc_tai_khoan_truoc_khi_thuc_hien_giao_dich() {
    return text("Vui lòng xác thực tài khoản trước khi thực hiện giao dịch");
}
inline QString them_the_quoc_te() { return text("Thêm thẻ quốc tế"); }
inline QString dinh_danh() { return text("Định danh"); }
inline QString giao_dich_dang_duoc_xu_ly() { return text("Giao dịch đang được xử lý"); }
inline QString giao_dich_that_bai() { return text("Giao dịch thất bại"); }
inline QString truyen_vao_so_dien_thoai_de_tiep_tuc() { return text("Truyền vào số điện thoại để tiếp tục"); }
inline QString da_co_loi_trong_qua_trinh_xu_ly() { return text("Đã có lỗi trong quá trình xử lý"); }
inline QString cham_soc_khach_hang() { return text("Chăm sóc khách hàng"); }
inline QString lich_su_bao_cao_su_co() { return text("Lịch sử báo cáo sự cố"); }
inline QString diem_thuong() { return text("Điểm thưởng"); }
inline QString cac_van_de_ve_the() { return text("Các vấn đề về thẻ"); }
inline QString dien_thoai() { return text("Điện thoại"); }
inline QString nhap_mo_ta_ve_van_de_cua_ban() { return text("Nhập mô tả về vấn đề của bạn"); }
inline QString them_anh_tu_album() { return text("Thêm ảnh từ album"); }
inline QString chup_anh() { return text("Chụp ảnh"); }
inline QString nhap_thong_tin() { return text("Nhập thông tin"); }
inline QString anh_thi_thuc() { return text("Ảnh thị thực"); }
inline QString liveness_khong_co_du_lieu() { return text("Không có dữ liệu gương mặt"); }
inline QString thang() { return StringVi::thang; }
inline QString voucher() { return "Voucher"; }

}
