#include "Features/Bases/Inputs/CustomPasswordView.h"
#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Features/Bases/Inputs/MultilineInputView.h"
#include "Features/Bases/Inputs/TransferAmountCell.h"
#include "Features/Bases/Views/FunctionMenu.h"
#include "Features/Bases/Views/WalletView.h"
#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"

namespace {

using MultiLangueString::text;

class InputsLooks : public LooksTest<> {
protected:
    InputsLooks() {
        signIn();
        const auto screen = open(std::make_shared<UIViewController>());
        screen->view()->setBackgroundColor(UIColor::white);
        screen->view()->addSubview(page);
        page->fillSuperview({24, 0, 0, 0});
        page->setSpacing(24);
    }

    template <class View> std::shared_ptr<View> add(double margin = 16) {
        const auto view = loadView<View>();
        page->addArrangedSubview(view);
        view->setStyle("marginHorizontal", margin);
        return view;
    }

    const std::shared_ptr<UIStackView> page = std::make_shared<UIStackView>();
};
IN_BOTH_LANGUAGES(InputsLooks);

TEST_P(InputsLooks, Fields) {
    const auto card = add<InputInfomationView>();
    card->initBankCardView(text("Số thẻ"), "", "9704", false, {"970437", "970420"}, {}, {},
                           InputInfomationView::InputType::card_number);
    card->contentTextField->becomeFirstResponder();
    type("991234");
    add<InputInfomationView>()->initView(text(StringVi::card_name_title), "", "NGUYEN VAN AN", true);
    add<MultilineInputView>()->initView(text(StringVi::noteTitle), "Chuc mung sinh nhat", std::nullopt, 100);
    add<MultilineInputView>()->initView(text(StringVi::noteTitle), std::nullopt, std::nullopt, 100);
    look("inputs-fields");
}

TEST_P(InputsLooks, AmountAndPassword) {
    const auto cell = add<TransferAmountCell>(0);
    cell->setHeight(TransferAmountCell::height);
    cell->setupData({100'000, 200'000, 300'000, 500'000, 1'000'000, 2'000'000}, TransferType::withdraw);
    const auto password = add<CustomPasswordView>();
    password->initView();
    wait(1);
    type("a1#");
    look("inputs-amount-empty");

    password->initView(false, CustomPasswordView::TypePassLayout::CONFIRM_PASS);
    password->handleResultPassEntry(false);
    wait(1);
    type("a1#");
    tap("500.000");
    look("inputs-amount");
}

TEST_P(InputsLooks, WalletHeadAndMenu) {
    using enum WalletView::WALLETTYPE;
    page->superview()->setBackgroundColor(*UIColor::named("#F5F6F8"));
    const auto single = add<WalletView>(), twin = add<WalletView>();
    single->initView("Nguyễn Văn An", false, wallet_type_1);
    twin->initView("Trần Thị Bích Ngọc", false, wallet_type_2);
    add<FunctionMenu>(0)->initView(text("Chuyển tiền"), text(StringVi::balanceWallet),
                                   Asset::ZPayAsset::iconTransferBank.image(), std::nullopt, true);
    tap(single->balanceTop->eyeView.get());
    tap(twin->leftWalletBox->eyeView.get());
    wait(1);
    single->setBalance(100'000'000);
    twin->leftWalletBox->setBalance(100'000'000);
    twin->rightWalletBox->showError();
    look("wallet-head", {"#e1484d"});
}

}
