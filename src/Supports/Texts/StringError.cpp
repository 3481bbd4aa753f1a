/*
 * Turns a result code and the family it belongs to into a Vietnamese message. The rows of two
 * constant tables are spread over five hash maps, one for each family, so that the same digits can
 * mean different things: "001" is invalid data among the back end's codes but an unknown customer
 * in Way4. The maps are built once, by the first lookup that needs them, and are only read
 * afterwards. StringError::code picks the map by the number of its TypeError, so the order of the
 * enum, of the fields in Message and of the maps must stay the same.
 */
#include "Supports/Texts/StringError.h"

#include "Supports/Texts/Texts.h"

#include <QHash>
#include <array>

namespace {

// A message with its codes in each family, separated by commas.
struct Message {
    // Stored as UTF-8 and converted to QString when the maps are built. It has no default, as
    // every row needs a text.
    const char* text;
    // The four code fields default to no codes, so a row names just the families that have its
    // message. Designated initializers must follow the order of declaration, so a row can leave a
    // field out but can't swap two.
    const char* resCode = "";
    // Numbered independently of resCode: "012" here is an invalid transaction, while "012" in
    // resCode is an amount over the limit.
    const char* HDBank = "";
    // Codes here aren't all three digits. "500/501" is one key with its slash, and some keys carry
    // an English description after the number; such a key matches just when the incoming code is
    // the same text in full.
    const char* HPV = "";
    // Apart from "000", which shares the success row, these codes have rows of their own at the
    // end of the table.
    const char* Way4 = "";
};

// One row can feed several maps, and several keys in each. The row for a wrong OTP, with resCode
// "022" and HDBank "101,104", makes three entries: "022" in the first map, "101" and "104" in the
// second. Keys are cut at the commas and not trimmed, so a space after a comma would become part
// of the key and the code would no longer be found. Should a code stand twice in one family, the
// later row wins, because it overwrites the earlier entry.
constexpr Message messages[] = {
    {.text = "Giao dịch thành công", .resCode = "000", .HDBank = "000", .Way4 = "000"},
    {.text = "Dữ liệu không hợp lệ. Vui lòng thử lại.",
     .resCode =
         "001,002,003,004,005,006,007,008,009,010,011,032,041,042,043,044,045,052,059,060,061,109,110,111,112,113,"
         "114,116,117,118,124,125,172,173,905",
     .HDBank = "001,004,006,007,008,010,011,024,025,030,033,039,045,105",
     .HPV = "001,422"},
    {.text = "Số tiền giao dịch vượt quá hạn mức cho phép.", .resCode = "012", .HDBank = "032,038,061"},
    {.text = "Số tiền giao dịch không nằm trong hạn mức cho phép.", .resCode = "013,014,085,086,087", .HDBank = "043"},
    {.text = "Mã OTP không hợp lệ.", .resCode = "022", .HDBank = "101,104"},
    {.text = "Mã OTP hết thời hạn hiệu lực.", .resCode = "023", .HDBank = "102"},
    {.text = "Bạn đã vượt quá số lần cho phép nhập OTP.", .resCode = "024", .HDBank = "103"},
    {.text = "Số dư của bạn không đủ để thực hiện giao dịch.", .resCode = "028", .HDBank = "051"},
    {.text = "Vui lòng định danh trước khi thực hiện giao dịch.", .resCode = "030"},
    {.text = "Vui lòng liên kết ngân hàng trước khi thực hiện giao dịch.", .resCode = "031"},
    {.text = "Tài khoản của bạn đã bị khóa. Vui lòng liên hệ hotline [1900…] để được hỗ trợ kích hoạt lại tài khoản.",
     .resCode = "033"},
    {.text = "Tài khoản của bạn chưa được kích hoạt.", .resCode = "034"},
    {.text = "Tài khoản của bạn đang bị tạm ngưng giao dịch.", .resCode = "035"},
    {.text = "Tài khoản của bạn đã đóng.", .resCode = "036"},
    {.text = "Bạn cần cài đặt mã pin xác thực trước khi thực hiện giao dịch.", .resCode = "037"},
    {.text = "Tài khoản người nhận chưa được kích hoạt.", .resCode = "038,121"},
    {.text = "Tài khoản người nhận đã bị khóa.", .resCode = "039,122"},
    {.text = "Tài khoản người nhận đã đóng.", .resCode = "040,123"},
    {.text = "Phương thức xác thực không hợp lệ.", .resCode = "046", .HDBank = "100"},
    {.text = "Mã pin không hợp lệ.", .resCode = "047"},
    {.text = "Xác thực sinh trắc học không hợp lệ.", .resCode = "048"},
    {.text = "Yêu cầu đang xử lý. Vui lòng chờ trong giây lát.", .resCode = "049,050,051,900", .HDBank = "068"},
    {.text = "Giao dịch không hợp lệ.", .resCode = "053", .HDBank = "012"},
    {.text = "Đã xảy ra lỗi trong quá trình xử lý giao dịch. Số tiền giao dịch sẽ được hoàn trả vào tài khoản ngân "
             "hàng của "
             "bạn trong thời gian sớm nhất.",
     .resCode = "054"},
    {.text =
         "Đã xảy ra lỗi trong quá trình xử lý giao dịch. Số tiền giao dịch sẽ được hoàn trả vào tài khoản ví của bạn "
         "trong thời gian sớm nhất.",
     .resCode = "055,088"},
    {.text = "Có lỗi xảy ra tại hệ thống ngân hàng đối tác. Vui lòng quay lại sau.",
     .resCode = "056",
     .HDBank = "005,009,015,020,026,031,106"},
    {.text = "Hệ thống đang bảo trì. Vui lòng quay lại sau.", .resCode = "057", .HDBank = "080", .HPV = "503"},
    {.text = "Thông tin thẻ hoặc tài khoản không hợp lệ.", .resCode = "062,063", .HDBank = "014,036,037"},
    {.text = "Số tài khoản ngân hàng không hợp lệ.", .resCode = "070", .HDBank = "013"},
    {.text = "Số thẻ/tài khoản ngân hàng đã được liên kết với tài khoản ví.", .resCode = "071", .HDBank = "016"},
    {.text = "Số điện thoại không trùng với số đã đăng ký tại ngân hàng.", .resCode = "072", .HDBank = "017,081"},
    {.text = "Số CMND/CCCD/Hộ chiếu không trùng với thông tin đã đăng ký tại ngân hàng.",
     .resCode = "073",
     .HDBank = "018"},
    {.text = "Thông tin chủ thẻ hoặc chủ tài khoản không đúng. Vui lòng kiểm tra và thực hiện lại.",
     .resCode = "074",
     .HDBank = "019,040,041"},
    {.text = "Bạn chưa đăng ký dịch vụ thanh toán trực tuyến tại ngân hàng.", .resCode = "075", .HDBank = "021"},
    {.text = "Bạn chưa đăng ký số điện thoại tại ngân hàng.", .resCode = "076", .HDBank = "022"},
    {.text = "Thẻ hoặc tài khoản chưa được kích hoạt tại ngân hàng.",
     .resCode = "077",
     .HDBank = "023,027,028,029,034,035"},
    {.text = "Thẻ hoặc tài khoản đã bị khóa tại ngân hàng.", .resCode = "078", .HDBank = "044"},
    {.text = "Thẻ đã hết hạn sử dụng.", .resCode = "079", .HDBank = "082"},
    {.text = "Ngày phát hành hoặc ngày hết hạn của thẻ không đúng.", .resCode = "080", .HDBank = "083"},
    {.text = "Ngân hàng không hỗ trợ liên kết loại thẻ này.", .resCode = "081"},
    {.text = "Dữ liệu đã tồn tại. Vui lòng thử lại.", .resCode = "082,105,106,107,108,119,907"},
    {.text = "Không tìm thấy dữ liệu. Vui lòng thử lại.", .resCode = "083,084,104,120,906"},
    {.text = "Mã QR đã được thanh toán", .resCode = "089"},
    {.text = "Mã QR đã hết hạn", .resCode = "090"},
    {.text = "Mã khuyến mãi không tồn tại.", .resCode = "091"},
    {.text = "Mã khuyến mãi đã hết hạn.", .resCode = "092"},
    {.text = "Mã khuyến mãi đã được sử dụng.", .resCode = "093"},
    {.text = "Mã khuyến mãi không áp dụng cho giao dịch này.", .resCode = "094"},
    {.text = "Vui lòng nhập mã xác thực.", .resCode = "100,101"},
    {.text = "Vui lòng sử dụng vân tay hoặc khuôn mặt để xác thực giao dịch.", .resCode = "102"},
    {.text = "Đã có lỗi xảy ra. Vui lòng thử lại sau.",
     .resCode = "126,127,128,129,130,132,994,995,996,997,998,999",
     .HDBank = "999",
     .HPV = "400,429,433,500,500/501,501"},
    {.text = "Ảnh bị mờ. Vui lòng chụp lại.", .resCode = "151,163", .HPV = "041,111"},
    {.text = "Ảnh bị lóa sáng. Vui lòng chụp lại.", .resCode = "152", .HPV = "042,112"},
    {.text = "Ảnh giấy tờ bị mất góc. Vui lòng chụp lại.", .resCode = "153", .HPV = "043,113"},
    {.text = "Ảnh quá tối. Vui lòng chụp lại.", .resCode = "154", .HPV = "044,114"},
    {.text = "Giấy tờ không đúng loại đã chọn. Vui lòng chụp lại.", .resCode = "155,159", .HPV = "002,101"},
    {.text = "Mặt trước và mặt sau của giấy tờ không khớp. Vui lòng chụp lại.", .resCode = "156", .HPV = "046"},
    {.text = "Vui lòng chụp giấy tờ gốc, không sử dụng bản sao.", .resCode = "157", .HPV = "045,115"},
    {.text = "Thông tin của bạn đang được xác thực",
     .resCode = "158",
     .HPV = "062,062 - ID Number Province Code Invalid,063,063 - ID Number Gender Code Invalid"},
    {.text = "Không đọc được thông tin trên giấy tờ. Vui lòng chụp lại.", .resCode = "160", .HPV = "047"},
    {.text = "Không tìm thấy khuôn mặt trong ảnh. Vui lòng chụp lại.", .resCode = "161", .HPV = "081"},
    {.text = "Ảnh có nhiều hơn một khuôn mặt. Vui lòng chụp lại.", .resCode = "162", .HPV = "082"},
    {.text = "Khuôn mặt bị che khuất. Vui lòng chụp lại.", .resCode = "164", .HPV = "083"},
    {.text = "Vui lòng mở mắt và nhìn thẳng khi chụp ảnh.", .resCode = "165", .HPV = "084"},
    {.text = "Khuôn mặt không khớp với ảnh trên giấy tờ.", .resCode = "166", .HPV = "085"},
    {.text = "Bạn chưa đủ 15 tuổi", .resCode = "167"},
    {.text = "CMND/CCCD/Hộ chiếu đã hết hạn sử dụng. Vui lòng sử dụng giấy tờ khác để tiếp tục định danh và hưởng các "
             "ưu đãi "
             "từ ZPay",
     .resCode = "168",
     .HPV = "061"},
    {.text = "Bạn đã sử dụng thông tin này để mở tài khoản. Liên hệ [hotline] để được hỗ trợ", .resCode = "169"},
    {.text = "Giao dịch thất bại", .resCode = "901"},
    {.text = "Chúng tôi phát hiện hoạt động đáng ngờ trong yêu cầu của bạn. Vui lòng liên hệ hotline [1900…] để được "
             "hỗ trợ.",
     .resCode = "902",
     .HDBank = "107"},
    {.text = "Yêu cầu quá hạn thực hiện. Vui lòng thử lại.", .resCode = "903"},
    {.text = "Dịch vụ đang bảo trì. Vui lòng quay lại sau", .resCode = "991"},
    {.text = "Đã có lỗi xảy ra. Vui lòng thử lại sau", .resCode = "992,993"},

    {.text = "Không tìm thấy khách hàng", .Way4 = "001"},
    {.text = "Không tìm thấy tài khoản thẻ", .Way4 = "002"},
    {.text = "Khách hàng đã tồn tại", .Way4 = "003"},
    {.text = "Tài khoản thẻ đã tồn tại", .Way4 = "004"},
    {.text = "Tài khoản thẻ chưa được kích hoạt", .Way4 = "005"},
    {.text = "Tài khoản thẻ đã bị khóa", .Way4 = "006"},
    {.text = "Tài khoản thẻ đã đóng", .Way4 = "007"},
    {.text = "Số dư tài khoản thẻ không đủ", .Way4 = "008"},
    {.text = "Vượt quá hạn mức của tài khoản thẻ", .Way4 = "009"},
    {.text = "Số tiền không hợp lệ", .Way4 = "010"},
    {.text = "Không tìm thấy giao dịch gốc", .Way4 = "011"},
    {.text = "Giao dịch đã được hoàn trả", .Way4 = "012"},
    {.text = "Mã giao dịch bị trùng", .Way4 = "013"},
    {.text = "Thông tin yêu cầu không hợp lệ", .Way4 = "014"},
    {.text = "Account have been create max number of sub card", .Way4 = "040"},
    {.text = "Account has not been kyc", .Way4 = "041"},
    {.text = "Account is not main card", .Way4 = "042"},
    {.text = "Lỗi hệ thống", .Way4 = "999"},
};

// Each ends with a space.
constexpr std::pair<const char*, const char*> VNPQRMessages[] = {
    {"000", "Thành công "},
    {"001", "Đơn hàng không tồn tại "},
    {"002", "Đơn hàng đã được thanh toán "},
    {"003", "Đơn hàng đã bị hủy "},
    {"004", "Đơn hàng đã hết hạn "},
    {"005", "Đơn hàng đang được xử lý "},
    {"006", "Thông tin đơn hàng không hợp lệ "},
    {"007", "Số tiền thanh toán không đúng "},
    {"008", "Hết thời gian thanh toán "},
    {"011", "Mã QR không đúng định dạng "},
    {"012", "Mã QR đã bị khóa "},
    {"013", "Mã QR không được hỗ trợ "},
    {"014", "Mã QR đã được sử dụng "},
    {"015", "Đơn vị chấp nhận thanh toán không tồn tại "},
    {"016", "Đơn vị chấp nhận thanh toán đã bị khóa "},
    {"017", "Điểm bán không tồn tại "},
    {"018", "Điểm bán đã bị khóa "},
    {"019", "Đơn vị chấp nhận thanh toán không hỗ trợ dịch vụ "},
    {"020", "Ngân hàng không tồn tại "},
    {"021", "Ngân hàng chưa hỗ trợ thanh toán QR "},
    {"023", "Loại tiền tệ không được hỗ trợ "},
    {"024", "Số tiền nhỏ hơn mức tối thiểu "},
    {"025", "Số tiền lớn hơn mức tối đa "},
    {"026", "Vượt quá hạn mức thanh toán trong ngày "},
    {"029", "Tài khoản thanh toán không đủ số dư "},
    {"030", "Tài khoản thanh toán đã bị khóa "},
    {"031", "Khách hàng hủy giao dịch "},
    {"032", "Khách hàng xác thực không thành công "},
    {"050", "Giao dịch không tồn tại "},
    {"060", "Mã khuyến mại không tồn tại "},
    {"061", "Mã khuyến mại không tồn tại "},
    {"062", "Mã khuyến mại đã hết hạn "},
    {"063", "Mã khuyến mại chưa đến thời gian áp dụng "},
    {"064", "Mã khuyến mại đã hết lượt sử dụng "},
    {"065", "Mã khuyến mại đã được sử dụng "},
    {"066", "Mã khuyến mại không áp dụng cho ngân hàng này "},
    {"067", "Mã khuyến mại không áp dụng cho đơn vị này "},
    {"068", "Mã khuyến mại không áp dụng cho điểm bán này "},
    {"069", "Đơn hàng chưa đạt giá trị tối thiểu để áp dụng khuyến mại "},
    {"070", "Số tiền khuyến mại không đúng "},
    {"076", "Chương trình khuyến mại đã kết thúc "},
    {"088", "Sai chữ ký dữ liệu "},
    {"089", "Địa chỉ truy cập không được phép "},
    {"996", "Hệ thống đang bận "},
    {"999", "Lỗi hệ thống "},
};

using Family = QHash<QString, QString>;

// Builds one map from code to text for each TypeError except network, at the index that equals the
// enum's value: 0 to 3 come from the messages table, 4 from the QR table. A further family needs a
// larger array, an enum value before network and a source of rows.
std::array<Family, 5> families() {
    std::array<Family, 5> families;
    // The binding goes by position, not by name. Reordering the fields of Message without changing
    // this line would file codes under the wrong family, and the compiler would not notice, since
    // all five are const char*.
    for (const auto& [text, resCode, HDBank, HPV, Way4] : messages) {
        // The index in this array becomes the index of the map, so the order here has to follow
        // TypeError: resCode 0, HDBank 1, HPV 2, Way4 3.
        const std::array codes = {resCode, HDBank, HPV, Way4};
        // A family that a row leaves out must add nothing. SkipEmptyParts sees to that: without it
        // the split would yield one empty piece, and an empty key would end up in the map, where
        // an absent code would then find the text of some unrelated row.
        for (size_t family = 0; family < codes.size(); ++family)
            for (const auto& code : QString(codes[family]).split(',', Qt::SkipEmptyParts))
                families[family][code] = text;
    }
    // The QR table already has one code to a row, so nothing is split. Its texts keep their
    // trailing space, which the caller receives too.
    for (const auto& [code, text] : VNPQRMessages)
        families.back()[code] = text;
    // The last map is index 4, the value of resCodeVNPQR.
    return families;
}

}

// Compares codes as text, so leading zeros count: "001" is found and "1" is not. A success code
// gives a message as well, so the result doesn't tell by itself whether something failed.
QString StringError::code(const std::optional<QString>& err, TypeError type) {
    // Must come before the lookup. Network has the value 5, one past the last map, and std::array
    // doesn't check its index.
    if (type == TypeError::network) return StringVi::notConnection;
    // A local static is initialised once, even if several threads arrive together, and lives until
    // the program ends. Here it hides the table of the same name.
    static const auto messages = families();
    // An absent code is looked up as an empty string, which is no key in any map, and so ends at
    // the same fallback as an unknown one. QHash::value returns a copy and inserts nothing, so the
    // maps don't grow with unknown codes.
    return messages[size_t(type)].value(err.value_or(QString()), "Đã có lỗi xảy ra. Vui lòng thử lại sau.");
}
