/*
 * Turns the known Vietnamese texts of an answer into English by looking them up in a table. The
 * function walks through the whole answer, object by object, and lets the members of each object
 * decide which of its texts may be translated. Names and messages that users wrote therefore stay,
 * unless they equal a text of the table in one of those members.
 */
#include "Backend/English.h"

#include <nlohmann/json.hpp>

namespace {

// The whole text must be equal, byte for byte. A title with a name in it needs an entry of its
// own: the transfer to TRẦN THỊ BÌNH has one, while a title with another name stays Vietnamese. So
// does any new text until it is added here.
const std::map<std::string, std::string> english{
    // Refusals and states
    {"Bạn đã nhập sai quá số lần cho phép", "You have run out of tries"},
    {"Chưa có liên kết", "No bank is linked yet"},
    {"Giao dịch bị từ chối. Vui lòng thử lại sau", "The transaction was declined. Please try again later"},
    {"Giao dịch thành công", "Transaction successful"},
    {"Giao dịch thất bại", "Transaction failed"},
    {"Giao dịch đang được xử lý", "The transaction is being processed"},
    {"Giao dịch đã bị huỷ tại ngân hàng", "The transaction was cancelled at the bank"},
    {"Không tìm thấy giao dịch", "Transaction not found"},
    {"Không tìm thấy liên kết", "Link not found"},
    {"Không tìm thấy mã khách hàng", "Customer code not found"},
    {"Không tìm thấy tài khoản", "Account not found"},
    {"Không tìm thấy yêu cầu hỗ trợ", "Support request not found"},
    {"Mã QR không hợp lệ", "The QR code is not valid"},
    {"Mã QR đã hết hạn", "The QR code has expired"},
    {"Mật khẩu không đúng", "The password is wrong"},
    {"Ngân hàng từ chối giao dịch", "The bank declined the transaction"},
    {"Số dư ví không đủ để thực hiện giao dịch", "The wallet's balance is too low for this transaction"},
    {"Số giấy tờ đã được dùng cho một ví khác", "Another wallet uses this document"},
    {"Số điểm không đủ để thực hiện giao dịch", "There are too few points for this transaction"},
    {"Số điện thoại chưa có ví", "This phone number has no wallet"},
    {"Thông tin xác thực không đúng", "That was not correct"},
    {"Tài khoản chưa liên kết với ví", "The account is not linked to the wallet"},
    {"Vui lòng nhập mã OTP", "Please enter the OTP"},
    // Titles and sources
    {"Chuyển tiền", "Transfer"},
    {"Chuyển tiền đến Ngân hàng", "Transfer to a bank"},
    {"Chuyển tiền đến TRẦN THỊ BÌNH", "Transfer to TRẦN THỊ BÌNH"},
    {"Hoàn tiền vé xem phim", "Refund of a cinema ticket"},
    {"Liên kết thẻ", "Card link"},
    {"Nhận tiền từ LÊ THỊ CHI", "Received from LÊ THỊ CHI"},
    {"Nạp 3G/4G", "Data top-up"},
    {"Nạp tiền vào ví", "Wallet top-up"},
    {"Nạp tiền điện thoại", "Airtime top-up"},
    {"Rút tiền về ngân hàng", "Withdrawal to a bank"},
    {"Thanh toán", "Payment"},
    {"Thanh toán hoá đơn", "Bill payment"},
    {"Thanh toán quét QR", "QR payment"},
    {"Thanh toán tiền điện", "Electricity bill"},
    {"Thanh toán vé máy bay", "Flight ticket"},
    {"Thanh toán vé xem phim", "Cinema ticket"},
    {"Tài khoản Orvane", "Orvane account"},
    {"Ví Zuvela Pay", "Zuvela Pay wallet"},
    // Rows
    {"Ghi chú", "Note"},
    {"Gói nạp", "Pack"},
    {"Lời nhắn", "Message"},
    {"Mã khách hàng", "Customer code"},
    {"Mã đơn hàng", "Order number"},
    {"Mã đặt chỗ", "Booking code"},
    {"Mệnh giá", "Value"},
    {"Ngân hàng", "Bank"},
    {"Người gửi", "Sender"},
    {"Người nhận", "Recipient"},
    {"Nhà cung cấp", "Provider"},
    {"Nhà mạng", "Carrier"},
    {"Số tài khoản/số thẻ", "Account or card number"},
    {"Số điện thoại", "Phone number"},
    {"Thanh toán cho", "Paid to"},
    {"Tên khách hàng", "Customer name"},
    {"Vé điện tử được gửi qua email sau khi thanh toán", "The e-ticket is sent by email after payment"},
};

void translateMembers(Json& object, std::initializer_list<const char*> names) {
    for (const auto* name : names) {
        // The first test also keeps the brackets from adding an empty member to an object that
        // lacks it, and it is false for arrays.
        if (!object.contains(name) || !object[name].is_string()) continue;
        if (const auto found = english.find(object[name]); found != english.end()) object[name] = found->second;
    }
}

}

// Any language but "en" leaves the answer as it is. The walk ends at strings, numbers and other
// plain values.
void translate(Json& answer, const QString& language) {
    if (language != "en" || !answer.is_structured()) return;
    translateMembers(answer, {"errMessage"});
    if (answer.contains("traceId")) translateMembers(answer, {"title", "source"});
    // In {"order": 1, "name": "Ngân hàng", "value": "HDB"} the name becomes "Bank" and the value
    // stays, as the table has no entry for it. An object with a "name" but no "order", such as a
    // person, isn't touched.
    if (answer.contains("order")) translateMembers(answer, {"name", "value"}); // a row of a transaction
    // Goes into arrays and objects alike, so a list of transactions is translated at whatever
    // depth it lies.
    for (auto& item : answer) translate(item, language);
}
