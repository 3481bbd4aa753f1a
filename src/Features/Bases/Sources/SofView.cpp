/*
 * Shows the source of funds of a payment, the switch for the bonus wallet, and either a button to
 * link a bank or a label to change the source. The setters only store values in the view or its
 * SourceChoice; updateView then proposes a bank and draws everything. Reports from the opened
 * screens reach the choice, whose onChange leads back to updateView.
 */
#include "Features/Bases/Sources/SofView.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UISwitch+Size.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<SofView> registered;

void SofView::awakeFromNib() {
    const auto linkBank = weakly(this, [this] {
        WireframeService::open(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}}, shared(this));
    });
    loadView<CustomButtonView>()->addToParent(*linkBankView, String::lien_ket(), linkBank);
    labelChangePaymentType->setTextColor(ZPColor::xqPrimaryBackground.color());
    labelChangePaymentType->registerTap(weakly(this, [this] { changeSource(); }));
    setSize(*switchExtraMoney, 40, 20);
    switchExtraMoney->addAction(UIControl::ValueChanged, weakly(this, [this] {
                                    if (onSwitchBonus) onSwitchBonus();
                                }));
    choice->onChange = weakly(this, [this] { updateView(); });
}

void SofView::showInView(UIView& view, bool animated) {
    view.addSubview(shared(this));
    setStyle("grow", 1.0);
    UIView::animate(animated ? 0.3 : 0, [this] { setAlpha(1); });
}

// The button and the label exclude each other: showing one hides the other.
void SofView::showLinkBank(bool show) {
    linkBankView->setHidden(!show);
    showChangePayment(!show);
}

void SofView::showChangePayment(bool show) {
    // Remembered because updateView sets the label's visibility again and would otherwise bring
    // back a label that was turned off.
    offersChange = show;
    labelChangePaymentType->setHidden(!show);
}

void SofView::updateData(const std::optional<QList<Source>>& banks, qint64 needAmount, bool hasSubBalance) {
    // Set before the sources, which are sorted by this amount. Without banks the former list
    // stays, in its former order.
    choice->needAmount = needAmount;
    // Drops the points that were loaded before, which is why fetchOrvane has to come after this
    // call.
    if (!hasSubBalance) choice->points = nullptr;
    if (banks) choice->setSources(*banks);
}

void SofView::setSubBalance(bool settingSub, qint64 subBalance, qint64 useSubBalance) {
    // True only keeps points that are there; it doesn't load them.
    if (!settingSub) choice->points = nullptr;
    this->subBalance = subBalance;
    this->useSubBalance = useSubBalance;
}

void SofView::updateView() {
    // May replace the wallet by a bank, so it has to run before the label and the line are drawn.
    choice->proposeBank();
    showExtraMoney(subBalance != 0);
    labelSwitchUseExtra->setText(String::dung() + " " + money(useSubBalance) + " " + String::vi_thuong());
    labelChangePaymentType->setHidden(!offersChange || !choice->mayChange());
    sourceLine->show(*choice);
}

void SofView::changeSource() {
    if (choice->hasPicker())
        WireframeService::openModal(ModalServiceType::selectorBankCard{choice->pickerInput(), shared(this)});
    else if (selectedBankCallBack)
        selectedBankCallBack();
}
