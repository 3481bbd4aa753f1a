#pragma once

#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Toasts/ToastLoadingView.h"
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
    // Closes the sheet, and when it is gone calls that; its opener lives until then. Only the first call counts, and
    // none once the sheet has gone with its screen.
    void dismissModal(Action callback);
    template <class... Parameters, class... Values>
    void dismissModal(const std::function<void(Parameters...)>& told, const Values&... values) {
        dismissModal(told ? Action([=] { told(values...); }) : nullptr);
    }
    void close(); // without a result, as the close button does
    void setTitle(const QString& title);
    void showBackButton(bool show = true);
    Action onBackPressModal; // what the back button does instead of closing the sheet
    void makeSubmitDisable(bool disable);
    void hidePanel() { modalView->setHidden(true); } // while a dialog says why the sheet closes
    // Covers the sheet until the callback that this makes is called. Once the sheet has closed, that does nothing.
    template <class Callback> auto whileLoading(Callback callback) {
        showLoading(true);
        return weakly(this, [this, callback = std::move(callback)](const auto&... answer) {
            showLoading(false);
            if (isOpen() && !isClosing) callback(answer...);
        });
    }

    void viewDidLoad() override;
    void viewWillAppear() override;
    void viewWillDisappear() override;
    void viewWillLayoutSubviews() override { fitHeight(); }
    void viewDidDismiss() override;
    bool textViewShouldInteractWith(UITextView*, const QString& url) override;
    void textViewDidChangeSelection(UITextView* textView) override;

private:
    void injectView();
    void addSubmitButton();
    void fitHeight();
    void insertModalView();
    void observeEvents();
    void showLoading(bool show);
    void tellClosed();
    void onBackPress();
    void onSubmitPress();
    void updateTimer();
    void stopCountDown();

    const std::shared_ptr<ToastLoadingView> cover = loadView<ToastLoadingView>();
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
