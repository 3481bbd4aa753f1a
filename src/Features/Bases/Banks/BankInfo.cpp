/*
 * Checks what is typed into bank forms, and builds the BIDV conditions with the user's phone
 * number in them.
 */
#include "Features/Bases/Banks/BankInfo.h"

#include "Platform/Foundation/Calendar.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Phone.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

// Works from the right, doubling every second digit and taking 9 off a result above 9. "18" gives
// 8 + 2 = 10 and passes. Any character but 0 to 9 fails; an empty number sums to 0 and passes.
bool BankInfo::luhnCheck(const QString& number) {
    int sum = 0;
    for (qsizetype i = 0; i < number.size(); ++i) {
        const int digit = number[number.size() - 1 - i].unicode() - '0';
        if (digit < 0 || digit > 9) return false;
        const int doubled = digit * 2;
        sum += i % 2 == 0 ? digit : doubled > 9 ? doubled - 9 : doubled;
    }
    return sum % 10 == 0;
}

bool BankInfo::checkBankDateValidation(const QString& date, CardDate kind) {
    const auto today = Calendar::components(Date::now());
    // Year comes before month, so pairs compare by date: in 05/25, "04/26" is (26, 4) against (25,
    // 5) and still a possible expiry. Reading from both ends makes the slash optional.
    const std::pair<qint64, qint64> current(today.year % 100, today.month),
        typed(intValue(date.right(2)), intValue(date.left(2)));
    const bool isPossible = kind == CardDate::expiry ? typed >= current : typed <= current;
    return isPossible && typed.second >= 1 && typed.second <= 12;
}

QString BankInfo::defaultConditionLinkBIDV() {
    const auto& profile = ZPay::shared()->userProfile;
    const auto phone = profile ? formatPhoneVN(getString(profile->phone)) : QString();
    return "<body style=\"font-family:KoHo; color: #333333; font-size: 13px\">\n<ol>\n<li>" +
           String::msg_link_Card_BIDV_Detail_1() + "<br/></li>\n<li>" + String::linkCardHDDetailDesc2() + " <b>" +
           phone.toHtmlEscaped() + "</b><br/></li>\n<li>" + String::intro_napas_bank_condition_4() +
           "<br/></li>\n</ol>\n</body>";
}
