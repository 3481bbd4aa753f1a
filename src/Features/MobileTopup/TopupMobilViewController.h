#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/MobileTopup/MobileTopupViewModel.h"
#include "Features/MobileTopup/TopupMobilePriceView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Platform/UIKit/UIStackView.h"
#include "Platform/UIKit/UITextField.h"
#include "Supports/Router/Route.h"

#include <chrono>

// Takes a phone number and one of its carrier's packs to the screen that pays. Whether it sells airtime or data is told
// by the service, the sub-service or the route that it is opened with.
class TopupMobilViewController : public BaseViewController,
                                 public UITextFieldDelegate,
                                 public UICollectionViewDelegate {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void handlerError400() override {}

private:
    using Provider = MobileTopupViewModel::Provider;
    using Pack = TopupMobilePriceView::Pack;

    QString serviceCode() const;
    bool isMobi() const; // airtime; all else is drawn as data
    void setV2Nav();
    void getProvider(Action then);

    // --- From the number to its carrier and the packs
    void updateUI();
    void showCarrier(const std::optional<Provider>& provider);
    void drawPacks(const std::optional<Provider>& provider);
    void addPacks(const QString& heading, const QList<Pack>& packs, double gapAbove = 0);
    void choose(const std::optional<Pack>& pack);
    bool canSubmit() const;
    void onNextProgress();

    // --- Another number, or another carrier
    void takeNumber(const QString& phone);
    void numberWillChange(std::chrono::milliseconds refreshAfter);
    void openToPickNumber(Route route);
    void onPressChangeCarrier();
    void showCarrierPicker();

    bool textFieldShouldChangeCharacters(UITextField*, const UITextRange& range, const QString& replacement) override;
    bool textFieldShouldClear(UITextField*) override;
    bool textFieldShouldReturn(UITextField*) override;
    void textFieldDidEndEditing(UITextField*) override;

    // --- The strip: the user's own number, and the way to the saved ones
    bool isOwnNumber(qsizetype item) const { return item == 0 && !viewModel->myPhoneNumber().isEmpty(); }
    qsizetype numberOfItems(UICollectionView&) override { return 2; }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& strip, qsizetype item) override;
    void didSelectItemAt(UICollectionView&, qsizetype item) override;

    const std::shared_ptr<MobileTopupViewModel> viewModel = std::make_shared<MobileTopupViewModel>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    QList<std::shared_ptr<TopupMobilePriceView>> rows;
    std::optional<Pack> selectedPack;
    bool arePacksOutdated = false; // they are those of the number before the last edit

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UITextField> tfInputPhone{this, "tfInputPhone"};
    Outlet<UIButton> contactIcon{this, "contactIcon"};
    Outlet<UICollectionView> collectionSuggestContact{this, "collectionSuggestContact"};
    Outlet<UIView> viewCarrier{this, "viewCarrier"};
    Outlet<UIImageView> imgViewNCC{this, "imgViewNCC"};
    Outlet<UIView> viewCarrierName{this, "viewCarrierName"};
    Outlet<UILabel> labelNCC{this, "labelNCC"};
    Outlet<UIButton> changeProviderButton{this, "changeProviderButton"};
    Outlet<UIView> viewListPrice{this, "viewListPrice"};
    Outlet<UIStackView> stackListPrice{this, "stackListPrice"};
    Outlet<UIView> viewInvalidCarrier{this, "viewInvalidCarrier"};
    Outlet<UILabel> labelProviderNotFound{this, "labelProviderNotFound"};
    Outlet<UIView> buttonButtonBox{this, "buttonButtonBox"};
};
