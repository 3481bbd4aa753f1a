/*
 * Declares the form for the data of a document, and the delegate that hears its outcome: checked
 * values through submitData, or onBackPress. addToParentView supplies parent, data and delegate in
 * one call. From then on the overridden callbacks of the text inputs drive the form: they accept,
 * refuse or rewrite an edit, move the focus, or have the fields checked again, and the private
 * methods keep errors, suggestions and the submit button in step.
 */
#pragma once

#include "Features/Bases/Navigation/NavigationBarDelegate.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"
#include "Features/Identity/KycInformationData.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UITextField.h"
#include "Supports/Controls/GradientButton.h"
#include "Supports/Controls/TextView.h"

// Declared only: typeDate takes it by reference, so the header doesn't need the definition.
struct TextEdit;

// Held weakly by the form. If it is gone, submit and back reach nobody, so its owner has to keep
// it alive.
class KycInformationViewDelegate {
public:
    virtual ~KycInformationViewDelegate() = default;
    virtual void onBackPress() = 0;
    // Comes only after checkFields has passed; typeOfID is handed back as it was received.
    virtual void submitData(const KycInformationData& data) = 0;
};

// The form in which the user corrects and confirms what was read from the document. It sends nothing itself, and stays
// until it is taken away.
class KycInformationView : public SharedView<KycInformationView, BaseUIView>,
                           public NavigationBarDelegate,
                           public UITextFieldDelegate,
                           public UITextViewDelegate {
public:
    void addToParentView(UIView& parent, const KycInformationData& data,
                         const std::weak_ptr<KycInformationViewDelegate>& delegate);

    void awakeFromNib() override;
    void onBackPress() override;
    void onRightButtonPress() override {}

    // False for gender and the two dates: their text is set by code instead.
    bool textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                         const QString& replacement) override;
    bool textFieldShouldReturn(UITextField* field) override;
    void textFieldDidEndEditing(UITextField* field) override;
    bool textViewShouldChangeText(UITextView*, const UITextRange&, const QString& replacement) override;
    void textViewDidChange(UITextView*) override { textChange(); }

private:
    void setData();
    void createGenderPicker();
    void createDatePicker(UITextField& field, UITextField& pickerHost, UIButton& icon);
    // The buttons' handlers keep field by reference, so it has to live as long as the form.
    void offerSuggestions(UIView& box, UITextField& field);
    void followKeyboard();

    void typeDate(UITextField& field, const TextEdit& edit);
    void choose(UITextField& field, const QString& text);
    void textChange();
    bool checkFields(); // shows what is wrong; true if nothing is
    void showSuggestions();
    void enableSubmit(bool isEnabled);
    void submitInformation();

    // As received; typing doesn't change it. submitInformation builds a new value from the fields.
    KycInformationData data;
    std::weak_ptr<KycInformationViewDelegate> delegate;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UITextField> nameView{this, "nameView"};
    Outlet<UITextField> birthdayView{this, "birthdayView"};
    // Holds no date: it takes focus to bring up the picker, and the result goes into birthdayView.
    Outlet<UITextField> birthdayViewTmp{this, "birthdayViewTmp"};
    Outlet<UIButton> imagePickDateBirthDay{this, "imagePickDateBirthDay"};
    Outlet<UITextField> genderView{this, "genderView"};
    Outlet<UITextField> cmndView{this, "cmndView"};
    Outlet<UITextField> makeDateView{this, "makeDateView"};
    Outlet<UITextField> makeDateViewTmp{this, "makeDateViewTmp"};
    Outlet<UIButton> imagePickDateCmndCreateDay{this, "imagePickDateCmndCreateDay"};
    Outlet<TextView> addressView{this, "addressView"};
    Outlet<UITextField> placeView{this, "placeView"};
    Outlet<UIView> boxSuggestPlace{this, "boxSuggestPlace"};
    Outlet<UITextField> nationalView{this, "nationalView"};
    Outlet<UIView> boxSuggestNational{this, "boxSuggestNational"};
    Outlet<UILabel> labelErrorName{this, "labelErrorName"};
    Outlet<UILabel> labelErrorBirthday{this, "labelErrorBirthday"};
    Outlet<UILabel> labelErrorGender{this, "labelErrorGender"};
    Outlet<UILabel> labelErrorCMND{this, "labelErrorCMND"};
    Outlet<UILabel> labelErrorCreate{this, "labelErrorCreate"};
    Outlet<UILabel> labelErrorAddress{this, "labelErrorAddress"};
    Outlet<UILabel> labelErrorPlace{this, "labelErrorPlace"};
    Outlet<UILabel> labelErrorNational{this, "labelErrorNational"};
    Outlet<GradientButton> submitButton{this, "submitButton"};
    Outlet<NSLayoutConstraint> bottomContraintScrollView{this, "bottomContraintScrollView"};
};
