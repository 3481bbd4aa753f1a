/*
 * Withdraws either an amount entered here or an order handed in ready-made. givenOrder() decides
 * both the opening view and what going back from the sheet does, and a confirmed sheet sends the
 * order through the view model.
 */
#include "Features/TopupWithdraw/WithdrawViewController.h"
#include "Features/TopupWithdraw/Texts.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<WithdrawViewController> registered;

void WithdrawViewController::viewDidLoad() {
    FundsViewController::viewDidLoad();
    showHeader(String::withdrawPageTitle());
    givenOrder() ? showSheet(*givenOrder()) : showAmountEntry(0);
}

// The way back from support changes nothing.
void WithdrawViewController::onCloseController(const Dictionary& data) {
    // Just an explicit false is ignored: a missing popTopHome compares unequal to false, so such a
    // message is still passed on.
    if (value<bool>(data, Report::popTopHome) != false) FundsViewController::onCloseController(data);
}

void WithdrawViewController::onConfirmWithPressBack(ConfirmTransactionView&) {
    // With a given order there is no amount entry behind the sheet, so going back leaves the
    // screen.
    givenOrder() ? onBackPress() : removeSheet();
}

void WithdrawViewController::onConfirmWithPressWithdraw(ConfirmTransactionView&, const ListSof::BankData& bank) {
    // 500,000 with a fee of 2,000 sends 502,000, while the record below keeps 500,000.
    const WithdrawViewModelData data{order.amount + order.fee, cardOf(bank)};
    pay({
        .record = {"CASHOUT", String::rut_tien(), order.amount, sourceText(data.cardData)},
        .order = Payment::Order::FaceIdFirst,
        .askForCode = [=, this](auto reply) { viewModel->goWithdraw(data, reply); },
        .payWithFaceId = [=, this](auto reply) { viewModel->doWithdrawWithFaceId(data, reply); },
        .everyFirstRefusalEnds = true,
    });
}
