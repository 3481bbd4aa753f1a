/*
 * Builds the three sections of the help centre in the constructor, in the order in which they are
 * listed. The number given to each section is its limit of rows before the rest is folded away.
 */
#include "Features/Support/Prototype/SupportViewModel.h"

#include "Features/Support/Texts.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Texts/String+Texts.h"

SupportViewModel::SupportViewModel() {
    using namespace String;
    // Seven questions against a limit of 5: folded, itemCount() is 5 + 2 = 7, and expanded it is 7
    // + 1 = 8.
    SupportModel questions{cac_van_de_thuong_gap(), 5};
    for (const QString& title :
         {voucher(), diem_thuong(), thanh_toan(), rut_tien(), cac_van_de_ve_the(), chuyen_tien(), nap_tien()})
        questions.items += SupportNormalQuestionModel{title, title, title};

    const SupportModel contacts{
        cham_soc_khach_hang(),
        5,
        {SupportHelpModel{yeu_cau_ho_tro(), "v2_icon_chat_support 24"},
         SupportHelpModel{dien_thoai(), "v2_icon_tel_support_24", Settings::shared().sampleSupportPhone}}};

    using enum SupportHistoryModel::SupportHistoryStatusEnum;
    SupportModel history{lich_su_bao_cao_su_co(), 3};
    // Four rounds of three make 12 incidents that share one id, so the id can't tell them apart.
    for (int round = 0; round < 4; ++round)
        for (const auto& [title, status] :
             {std::pair{"Nạp 500.000đ tiền từ HD Bank - **** 9000", SUCCESS},
              {"Thanh toán vé Aeltro Air", PENDING},
              {"Nạp tiền thành công nhưng tiền không tiền không vào tài khoản của tôi", SUCCESS}})
            history.items += SupportHistoryModel{"09000000", title, "18:30 - 23/10/2021", status};

    sections = {questions, contacts, history};
}
