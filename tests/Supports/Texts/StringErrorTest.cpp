#include "Supports/Texts/StringError.h"

#include <gtest/gtest.h>

using StringError::TypeError;

TEST(StringErrorTest, FindsTheMessageOfACodeInItsFamily) {
    const QString unknown = "Đã có lỗi xảy ra. Vui lòng thử lại sau.";
    const struct {
        std::optional<QString> code;
        TypeError type;
        QString message;
    } cases[] = {
        {"400", TypeError::resCode, unknown},
        {"401", TypeError::resCode, unknown},
        {"1", TypeError::resCode, unknown},
        {"000 ", TypeError::resCode, unknown},
        {"", TypeError::resCode, unknown},
        {std::nullopt, TypeError::resCodeWay4, unknown},
        {"992", TypeError::resCode, "Đã có lỗi xảy ra. Vui lòng thử lại sau"},
        {"000", TypeError::resCode, "Giao dịch thành công"},
        {"000", TypeError::resCodeVNPQR, "Thành công "},
        {"061", TypeError::resCodeHDBank, "Số tiền giao dịch vượt quá hạn mức cho phép."},
        {"061", TypeError::resCode, "Dữ liệu không hợp lệ. Vui lòng thử lại."},
        {"062 - ID Number Province Code Invalid", TypeError::resCodeHPV, "Thông tin của bạn đang được xác thực"},
        {"062 - ID Number Province Code Invalid", TypeError::resCode, unknown},
        {"500/501", TypeError::resCodeHPV, unknown},
        {"042", TypeError::resCodeWay4, "Account is not main card"},
        {std::nullopt, TypeError::network, "Vui lòng kiểm tra kết nối internet của bạn."},
        {"0", TypeError::network, "Vui lòng kiểm tra kết nối internet của bạn."},
    };
    for (const auto& [code, type, message] : cases)
        EXPECT_EQ(StringError::code(code, type), message);
}
