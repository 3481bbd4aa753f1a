/*
 * Builds a greeting in two stages. The button is made once the layout has been loaded, and the
 * texts are set only when an owner attaches the view to a parent. A press goes to a delegate that
 * is held weakly, so it does nothing once the delegate is gone.
 */
#include "Features/Home/Activation/WelcomeView.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Home/Terms/TermsSentence.h"
#include "Features/Home/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<WelcomeView> registered;

void WelcomeView::awakeFromNib() {
    const auto press = weakly(this, [this] {
        if (const auto told = delegate.lock()) told->onPressContinueSignUp(*this);
    });
    loadView<CustomButtonView>()->addToParent(*continueButtonView, String::lien_ket_vi_de_thanh_toan(), press);
}

void WelcomeView::addToParentView(UIView& parent, const std::weak_ptr<WelcomeViewDelegate>& delegate) {
    this->delegate = delegate;
    parent.addSubview(shared(this));
    fillSuperview();
    lblWelcome->setText(addTextParam(String::welcomeToZPTitle(), Config::brandName()));
    showTermsSentence(*lblDescription);
}
