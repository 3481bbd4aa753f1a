#include "Features/CardLinking/AddLinkBankWebNormalViewController.h"

#include "Cores/Networking/API/Responses/ResponseTransactionError.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/CardLinking/Texts.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Texts/StringError.h"
#include "ZuvelaPay.h"

using enum WebviewTransactionType;

static const Registered<AddLinkBankWebNormalViewController> registered;

namespace {

// Stands in for a detail that the back end has not given.
ResponseTransactionDetail ownDetail(const QString& status, const QString& traceNumber, const QString& resCode,
                                    const QString& message) {
    return {.traceID = traceNumber,
            .resCode = resCode,
            .apiFee = "0\u00a0₫",
            .date = getFormattedDate(Date::now(), FORMAT_HH_MM_YYYY_MM_DD_SLASH),
            .status = status,
            .serviceCode = "CASHIN",
            .type = "IN",
            .title = String::nap_tien_vao_vi(),
            .amt = "",
            .apiSource = "",
            .errMessage = message};
}

// A refusal that names a transaction, which may yet complete.
auto openTransactionOf(const AppError& error) {
    using namespace ResponseTransactionError;
    const auto envelope = JsonUtils::parse<APIResponse<Data>>(error.rawResponse);
    return envelope && envelope->resData ? envelope : std::nullopt;
}

// The bank has had its say, so a status that can't be had is pending.
ResponseTransactionDetail unknownStatus(const QString& traceNumber, const std::optional<AppError>& error) {
    const auto pleaseWait = String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut();
    if (const auto open = error ? openTransactionOf(*error) : std::nullopt)
        return ownDetail("PENDING", open->resData->traceNumber, open->resCode, pleaseWait);
    return ownDetail("PENDING", traceNumber, error ? error->errorCode : "-1", pleaseWait);
}

}

void AddLinkBankWebNormalViewController::viewDidLoad() {
    LinkingViewController::viewDidLoad();
    const auto data = inputAs<AddLinkBankWebData>();
    if (!data) return closeVCMissingRequiredData();
    webData = *data;
    isLinkBankPayment = data->isLinkBankPayment;
    loadView<NavigationBarView>()->addToParentView(*headerBox, {.title = getPageTitle()}, shared(this));
    serves(linkBank) && Config::isMerchantHostedNapas() ? showCardForm() : renderWebview();
}

QString AddLinkBankWebNormalViewController::getPageTitle() const {
    if (!webData.title.isEmpty()) return webData.title;
    const auto& bank = webData.supportedBank;
    if (serves(linkBank)) return String::lien_ket() + ' ' + (bank ? bank->bankShortName : "");
    const bool isTopup =
        serves(topup) || (serves(paymentZJ) && ZPay::shared()->flow->exportRouter == RouteExport::ZP_TOPUP);
    return isTopup ? String::xac_nhan_nap_tien() : String::xac_nhan_thanh_toan();
}

// The bank may have taken the user's word, and only not have sent them back yet.
void AddLinkBankWebNormalViewController::onBackPress() {
    if (leftBy != Left::Nobody) return;
    webView && webView->hasBeenUsed() ? leave(webView.get(), Left::User) : goBack();
}

void AddLinkBankWebNormalViewController::goBack() {
    std::exchange(isLoadFromInpuView, false) ? dropPage() : LinkingViewController::onBackPress();
}

void AddLinkBankWebNormalViewController::onCloseController(const Dictionary& data) {
    const bool ticketIsDone = value<bool>(data, Report::paymentXQPending) == true; // its result has been left
    ticketIsDone ? BaseViewController::onCloseController(data) : LinkingViewController::onCloseController(data);
}

// --- The card form

void AddLinkBankWebNormalViewController::showCardForm() {
    if (!webData.supportedBank) return closeVCMissingRequiredData();
    const auto form = loadView<AddInformationNapasView>();
    form->delegate = shared(this);
    bodyPage->addSubview(form);
    form->fillSuperview();
    form->bindData(*webData.supportedBank);
}

void AddLinkBankWebNormalViewController::onPresLinkBank(const QString& cardNumber, const QString& fullName,
                                                        const QString& issueDate) {
    const auto& bank = *webData.supportedBank;
    const QMap<QString, QString> params{{"cardNumber", cardNumber},
                                        {"issueDate", issueDate},
                                        {"fullName", fullName.toUpper()},
                                        {"bankId", bank.bankID},
                                        {"bankShortName", bank.bankShortName}};
    showLoading(true);
    viewModel->getWebLinkBankNormal(params,
                                    whileOpen([this](const auto& page, const auto& error) { takePage(page, error); }));
}

void AddLinkBankWebNormalViewController::takePage(const std::optional<ResponseLinkComesticBank>& page,
                                                  const std::optional<AppError>& error) {
    showLoading(false);
    const auto tryLater = String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
    if (!page && !error) return showAlertTypeSystem(tryLater);
    if (!error) {
        isLoadFromInpuView = true;
        webData.data = page;
        webData.isNotiTopupSuccess = false;
        return renderWebview();
    }
    const auto& code = error->errorCode;
    if (code == code_token_expire || code == code_ssl_pinning) return;
    if (code == "400" || code == "500") return showAlertTypeSystem(error->errMessage.value_or(tryLater));
    if (const auto open = openTransactionOf(*error)) return doCheckTransactionStatus(open->resData->traceNumber);
    showAlertTypeSystem(
        error->errMessage.value_or(MultiLangueString::text(StringError::code(code, StringError::TypeError::resCode))));
}

// --- The page

void AddLinkBankWebNormalViewController::renderWebview() {
    if (!webData.data || !webData.data->isValidCheckSum()) {
        const auto failure = ownDetail("FAIL", "--", "-1", String::da_co_loi_xay_ra_vui_long_thu_lai_sau());
        return runOnUIThread(this, whileOpen([this, failure] { conclude(failure); })); // that may close the screen
    }
    const URL base(Settings::shared().homePage);
    const auto form = getString(webData.data->htmlForm);
    if (!base || form.isEmpty()) return closeVCMissingRequiredData();

    dropPage();
    webView = std::make_shared<WKWebView>();
    webView->navigationDelegate = shared(this);
    webView->setBackgroundColor(UIColor::white);
    bodyPage->addSubview(webView);
    webView->fillSuperview();
    webView->loadHTMLString(form, base);
}

bool AddLinkBankWebNormalViewController::isRedirect(const URL& url) const {
    const auto redirectUrl = getString(webData.data->redirectUrl);
    return !redirectUrl.isEmpty() && url.absoluteString().startsWith(redirectUrl);
}

WKNavigationActionPolicy AddLinkBankWebNormalViewController::webViewDecidePolicyFor(WKWebView* page, const URL& url) {
    if (page == webView.get() && !isRedirect(url)) return WKNavigationActionPolicy::Allow;
    leave(page, Left::Bank);
    return WKNavigationActionPolicy::Cancel;
}

void AddLinkBankWebNormalViewController::webViewDidChangeLoading(WKWebView* page) {
    if (page == webView.get()) pageCover->show(*bodyPage, page->isLoading());
}

// The bank has sent the user back or can't be reached, or they have had enough of its page.
void AddLinkBankWebNormalViewController::leave(WKWebView* page, Left by) {
    if (page != webView.get() || hasClosed()) return;
    leftBy = by;
    dropPage();
    doCheckTransactionStatus(webData.data->traceNumber);
}

// The page may be in the middle of telling us something, so it goes a turn later.
void AddLinkBankWebNormalViewController::dropPage() {
    pageCover->show(*bodyPage, false);
    const auto page = std::exchange(webView, nullptr);
    if (!page) return;
    page->setHidden(true);
    runOnUIThread(this, [page] { page->removeFromSuperview(); });
}

// --- The status

void AddLinkBankWebNormalViewController::doCheckTransactionStatus(const QString& traceNumber) {
    if (signalNoti) return;
    const auto take = [this, traceNumber](const Detail& detail, const std::optional<AppError>& error) {
        signalNoti ? showLoading(false) : takeStatus(detail ? *detail : unknownStatus(traceNumber, error));
    };
    showLoading(true);
    viewModel->transactionDetails({traceNumber}, whileOpen(take));
}

void AddLinkBankWebNormalViewController::takeStatus(const ResponseTransactionDetail& detail) {
    if (serves(paymentXQ)) NotificationCenter::defaultCenter().post(NSNotificationName::resultNapas);
    if (detail.statusTransaction() != StatusTransaction::SUCCESS) return conclude(detail);
    delay(this, 1s, whileOpen([this, detail] { conclude(detail); }));
}

void AddLinkBankWebNormalViewController::conclude(const ResponseTransactionDetail& detail) {
    showLoading(false);
    if (isChangeOfMind(detail)) {
        leftBy = Left::Nobody;
        return goBack();
    }
    webData.isNotiTopupSuccess ? tellTopup(detail) : showOutcome(detail);
}

// A link moves no money, so who leaves it undecided goes on with what they were about. Only a host that has asked for
// the link itself hears how it stands.
bool AddLinkBankWebNormalViewController::isChangeOfMind(const ResponseTransactionDetail& detail) const {
    return leftBy == Left::User && serves(linkBank) && detail.statusTransaction() == StatusTransaction::PENDING &&
           ZPay::shared()->flow->exportRouter != RouteExport::ZP_LINKBANK;
}
