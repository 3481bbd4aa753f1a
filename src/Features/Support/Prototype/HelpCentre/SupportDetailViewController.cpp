#include "Features/Support/Prototype/HelpCentre/SupportDetailViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Support/Prototype/SupportViewModel.h"
#include "Features/Support/Texts.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<SupportDetailViewController> registered;

void SupportDetailViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    const auto question = inputAs<SupportNormalQuestionModel>();
    addNavigationBar(*headerBox);
    setTitle(question ? question->title : QString());
    const auto onPressSubmit = [this, data = question ? inputData : std::any()] {
        ZPay::shared()->showVC("SupportRequestMakeViewController", data, shared(this));
    };
    loadView<CustomButtonView>()->addToParent(*buttonSubmitView, String::yeu_cau_ho_tro(), weakly(this, onPressSubmit),
                                              CustomButtonView::type_2);
}
