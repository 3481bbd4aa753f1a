#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Features/Bases/Inputs/MultilineInputView.h"
#include "Features/CardLinking/Texts.h"
#include "Support/ViewsLooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using MultiLangueString::text;

using InputsLooks = ViewsLooksTest;
IN_BOTH_LANGUAGES(InputsLooks);

TEST_P(InputsLooks, Fields) {
    const auto card = add<InputInfomationView>();
    card->initBankCardView(text("Số thẻ"), "", "9704", false, {"970437", "970420"}, {}, {},
                           InputInfomationView::InputType::card_number);
    card->contentTextField->becomeFirstResponder();
    type("991234");
    add<InputInfomationView>()->initView(String::card_name_title(), "", "NGUYEN VAN AN", true);
    add<MultilineInputView>()->initView(String::noteTitle(), "Chuc mung sinh nhat", std::nullopt, 100);
    add<MultilineInputView>()->initView(String::noteTitle(), std::nullopt, std::nullopt, 100);
    look("inputs-fields");
}

}
