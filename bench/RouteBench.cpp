// Every route but the web pages, opened over the start-up screen. The aim is 16 ms from the call to the first
// painted frame. bench/routes gives each route two pixels a point, and a process of its own, so that "first" holds.
#include "Backend/Backend.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"
#include "Cores/Networking/API/Responses/TransferIBFTData.h"
#include "Features/Bases/Results/StatusTheme.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/WalletTransfer/TransferDetailsData.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/URLSession.h"
#include "Platform/UIKit/UIWindow.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "ZuvelaPay.h"

#include <QCoreApplication>
#include <QPainter>
#include <QThread>
#include <QWidget>
#include <benchmark/benchmark.h>

namespace {

using enum Route;

const ZPay::Dictionary order{{"amount", 150'000}, {"orderId", QString("O1")}, {"bookingId", QString("AB12CD")}};

// What the route's screen can't do without.
std::any inputOf(Route route) {
    const auto& kit = ZPay::shared();
    const auto bank =
        *std::ranges::find_if(kit->SUPPORT_BANK->bankList, &ResponseSupportBankList::BankData::isDirectBank);
    const ResponseGetContact contact{"Trần Thị Bình", "0912345678", "TRẦN THỊ BÌNH", "W0912345678"};
    const ResponseMyBill bill{.service = "BILL_ELECTRIC",
                              .providerName = "Điện lực Miền Nam",
                              .customerCode = "PE010007",
                              .customerName = "NGUYỄN VĂN AN",
                              .totalAmount = 150'000};
    const ResponseQrCodeParse code{.merchantAccountInfo = {{.merchantID = "M002"}},
                                   .type = "1-DYNAMIC",
                                   .merchantName = "Cà phê Sáng",
                                   .transactionAmount = "150000"};
    using Service = ResponseAppConfig::SubService;
    return QMap<Route, std::any>{
        {QR_INFO, code},
        {QR_CONFIRM, code},
        {TRANSFER_BANK_INPUT, bank},
        {TRANSFER_CONTACT_INFO, contact},
        {TRANSFER_DETAIL, TransferDetailsData{150'000, 0, "Cơm trưa", contact}},
        {CONFIRM_TRANSFER_IBFT, TransferIBFTData{bank, "", "", "0123456789", "LE VAN BA", 150'000}},
        {BILL_ELECTRIC, Service{.service = "BILL_ELECTRIC"}},
        {BILL_WATTER, Service{.service = "BILL_WATTER"}},
        {BILL_INTERNET, Service{.service = "BILL_INTERNET"}},
        {BILL_TV, Service{.service = "BILL_TV"}},
        {BILLING_PICK_PROVIDER, Service{.service = "BILL_WATTER"}},
        {BILLING_ENTER_CODE, Service{.service = "BILL_ELECTRIC"}},
        {BILL_DETAIL, bill},
        {BILL_CONFIRM, bill},
        {LINK_DIRECT_BANK, bank},
        {CARD_INFO, kit->LINKED_BANK->cardList.first()},
        {SUPPORT_TICKET_INFO, QString("TK0001")},
        {TRANSACTION_HISTORY_INFO,
         ResponseTransactionDetail{.status = "SUCCESS", .title = "Nạp tiền", .amt = "150.000 ₫"}},
        {XQ_PAYMENT, order},
        {XQ_PAYMENT_RESULT, StatusTheme::success({.title = "Vé máy bay", .money = 150'000, .id = "900005"})},
    }
        .value(route);
}

// A host's window in which the start-up screen has loaded the session, and stays.
class StartedKit {
public:
    StartedKit() {
        static auto* backend = new Backend;
        backend->serveKit();
        Reachability::provider = [] { return true; };
        queue.holdClock();
        UIWindow::setKey(window);
        window->setRootViewController(std::make_shared<UIViewController>());
        auto& kit = ZPay::shared() = ZPay();
        kit.showZPWallet({{"phone", "0901234567"},
                          {"accessToken", "token"},
                          {"clientKey", Backend::clientKey},
                          {"tenantId", "ZUVELAPAY"}},
                         {});
        kit->URL_PARTNER = backend->url();
        kit->flow->exportRouter = RouteExport::OTHER;
        kit->flow->paymentInfo = order;
        const auto model = std::make_shared<BaseViewModel>();
        model->getLinkBankCards([](auto&&...) {});
        settle();
        picture = window->image(window->scale());
        kit->flow->exportRouter = RouteExport::HOME;
    }
    ~StartedKit() {
        URLSession::dropAll();
        UIWindow::setKey(nullptr);
        queue.clear();
    }

    void open(Route route, const std::any& input) {
        WireframeService::open(route, ScreenInput{input});
        queue.advance(0.15); // halfway through the transition: both screens are painted
        window->layoutIfNeeded();
        QPainter painter(&picture);
        window->render(painter);
    }

    void settle() {
        for (int step = 0; step < 10; ++step) {
            queue.advance(0.1);
            for (; !URLSession::isIdle(); queue.advance()) {
                QThread::msleep(1);
                QCoreApplication::processEvents();
            }
        }
    }

private:
    DispatchQueue& queue = DispatchQueue::main();
    const std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    const std::unique_ptr<QWidget> widget{window->widget()};
    QImage picture;
};

void opening(benchmark::State& state, Route route) {
    for (auto _ : state) {
        state.PauseTiming();
        std::optional<StartedKit> kit(std::in_place);
        const auto input = inputOf(route);
        state.ResumeTiming();
        kit->open(route, input);
        state.PauseTiming();
        kit->settle();
        const auto shown = getTopViewController()->className();
        if (shown != WireframeService::screenName(route)) state.SetLabel("then " + shown.toStdString());
        kit.reset();
        state.ResumeTiming();
    }
}

const bool areRegistered = [] {
    for (size_t index = 0; index < rawValues(Route()).size(); ++index) {
        const auto route = Route(index);
        if (QList{CARD_MOBILE, LINK_WEB_BANK, SAFARI_SERVICE, WEBVIEW_SERVICE, IN_APP_WEBVIEW}.contains(route))
            continue;
        const std::string name = route == WALLET_HOME ? "WALLET_HOME" : rawValues(route)[index];
        for (const auto& [time, iterations] : {std::pair{"/first", 1}, {"/again", 2}})
            benchmark::RegisterBenchmark(("route/" + name + time).c_str(), opening, route)
                ->Iterations(iterations)
                ->Unit(benchmark::kMillisecond);
    }
    return true;
}();

}
