#include "Features/Support/Prototype/RequestForm/SupportRequestMakeViewController.h"

#include "Features/Support/Texts.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<SupportRequestMakeViewController> registered;

void SupportRequestMakeViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::yeu_cau_ho_tro());
    buttonSubmit->addToParent(*buttonSubmitView, String::gui_ngay(), weakly(this, [this] { onPressSubmit(); }));
    boxStatusRequestModelView->showIfIncident(inputData);
    placeholder = std::make_shared<PlaceholderText>(String::nhap_mo_ta_ve_van_de_cua_ban(), "797284");
    placeholder->attach(*inputContentRequest);
    collectionUploadImage->layout.itemSize = {80, 80};
    collectionUploadImage->setDelegate(shared(this));
    collectionUploadImage->fitContent();
}

void SupportRequestMakeViewController::onPressSubmit() {
    buttonSubmit->disableView(true, true);
    delay(this, 2s, [this] {
        buttonSubmit->disableView(false);
        if (isOpen()) ZPay::shared()->showVC("SupportRequestedViewController", inputData, shared(this));
    });
}

void SupportRequestMakeViewController::onPressPickImage() {
    photoSource->pick(*this, weakly(this, [this](const UIImage& image) {
        pickedImage += image;
        showPhotos();
    }));
}

void SupportRequestMakeViewController::onPressRemovePickedImage(qsizetype index) {
    if (index >= pickedImage.size()) return;
    pickedImage.removeAt(index);
    showPhotos();
}

void SupportRequestMakeViewController::showPhotos() {
    boxNoteImages->setHidden(!pickedImage.isEmpty());
    collectionUploadImage->reloadData();
}

std::shared_ptr<UICollectionViewCell> SupportRequestMakeViewController::cellForItemAt(UICollectionView& grid,
                                                                                      qsizetype item) {
    const auto tile = grid.dequeueReusableCell<RequestUploadImageCell>();
    tile->delegate = shared(this);
    tile->setTag(item);
    if (item < pickedImage.size()) tile->showImage(pickedImage[item]);
    return tile;
}
