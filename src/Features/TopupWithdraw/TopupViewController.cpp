/*
 * Takes a top-up from its opening data to a payment and passes on the outcome. viewDidLoad picks
 * the starting amount, the base class gathers amount and fee, and confirming the sheet hands pay a
 * set of callbacks that send requests through the view model. The export route in the shared flow
 * decides how the screen opens and leaves, while isMoreTopup, kept there too, decides whether a
 * message to go home is obeyed.
 */
#include "Features/TopupWithdraw/TopupViewController.h"

#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<TopupViewController> registered;

static RouteExport flow() { return ZPay::shared()->flow->exportRouter; }

void TopupViewController::viewDidLoad() {
    FundsViewController::viewDidLoad();
    showHeader(String::nap_tien_vao_vi());
    myQrStackView->setHidden(!Config::showQRFunction());
    myQrImageView->setTintColor(ZPColor::icon.color());
    registerTapGesture(*myQrStackView);

    if (const auto data = inputAs<TopupViewData>()) input = *data;
    if (flow() == RouteExport::ZP_TOPUP) initDatafromPartner();
    showAmountEntry(input.amount);
}

void TopupViewController::initDatafromPartner() {
    if (const auto hostsOrder = inputAs<Dictionary>()) {
        // A missing amount merely starts the entry at 0, but a missing dictionary ends the screen
        // with a report.
        input.amount = value<qint64>(*hostsOrder, "amount").value_or(0);
        return;
    }
    runOnUIThread(this, [this] {
        closeAndTell({{Report::isDataInvalid, true}, {Report::paymentInputData, QString("InputData required")}}, true);
    });
}

// The view isn't checked, as the QR stack is the one view registered for taps here.
void TopupViewController::onTapViewHandler(UIView&) { WireframeService::open(Route::MY_QR_CODE, {}, shared(this)); }

// --- Paying

void TopupViewController::onConfirmWithPressWithdraw(ConfirmTransactionView&, const ListSof::BankData& bank) {
    using enum PaymentStep;
    const auto card = cardOf(bank);
    const auto topupType = bank.isDirectBank() ? TopupType::DIRECT : TopupType::Napas;
    // The fee is part of the amount requested but not of the record: 200,000 with a fee of 1,000
    // sends 201,000 and records 200,000.
    const TopupViewModelData data{.amount = order.amount + order.fee, .cardData = card};
    const auto fillOtpSheet = [card, amount = order.amount](HDBankOTPInputView& otp) {
        const auto& asked = otp.responsePaymentHDOtp;
        otp.type = HDBankOTPInputView::OTPType::Topup;
        otp.topupViewModelData = {amount, "", asked.transactionId, asked.rrn, card};
    };
    pay({
        .record = {"CASHIN", String::nap_tien_vao_vi(), order.amount, {}, true},
        .order = Payment::Order::FaceIdFirst,
        .card = card,
        .askForCode = [=, this](auto reply) { viewModel->goTopup(data, topupType, reply); },
        .payWithFaceId = [=, this](auto reply) { viewModel->doTopupWithFaceId(data, topupType, reply); },
        .fillOtpSheet = fillOtpSheet,
        .page = bankPage(),
        .beforePage =
            [this] {
                // While this flag is set, onLinkBankState ignores a plain message to go home;
                // clearing it lets the next one close this screen.
                ZPay::shared()->flow->isMoreTopup = false;
                removeSheet();
            },
        .onOutcome =
            [this](const auto& outcome) {
                ZPay::shared()->flow->isMoreTopup = false;
                input.isNotiTopupSuccess ? tellTopup(outcome.record) : showResult(outcome.record);
            },
        .everyFirstRefusalEnds = true,
        .onlyCodesAskForOtp = true,
        .isHostsPayment = !input.isNotiTopupSuccess,
        .staysIfNotSent = bank.isDirectBank() ? QSet{Pin} : QSet{Pin, FaceId},
    });
}

AddLinkBankWebData TopupViewController::bankPage() const {
    const bool isForHost = flow() == RouteExport::ZP_TOPUP || flow() == RouteExport::ZJ_PAYMENT;
    return {.isNotiTopupSuccess = input.isNotiTopupSuccess,
            .webviewTransactionType = isForHost ? WebviewTransactionType::paymentZJ : WebviewTransactionType::topup};
}

// --- The outcome

bool TopupViewController::homeLeavesKit() const { return flow() == RouteExport::ZP_TOPUP; }

// The new screen reports to this one's opener, which answers the host.
void TopupViewController::onPressReTopup(UIViewController*, TransactionSucessView&) {
    if (flow() != RouteExport::ZP_TOPUP) return;
    // The opener is copied out of the screen, since the block runs after the dismissal and must
    // not depend on this object.
    dismissViewController(true, [opener = delegate] {
        WireframeService::open(Route::CASHIN, anyOf(ZPay::shared()->flow->paymentInfo), opener);
    });
}

// --- Leaving

void TopupViewController::onBackPress() {
    using enum RouteExport;
    ZPay::shared()->flow->isMoreTopup = false;
    // The order decides: going home wins over leaving the kit, and both win over the report. After
    // a link in the HOME flow the opener hears linkBankSuccess; in ZP_TOPUP the kit is left before
    // that point.
    if (input.isPopHome) return popToHome();
    if (flow() == ZP_TOPUP) return exitSDK();
    const bool reportsLink = isLinkBankSuccess && QList{HOME, QR_PAYMENT, XQ_PAYMENT, ZP_HOME}.contains(flow());
    reportsLink ? closeAndTell({{Report::linkBankSuccess, true}}, true) : FundsViewController::onBackPress();
}

// "popTopHome" and "exitSDK" count whatever they say.
void TopupViewController::onLinkBankState(const Dictionary& data) {
    // This key takes precedence: nothing below runs, so a link reported in the same message isn't
    // noted.
    if (data.contains(Report::popTopHomeTokenExprire)) return onCloseController(data);
    if (value<bool>(data, Report::linkBankSuccess) == true) isLinkBankSuccess = true;
    if (value<bool>(data, Report::popTopHome)) {
        // A message stopped here doesn't reach the exitSDK test either. One that closes the screen
        // does go on to it.
        if (ZPay::shared()->flow->isMoreTopup && !data.contains(Report::goToNotification)) return;
        ZPay::shared()->flow->isMoreTopup = false;
        closeAndTell(data);
    }
    if (value<bool>(data, Report::exitSDK)) exitSDK();
}
