/*
 * Fills a form with the data read from a document, checks it at every change and hands the
 * corrected data to the delegate. awakeFromNib wires the fields, pickers and suggestions;
 * addToParentView then stores the data and shows it. Typing, picking and suggestions meet in
 * textChange, which refreshes the suggestion boxes, the error labels and the submit button. Text
 * set by code is followed by a call to textChange, so a new way of filling a field needs that call
 * too. The data received stays as it came and still decides whether places are suggested.
 */
#include "Features/Identity/Form/KycInformationView.h"

#include "Features/Bases/Inputs/DateEntry.h"
#include "Features/Bases/Inputs/TextEdit.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Identity/Texts.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIDatePicker.h"
#include "Platform/UIKit/UIKeyboard.h"
#include "Platform/UIKit/UIToolbar.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Substring.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ColorName.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<KycInformationView> registered;

static constexpr qsizetype longestName = 100;

static bool isFilled(const UITextInput& input) { return !input.text().trimmed().isEmpty(); }

static bool holdsDate(const UITextField& field) {
    // Today is read at each check, while the pickers keep the limits from when they were built.
    const auto today = Calendar::components(Date::now());
    return DateEntry::isValid(field.text(), {today.year, today.month, today.day});
}

static bool isVietnamese(const QString& nationality) {
    // The whole text has to match: " Viet Nam " does, once put in capitals and trimmed.
    return QStringList{"VIỆT NAM", "VIET NAM", "VIETNAMESE"}.contains(nationality.toUpper().trimmed());
}

// Goes by the number as it was read, not as it now stands in the field, and by its length alone.
static bool hasTwelveDigitNumber(const KycInformationData& data) { return length(data.cmnd) == 12; }

// A locked field is still checked and submitted like the others.
static void lock(UITextField& field) {
    field.setEnabled(false);
    field.setBackgroundColor(hex2UIColor("e0e0e0"));
}

// --- Setting up

void KycInformationView::awakeFromNib() {
    // The leading :: picks the free function over the class's own shared.
    const auto self = ::shared(this);
    for (auto* field : {&nameView, &birthdayView, &genderView, &cmndView, &makeDateView, &placeView, &nationalView}) {
        (*field)->delegate = self;
        (*field)->addTarget(this, &KycInformationView::textChange, UIControl::EditingChanged);
    }
    // The address is a TextView; its changes come through textViewDidChange.
    addressView->delegate = self;
    createGenderPicker();
    createDatePicker(*birthdayView, *birthdayViewTmp, *imagePickDateBirthDay);
    createDatePicker(*makeDateView, *makeDateViewTmp, *imagePickDateCmndCreateDay);
    offerSuggestions(*boxSuggestPlace, *placeView);
    offerSuggestions(*boxSuggestNational, *nationalView);
    submitButton->addTarget(this, &KycInformationView::submitInformation, UIControl::TouchUpInside);
    loadView<NavigationBarView>()->addToParentView(*naviBox, {.title = String::xac_thuc_thong_tin()}, self);
    followKeyboard();
}

void KycInformationView::addToParentView(UIView& parent, const KycInformationData& data,
                                         const std::weak_ptr<KycInformationViewDelegate>& delegate) {
    this->data = data;
    this->delegate = delegate;
    parent.addSubview(::shared(this));
    fillSuperview();
    setData();
    textChange();
}

void KycInformationView::setData() {
    const bool isCard = data.isIdentityCard();
    nameView->setText(data.name);
    birthdayView->setText(QString(data.birthday).replace('-', '/'));
    genderView->setText(data.gender);
    cmndView->setText(data.cmnd);
    cmndView->keyboardType = isCard ? UIKeyboardType::NumberPad : UIKeyboardType::ASCIICapable;
    makeDateView->setText(QString(data.makeDate).replace('-', '/'));
    addressView->setText(data.address);
    placeView->setText(data.makePlace);
    // A card means Vietnamese whatever the data says, so the last line here locks the field.
    nationalView->setText(isCard ? "VIỆT NAM" : data.nationality);
    // An empty place is left open, since a locked one could never pass checkFields. With a
    // twelve-character number the field also stays open, for the suggestions.
    if (isCard && !hasTwelveDigitNumber(data) && isFilled(*placeView)) lock(*placeView);
    if (isVietnamese(nationalView->text())) lock(*nationalView);
}

void KycInformationView::createGenderPicker() {
    // Static, so that the picker's handler can still read it after this returns. The blank first
    // row clears the field, which then fails the gender check.
    static const QStringList arrayGender{"", KycInformationData::male, KycInformationData::female};
    const auto picker = std::make_shared<UIPickerView>();
    picker->setRows(arrayGender);
    picker->didSelectRow = weakly(this, [this](int row) { choose(*genderView, arrayGender[row]); });
    genderView->inputView = picker;
}

// The field itself is for typing; an unseen one brings up the picker.
void KycInformationView::createDatePicker(UITextField& field, UITextField& pickerHost, UIButton& icon) {
    const auto picker = std::make_shared<UIDatePicker>();
    picker->setMinimumDate(*Calendar::addingYears(Date::now(), -DateEntry::oldestYears));
    picker->setMaximumDate(Date::now());
    // Turning the picker changes nothing in the form; the date is written only when "Xong" is
    // pressed.
    const auto done = [this, &field, picker] { choose(field, getFormattedDate(picker->date(), DateEntry::onDocument)); };
    const auto toolbar = std::make_shared<UIToolbar>();
    toolbar->setTintColor(ColorName::appNormalTextColor.color());
    toolbar->setItems({{"Xong", weakly(this, done)}, {"Huỷ", weakly(this, [this] { endEditing(); })}});
    pickerHost.inputView = picker;
    pickerHost.inputAccessoryView = toolbar;
    icon.addAction(UIControl::TouchUpInside, weakly(this, [&pickerHost] { pickerHost.becomeFirstResponder(); }));
}

void KycInformationView::offerSuggestions(UIView& box, UITextField& field) {
    for (const auto& view : box.subviews()) {
        // The box may hold nothing but buttons: another kind of view throws std::bad_cast here.
        auto& button = dynamic_cast<UIButton&>(*view);
        button.titleLabel()->setNumberOfLines(0);
        button.addAction(UIControl::TouchUpInside,
                         weakly(this, [this, &field, &button] { choose(field, button.currentTitle()); }));
    }
}

void KycInformationView::followKeyboard() {
    const auto follow = [this](const Notification& event) {
        const auto keyboard = value<QRectF>(event.userInfo, UIKeyboard::frameEndUserInfoKey).value_or(QRectF());
        bottomContraintScrollView->setConstant(event.name == UIKeyboard::willShowNotification ? keyboard.height() : 0);
        // Layout inside the animation makes the new constant slide in rather than jump.
        UIView::animate(0.5, [this] { layoutIfNeeded(); });
    };
    for (const auto& name : {UIKeyboard::willShowNotification, UIKeyboard::willHideNotification})
        NotificationCenter::defaultCenter().addObserver(shared_from_this(), follow, name);
}

// --- Typing

bool KycInformationView::textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                                         const QString& replacement) {
    if (field == nameView.get()) return TextEdit{field->text(), range, replacement}.fits(longestName);
    if (field == genderView.get()) {
        // Gender comes from the picker alone, so typed or pasted text is refused.
        field->resignFirstResponder();
        return false;
    }
    if (field != birthdayView.get() && field != makeDateView.get()) return true;
    typeDate(*field, {field->text(), range, replacement});
    // typeDate has already written the text; true would let the field apply the same edit again.
    return false;
}

void KycInformationView::typeDate(UITextField& field, const TextEdit& edit) {
    const auto entry = DateEntry::enter(edit, DateEntry::onDocument);
    if (!entry) return;
    entry->writeTo(field);
    textChange();
}

bool KycInformationView::textFieldShouldReturn(UITextField* field) {
    // Birthday leads to the number and passes over gender, which has a picker. Address isn't a
    // key: as a text view it moves on to place in textViewShouldChangeText, and Return in place
    // ends the editing.
    const QHash<UIView*, UIView*> next{{nameView.get(), birthdayView.get()},
                                       {birthdayView.get(), cmndView.get()},
                                       {cmndView.get(), makeDateView.get()},
                                       {makeDateView.get(), addressView.get()}};
    if (next.contains(field)) next[field]->becomeFirstResponder();
    if (field == placeView.get()) endEditing();
    return true;
}

bool KycInformationView::textViewShouldChangeText(UITextView*, const UITextRange&, const QString& replacement) {
    // Return in the address moves on to the next field and puts no line break in. Pasted text with
    // a break among other characters isn't equal to "\n" and goes through.
    if (replacement != "\n") return true;
    addressView->resignFirstResponder();
    placeView->becomeFirstResponder();
    return false;
}

void KycInformationView::textFieldDidEndEditing(UITextField* field) {
    // Trimmed only after editing: while typing, it would take away the space before the next word.
    if (field == nameView.get()) field->setText(field->text().trimmed());
    textChange();
}

void KycInformationView::choose(UITextField& field, const QString& text) {
    field.setText(text);
    // Before textChange, so that the field has lost focus when showSuggestions looks, and its box
    // is hidden.
    endEditing();
    textChange();
}

// --- Checking

void KycInformationView::textChange() {
    showSuggestions();
    enableSubmit(checkFields());
}

bool KycInformationView::checkFields() {
    const auto& gender = genderView->text();
    const std::pair<UILabel&, bool> checks[] = {
        {*labelErrorName, isFilled(*nameView)},
        {*labelErrorBirthday, holdsDate(*birthdayView)},
        {*labelErrorGender, gender == KycInformationData::male || gender == KycInformationData::female},
        {*labelErrorCMND, isFilled(*cmndView)},
        {*labelErrorCreate, holdsDate(*makeDateView)},
        {*labelErrorAddress, isFilled(*addressView)},
        {*labelErrorPlace, isFilled(*placeView)},
        {*labelErrorNational, isFilled(*nationalView)},
    };
    // All labels are set before the result is worked out, since all_of stops at the first failure.
    for (const auto& [error, isRight] : checks) error.setHidden(isRight);
    return std::ranges::all_of(checks, [](const auto& check) { return check.second; });
}

void KycInformationView::showSuggestions() {
    // With twelve characters in the number, "c" and "Cục" both bring the place suggestions while
    // the field has focus. For nationality only a lone "v" or "V" does: "Vi" hides them.
    const bool beginsPlace = hasTwelveDigitNumber(data) && placeView->text().trimmed().toLower().startsWith('c');
    boxSuggestPlace->setHidden(!placeView->isFirstResponder() || !beginsPlace);
    boxSuggestNational->setHidden(!nationalView->isFirstResponder() || nationalView->text().trimmed().toLower() != "v");
}

void KycInformationView::enableSubmit(bool isEnabled) {
    const auto grey = ColorName::disableViewColor.color();
    submitButton->setUserInteractionEnabled(isEnabled);
    submitButton->setStartColor(isEnabled ? ZPColor::startGradientButon.color() : grey);
    submitButton->setEndColor(isEnabled ? ZPColor::endGradientButon.color() : grey);
    submitButton->setTitleColor(isEnabled ? ZPColor::textColorButtonFill.color() : ColorName::disableTextColor.color());
}

// --- The two ways out

void KycInformationView::submitInformation() {
    // Ending the edit first lets textFieldDidEndEditing trim the name before it is checked and
    // read.
    endEditing();
    const auto told = delegate.lock();
    if (!checkFields() || !told) return;
    told->submitData({.name = nameView->text(),
                      .birthday = birthdayView->text(),
                      .cmnd = cmndView->text(),
                      .makeDate = makeDateView->text(),
                      .address = addressView->text(),
                      .gender = genderView->text(),
                      .makePlace = placeView->text(),
                      .nationality = nationalView->text(),
                      .typeOfID = data.typeOfID});
}

void KycInformationView::onBackPress() {
    if (const auto told = delegate.lock()) told->onBackPress();
}
