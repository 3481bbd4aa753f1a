/*
 * Runs the form that links a bank card: it checks the name, number and date and hands them to the
 * delegate. awakeFromNib() prepares the name and the conditions, while the number and date rows
 * need bindData() with the chosen bank. What the user enters arrives through the two input
 * callbacks and feeds cardNumber, issueDate and nameIsValid, after which the button follows
 * isComplete(). submit() asks isComplete() again before it reports.
 */
#include "Features/CardLinking/AddInformationNapasView.h"

#include "Features/Bases/Inputs/CardNumber.h"
#include "Features/Bases/Linking/LinkForm.h"
#include "Features/CardLinking/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Words.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using CardNumber::entriesOf;
using InputType = InputInfomationView::InputType;

static const Registered<AddInformationNapasView> registered;

namespace {

constexpr qsizetype maxLengthOfName = 50;

// Cards shorten names in many ways.
bool isUsersName(const QString& name) {
    const auto words = splitedText(LinkForm::verifiedName());
    // Only the first and last words count: for "ALPHA BETA GAMMA" the name "ALPHA B GAMMA" passes
    // and "BETA GAMMA" does not. Without a verified name nothing passes.
    return !words.isEmpty() && name.contains(words.first()) && name.contains(words.last());
}

QString conditions() {
    const auto& remote = ZPay::shared()->APP_CONFIG_TEMPLATE;
    const auto pages = remote && remote->template_ ? remote->template_->bankinfo : std::nullopt;
    if (pages && pages->napas && pages->napas->content) return pages->napas->content->contentByLanguage();
    return ExpandableView::dataNotFound();
}

}

void AddInformationNapasView::awakeFromNib() {
    linkBankButton = loadView<CustomButtonView>();
    linkBankButton->addToParent(*linkBankView, String::lien_ket_ngay(), weakly(this, [this] { submit(); }));
    // Stays off until a later change or end of editing finds the form complete.
    linkBankButton->disableView();
    renderInputView();
    renderConditions();
}

void AddInformationNapasView::renderInputView() {
    infoLabel->setText(String::merchant_hosted_info());
    nameInputView->initView(String::card_name_title(), String::card_name_place_holer(), LinkForm::verifiedName());
    nameInputView->contentTextField->autocapitalizationType = UITextAutocapitalizationType::AllCharacters;
    nameInputView->maxLenght = maxLengthOfName;
    // The prefilled name is checked here, as nameIsValid would otherwise wait for the user to edit
    // it.
    checkName();

    const auto amountTitle = String::card_need_amount_title();
    amountInputView->initView(amountTitle, amountTitle, "10.000 đ", true);
    cardNumberInputView->setKeyBoardType(UIKeyboardType::NumberPad);
    nameInputView->delegate = cardNumberInputView->delegate = dateInputView->delegate = shared(this);
}

void AddInformationNapasView::renderConditions() {
    consentLabel->setText(addTextParam(String::linkCardDesc(), Config::brandName()));
    expandableView->contentString = conditions();
    expandableView->isHtml = true;
    expandableView->revealAtEndOf(*scrollView);
}

void AddInformationNapasView::bindData(const ResponseSupportBankList::BankData& bank) {
    cardNumberInputView->initBankCardView(String::card_number_title(), String::card_number_place_holer(), "9704", false,
                                          entriesOf(bank.binCode), entriesOf(bank.binCodeBlacklist),
                                          entriesOf(bank.length), InputType::card_number);
    cardNumberInputView->setIsFocus(true);
    // isExpireDate picks the label here and the input type below, and the two have to agree.
    dateInputView->initView(bank.isExpireDate ? String::card_expiry() : String::card_issue(), "MM/YY");
    dateInputView->setInputType(bank.isExpireDate ? InputType::expired_date : InputType::issue_date);
}

void AddInformationNapasView::inputFieldDidChanged(InputInfomationView* row, const QString& value) {
    if (row == nameInputView.get()) nameChanged(value);
    if (row == dateInputView.get()) issueDate = LinkForm::checkDate(*row, value);
    // A number is kept only while its row has no error; an error also drops the one kept before.
    if (row == cardNumberInputView.get())
        cardNumber = row->errorMsg().isEmpty() ? std::optional(CardNumber::digits(value)) : std::nullopt;
    linkBankButton->disableView(!isComplete());
}

void AddInformationNapasView::inputDidEndEditing(InputInfomationView* row, const QString& value) {
    if (row == nameInputView.get()) checkName();
    // Set at the end of editing, so a half-typed date draws no such message from here; an empty
    // one gets none either.
    if (row == dateInputView.get() && !value.isEmpty() && !issueDate) row->setErrorMsg(String::invalid_date_card());
    linkBankButton->disableView(!isComplete());
}

void AddInformationNapasView::nameChanged(const QString& typed) {
    LinkForm::rewrite(*nameInputView, LinkForm::asOnCard(typed));
    // Other typing leaves the check to the end of editing, while emptying the field clears its
    // error at once.
    if (typed.isEmpty()) checkName();
}

void AddInformationNapasView::checkName() {
    const auto& name = nameInputView->inputValue();
    // An empty name does not count as valid, yet it shows no error.
    nameIsValid = isUsersName(name);
    nameInputView->setErrorMsg(nameIsValid || name.isEmpty() ? QString()
                                                             : String::ten_chu_the_khong_trung_voi_ten_vi());
}

void AddInformationNapasView::submit() {
    // Ends the editing first, so that inputDidEndEditing() checks the last typed name before
    // isComplete() is asked.
    endEditing();
    const auto listener = delegate.lock();
    // Reading *cardNumber and *issueDate relies on isComplete() having been true; without a
    // listener nothing is sent.
    if (listener && isComplete()) listener->onPresLinkBank(*cardNumber, nameInputView->inputValue(), *issueDate);
}
