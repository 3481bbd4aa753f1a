#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/Prototype/PhotoSource.h"
#include "Features/Support/Prototype/PlaceholderText.h"
#include "Features/Support/Prototype/RequestForm/RequestUploadImageCell.h"
#include "Features/Support/Prototype/SupportSummaryView.h"
#include "Platform/UIKit/UICollectionView.h"

// The prototype's request form. Its button only waits, and then opens the conversation.
class SupportRequestMakeViewController : public BaseViewController,
                                         public UICollectionViewDelegate,
                                         public RequestUploadImageCellDelegate {
public:
    void viewDidLoad() override;

private:
    void onPressSubmit();
    void onPressPickImage() override;
    void onPressRemovePickedImage(qsizetype index) override;
    void showPhotos();

    qsizetype numberOfItems(UICollectionView&) override { return pickedImage.size() + 1; }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& grid, qsizetype item) override;

    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    const std::shared_ptr<PhotoSource> photoSource = std::make_shared<PhotoSource>();
    std::shared_ptr<PlaceholderText> placeholder;
    QList<UIImage> pickedImage;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<SupportSummaryView> boxStatusRequestModelView{this, "boxStatusRequestModelView"};
    Outlet<UITextView> inputContentRequest{this, "inputContentRequest"};
    Outlet<UICollectionView> collectionUploadImage{this, "collectionUploadImage"};
    Outlet<UIView> boxNoteImages{this, "boxNoteImages"};
    Outlet<UIView> buttonSubmitView{this, "buttonSubmitView"};
};
