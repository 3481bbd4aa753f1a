/*
 * Loads the details of one linked card and shows them as a table. The card comes in as the
 * screen's input, loadDetail fills cardDetail and limits from the answer, and cellForRowAt turns
 * both into rows. The bottom button leads through an alert to doUnlinkCard, which on success
 * closes the screen and reports the unlinking.
 */
#include "Features/BankLinking/CardInfoViewController.h"

#include "Features/BankLinking/CardBenifitCell.h"
#include "Features/BankLinking/CardPhysicalLayoutCell.h"
#include "Features/BankLinking/CommonCode.h"
#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/String+Texts.h"

using enum CardTransactionLimitCell::TransactionLimitType;

static const Registered<CardInfoViewController> registered;

void CardInfoViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::thong_tin_the());
    bottomShadow->setStartColor(hex2UIColor("ffffff"));
    bottomShadow->setEndColor(hex2UIColor("f7f7f7"));
    loadView<CustomButtonView>()->addToParent(*buttonBottom, String::huy_lien_ket(),
                                              whileOpen([this] { showModalUnlinkCard(); }));
    tableBody->setDelegate(shared(this));
    // Without a linked card as input nothing is requested, and card keeps its default value.
    if (const auto given = inputAs<LinkBankViewModel::LinkedCard>()) {
        card = *given;
        loadDetail();
    }
}

void CardInfoViewController::loadDetail() {
    const auto take = [this](const std::optional<ResponseCardIDDetail>& detail, const std::optional<AppError>& error) {
        showLoading(false);
        // This one error closes the screen once its alert is answered and reports notFound. After
        // other failures the table still appears, with the picture and benefit rows only.
        if (!detail && error && error->errorCode == "906")
            return showAlertTypeSystem(error->errMessage.value_or(String::data_not_found()),
                                       whileOpen([this] { closeAndTell({{"notFound", true}}, true); }));
        cardDetail = detail;
        // A limit row needs both ends of its range; a minimum alone adds none. The rows are
        // appended, so a second run of loadDetail would double them.
        if (detail && detail->cashinMin() && detail->cashinMax()) limits += cashIn;
        if (detail && detail->cashoutMin() && detail->cashoutMax()) limits += cashOut;
        tableBody->reloadData();
        tableBody->setHidden(false);
    };
    showLoading(true);
    viewModel->getLinkCardDetail(card, whileOpen(take));
}

std::shared_ptr<UITableViewCell> CardInfoViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.row == 0) {
        const auto cell = table.dequeueReusableCell<CardPhysicalLayoutCell>();
        if (cardDetail) cell->injectData(*cardDetail, card);
        return cell;
    }
    // With both limits, rows 1 and 2 take limits[0] and limits[1], and row 3 falls through to the
    // benefits. If only withdrawals have limits, row 1 shows them. An entry in limits exists only
    // if details came, so cardDetail has a value here.
    if (at.row <= limits.size()) {
        const auto cell = table.dequeueReusableCell<CardTransactionLimitCell>();
        cell->injectData(*cardDetail, limits[at.row - 1]);
        return cell;
    }
    const auto cell = table.dequeueReusableCell<CardBenifitCell>();
    cell->setData(cardDetail);
    return cell;
}

void CardInfoViewController::showModalUnlinkCard() {
    showModalAlertV2({.image = "v2_image_unlink_popup",
                      .title = String::huy_lien_ket(),
                      .message = String::ban_chac_chan_muon_huy_lien_ket_voi_the_nay(),
                      .textSubmit = String::huy_lien_ket(),
                      .onSubmit = whileOpen([this] { doUnlinkCard(); }),
                      .showButtonBelowSubmit = true,
                      .titleBelowSubmit = String::dong()});
}

void CardInfoViewController::doUnlinkCard() {
    // Lifts the lock and the loading state before either outcome, since a failure leaves the user
    // on this screen.
    const auto take = [this](bool isDone, const std::optional<QString>& message) {
        lockUI(false);
        showLoading(false);
        isDone ? closeAndTell({{Report::unlink, CommonCode::YES}}, true) : showAlertTypeSystem(message.value_or(""));
    };
    lockUI();
    showLoading(true);
    viewModel->unlinkCard(card.id, card.bankID, whileOpen(take));
}
