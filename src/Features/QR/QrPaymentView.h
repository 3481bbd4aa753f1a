#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

class Timer;

class QrPaymentViewDelegate {
public:
    virtual ~QrPaymentViewDelegate() = default;
    virtual void onBackPressQrPaymentView() = 0;
    virtual void onPressScanQR() = 0;                             // removes the view
    virtual void refreshMyQr(std::function<void()> callback) = 0; // which may be called on any thread
};

// The user's own payment code with the wallet's balance. It asks its delegate for a new code every minute.
class QrPaymentView : public SharedView<QrPaymentView, BaseUIView> {
public:
    ~QrPaymentView() override { stopTimer(); }

    void addToParentView(UIView& parent, std::weak_ptr<QrPaymentViewDelegate> delegate);

    void awakeFromNib() override;
    void removeFromSuperview() override;

private:
    void setBalance();
    void doRefreshQR();
    void startTimer();
    void updateTimer();
    void stopTimer();
    void showTime();

    void onPressZoomImage();
    void onBackPress();
    void onPressScanQR();

    std::weak_ptr<QrPaymentViewDelegate> delegate;
    std::shared_ptr<Timer> timer;
    int totalTime = 0; // seconds until the code is renewed

    Outlet<UIButton> buttonBack{this, "buttonBack"};
    Outlet<UILabel> labelBalance{this, "labelBalance"};
    Outlet<UILabel> labelTimer{this, "labelTimer"};
    Outlet<UIView> viewLoadingBox{this, "viewLoadingBox"};
    Outlet<UIImageView> imageQR{this, "imageQR"};
    Outlet<UIButton> buttonZoom{this, "buttonZoom"};
    Outlet<UIButton> buttonScanQR{this, "buttonScanQR"};
    Outlet<UIView> viewBoxQRZoomed{this, "viewBoxQRZoomed"};
    Outlet<UIImageView> imageQRZoomed{this, "imageQRZoomed"};
    Outlet<UIButton> buttonCloseZoomed{this, "buttonCloseZoomed"};
};
