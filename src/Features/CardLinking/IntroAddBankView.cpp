/*
 * Fills its three labels when its superview changes rather than at load, so the brand name and the
 * minimum top-up amount are read from Config and ZPay at that moment.
 */
#include "Features/CardLinking/IntroAddBankView.h"

#include "Features/CardLinking/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<IntroAddBankView> registered;

void IntroAddBankView::didMoveToSuperview() {
    BaseUIView::didMoveToSuperview();
    labelIntro->setText(addTextParam(String::linkCardDesc(), Config::brandName()));
    labelNapas->setText(String::intro_napas_bank_condition_4());
    labelMoney->setText("Bạn cần nạp tiền vào ví tối thiểu " + ZPay::shared()->moneyNeedAddBank +
                        "đ để hoàn tất liên kết");
}
