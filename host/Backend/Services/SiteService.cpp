#include "Backend/Services/SiteService.h"

static const Service::Registered<SiteService> registered;

static const QString page = R"html(<!DOCTYPE html>
<html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<body style="font: 15px/1.5 sans-serif; color: #333; margin: 0">
<h3 style="margin: 16px; padding: 0 12px; line-height: 48px; background: #F5F6F8">%1</h3><p style="margin: 16px">%2</p>
</body></html>)html";

static constexpr struct {
    const char *path, *title, *text;
} pages[]{
    {"/terms_conditions", "Điều khoản sử dụng",
     "Ví chỉ dành cho chủ tài khoản đã xác thực. Không chia sẻ mã PIN hoặc mã OTP với bất kỳ ai."},
    {"/faq", "Câu hỏi thường gặp", "Bị trừ tiền nhưng giao dịch chưa thành công? Tiền sẽ được hoàn trong ba ngày."},
    {"/bank/terms", "Thanh toán trực tuyến",
     "Đăng ký dịch vụ tại quầy giao dịch hoặc trong ứng dụng của ngân hàng để liên kết tài khoản với ví."},
};

SiteService::SiteService(Services& services) : Service(services) {
    for (const auto& shown : pages)
        on(shown.path, [&shown](Call& call) { call.page = page.arg(shown.title, shown.text); });
}
