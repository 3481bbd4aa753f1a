#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/QR/QRViewModel.h"
#include "Features/QR/QrPaymentView.h"
#include "Platform/Devices/AVCaptureMetadataOutput.h"
#include "Platform/Devices/AVCaptureVideoPreviewLayer.h"
#include "Platform/Devices/UIImagePickerController.h"

// The scanner: reads a code from the camera or from a photo, and opens the screen that the code is for. It is opened
// with these keys, each of which may be missing:
//
//     showFromApp  bool: leaving it ends the host's flow
//     screen       std::weak_ptr<BaseViewController>: the home, to which a bank transfer returns
class QRViewController : public BaseViewController,
                         public UIImagePickerControllerDelegate,
                         public QrPaymentViewDelegate {
public:
    void viewDidLoad() override;
    void viewWillAppear() override;
    void viewWillDisappear() override;
    void viewWillLayoutSubviews() override;
    void viewDidLayoutSubviews() override { aimCamera(); }
    void onTapViewHandler(UIView& mView) override;
    void handlerError400() override {}

    void imagePickerControllerDidFinishPicking(UIImagePickerController* picker,
                                               const std::optional<UIImage>& originalImage) override;
    void imagePickerControllerDidCancel(UIImagePickerController* picker) override;

    void onBackPressQrPaymentView() override { onBackPress(); }
    void onPressScanQR() override;
    void refreshMyQr(std::function<void()> callback) override;

private:
    using Code = QRViewModel::Code;

    void setupCamera();
    void aimCamera();
    void failed();
    void onPressUserImage();
    void readPhoto(const QImage& pixels);
    void showModalFuncBeingDev();
    void handleOnBack();
    bool isShownFromApp() const;

    // --- What a code is for
    void found(const QString& code);
    void dispatch(const Code& code);
    void openWalletTransfer(const Code& code);
    void openBankTransfer(const Code& code);
    void check(const Code& code);
    void showError(const std::optional<AppError>& error, const QString& otherwise);
    void showModalPopup(const QString& message);

    const std::shared_ptr<QRViewModel> viewModel = std::make_shared<QRViewModel>();
    // Without a camera, or the permission for it, the session has no input and never runs.
    const std::shared_ptr<AVCaptureSession> captureSession = std::make_shared<AVCaptureSession>();
    const std::shared_ptr<AVCaptureMetadataOutput> metadataOutput = std::make_shared<AVCaptureMetadataOutput>();
    std::shared_ptr<AVCaptureVideoPreviewLayer> previewLayer;

    Outlet<UIView> cameraBox{this, "cameraBox"};
    Outlet<UIView> opacityTop{this, "opacityTop"};
    Outlet<UIButton> buttonBack{this, "buttonBack"};
    Outlet<UIImageView> logoVellpayV2{this, "logoVellpayV2"};
    Outlet<UIView> qrInvalidateBox{this, "qrInvalidateBox"};
    Outlet<UIView> qrAreaView{this, "qrAreaView"};
    Outlet<UIButton> buttonUserImage{this, "buttonUserImage"};
    Outlet<UIView> qrCodeView{this, "qrCodeView"};
    Outlet<UIView> myQrView{this, "myQrView"};
};
