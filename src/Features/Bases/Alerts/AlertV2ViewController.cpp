#include "Features/Bases/Alerts/AlertV2ViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<AlertV2ViewController> registered;

// A font that doesn't exist gives way to one of a fixed size.
static void setFont(UILabel& label, const QString& name, double size, const UIFont& fallback) {
    if (!name.isEmpty() && size > 0) label.setFont(UIFont::named(name, size).value_or(fallback));
}

void AlertV2ViewController::viewDidLoad() {
    using enum UIFont::Weight;
    setFont(*topTitleLabel, data.topTitleFont, data.topTitleSize, UIFont::systemFont(16, Bold));
    setFont(*labelTitleAlert, data.titleFont, data.titleSize, UIFont::systemFont(20, Bold));
    setFont(*labelMessageAlert, data.messageFont, data.messageSize, UIFont::systemFont(13));
    topTitleLabel->setText(data.topTitle);
    topLineView->setHidden(!data.showTopUnderLine);
    imgAlert->setImage(UIImage::named(data.image));
    labelTitleAlert->setText(data.title);
    labelTitleAlert->setHidden(data.title.isEmpty());
    showMessage();
    addButtons();
    closeView->setHidden(!data.showCloseButton);
    closeView->addAction(UIControl::TouchUpInside, weakly(this, [this] { closeAndRun(&AlertV2ViewData::onClose); }));
}

void AlertV2ViewController::showMessage() {
    NSAttributedString message(data.message);
    const auto phrase = data.message.indexOf(data.attributedContent);
    const auto bold = UIFont::named(String::fontBoldTheme(), 16);
    if (phrase >= 0) message.addAttributes({.font = bold}, phrase, data.attributedContent.size());
    labelMessageAlert->setAttributedText(message);
}

void AlertV2ViewController::addButtons() {
    using Data = AlertV2ViewData;
    const struct {
        UIView& box;
        bool isShown;
        const QString& title;
        Action Data::*action;
        CustomButtonView::ThemeType look;
    } buttons[]{
        {*buttonLeftOfSubmit, data.showButtonLeftOfSubmit, data.titleLeftOfSubmit, &Data::onButtonLeftOfSubmitPress,
         CustomButtonView::type_2},
        {*boxButtonDefault, true, data.textSubmit, &Data::onSubmit, CustomButtonView::type_1},
        {*boxButton3, data.showButtonBelowSubmit, data.titleBelowSubmit, &Data::onButtonBelowSubmitPress,
         CustomButtonView::type_2},
    };
    for (const auto& [box, isShown, title, action, look] : buttons) {
        box.setHidden(!isShown);
        if (!isShown) continue;
        const auto press = weakly(this, [this, action = action] { closeAndRun(action); });
        loadView<CustomButtonView>()->addToParent(box, title, press, look);
    }
}

void AlertV2ViewController::closeAndRun(Action AlertV2ViewData::*action) {
    closeVC([this, action] {
        if (const auto run = data.*action) run();
    });
}

// On a stack the alert is still on its way out when the action runs.
void AlertV2ViewController::closeVC(Action callback) {
    if (!navigationController()) return close(false, callback);
    close(true, [this, callback] {
        delay(this, 3ms, [callback] {
            if (callback) callback();
        });
    });
}
