#pragma once

#include "Features/Bases/ModalServiceType.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UITextView.h"
#include "Platform/UIKit/UIViewController.h"

class CustomButtonView;

// The bottom sheet: a title bar, a child view and a submit button. Whoever opened it, or waits for the child, hears
// what the user did only when the sheet is gone.
class ModalViewController : public UIViewController, public ModalServiceType::commonPopup, public UITextViewDelegate {
public:
    using Action = std::function<void()>;

    // --- For the child view
    void dismissModal(Action callback); // only the first call counts
    Action onBackPressModal;            // what the back button does instead of closing the sheet
    void setTitle(const QString& title);
    void showBackButton(bool show = true);
    void makeSubmitDisable(bool disable);
    void showLoading(bool show);

    void viewDidLoad() override;
    void viewWillAppear() override;
    void viewWillDisappear() override;
    bool textViewShouldInteractWith(UITextView*, const QString& url) override;
    void textViewDidChangeSelection(UITextView* textView) override;

private:
    void injectView();
    void addSubmitButton();
    void insertModalView();
    void observeEvents();
    void close();
    void onBackPress();
    void onSubmitPress();
    void updateTimer();
    void stopCountDown();

    std::shared_ptr<CustomButtonView> btnSubmit; // none without a submit area
    std::shared_ptr<Timer> countDownTimer;
    int totalTime = 5;
    bool setupUIConfig = false;
    bool isClosing = false;

    Outlet<UIView> modalView{this, "modalView"};
    Outlet<NSLayoutConstraint> modalHeight{this, "modalHeight"};
    Outlet<NSLayoutConstraint> bottomModalContraint{this, "bottomModalContraint"};
    Outlet<UIView> backBox{this, "backBox"};
    Outlet<NSLayoutConstraint> backViewWidth{this, "backViewWidth"};
    Outlet<UIButton> btnBack{this, "btnBack"};
    Outlet<UILabel> lblTitle{this, "lblTitle"};
    Outlet<UIButton> btnClose{this, "btnClose"};
    Outlet<UIView> headerLineView{this, "headerLineView"};
    Outlet<UIView> bodyView{this, "bodyView"};
    Outlet<UIView> submitBox{this, "submitBox"};
};
