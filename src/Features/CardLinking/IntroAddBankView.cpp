#include "Features/CardLinking/IntroAddBankView.h"

#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<IntroAddBankView> registered;

void IntroAddBankView::didMoveToSuperview() {
    using MultiLangueString::text;
    BaseUIView::didMoveToSuperview();
    labelIntro->setText(addTextParam(text(StringVi::linkCardDesc), Config::brandName()));
    labelNapas->setText(text(StringVi::intro_napas_bank_condition_4));
    labelMoney->setText("Bạn cần nạp tiền vào ví tối thiểu " + ZPay::shared()->moneyNeedAddBank +
                        "đ để hoàn tất liên kết");
}
